/*
 * Shows the player's name, level, portrait, fighting strength and cups, and explains the last two
 * in a tip. The constructor builds the widgets with empty texts; refresh() copies the values from
 * GameManager::playerVo and has to be called again whenever they change.
 */
#include "features/hud/MainHeroView.h"

#include "game/core/GameManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Social.h"

namespace {
constexpr float textWidth = 300;

Ref<DisplayObject> explainFightAndCup() {
  const struct {
    int type;
    std::string_view size, text;
  } rows[] = {{GoodsType::FIGHT, SizeType::SMALL, "当前部队战斗力，武将升级、武将进阶、兵种科技、兵种进阶。"},
              {GoodsType::MEDAL, SizeType::MEDIUM, "主公当前声望，进行掠夺可获得大量的声望，声望可以提升官职等级。"}};
  auto tip = make<Sprite>();
  float y = 0;
  for (const auto& row : rows) {
    tip->add(UITools::createImage(GoodsType::getGoodsIconUrl(row.type, row.size), {.y = y + 4, .w = 32, .h = 32}));
    GameText& text = tip->add(UITools::createAutoTxt(row.text, {.x = 42, .y = y, .w = textWidth}, Style::note, Grow::Down));
    // A row is at least 40 high, to hold its icon, plus a gap of 8: a text 25 high moves the next
    // row down by 48, one 60 high by 68.
    y += std::max(40.f, text.height()) + 8;
  }
  return tip;
}
}  // namespace

MainHeroView::MainHeroView()
    : ui{.at = *this, .tips = add(make<TipsMain>(Rect{96, 36, 150, 60}, explainFightAndCup, TipsMain::Side::Right))} {
  for (GameText* text : {&ui.name, &ui.fight, &ui.cup, &ui.level}) text->setShrink(true);
  ui.portrait.onClick = [] { WindowManager::openWindow(WindowName::SETTING_PANEL); };
}

void MainHeroView::refresh() {
  const PlayerVo& player = GameManager::playerVo;
  ui.name.setText(player->playerName);
  ui.fight.setText(std::to_string(player->fight));
  ui.cup.setText(std::to_string(player->cup));
  ui.level.setText(std::to_string(player->level));
  // Portraits 1 to 4 are shown; with any other number the button is hidden and keeps its last
  // texture.
  const bool known = player->playerPortrait >= 1 && player->playerPortrait <= 4;
  ui.portrait.setVisible(known);
  if (known) ui.portrait.setImageTexture("common/portrait/icon_head" + std::to_string(player->playerPortrait));
}
