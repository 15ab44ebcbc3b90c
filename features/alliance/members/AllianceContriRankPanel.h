#pragma once
#include "features/alliance/AllianceRule.h"
#include "game/card/CareerImageItem.h"
#include "game/list/PlayerItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

struct AllianceContriVo {
  U10860RankList record;
  int idx = 0;  // from 1
};

class AllianceContriItem : public PlayerItem {
 public:
  static constexpr Point size{906, 66};
  AllianceContriItem();
  void update() override;

 private:
  CareerImageItem& badge_ = add(make<CareerImageItem>("alliance/icon/icon_Medal", "alliance/icon/allianceLev"));
  GameText &career_, &level_, &given_, &honor_;
};

// Who has given most to the alliance.
class AllianceContriRankPanel : public TabPanel {
 public:
  AllianceContriRankPanel();
  void panelRefresh() override;

 private:
  void update();
  ScrollScreen& list_ = add(UITools::createList<AllianceContriItem>({.x = 24, .y = 158, .w = 908, .h = 400}, {.gap = 4}));
  GameText* own_[4];
};
