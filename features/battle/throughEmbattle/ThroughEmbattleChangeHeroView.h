#pragma once
#include "features/battle/embattle/EmbattleHeroItem.h"
#include "game/ui/ScrollScreen.h"
#include "runtime/motion/Tween.h"

// A hero who could take another's place: pulled upwards he comes along with the finger.
class ThroughEmbattleChangeHeroItem : public ListRender {  // data: EmbattleHeroVo
 public:
  static constexpr Point size{112, 108};
  void update() override;
  void touch(Touch& touch) override;

 private:
  Ref<EmbattleHeroItem> token_;
  Point began_;
  bool pulled_ = false;
};

struct PulledHero {
  EmbattleHeroVo hero;
  Point at;  // on the stage
  int finger = 0;
};
namespace ThroughEmbattleMsg {
inline constexpr Msg<PulledHero> DRAG_HEAD{"ThroughEmbattleMsgdrag_head"};
}

// The player's other heroes, in a strip that slides up from below.
class ThroughEmbattleChangeHeroView : public Sprite {
 public:
  static constexpr float widest = 850, height = 160, hidden = 104;
  ThroughEmbattleChangeHeroView(float width, float handleEnd);  // its handle reaches no further to the right
  Action<> onOpen;
  bool isOpen() const { return body_.visible(); }
  void fill(const std::vector<EmbattleHeroVo>& heroes) { list_.setDataSource(heroes); }
  void update(std::vector<EmbattleHeroVo> heroes);         // who is there already keeps his place
  void replace(int32_t cardId, const EmbattleHeroVo& by);  // in the same place
  void rest();                                             // the finger pulls a hero now, which isn't meant to move the others
  void touch(Touch& touch) override;
  const char* kind() const override { return "ThroughEmbattleChangeHeroView"; }

 private:
  static constexpr float margin = 46, gap = 4;  // for an arrow, between heroes
  void toggle();
  std::vector<EmbattleHeroVo> heroes() const;

  const float width_;
  float from_ = 0;  // where the list was when a finger came
  Sprite& holder_ = add(make<Sprite>());
  Sprite& body_ = holder_.add(make<Sprite>());
  Scale9Image& ground_ =
      body_.add(UITools::createScale9Image("throughEmbattle/changeHeroBg", {.y = 30, .w = width_, .h = height - 30}));
  ScrollScreen& list_ = body_.add(UITools::createList<ThroughEmbattleChangeHeroItem>(
      {.x = margin, .y = 42, .w = width_ - 2 * margin, .h = 112}, {.layout = ScrollType::HORIZONTAL, .gap = gap}));
  BitmapButton& previous_ = body_.add(UITools::createBitmapButton("common/window/arrow", {.x = 8, .y = 74}));
  BitmapButton& next_ = body_.add(UITools::createBitmapButton("common/window/arrow"));
  BitmapButton& handle_ = holder_.add(UITools::createBitmapButton("throughEmbattle/changeHeroBtn"));
};
