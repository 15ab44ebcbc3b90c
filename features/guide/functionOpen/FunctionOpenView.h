#pragma once
#include "game/core/GameManager.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

// What is announced: an icon of the main screen, or a building.
struct FunctionOpenVo {
  int iconId = 0, buildId = 0, code = 0;
  explicit FunctionOpenVo(int systemOpenId);
  explicit operator bool() const { return iconId || buildId; }
  std::string name() const;
  std::string source() const;  // its picture
  Point endPoint() const;      // where it will stand
};

struct FunctionOpenViewUi {
  static constexpr float width = 294, height = 338;
  Sprite& at;
  Point middle{std::floor(GameManager::viewRect.w / 2), std::floor(GameManager::viewRect.h / 2)};
  float left = middle.x - width / 2, top = middle.y - height / 2;
  Quad& blackBg = at.add(make<Quad>(GameManager::viewRect.w, GameManager::viewRect.h, 0x000000));
  Scale9Image& newFunction =
      at.add(UITools::createScale9Image("common/task/newFunction", {.x = left, .y = top, .w = width, .h = height}));
  ParticleEffectNew& lightParticle;
  BitmapButton& okBtn = at.add(UITools::createBitmapButton("common/task/knowBtn"));
  Image& line = at.add(UITools::createImage("common/window/line_2", {.y = top + 230, .w = width - 40}));
  Image& iconImage = at.add(make<Image>());
  GameText& name = at.add(UITools::createTxt("", {.x = left + 40, .y = top + 14, .w = width - 80, .h = 40},
                                             Style::title.middle().level().in(ColorUtils::YELLOW)));
  GameText& note =
      at.add(UITools::createTxt("", {.x = left + 20, .y = top + 234, .w = width - 40, .h = 36}, Style::body.middle().level()));
  explicit FunctionOpenViewUi(Sprite& parent);
  void createIcon(const FunctionOpenVo& vo);
};

class FunctionOpenView : public BaseSprite {
 public:
  FunctionOpenView();
  void open(const FunctionOpenVo& vo);
  void close();
  std::optional<Point> button() const;
  const FunctionOpenVo& vo() const { return vo_; }
  const char* kind() const override { return "FunctionOpenView"; }

 private:
  void startPlay();
  void fly();
  void land();
  void onMoveCompleteHandler();
  void burst(const char* effect, Point at, void (FunctionOpenView::*then)(), std::optional<ParticleMoveVo> move = {});

  const Ref<Sprite> panel_ = make<Sprite>();
  FunctionOpenViewUi ui_{*panel_};
  Ref<ParticleEffectNew> effect_;
  FunctionOpenVo vo_{0};
};
