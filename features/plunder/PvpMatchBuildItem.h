/*
 * Declares one city of the plundering map. The constructor reads the record and sets up
 * everything, including the tap; afterwards only stamp() is called from outside, to let the wreck
 * strike a city just beaten.
 */
#pragma once
#include "features/plunder/Plunder.h"
#include "game/ui/UITools.h"

// A rival's city with its lord's name. A tap asks for what is known of him.
class PvpMatchBuildItem : public Sprite {
 public:
  explicit PvpMatchBuildItem(const PvpMatchVo& city);
  void stamp();  // strikes it: it was beaten just now
  const char* kind() const override { return "PvpMatchBuildItem"; }

 private:
  // Parts of the picture, added to `at` from back to front. The words and their grounds hang on
  // `plates`, so they can be moved and scaled together, apart from the building.
  struct Ui {
    static constexpr float plate = 204;
    Sprite& at;
    Image& build = at.add(make<Image>());
    Sprite& plates = at.add(make<Sprite>());
    Scale9Image& greyBg = plates.add(UITools::createScale9Image("pvpMatch/gray_bg", {.x = 8, .y = 26, .w = plate - 16, .h = 34}));
    Image& nameBg = plates.add(UITools::createImage("pvpMatch/nameBg", {.w = plate}));
    GameText& levText =
        plates.add(UITools::createTxt("", {.x = 4, .y = 1, .w = 34, .h = 28}, Style::note.middle().brush().level()));
    GameText& nameText = plates.add(UITools::createTxt("", {.x = 38, .w = plate - 42, .h = 30}, Style::note.middle().level()));
    GameText& alliance = plates.add(
        UITools::createTxt("", {.x = 10, .y = 31, .w = plate - 20, .h = 26}, Style::note.middle().in(ColorUtils::YELLOW)));
    // Starts in the same place as the alliance; showPlates() moves it down when there is one.
    GameText& fightingTxt =
        plates.add(UITools::createTxt("", {.x = 10, .y = 31, .w = plate - 20, .h = 26}, Style::note.middle()));
    Image& wreck = at.add(UITools::createImage("pvpMatch/tron"));
  };
  void showPlates(const U10508PlayerList& lord);

  // Has to stay before ui_, which is built into it.
  Ref<Sprite> content_ = make<Sprite>();
  Ui ui_{*content_};
  Tween bounce_;
};
