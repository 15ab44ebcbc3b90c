/*
 * Joins the general technology window and its cards to the alliance's data. The overrides hand on
 * to AllianceArsenalFacade, so neither class keeps a copy of the queue or the list.
 */
#pragma once
#include "features/alliance/arsenal/AllianceArsenal.h"

// The level is left out, so a technology that has been raised still counts as the same one.
inline auto identityOf(const U10250List& is) { return std::pair(is.troop, is.tech); }

class AllianceArsenalScrollItem : public TechCard {  // data: U10250List
 public:
  AllianceArsenalScrollItem();
  void update() override;

 protected:
  // Must be computed like the key sent with ARMY_UPDATED, or the card would not recognise its own
  // upgrade.
  int key() const override { return AllianceArsenalFacade::keyOf(data<U10250List>().troop, data<U10250List>().tech); }
  void upgrade(BitmapButton& button) override { AllianceArsenalFacade::upgrade(data<U10250List>(), &button); }
};

class AllianceArsenalPanel : public TechPanel {
 public:
  AllianceArsenalPanel();
  const char* kind() const override { return "AllianceArsenalPanel"; }

 protected:
  void open() override;
  const TechQueue& queue() const override { return AllianceArsenalFacade::dataManager.queue; }
  void offerToClear() override { AllianceArsenalFacade::offerToClear(); }
  void update() override { cards_.setDataSource(AllianceArsenalFacade::dataManager.armyInfo); }

 private:
  void assetsUpdate();
};
