/*
 * Builds one city on the plundering map from its record: the building, the plates with its lord's
 * details and the wreck for a beaten one. All of it lies in a sprite that becomes the face of a
 * single button, so a tap anywhere on that button asks for the rival.
 */
#include "features/plunder/PvpMatchBuildItem.h"

#include "game/core/ServerLabel.h"

namespace {
constexpr float scale = 0.95f, plateOverFoot = 22, lowestPlate = 136;
}

PvpMatchBuildItem::PvpMatchBuildItem(const PvpMatchVo& city) {
  UITools::setTexture(ui_.build, city.buildAssets());
  showPlates(city.is);
  // The wider of building and plate sets the middle. The plate counts as 204 / 0.95, about 215,
  // because the button shrinks everything by 0.95 afterwards.
  const float middle = std::max(ui_.build.width(), Ui::plate / scale) / 2;
  ui_.build.setX(middle - ui_.build.width() / 2);
  ui_.plates.setScale(1 / scale);  // its words stay as large as they are
  // A building 100 high has its plates at 78, one 200 high at 136 rather than 178.
  ui_.plates.moveTo(middle - Ui::plate / scale / 2, std::min(ui_.build.height() - plateOverFoot, lowestPlate));
  ui_.wreck.setPivot(ui_.wreck.width() / 2, ui_.wreck.height() / 2);
  ui_.wreck.moveTo(middle, ui_.build.height() * 0.45f);
  ui_.wreck.setVisible(city.isFail());

  BitmapButton& button = add(UITools::createBitmapButton(content_, {}, {.showEffect = false}));
  button.setScale(scale);
  button.placeAt(0, 0);
  button.setGuideId((city.is.idx < 10 ? "gl0" : "gl") + std::to_string(city.is.idx));
  // Made once and left stopped; each touch restarts it from the beginning.
  bounce_ =
      Tween::sequence({Tween::to(button, 0.15, {.scale = 1.15f * scale}), Tween::to(button, 0.15, {.scale = scale})}).stop();
  button.touched().add({this, [this](Touch& touch) {
                          if (touch.phase == Touch::Began) bounce_.restart();
                        }});
  button.onClick = [rival = city.is.player] { PvpMatchFacade::askRival.send({.player = rival}); };
  moveTo(city.showPoint().x, city.showPoint().y);
}

void PvpMatchBuildItem::showPlates(const U10508PlayerList& lord) {
  const bool isAllied = !lord.clanName.empty();
  ui_.levText.setText(std::to_string(lord.lev));
  ui_.nameText.setText(onServer(lord.name, lord.player.srvId));
  ui_.alliance.setText(isAllied ? "联盟:" + lord.clanName : "");
  ui_.fightingTxt.setText("战斗力:" + std::to_string(lord.fight));
  ui_.greyBg.setHeight(isAllied ? 60 : 34);
  // Makes room for the alliance's row, which otherwise is empty and leaves its place to the
  // fighting strength.
  if (isAllied) ui_.fightingTxt.setY(57);
}

void PvpMatchBuildItem::stamp() {
  ui_.wreck.setAlpha(0), ui_.wreck.setScale(10);
  Tween::to(ui_.wreck, 0.2, {.scale = 1, .alpha = 1});
}
