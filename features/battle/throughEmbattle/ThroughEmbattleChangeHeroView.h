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
  static constexpr float width = 850, height = 160, hidden = 104;
  ThroughEmbattleChangeHeroView();
  Action<> onOpen;
  bool isOpen() const { return list_.visible(); }
  void fill(const std::vector<EmbattleHeroVo>& heroes) { list_.setDataSource(heroes); }
  void replace(int32_t cardId, const EmbattleHeroVo& by);  // in the same place
  const char* kind() const override { return "ThroughEmbattleChangeHeroView"; }

 private:
  void toggle();
  void show(bool open);  // closed, only the handle is left
  Sprite& holder_ = add(make<Sprite>());
  Scale9Image& ground_ =
      holder_.add(UITools::createScale9Image("throughEmbattle/changeHeroBg", {.y = 30, .w = width, .h = height - 30}));
  ScrollScreen& list_ = holder_.add(UITools::createList<ThroughEmbattleChangeHeroItem>(
      {.x = 60, .y = 42, .w = width - 120, .h = 112}, {.layout = ScrollType::HORIZONTAL, .gap = 4}));
  BitmapButton& handle_ = holder_.add(UITools::createBitmapButton("throughEmbattle/changeHeroBtn"));
};
