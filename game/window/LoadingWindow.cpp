#include "game/window/LoadingWindow.h"

#include "game/core/GameManager.h"
#include "game/ui/LayerManager.h"
#include "game/ui/UITools.h"
#include "runtime/Loop.h"

namespace {
constexpr float turnsASecond = 250 * 3.14159265f / 180;

class Overlay : public Sprite {
 public:
  Overlay() {
    const Rect& view = GameManager::viewRect;
    add(dark);
    add(UITools::createScale9Image("common/loading/loading_bg",
                                   {.x = (view.w - 340) / 2, .y = (view.h - 220) / 2, .w = 340, .h = 220}));
    add(circle);
    circle->setPivot(circle->width() / 2, circle->height() / 2);
    circle->moveTo(view.w / 2, view.h / 2 - 20);
    add(text);
    setName("loading");
  }

  Ref<Quad> dark = make<Quad>(GameManager::viewRect.w, GameManager::viewRect.h, 0x000000);
  Ref<Image> circle = UITools::createImage("common/loading/loading_circle");
  Ref<GameText> text =
      UITools::createTxt("", {.x = GameManager::viewRect.w / 2 - 170, .y = GameManager::viewRect.h / 2 + 50, .w = 340, .h = 40},
                         Style::name.middle().sized(26));

 protected:
  void addedToStage() override { Loop::frames().add({this, &Overlay::turn}); }
  void removedFromStage() override { Loop::frames().remove({this, &Overlay::turn}); }

 private:
  void turn(Seconds time) { circle->setRotation(circle->rotation() + static_cast<float>(time.count) * turnsASecond); }
};

Ref<Overlay> overlay;
}  // namespace

void LoadingWindow::open(std::string_view text, float backdrop) {
  if (!overlay) overlay = make<Overlay>();
  overlay->dark->setAlpha(backdrop);
  overlay->text->setText(text);
  LayerManager::loadingLayer->add(overlay);
}

void LoadingWindow::close() {
  if (overlay) overlay->removeFromParent();
}
bool LoadingWindow::isLoading() { return overlay && overlay->onStage(); }
