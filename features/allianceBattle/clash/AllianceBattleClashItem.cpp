/*
 * Draws one pairing of a city's queues: the attacker on the left, the defender on the right and a
 * mark between them. The two halves are built alike by Side, which shows either a player or a
 * placeholder. Whether the pairing has a battle log decides the middle: with one there is a button
 * that replays the fight, without one a plain picture.
 */
#include "features/allianceBattle/clash/AllianceBattleClashItem.h"

#include "features/allianceBattle/AllianceBattle.h"
#include "features/battle/BattleFacade.h"
#include "game/core/GameManager.h"
#include "game/core/ServerLabel.h"
#include "game/window/names/AllianceWar.h"

namespace {
// In a row 880 wide the sides take 12 to 392 and 488 to 868, and the button 398 to 482, centred on
// 440.
constexpr float half = 380, lookWidth = 84, middle = AllianceBattleClashItem::size.x / 2;
}  // namespace

AllianceBattleClashItem::Side::Side(Sprite& at, float x, uint32_t troopColour, uint32_t ownColour)
    : name(at.add(UITools::createTxt("", {.x = x, .y = 8, .w = 252, .h = 32}, Style::name.level()))),
      alliance(at.add(UITools::createTxt("", {.x = x + 256, .y = 8, .w = half - 256, .h = 32},
                                         Style::body.end().in(ColorUtils::GREY).level()))),
      troops(at.add(UITools::createTxt("", {.x = x, .y = 42, .w = half, .h = 28}, Style::body.in(troopColour).level()))),
      none(at.add(
          UITools::createTxt("暂无", {.x = x, .w = half, .h = size.y}, Style::name.middle().in(ColorUtils::GREY).level()))),
      own(ownColour) {
  for (GameText* text : {&name, &alliance, &troops, &none}) text->setShrink(true);
}

// With nobody on this side it returns early; the old texts keep their words but are hidden. The
// colour is set each time, since the row may have shown the player himself before. An alliance
// that can't be found leaves its name empty.
void AllianceBattleClashItem::Side::show(const std::optional<AllianceBattleJoinRoleVo>& role) {
  none.setVisible(!role);
  for (GameText* text : {&name, &alliance, &troops}) text->setVisible(role.has_value());
  if (!role) return;
  const AllianceBattleJoinClanVo* clan = AllianceBattleFacade::proceedDataManager.getJoinClanVo(role->clan);
  name.setText("Lv." + std::to_string(role->lev) + " " + onServer(role->name, role->player.srvId));
  name.setColour(GameManager::isSelf(role->player) ? own : ColorUtils::WHITE);
  alliance.setText(clan ? clan->name : "");
  troops.setText("部队兵力：" + std::to_string(role->troops) + "/" + std::to_string(role->troopsMax));
}

// The button's picture comes from face(), which uses blades_, so blades_ must stay declared before
// look_: members are initialised in that order, whatever stands here.
AllianceBattleClashItem::AllianceBattleClashItem() : look_(add(UITools::createBitmapButton(face()))) {
  add(UITools::createScale9Image("allianceBattleClash/line", {.x = 8, .y = size.y - 4, .w = size.x - 16}));
  image_.moveTo(middle - image_.width() / 2, (size.y - image_.height()) / 2);
  look_.placeAt(middle - lookWidth / 2, 0);
  // The record is read at the click, not when the handler is made, so the fight replayed is that
  // of the pairing the row shows now.
  look_.onClick = [this] {
    const auto& log = data<AllianceBattleClashItemVo>().battleLog;
    if (log) BattleFacade::replay(static_cast<int>(log->logId), WindowName::ALLIANCE_BATTLE_PROCEED);
  };
}

Ref<Sprite> AllianceBattleClashItem::face() const {
  auto face = make<Sprite>();
  face->add(make<Quad>(lookWidth, size.y)).setAlpha(0);  // takes touches
  face->add(blades_).moveTo(lookWidth / 2, 26);
  blades_->setScale(0.38f);
  face->add(UITools::createTxt("点击查看", {.y = 46, .w = lookWidth, .h = 28}, Style::note.middle().strong()));
  return face;
}

void AllianceBattleClashItem::update() {
  const auto& pair = data<AllianceBattleClashItemVo>();
  attk_.show(pair.atkVo), def_.show(pair.defVo);
  // Blades and button go together, and the still picture takes their place, so just one of the two
  // fills the middle.
  blades_->show(pair.battleLog.has_value());
  image_.setVisible(!pair.battleLog);
  look_.setVisible(pair.battleLog.has_value());
}
