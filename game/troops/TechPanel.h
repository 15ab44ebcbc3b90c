#pragma once
#include "game/core/GameBus.h"
#include "game/core/ServerClock.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/protocol/Message.h"
#include "game/shop/Purse.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// What the arsenals of the city and of the alliance have in common.
namespace ArsenalMsg {
inline constexpr Msg<> ARMY_INFO_LOADED{"army_info_loaded"};  // technologies and queue have come
inline constexpr Msg<int> ARMY_UPDATED{"army_updated"};       // the technology with this key has risen
}  // namespace ArsenalMsg

// One queue for all technologies. It takes more work until it has enough for some hours; diamonds end it.
struct TechQueue {
  int64_t full = 0;  // seconds
  WorkQueue told = {};

  int64_t left() const { return ServerClock::left(told.ts); }
  bool queueUsable() const { return left() < full; }
};

struct TechCardUi {
  Sprite& at;
  std::string atlas;
  Image& ground = at.add(UITools::createImage(atlas + "/itemBg"));
  GameText& name = at.add(UITools::createTxt("", {.x = 10, .y = 8, .w = 255, .h = 36}, Style::name.middle().brush().level()));
  Image& icon = at.add(UITools::createImage("", {.x = 72, .y = 64}));
  GameText& gains = at.add(UITools::createAutoTxt("", {.x = 26, .y = 216, .w = 236}, Style::body, Grow::Down));
  GameText& costLabel = at.add(UITools::createTxt("升级消耗：", {.x = 26, .y = 302, .w = 104, .h = 40}, Style::body.level()));
  Image& costIcon = at.add(UITools::createImage("", {.x = 122, .y = 302}));
  GameText& cost = at.add(UITools::createTxt("", {.x = 168, .y = 302, .w = 100, .h = 40}, Style::name.brush().level()));
  BitmapButton& upgrade = at.add(UITools::createBitmapButton(atlas + "/upGrade", {.x = 62, .y = 350}));
};

// A technology: what it gives now, what the next level adds, and what that costs.
class TechCard : public ListRender {
 public:
  static constexpr Point size{275, 412};

 protected:
  TechCard(const std::string& atlas, int currency);
  struct Technology {
    std::string name;
    int troop = 0;
    Html gains;
    std::optional<int> price;  // none: it is at its highest level
  };
  void show(const Technology& technology);
  virtual int key() const = 0;
  virtual void upgrade(BitmapButton& button) = 0;
  void showPrice();

  TechCardUi ui_;

 private:
  void raised(int key);
  int currency_;
  std::optional<int> price_;
  Ref<ParticleEffectNew> effect_;
};

namespace TechText {
// A line with what the next level adds, in green; without one it is the highest.
Html gain(const std::string& label, const std::string& now, const std::string& more);
inline constexpr const char* highest = "主公，该兵种科技已是最高级了喔";
}  // namespace TechText

// Where the technologies are listed above the queue's countdown.
class TechPanel : public BaseWindow {
 protected:
  struct Look {
    const char* atlas;
    std::vector<int> purse;  // GoodsTypes
    Ref<ScrollScreen> cards;
  };
  explicit TechPanel(const Look& look);
  void open() override;
  virtual const TechQueue& queue() const = 0;
  virtual void offerToClear() = 0;
  virtual void update() = 0;

  Scale9Image& bar_ =
      content().add(UITools::createScale9Image("common/window/resources_bg", {.x = 20, .y = 566, .w = 916, .h = 52}));
  GameText& label_ =
      content().add(UITools::createTxt("科技队列冷却:", {.x = 596, .y = 566, .w = 140, .h = 52}, Style::body.end().level()));
  GameText& time_ = content().add(UITools::createTxt("", {.x = 742, .y = 566, .w = 120, .h = 52}, Style::name.brush().level()));
  Purse& purse_;
  ScrollScreen& cards_;
  BitmapButton& speedUp_;

 private:
  void loaded();
  void countDown();
};
