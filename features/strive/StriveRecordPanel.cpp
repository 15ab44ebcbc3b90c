#include "features/strive/StriveRecordPanel.h"

#include "features/battle/BattleFacade.h"
#include "features/mail/Mail.h"
#include "features/strive/StriveReport.h"
#include "game/goods/GoodsUtils.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/WindowName.h"

namespace {
std::vector<CommonItemVo> headsOf(const std::vector<U10546AtkUnits>& units) {
  std::vector<CommonItemVo> heads;
  for (const U10546AtkUnits& unit : units) {
    const Ref<GoodsItemVo> card = GoodsUtils::getItemVoByBaseId(static_cast<int>(unit.baseId));
    if (!card) continue;
    card->isClone = true;
    card->stored.lev = static_cast<int32_t>(unit.lev), card->stored.attr.hpMax = static_cast<int32_t>(unit.hpMax);
    heads.push_back({card, true});
  }
  return heads;
}
}  // namespace

StriveRecordItem::StriveRecordItem() {
  add(UITools::createImage("common/goods/small_fight", {.x = 602, .y = 120}));
  add(UITools::createImage("common/goods/small_medal", {.x = 602, .y = 152}));
  for (int i = 0; i < 3; ++i)
    stars_[i] = &add(UITools::createImage("strive/bg_Star", {.x = 600 + 40 * static_cast<float>(i), .y = 80}));
  replay_.onClick = [this] { BattleFacade::replay(static_cast<int>(data<U10546List>().id), WindowName::STRIVE_PANEL); };
}

void StriveRecordItem::update() {
  const auto& log = data<U10546List>();
  const StriveReport report(log);
  const U10546Attacker& rival = report.rival;
  name_.setText(rival.name + " lv." + std::to_string(rival.lev));
  clan_.setText(rival.clanName.empty() ? "" : (report.challenged ? "联盟： " : "所属联盟： ") + rival.clanName);
  time_.setText(passedSince(log.ts) + "前");
  story_.setHtml(report.story);
  fight_.setText(std::to_string(rival.fight)), honor_.setText(std::to_string(rival.honor));
  units_.setDataSource(headsOf(report.units));
  UITools::setTexture(result_, report.won ? "strive/icon_Win" : "strive/icon_Lose");
  for (uint32_t i = 0; i < 3; ++i) UITools::setTexture(*stars_[i], i < log.star ? "strive/icon_Star" : "strive/bg_Star");
  replay_.setTouchable(log.flag);
  replay_.setFilter(log.flag ? Filter() : FilterTools::grayFilter());
}

StriveRecordPanel::StriveRecordPanel() {
  hearWhileShown(StriveMsg::CHALLENGE_RECORD_LOADED, {this, &StriveRecordPanel::panelRefresh});
}

void StriveRecordPanel::addedToStage() {
  TabPanel::addedToStage();
  App::socket.send(P10546{.type = StriveFacade::reports});
}

void StriveRecordPanel::panelRefresh() {
  const auto& logs = StriveFacade::manager.challengeList;
  list_.setDataSource(logs);
  showNone(logs.empty(), "您当前没有任何挑战纪录", "strive/tattoo_bg");
}
