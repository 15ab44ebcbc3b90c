/*
 * Shows the loading scene, a progress bar and tips, laid out for a fixed design size and scaled to
 * the stage. change() only records goals, texts and the way to retry, while advance() moves the
 * bar and counts the time each frame. The pictures load in the background: until build() has run,
 * whoever needs them waits through whenReady().
 */
#include "launcher/LoadingView.h"

#include "launcher/ConfirmBox.h"
#include "runtime/display/Stage.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr Point design{1138, 640};
// The point of the flame's picture that sits on the end of the bar.
constexpr Point flameFoot{35, 46};
constexpr double catchUp = 6;  // the bar goes this part of its way a second, so that it never jumps
constexpr Seconds fading = 0.3;
constexpr Seconds patience = 5;  // then what has failed is tried again without a tap

Ref<TextField> text(const Rect& box, float size, uint32_t rgb) {
  const TextFormat format{.font = Fonts::named("fzzy_GBK"),
                          .size = size,
                          .rgb = rgb,
                          .across = Align::Middle,
                          .down = Align::Middle,
                          .shrink = true,
                          .edge = {.outline = 1.5f, .rgb = 0x120A08}};
  const auto field = make<TextField>(box.w, box.h, "", format);
  field->moveTo(box.x, box.y);
  return field;
}
}  // namespace

LoadingView::LoadingView()
    : tip_(text({229, 586, 680, 34}, 20, 0xF4DFB6)),
      barTip_(text({209, 518, 720, 30}, 20, 0xFFF4D8)),
      version_(make<TextField>(160, 30, GameEntry::version, TextFormat{.font = Fonts::named("fzzy_GBK"), .size = 20})) {
  // Later children lie on top: scenery, then panel, then the version. The scenery and the panel
  // are apart because fit() scales them differently.
  add(scenery_);
  add(panel_);
  add(version_);
  // A dark ground until the picture arrives.
  scenery_->add(make<Quad>(design.x, design.y, 0x0A0C12));
  pictures_->addEnqueue("assets/ui/gameStart.xml");
  pictures_->addEnqueue("assets/ui/gameStart.atf");
  pictures_->loadQueue({this, [this](double progress) {
                          if (progress == 1) build();
                        }});
}

void LoadingView::build() {
  scenery_->add(make<Image>(pictures_->getTexture("gameStart/bg")));
  // The order is the drawing order: the bar over its ground, the flame over the bar, the texts
  // last.
  place("barBg", {209, 552});
  bar_ = place("bar", {216, 559});
  barHead_ = place("barHead", {});
  barHead_->setPivot(flameFoot.x, flameFoot.y);
  place("tipBg", {209, 583});
  panel_->add(tip_);
  panel_->add(barTip_);
  std::exchange(ready_, nullptr)();
}

Ref<Image> LoadingView::place(const char* name, Point at) {
  const auto image = make<Image>(pictures_->getTexture(std::string("gameStart/") + name));
  image->moveTo(at.x, at.y);
  panel_->add(image);
  return image;
}

// `bar_` doubles as the sign that build() has run. Only one callback waits; another before then
// takes its place.
void LoadingView::whenReady(Callback<> then) { bar_ ? then() : void(ready_ = std::move(then)); }

void LoadingView::ask(const std::string& question, const Callback<>& confirm, const Callback<>& cancel) {
  ConfirmBox& box = panel_->add(make<ConfirmBox>(*pictures_, question, confirm, cancel));
  // Centred in design units, as the box is a child of the panel and scales with it.
  box.moveTo((design.x - box.width()) / 2, (design.y - box.height()) / 2);
}

void LoadingView::change(const EntryLoadingViewEvent& event) {
  if (event.detailType == EntryLoadingViewEvent::HIDE_LOADING_VIEW) return hide();
  if (event.detailType == EntryLoadingViewEvent::CHANGE_BG) return changeBg(event.picture);
  if (event.tip) tip_->setText(*event.tip);
  // A failure's text isn't kept, so a retry can bring back the last tip from before it.
  if (event.tip && !event.tryAgain) hint_ = *event.tip;
  if (event.barTip) barTip_->setText(*event.barTip);
  // A total of 0 means the event says nothing of progress and the bar keeps its goal; 3 of 4 sets
  // it to 0.75.
  if (event.total != 0) goal_ = std::clamp(event.loaded / event.total, 0.0, 1.0);
  // An event without a retry also cancels one that was waiting.
  tryAgain_ = event.tryAgain;
  if (tryAgain_) barTip_->setText("点击屏幕重试");
}

void LoadingView::changeBg(const Ref<Texture>& picture) {
  Image& scene = scenery_->add(make<Image>(picture));
  scene.setSize(design.x, design.y);
  // The old scenery stays beneath until the new has faded in, so no gap shows; then all but the
  // topmost go.
  Tween::from(scene, fading, {.alpha = 0}).onComplete({this, [this] {
                                                         while (scenery_->count() > 1) scenery_->child(0).removeFromParent();
                                                       }});
}

void LoadingView::hide() {
  // No taps while it fades, or a retry could still be set off.
  setTouchable(false);
  Tween::to(*this, fading, {.alpha = 0}).onComplete({this, &LoadingView::removeFromParent});
}

void LoadingView::touch(Touch& touch) {
  touch.stop();
  if (touch.phase == Touch::Ended && !touch.dragged) tryAgain();
}

void LoadingView::tryAgain() {
  if (!tryAgain_) return;
  failedFor_ = 0;
  tip_->setText(hint_);
  barTip_->setText("");
  // Emptied before the call: if the retry fails at once, change() can set a new one that isn't
  // wiped afterwards.
  std::exchange(tryAgain_, nullptr)();
}

void LoadingView::advance(Seconds time) {
  fit();
  // Counts only while a retry is waiting. Past `patience` it is made as if the player had tapped.
  failedFor_ = tryAgain_ ? failedFor_ + time : 0;
  if (failedFor_ > patience) tryAgain();
  // At 60 frames a second each frame covers a tenth of what is left: towards 0.5 from 0 it shows
  // 0.05, then 0.095. The limit of 1 keeps a frame longer than a sixth of a second from
  // overshooting.
  shown_ += (goal_ - shown_) * std::min(1.0, catchUp * time.count);
  if (!bar_) return;
  const float end = static_cast<float>(shown_) * bar_->area().w;
  // The bar is clipped, not stretched, so its picture keeps its shape; the flame follows the cut
  // edge.
  bar_->setClip(Rect{0, 0, end, bar_->area().h});
  barHead_->moveTo(bar_->x() + end, bar_->y() + bar_->area().h / 2);
}

// Called each frame because the stage isn't known in the constructor and its size may change; an
// unchanged size ends it at once.
void LoadingView::fit() {
  const Point size = stage()->size();
  if (std::exchange(fitted_, size) == size) return;
  const Point scale{size.x / design.x, size.y / design.y};
  const auto scaled = [&](Sprite& part, float by) {
    part.setScale(by);
    // Centred, but never above the upper edge: what is too tall loses its bottom.
    part.moveTo((size.x - design.x * by) / 2, std::max(0.f, (size.y - design.y * by) / 2));  // the logo is never cut off
  };
  // The larger scale covers the stage, the smaller one keeps the panel whole. On 1138 by 1280 the
  // scenery doubles and starts at x -569, while the panel stays at scale 1 and y 320.
  scaled(*scenery_, std::max(scale.x, scale.y));
  const float whole = std::min(scale.x, scale.y);
  scaled(*panel_, whole);
  version_->setScale(whole);
  version_->moveTo(6 * whole, 4 * whole);
}
