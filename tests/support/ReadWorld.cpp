#include "tests/support/ReadWorld.h"

#include <set>

#include "game/ui/GameTab.h"
#include "game/ui/SpriteButton.h"
#include "game/window/AlertWindows.h"
#include "game/window/names/Alliance.h"
#include "game/window/names/Common.h"
#include "runtime/core/Random.h"

void ReadWorld::SetUp() {
  for (const char* line : {"buildings 60", "pass 172800"}) tell(line);  // what grows has grown
  World::SetUp();
}

ReadWorld::Lines ReadWorld::shown(bool withIcons) {
  Lines all = withIcons ? describe(*LayerManager::mainUILayer) : Lines();
  for (const auto& layer :
       {LayerManager::windowLayer, LayerManager::uiLayer, LayerManager::storyLayer, LayerManager::messageLayer})
    std::ranges::move(describe(*layer), std::back_inserter(all));
  return all;
}

ReadWorld::Lines ReadWorld::apart(const Lines& lines) {
  Lines all;
  for (const std::string& line : lines) {
    const bool pictures = line.starts_with("[");
    std::istringstream names(pictures ? line.substr(1, line.size() - 2) : "");
    if (!pictures) all.push_back(line);
    all.insert(all.end(), std::istream_iterator<std::string>(names), {});
  }
  return all;
}

ReadWorld::Lines ReadWorld::changes(const Lines& before, const Lines& after) {
  Lines gone, news;
  std::multiset<std::string> old(before.begin(), before.end()), now(after.begin(), after.end());
  for (const std::string& line : before)
    if (const auto found = now.find(line); found == now.end()) gone.push_back("- " + line);
    else now.erase(found);
  for (const std::string& line : after)
    if (const auto found = old.find(line); found == old.end()) news.push_back("+ " + line);
    else old.erase(found);
  gone.insert(gone.end(), news.begin(), news.end());
  return gone;
}

std::string ReadWorld::difference(const Lines& before, const Lines& after) {
  std::string all;
  for (const std::string& line : changes(before, after)) all += "\n  " + line;
  return all;
}

const BaseWindow* ReadWorld::open(const std::string& name, const Value& data) {
  tell("own 50000");                                                                // whatever others have spent
  tell(name == WindowName::BARRACK_PANEL ? "give 3 -50000" : "give 5 4000000000");  // nobody trains soldiers, who would eat
  return openAgain(name, data);
}

const BaseWindow* ReadWorld::openAgain(const std::string& name, const Value& data) {
  Random::seed(1);  // what was opened before changes nothing here
  WindowManager::openWindow(name, data);
  rest();
  const BaseWindow* window = WindowManager::getWindowView(name);
  return window && window->isOpen() ? window : nullptr;
}

void ReadWorld::await(const char* name) {
  for (int i = 0; i < 200 && !shows(name); ++i) settle();
  ASSERT_TRUE(shows(name)) << name;
}

void ReadWorld::rest() {
  Loop::pass(0.5);
  settle();
  Loop::pass(1);
}

void ReadWorld::sayYes() {
  for (const char* alert : {WindowName::ALERT_VIEW_1, WindowName::ALERT_VIEW_3, WindowName::ALERT_VIEW_4}) {
    if (!WindowManager::isOpen(alert)) continue;
    const Alert::Answer yes = WindowManager::getWindowView(alert)->openData().to<AlertData>().ok;
    WindowManager::closeWindow(alert);
    yes();
    rest();
  }
}

int ReadWorld::tabsOf(const BaseWindow& window) {
  const auto bars = all<GameTab>(window);
  return bars.empty() ? 1 : bars[0]->tabs();
}

void ReadWorld::toTab(const BaseWindow& window, int tab) {
  if (const auto bars = all<GameTab>(window); !bars.empty()) bars[0]->setIndex(tab), rest();
}

void ReadWorld::leave() {
  WindowManager::disposeAllWindow();
  settle();
  Loop::pass(4);
}

bool ReadWorld::tapOn(const ScrollScreen& list, int index) {
  const ListRender* item = list.item<ListRender>(index);
  if (!item) return false;
  const Rect box = item->toStage().bounds(item->area());
  for (const float down : {0.5f, 0.3f, 0.7f, 0.15f}) {
    for (const float across : {0.5f, 0.3f, 0.15f, 0.7f}) {
      const Point at{box.x + box.w * across, box.y + box.h * down};
      const DisplayObject* under = screen->stage().hit(at);
      while (under && !dynamic_cast<const SpriteButton*>(under)) under = under->parent();
      if (under == item) return tap(at), true;
    }
  }
  return false;
}

void ReadWorld::eachOpening(const std::function<void(const std::string&, const Value&, const std::string&)>& visit) const {
  for (const std::string& name : WindowManager::boundNames()) {
    const std::vector<Value> all = openings(name);
    for (size_t i = 0; !name.starts_with("gallery_") && i < all.size(); ++i)
      visit(name, all[i], name + (all.size() > 1 ? " " + std::to_string(i + 1) : ""));
  }
}

std::vector<PilotedGame::Button> ReadWorld::buttonsOf(const BaseWindow& window) {
  std::vector<PilotedGame::Button> buttons = Pilot::game.buttons();
  std::erase_if(buttons, [&](const PilotedGame::Button& button) {
    const DisplayObject* under = screen->stage().hit(button.at);
    while (under && under != &window) under = under->parent();
    return !under;
  });
  return buttons;
}
