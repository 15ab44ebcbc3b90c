#pragma once
#include <set>

#include "features/hud/MainHeroView.h"
#include "features/hud/MainIconView.h"
#include "features/hud/MainResourceView.h"

// All that lies over the city: the icons in their areas, the lord's panel and the resources. It lives from one login to its
// log-off, and with it whatever features have hung on the icons.
class MainTotalView : public Sprite {
 public:
  MainTotalView();
  void open();
  void refresh();  // what it shows of the player
  void close() { removeFromParent(); }

  Ref<MainIconItem> getIconItem(int iconId) const;  // shown or not; null for an id that there isn't
  void addIcon(int iconId);                         // one that isn't open yet waits for a return to the city
  void addNewIcon(int iconId);                      // the others make room for it first
  void removeIcon(int iconId);
  void changeNum(int iconId, Amount num);
  void setEffect(int iconId, bool show);  // its window's icon glows with it
  std::optional<Point> getIconPoint(int iconId) const;

  const char* kind() const override { return "MainTotalView"; }

 private:
  void buildAreas();
  MainIconView* areaOf(int iconId) const;
  void sumUp(int parentId);
  void glowFor(int parentId);

  std::map<MainIconAreaType, MainIconView*> areas_;
  std::map<int, Ref<MainIconItem>> items_;
  std::set<int> waiting_;
  MainHeroView& hero_ = add(make<MainHeroView>());
  MainResourceView& resources_ = add(make<MainResourceView>());
};
