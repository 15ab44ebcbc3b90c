/*
 * Compares what a player loses after a tap with the numbers that stood near the tapped button. A
 * tap walks from the button up through its parents and keeps, for each currency, the numbers of
 * the nearest part that shows its icon. From then on each frame compares the purse with that of
 * the frame before, and a loss within a second of the tap that isn't among those numbers becomes a
 * fault. Both halves share one Watch, made at the first tap.
 */
#include "pilot/PriceTags.h"

#include <map>
#include <set>

#include "game/assets/ModuleAssetManager.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ButtonAround.h"
#include "game/ui/ListRender.h"
#include "game/window/BaseWindow.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/display/Shapes.h"

namespace {
using namespace GoodsType;
constexpr int currencies[] = {GOLD, COIN,   FOOD,    GOODS,     BARRACK, MEDAL,     WILL, REFRESH,   ADVANCE,
                              FEAT, PSTONE, GODSOUL, CHALLENGE, JEWEL,   MATERIALS, MATE, CONTRIBUTE};
constexpr int goesByItself[] = {FOOD, BARRACK, MATERIALS, MATE};  // in battles, and by allies
// Subtracted from now, never gives a span longer than both windows, so no tap counts as recent.
constexpr Milliseconds never = std::numeric_limits<double>::lowest(), doubleTap = 350, answered = 1000;
constexpr Amount oneInWords = 1;  // "for a token"
// They spend on until nothing more can be had, or win diamonds for diamonds.
constexpr const char* withoutPrice[] = {"equipPromote/aotuIntensifyBtn", "activitys/turnplate/agin", "activitys/turnplate/ten"};

std::map<const Texture*, int> icons() {
  std::map<const Texture*, int> all;
  for (const int currency : currencies) {
    for (const char* size : {SizeType::SMALL, SizeType::MEDIUM, SizeType::LARGE})
      all[ModuleAssetManager::instance().getTexture(getGoodsIconUrl(currency, size)).get()] = currency;
  }
  // Textures that aren't there fall on the null key; left in, it would match every image without a
  // texture.
  all.erase(nullptr);
  return all;
}

// What stands in a part of the screen.
struct Writing {
  const std::map<const Texture*, int>& icons;
  std::set<int> named;  // currencies
  std::set<Amount> numbers;
  bool falls = false;  // a price does, with the time: client and server needn't have the same

  void read(const DisplayObject& part) {
    if (!part.visible()) return;
    if (const auto* image = dynamic_cast<const Image*>(&part)) {
      if (const auto icon = icons.find(image->texture().get()); icon != icons.end()) named.insert(icon->second);
    }
    const std::string text = part.shownText();
    falls |= text.find("加速队列") != text.npos;
    // Each run of digits is a number of its own: "12/30" gives 12 and 30.
    for (size_t at = 0, end = 0; (at = text.find_first_of("0123456789", end)) != text.npos;) {
      end = std::min(text.find_first_not_of("0123456789", at), text.size());
      numbers.insert(std::strtoll(text.substr(at, end - at).c_str(), nullptr, 10));
    }
    if (const auto* group = dynamic_cast<const Sprite*>(&part)) {
      for (size_t i = 0; i < group->count(); ++i) read(group->child(i));
    }
  }
};

struct Watch : Object {
  std::map<int, Amount> held;
  std::map<int, std::set<Amount>> prices;  // by currency
  int lord = 0;
  Milliseconds tapped = never;

  Watch() {
    Loop::frames().add({this, [this](Seconds) { compare(); }});
  }

  // As they stand nearest to the button.
  void read(const DisplayObject* button) {
    std::map<int, std::set<Amount>> nearest;
    const auto icons = ::icons();
    const DisplayObject* row = button;
    while (row && !dynamic_cast<const ListRender*>(row)) row = row->parent();
    bool near = true, beyond = false, falls = false;  // on it or in its row; outside of its window
    for (const DisplayObject* part = button; part; part = part->parent()) {
      Writing writing{icons};
      writing.read(*part);
      falls |= writing.falls;
      for (const int currency : writing.named) {
        // Above the button's row, currencies that go by themselves are left out, and outside its
        // window only GOLD still counts.
        if ((!near && std::ranges::count(goesByItself, currency)) || (beyond && currency != GOLD)) continue;
        const std::set<Amount> purse{ClientTools::held(currency)};
        // Numbers that are just the purse, such as a lone 500 when 500 are held, are no price, and
        // the search goes on further up. The first find stays, so a farther part can't replace a
        // nearer one.
        if (!writing.numbers.empty() && writing.numbers != purse) nearest.try_emplace(currency, writing.numbers);
      }
      near &= row && part != row;
      beyond |= dynamic_cast<const BaseWindow*>(part) != nullptr;
    }
    if (falls) nearest.erase(GOLD);
    for (auto& [currency, numbers] : nearest) prices[currency].merge(numbers);
  }

  void compare() {
    // Another player's purse would look like a loss, so the comparison starts afresh.
    if (std::exchange(lord, GameManager::playerVo->playerID) != GameManager::playerVo->playerID) held.clear(), tapped = never;
    for (const int currency : currencies) {
      // A currency that wasn't held in the list yet has lost nothing.
      const Amount now = ClientTools::held(currency), spent = held.contains(currency) ? held[currency] - now : 0;
      held[currency] = now;
      const auto price = prices.find(currency);
      // With prices 20 and 50, a fall from 100 to 50 passes, and one from 100 to 70 is told.
      if (spent <= oneInWords || price == prices.end() || Clock::now() - tapped > answered || price->second.contains(spent))
        continue;
      std::string told;
      for (const Amount number : price->second) told += " " + std::to_string(number);
      Faults::tell(getRewardName(currency) + ": " + std::to_string(spent) + " are gone, where the button said" + told);
    }
  }
};
}  // namespace

void PriceTags::read(std::optional<Point> tapped) {
  static auto& watch = *new Watch;
  const DisplayObject* button = tapped ? buttonAround(Screen::current()->stage().hit(*tapped)) : nullptr;
  const bool isDouble = Clock::now() - std::exchange(watch.tapped, button ? Clock::now() : never) < doubleTap;
  // A second tap within 350 ms adds its numbers to those of the first, as the loss may belong to
  // either. A later tap, or one that hits no button, drops them.
  if (!isDouble || !button) watch.prices.clear();
  if (button && !std::ranges::count(withoutPrice, button->name())) watch.read(button);
}
