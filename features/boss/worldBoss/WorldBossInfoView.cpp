#include "features/boss/worldBoss/WorldBossInfoView.h"

#include "features/boss/worldBoss/WorldBoss.h"
#include "game/core/DateUtil.h"
#include "game/core/StringTool.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/TextUtils.h"
#include "game/window/Alert.h"

namespace {
using StringTool::changeTxt;
constexpr int rewardTypes[] = {GoodsType::COIN, GoodsType::FEAT, GoodsType::PSTONE};
constexpr const char *placeColours[] = {"#ffc900", "#bcf0ff", "#00fcff", "#09bcff"}, *otherPlaces = "#3feb23";
const std::string noBreak = "\u00A0", besideTheButton = "\u00A0\u00A0\u00A0\u00A0\u00A0\u00A0\u00A0\u00A0\u00A0";

WorldBossDataManager& data() { return WorldBossFacade::dataManager; }
const WorldBossInfo& info() { return data().worldBossInfo; }

std::string figures(const WorldBossPlayerVo& player) {
  return noBreak + std::to_string(player.harm) + noBreak + player.harmRatio(info().allHp);
}
}  // namespace

WorldBossInfoView::WorldBossInfoView() {
  for (size_t i = 0; i < std::size(rewards_); ++i) {
    const float y = 30 + 21 * static_cast<float>(i);
    ui.rewardArea.add(UITools::createImage(GoodsType::getGoodsIconUrl(rewardTypes[i]), {.x = 16, .y = y - 2}));
    rewards_[i] =
        &ui.rewardArea.add(UITools::createTxt("0", {.x = 52, .y = y, .w = 120, .h = 22}, Style::note.in(ColorUtils::GREEN)));
  }
  ui.curHp.setFormat(Style::body.end().level().brush());
  ui.curHp.moveTo(ui.maxHp.x() - 194, ui.maxHp.y());
  for (GameText* text : {static_cast<GameText*>(&ui.curHp), &ui.maxHp}) text->setEdge(onPictures);
  ui.attackList.setEdge(onPictures);
  for (DisplayObject* still : {static_cast<DisplayObject*>(&ui.curHp), static_cast<DisplayObject*>(&ui.rewardArea)})
    still->setTouchable(false);
  ui.topTxt.setLeading(2);
  addHelp();

  ui.backBtn.leadsBack = true;
  ui.backBtn.onClick = [this] { onClose(); };
  ui.tipButton.onClick = [this] { ui.tipContent.setVisible(!ui.tipContent.visible()); };
  ui.inspireBtn.onClick = [this] { inspire(); };
  ui.reviveBtn.onClick = [this] {
    if (!info().reviveTime()) return Message::show("正在向敌人发起进攻，无需恢复");
    WorldBossFacade::revive.send({}, &ui.reviveBtn);
  };
  hearWhileShown(WorldBossMsg::UPDATE_BOSS_HP, {this, &WorldBossInfoView::updateBossHp});
  hearWhileShown(WorldBossMsg::UPDATE_BOSS_INFO, {this, &WorldBossInfoView::updateInfo});
  hearWhileShown(WorldBossMsg::UPDATE_TOP_LIST, {this, &WorldBossInfoView::updateTopList});
  hearWhileShown(WorldBossMsg::UPDATE_GOTO_BATTLE_LIST, {this, &WorldBossInfoView::updateGotoBattleList});
  hearWhileShown(WorldBossMsg::UPDATE_BOSS_REVIVE_INFO, {this, &WorldBossInfoView::updateReviveInfo});
}

void WorldBossInfoView::addHelp() {
  const auto help = worldBossHelpText();
  help->moveTo(16, 14);
  ui.tipContent.add(UITools::createScale9Image("worldBoss/help_bg", {.w = 327, .h = help->textHeight() + 30}));
  ui.tipContent.add(help);
  ui.tipContent.moveTo(60, 10);
  ui.tipContent.setVisible(false);
}

