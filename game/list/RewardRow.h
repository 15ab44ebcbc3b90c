#pragma once
#include "game/card/GoodsHead.h"
#include "game/ui/ScrollScreen.h"

inline auto identityOf(const RewardTuple& is) { return std::tuple(is.type, is.val1, is.val2, is.val3); }

// A reward in a list; its tip opens at a tap.
class RewardItem : public ListRender {  // data: RewardTuple
 public:
  static constexpr Point size{100, 122};
  static constexpr float side = 99;
  explicit RewardItem(bool named = true, bool isShowGet = true)
      : head_(add(UITools::createHead({.w = side}, {.showName = named, .openTips = true, .isShowGet = isShowGet}))) {}

 protected:
  void update() override { head_.setReward(data<RewardTuple>()); }
  void clean() override { head_.cleanHead(); }

 private:
  GoodsHead& head_;
};

// Rewards side by side, as many as the server says: they shrink to fit their room as long as one can read them, then they scroll,
// and an arrow shows that there are more.
//   RewardRow& gains = at.add(UITools::createRewards({.x = 112, .y = 10, .w = 470}, {.side = 84, .named = false}));
//   gains.show(day.rewardArr);
class RewardRow : public Sprite {
 public:
  struct Options {
    float side = RewardItem::side;  // of a head, where there is room
    float gap = 10;
    bool named = true;
    bool middle = true;     // else from the left
    bool isShowGet = true;  // of each head
  };
  RewardRow(float width, const Options& options);

  template <std::ranges::input_range Rewards>
  void show(const Rewards& rewards) {
    std::vector<RewardTuple> all;
    for (const RewardTuple& reward : rewards) all.push_back(reward);
    fit(all.size());
    list_.setDataSource(all);
  }
  void clear() { show(std::vector<RewardTuple>()); }  // lets their pictures go
  Rect area() const override { return {0, 0, width_, height_}; }
  const char* kind() const override { return "RewardRow"; }

 private:
  void fit(size_t count);
  Sprite& addArrow();

  const float width_, most_, height_;
  const Options options_;
  ScrollScreen& list_;
  Sprite &previous_ = addArrow(), &next_ = addArrow();
};

namespace UITools {
Ref<RewardRow> createRewards(const Box& box, const RewardRow::Options& options = {});  // w: all the room there is
}
