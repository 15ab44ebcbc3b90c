/*
 * Shows the festival boss from what the data manager holds. Opening draws the stored state at once
 * and then asks the server for the boss and the ranking; the answers go to the facade, whose
 * messages call update() again. The tokens belong to the player, not to the event, so they also
 * follow a message of their own.
 */
#include "features/boss/festivalBoss/FestivalBossPanel.h"

#include "features/boss/festivalBoss/FestivalBoss.h"
#include "game/core/GameManager.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/TextUtils.h"

namespace {
const FestivalBossDataManager& data() { return FestivalBossFacade::dataManager; }

Html section(const char* heading, const std::string& text) {
  Html html = TextUtils::getColorHtml(ColorUtils::HTML_YELLOW, heading);
  // Each '|' starts a new line: "a|b" gives the heading, then a, then b. The min() turns "not
  // found" into the end of the text, and `<=` lets an empty text still yield one empty line.
  for (size_t from = 0; from <= text.size();) {
    const size_t until = std::min(text.find('|', from), text.size());
    html += "<br>" + TextUtils::getColorHtml(ColorUtils::HTML_WHITE, text.substr(from, until - from));
    from = until + 1;
  }
  return html + "<br><br>";
}
}  // namespace

FestivalBossPanel::FestivalBossPanel() : BaseWindow({.close = true}) {
  setTitleImage("festivalBoss/title");
  ui_.help.moveTo(26, 294);
  ui_.scene.moveTo(12, 62);
  UITools::setTexture(ui_.tokenIcon, GoodsType::getGoodsIconUrl(GoodsType::CHALLENGE, SizeType::MEDIUM));
  ui_.tokenIcon.moveTo(18, 532);
  content().add(
      UITools::createHeads(BossRankItem::columns, {.x = ui_.listX, .y = 122, .w = ui_.listW, .h = 34}, "festivalBoss/banner_bg"));
  ui_.fight.onClick = [this] { FestivalBossFacade::fight(&ui_.fight); };
  hearWhileShown(FestivalBossMsg::ACT_INFO_LOADED, {this, &FestivalBossPanel::update});
  hearWhileShown(FestivalBossMsg::BOSS_LOADED, {this, &FestivalBossPanel::update});
  hearWhileShown(FestivalBossMsg::RANK_LOADED, {this, &FestivalBossPanel::update});
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &FestivalBossPanel::showTokens});
}

void FestivalBossPanel::open() {
  update();
  App::socket.send(P12601());
  App::socket.send(P12620());
}

void FestivalBossPanel::update() {
  showHelp(), showTokens();
  ui_.bar.set(data().bossHp, data().bossMax);
  ui_.time.show(data().event.ts);
  ui_.list.setDataSource(data().rankArray);
  // Until the server has listed the player there is nothing to put in, and the three labels keep
  // the text they have.
  if (!data().own) return;
  ui_.rank.setText("我的排名：" + (data().own->idx ? std::to_string(data().own->idx) : "未上榜"));
  ui_.cnt.setText("攻击次数：" + std::to_string(data().own->cnt));
  ui_.dmg.setText("总伤害：" + std::to_string(data().own->dmg));
}

void FestivalBossPanel::showHelp() {
  const FestivalBossConfig& boss = data().config();
  ui_.helpText.setHtml(section("活动背景:", boss.desc) + section("活动时间:", boss.showTime) +
                       section("参与条件:", boss.showLevel) + section("活动奖励:", boss.reward));
  ui_.help.stack();
  // There are pictures for 1 to 3 only, so a type of 5 would show scene_3.
  UITools::setTexture(ui_.scene, "festivalBoss/scene_" + std::to_string(std::clamp(boss.type, 1, 3)));
}

void FestivalBossPanel::showTokens() { ui_.token.setText("挑战令：" + std::to_string(GameManager::playerVo->cToken)); }
