#include "game/ui/Message.h"

#include "game/core/GameManager.h"
#include "game/ui/LayerManager.h"
#include "game/ui/SystemMessageItem.h"
#include "game/ui/UITools.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr float newest = 126, pitch = 37, letters = 26;
constexpr float margin = 60;  // of the longest, at either side
constexpr Seconds life = 2;

class Toast : public Sprite {
 public:
  Toast(const Html& html, uint32_t color) {
    const auto text = UITools::createAutoTxt(html, {.y = 7}, Style::name.middle().in(color).sized(letters), Grow::Both);
    const float widest = GameManager::viewRect.w - 2 * margin;
    if (text->width() > widest) text->setWidth(widest), text->setGrow(Grow::Down);
    further = text->height() - letters;
    add(UITools::createScale9Image("common/bg_messageShow", {.x = -40, .y = 5, .w = text->width() + 80, .h = 30 + further}));
    add(text);
    setTouchable(false);
  }
  float further = 0;  // than the height of one line
  const char* kind() const override { return "Toast"; }
};

std::vector<WeakRef<Toast>> toasts;
Ref<SystemMessageItem> notice;
}  // namespace

void Message::show(const Html& html, int ret) {
  if (html.empty()) return;
  if (!LayerManager::messageLayer) return Log::info(html.markup());  // the screen isn't up yet
  auto toast = make<Toast>(html, ret == 0 ? ColorUtils::RED : ret == 1 ? ColorUtils::BLUE : ColorUtils::BLACK);
  toast->moveTo(GameManager::viewRect.w / 2 - toast->width() / 2 + 40, newest - toast->further);
  std::erase_if(toasts, [](const auto& old) { return !old; });
  for (const auto& old : toasts) old.get()->setY(old.get()->y() - pitch - toast->further);
  toasts.emplace_back(toast);
  LayerManager::messageLayer->add(toast);
  after(life, {toast.get(), &Toast::removeFromParent});
}

void Message::showSystem(std::string_view text) {
  if (text.empty()) return;
  if (!notice) notice = make<SystemMessageItem>();
  notice->reset(text);
  LayerManager::messageLayer->add(notice);
}