void WorldBossInfoView::visibleTipImage(const DisplayObject* target) {
  for (; target; target = target->parent()) {
    if (target == &ui.tipButton) return;
  }
  ui.tipContent.setVisible(false);
}

void WorldBossInfoView::update() {
  const std::string kind = info().event.type == 1 ? "1" : "2";
  UITools::setTexture(ui.bossName, "worldBoss/boss_name_" + kind);
  ui.bossName.moveTo(ui.barBg.x() + 6, 4);
  UITools::setTexture(ui.bossImage, "worldBoss/boss_img_" + kind);
  ui.bossImage.setRoundMask(true);
  ui.bossImage.moveTo(ui.bossRing.x() + 5, ui.bossRing.y() + 5);
  ui.tipContent.setVisible(false);
  updateGotoBattleList(), updateTopList(), updateReviveInfo(), updateInfo(), updateBossHp();
}

void WorldBossInfoView::updateBossHp() {
  ui.bar.set(info().nowHp, info().allHp);
  ui.maxHp.setText("/ " + std::to_string(info().allHp));
  ui.curHp.play({.to = static_cast<double>(info().nowHp)});
}

void WorldBossInfoView::updateInfo() {
  ui.attackAdd.setText(changeTxt("攻击加成：{0}%", info().inspireFight()));
  ui.autoAttack.showSelected(info().own.isAuto);
  for (size_t i = 0; i < std::size(rewards_); ++i) {
    uint32_t amount = 0;
    for (const RewardTuple& gain : info().own.gain) {
      if (static_cast<int>(gain.type) == rewardTypes[i]) amount = gain.val1;
    }
    rewards_[i]->setText(std::to_string(amount));
  }
}

void WorldBossInfoView::updateReviveInfo() {
  revives_ = true;
  eachSecond({this, &WorldBossInfoView::countRevive});
}

// The last second shows 00:00.
void WorldBossInfoView::countRevive() {
  ui.reviveTime.setText(DateUtil::minutesAndSeconds(std::max(int64_t{0}, info().reviveTime() - 1)));
  if (!info().reviveTime() && std::exchange(revives_, false)) App::gameBus.sendMsg(WorldBossMsg::REVIVE_COMPLETE);
}

void WorldBossInfoView::updateTopList() {
  const WorldBossPlayerVo own = data().myPlayerVo();
  Html html = TextUtils::getColorHtml("#eef4ff", changeTxt("{0}参战人数：{1}", besideTheButton, info().roleNum)) + "<br>" +
              TextUtils::getColorHtml("#49f5ff", besideTheButton + "我军" + figures(own));
  size_t place = 0;
  for (const WorldBossPlayerVo& player : data().top10List()) {
    const char* colour = place < std::size(placeColours) ? placeColours[place] : otherPlaces;
    html += "<br>" + TextUtils::getColorHtml(colour, std::to_string(++place) + "." + player.name + figures(player));
  }
  ui.topTxt.setHtml(html);
  const float width = std::max(260.f, ui.topTxt.textWidth() + 30), height = std::max(66.f, ui.topTxt.textHeight() + 22);
  ui.topBg.setSize(width, height);
  ui.rewardArea.moveTo(ui.topBg.x(), ui.topBg.y() + height + 6);
}

void WorldBossInfoView::updateGotoBattleList() {
  std::string text;
  for (const std::string& name : data().gotoBattleList()) text += (text.empty() ? "" : "\n") + name + " 加入了战斗";
  ui.attackList.setText(text);
}

void WorldBossInfoView::inspire() {
  const int gold = info().inspireGold();
  if (!gold) return Message::show("主公，您已经使用过最高级鼓舞，快勇猛冲锋吧！");
  Alert::showMsg(changeTxt("主公是否花费{0}钻石提升部队至{1}% 攻击力？", gold, info().tipInspireFight()),
                 {this,
                  [this, gold] {
                    if (ClientTools::canBuy(gold, GoodsType::GOLD, true)) WorldBossFacade::inspire.send({}, &ui.inspireBtn);
                  }},
                 {.goesBy = [] { return info().inspireGold(); }});
}
