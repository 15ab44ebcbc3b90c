#include "features/adventures/tales/HeroStoryChapterPanel.h"

#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "features/heroes/heroHome/HeroHome.h"
#include "game/core/GameManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Adventures.h"
#include "game/window/names/Heroes.h"

namespace {
constexpr int changePrice = 20;
constexpr struct {
  const char* words;  // in a column: brackets that lie on their sides
  uint32_t colour;
} difficulties[] = {
    {"", 0xFFFFFF}, {"︻简单︼", ColorUtils::GREEN}, {"︻普通︼", ColorUtils::BLUE}, {"︻困难︼", ColorUtils::RED}};

const HeroStoryDataManager& data() { return HeroStoryFacade::dataManager; }
}  // namespace

HeroStoryChapterPanel::HeroStoryChapterPanel() : BaseWindow({.close = true, .back = true}) {
  info_.card.moveTo(16, 96);
  info_.card.setTouchable(false);
  info_.change.onClick = [this] { change(); };
  info_.fight.onClick = [this] { fight(); };
  tales_.heroHome.onClick = [] {
    WindowManager::openWindow(WindowName::HEROHOME_VIEW, HeroHomeTabType::HERO, WindowName::HERO_STORY_CHAPTER_PANEL);
  };
  hearWhileShown(HeroStoryMsg::PANEL_UPDATE, {this, &HeroStoryChapterPanel::update});
  hearWhileShown(HeroStoryMsg::LEVEL_UPDATE, {this, &HeroStoryChapterPanel::updateInfo});
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &HeroStoryChapterPanel::updateInfo});
}

void HeroStoryChapterPanel::update() {
  updateInfo();
  updateTales();
}

void HeroStoryChapterPanel::updateInfo() {
  const HeroStoryChapterVo* chapter = data().targetChapterVo();
  if (!chapter) return;
  setTitleImage("heroStoryChapter/title_" + std::to_string(chapter->type));
  const HeroStoryLevelConfig& dungeon = chapter->levelConfig();
  const BaseGoodsItem& general = goodsData.row(dungeon.showBaseId);
  const Amount tokens = GameManager::playerVo->fToken;
  info_.count.setText(std::to_string(data().dayCnt) + "/" + std::to_string(HeroStoryDataManager::maxCnt));
  info_.count.setColour(data().dayCnt > 0 ? ColorUtils::WHITE : ColorUtils::RED);
  info_.drop.setText(dungeon.dropDesc);
  info_.tokens.setText("刷新令剩余:" + std::to_string(tokens));
  info_.tokens.setColour(tokens > 0 ? ColorUtils::GREEN : ColorUtils::RED);
  info_.name.setText(general.name);
  info_.name.setColour(ColorUtils::getQualityColor(general.quality));
  const auto& difficulty = difficulties[dungeon.diffLev >= 1 && dungeon.diffLev <= 3 ? dungeon.diffLev : 0];
  info_.diff.setText(difficulty.words);
  info_.diff.setColour(difficulty.colour);
  info_.diff.setY(info_.name.y() + info_.name.textHeight() + 8);
  general.cardSrcID ? info_.card.resImage(general.cardSrcID) : info_.card.clean();
}

void HeroStoryChapterPanel::updateTales() {
  const HeroStoryChapterVo* chapter = data().targetChapterVo();
  if (!chapter) return;
  std::vector<std::pair<int, const HeroStoryActiveVo*>> order;
  for (const HeroStoryActiveVo& tale : chapter->activeList) order.emplace_back(tale.index(), &tale);
  std::ranges::sort(order);
  std::vector<HeroStoryActiveVo> rows;
  for (const auto& [index, tale] : order) rows.push_back(*tale);
  tales_.tales.setDataSource(rows);
  tales_.count.setText(std::to_string(chapter->completeNum()) + "/" + std::to_string(chapter->totalNum()));
  tales_.fight.setText(std::to_string(data().fight()));
}

void HeroStoryChapterPanel::change() {
  const auto send = [this, type = static_cast<uint32_t>(data().target)] {
    HeroStoryFacade::change.send({.type = type}, &info_.change);
  };
  if (GameManager::playerVo->fToken > 0) return void(send());
  Alert::showRes("主公，刷新令不足，是否使用钻石继续刷新。", GoodsType::GOLD, changePrice, {this, send});
}

void HeroStoryChapterPanel::fight() {
  if (!BattleUtils::getByBarrackNum(WindowName::HERO_STORY_CHAPTER_PANEL)) return;
  if (data().dayCnt <= 0) return HeroStoryFacade::offerChallenges();
  HeroStoryFacade::fightDungeon(&info_.fight);
}
