/*
 * Puts the controls fixed to the screen into the given sprite and keeps references to them, so
 * that the map's code can fill and move them. Members are initialised in the order of declaration:
 * `at`, `w` and `h` must stay first, because button() and the later initialisers read them. The
 * screen's size is taken once, when the object is built.
 */
#pragma once
#include "game/assets/ResidentAssetManager.h"
#include "game/core/GameManager.h"
#include "game/effects/EffectMark.h"
#include "game/ui/Countdown.h"

// What lies over the war's map, fixed to the screen whatever its size.
struct AllianceBattleProceedPanelUi {
  Sprite& at;
  float w = GameManager::viewRect.w, h = GameManager::viewRect.h;
  static constexpr float edge = 10, corner = 78;

  // Counts places from the right edge, while 0 stands for the left corner. With w = 960, place 1
  // gives x = 960 - 88 = 872 and leaves 10 free at the right; place 2 gives 784, and place 0 gives
  // 10.
  BitmapButton& button(const char* picture, int fromRight) {
    const float x = fromRight ? w - (corner + edge) * static_cast<float>(fromRight) : edge;
    return at.add(
        UITools::createBitmapButton(std::string("allianceBattleProceed/btn/") + picture, {.x = x, .y = h - corner - edge}));
  }
  BitmapButton& chat = button("chatBtn", 0);
  EffectMark& unread = at.add(make<EffectMark>("iconMessage", 200, ResidentAssetManager::instance()));
  BitmapButton& quit = button("quitBtn", 1);
  BitmapButton& barrack = button("barrackBtn", 2);
  BitmapButton& donate = button("donateBtn", 3);
  BitmapButton& introduce = button("introduceBtn", 4);

  Scale9Image& infoBg = at.add(UITools::createScale9Image("allianceBattleProceed/infoBg", {.x = 6, .y = 6, .w = 194, .h = 230}));
  GameText& own = at.add(UITools::createTxt("", {.x = 16, .y = 12, .w = 176, .h = 52}, Style::body));
  static constexpr int killers = 7;
  // Plain pointers without an initialiser here: they must be set before anything reads them.
  GameText* kills[killers];

  Image& portraitBg = at.add(UITools::createImage("allianceBattleProceed/portraitBg"));
  Image& portrait = at.add(UITools::createImage(""));
  Image& side = at.add(UITools::createImage(""));
  Image& state = at.add(UITools::createImage(""));

  BitmapButton& title = at.add(UITools::createBitmapButton("allianceBattleProceed/titleBg", {.y = 4}));
  // Both counts are children of the title, so their places are relative to it and they move along
  // with it.
  GameText& attkCount =
      title.add(UITools::createTxt("", {.x = 22, .y = 12, .w = 150, .h = 34}, Style::body.middle().level().in(0xF7C202)));
  GameText& defCount =
      title.add(UITools::createTxt("", {.x = 268, .y = 12, .w = 150, .h = 34}, Style::body.middle().level().in(0x84DEFF)));
  Scale9Image& timeBg =
      at.add(UITools::createScale9Image("allianceBattleProceed/nameBg", {.x = (w - 280) / 2, .y = 64, .w = 280, .h = 34}));
  // Shares x and width with its ground, and lies 2 below its top and 2 above its bottom: 66 to 96
  // within 64 to 98.
  Countdown& time = at.add(UITools::createCountdown("联盟战剩余时间：{0}", {.x = (w - 280) / 2, .y = 66, .w = 280, .h = 30},
                                                    Style::body.middle().level()));

  static Rect clear(float left, float right);  // of what stands along the screen's edges, for whatever lies between these
  explicit AllianceBattleProceedPanelUi(Sprite& sprite);
};
