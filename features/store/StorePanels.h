#pragma once
#include "features/store/Store.h"
#include "game/card/GoodsHead.h"
#include "game/ui/NumberLabel.h"
#include "game/ui/ScrollScreen.h"

// What the four tabs share: a row of goods, and below it what the player has to spend.
class StorePanel : public Sprite {
 public:
  StorePanel(const Ref<ScrollScreen>& list, const std::vector<int>& currencies);
  virtual void panelRefresh() = 0;  // the goods, anew

 protected:
  ScrollScreen& list_;
};

class StoreCardBagPanel : public StorePanel {
 public:
  StoreCardBagPanel();
  void panelRefresh() override;
};
class StorePropsPanel : public StorePanel {
 public:
  StorePropsPanel();
  void panelRefresh() override;
};
class StoreResourcePanel : public StorePanel {
 public:
  StoreResourcePanel();
  void panelRefresh() override;
};
class StoreAvoidWarPanel : public StorePanel {
 public:
  StoreAvoidWarPanel();
  void panelRefresh() override;
};
