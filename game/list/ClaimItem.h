#pragma once
#include "game/ui/ListRender.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/UITools.h"

enum class Claim { Far, Ready, Taken };

// The pictures of a claim. A window without one for what is far off shows how far it is.
struct ClaimLook {
  const char *ready, *far = "", *taken = "common/list/stamp_taken";
  const char* ground = "common/window/item_frame_1";  // of the row
};

// Where a reward is claimed: how far it is, then the red button, then a stamp.
//   ui.gift.onClaim = [this](BitmapButton& button) { VipFacade::gift.send({.lev = lev_}, &button); };
//   ui.gift.show(Claim::Far, 3, 10);
class ClaimButton : public Sprite {
 public:
  static constexpr Point size{140, 54};
  explicit ClaimButton(const ClaimLook& look);
  Action<BitmapButton&> onClaim;
  void show(Claim state, int64_t now = 0, int64_t needed = 0);
  BitmapButton& button() { return claim_; }
  const char* kind() const override { return "ClaimButton"; }

 private:
  Image& far_;
  ProgressBar& bar_ = add(UITools::createBar({.y = 14, .w = size.x}));
  BitmapButton& claim_;
  Image& taken_;
};

// A row with something to claim. Each list adds its own columns.
//   struct DayItem : ClaimItem {
//     static constexpr Point size{690, 116};
//     DayItem() : ClaimItem(size, {.ready = "daily/btn_get"}) {}
//     void update() override { …, show(day.taken ? Claim::Taken : day.come ? Claim::Ready : Claim::Far); }
//     void claim(BitmapButton& button) override { DailyFacade::day.send({.day = data<DayVo>().day}, &button); }
//   };
class ClaimItem : public ListRender {
 protected:
  ClaimItem(Point size, const ClaimLook& look);
  void show(Claim state, int64_t now = 0, int64_t needed = 0);
  virtual void claim(BitmapButton& button) = 0;
  BitmapButton& button() { return claim_->button(); }

 private:
  Scale9Image& ground_;
  Scale9Image& lit_;
  const Ref<Quad> shade_;
  const Ref<ClaimButton> claim_;
};
