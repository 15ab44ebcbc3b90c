#include "game/ui/Menu.h"

#include "game/ui/Floating.h"
#include "game/ui/UITools.h"
#include "runtime/display/Stage.h"

namespace {
constexpr float entryW = 120, entryH = 57, left = 6, top = 10;

std::map<std::string, Menu::Act>& acts() {
  static auto& acts = *new std::map<std::string, Menu::Act>;
  return acts;
}

void choose(const MenuVo& entry) {
  Menu::close();
  if (const auto act = acts().find(entry.itemName); act != acts().end()) act->second(entry);
}

// It closes at the next touch that isn't for it.
class MenuPanel : public Floating {
 public:
  void show(const std::string& menus, const MenuVo& menuVo, Point at) {
    removeAll();
    Scale9Image& ground = add(UITools::createScale9Image("common/window/item_frame_5", {.w = entryW + 2 * left}));
    float y = top;
    for (size_t start = 0; start <= menus.size(); y += entryH) {
      const size_t comma = std::min(menus.find(',', start), menus.size());
      addEntry(menus.substr(start, comma - start), menuVo, y);
      start = comma + 1;
    }
    ground.setHeight(y + top);
    const Rect& view = GameManager::viewRect;
    moveTo(std::clamp(at.x, 0.f, view.w - width()), std::clamp(at.y, 0.f, view.h - height()));
    Floating::show(menuVo.from);
    stage()->touches().add({this, &MenuPanel::onTouch});
  }
  const char* kind() const override { return "Menu"; }

 private:
  void addEntry(const std::string& name, MenuVo menuVo, float y) {
    menuVo.itemName = name;
    auto face = UITools::createScale9Image("common/btn/btn_checkBG", {.w = entryW, .h = entryH});
    BitmapButton& button = add(UITools::createBitmapButton(face, {.x = left, .y = y}));
    button.setLabel(name, 20, ColorUtils::WHITE);
    button.onClick = [menuVo] { choose(menuVo); };
  }
  void onTouch(Touch& touch) {
    if (touch.phase != Touch::Began) return;
    for (const DisplayObject* up = touch.target.get(); up; up = up->parent()) {
      if (up == this) return;
    }
    close();
  }
};

Ref<MenuPanel>& panel() {
  static auto& panel = *new Ref<MenuPanel>;
  return panel;
}
}  // namespace

void Menu::bind(const std::string& entry, Act act) { acts()[entry] = std::move(act); }

void Menu::show(const std::string& menus, const MenuVo& menuVo, Point stage) {
  if (!panel()) panel() = make<MenuPanel>();
  panel()->show(menus, menuVo, stage);
}

void Menu::close() {
  if (panel()) panel()->close();
}
