/*
 * Declares the arsenal window and its cards, which adapt the shared technology panel by naming
 * their data, queue and actions. A tap on a card goes to ArsenalFacade, which decides whether a
 * request is sent.
 */
#pragma once
#include "features/city/arsenal/Arsenal.h"

// The troop is the identity, so an entry remains the same one when its level changes.
inline auto identityOf(const U10200List& is) { return is.type; }

class ArsenalScrollItem : public TechCard {  // data: U10200List
 public:
  ArsenalScrollItem();
  void update() override;

 protected:
  int key() const override { return static_cast<int>(data<U10200List>().type); }
  void upgrade(BitmapButton& button) override { ArsenalFacade::upgrade(data<U10200List>(), &button); }
};

class ArsenalPanel : public TechPanel {
 public:
  ArsenalPanel();
  const char* kind() const override { return "ArsenalPanel"; }

 protected:
  void open() override;
  const TechQueue& queue() const override { return ArsenalFacade::dataManager.queue; }
  void offerToClear() override { ArsenalFacade::offerToClear(); }
  void update() override { cards_.setDataSource(ArsenalFacade::dataManager.armyInfo); }
};
