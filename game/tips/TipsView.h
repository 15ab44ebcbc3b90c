#pragma once
#include "game/tips/TipsManager.h"
#include "game/tips/TipsQuickGetPanel.h"
#include "game/ui/Floating.h"

// The open tip: the panel, beside it where to get the item, and the touches that end it.
class TipsView : public Floating {
 public:
  void open(const TipsManager::Tip& tip);
  const char* kind() const override { return "TipsView"; }

 protected:
  void addedToStage() override;
  void removedFromStage() override;

 private:
  void showList(const Ref<GoodsItemVo>& item);  // null: not
  void place();
  void onTouch(Touch& touch);
  bool isForIt(const Touch& touch) const;

  Ref<TipsQuickGetPanel> list_;
  std::array<bool, 4> listed_{};  // by kind of item: the list stays open from one to the next
  int kind_ = 0;
  Point at_;
  Milliseconds opened_;
};
