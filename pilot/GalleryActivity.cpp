/*
 * Shows single activity pages in a plain window of their own. The three gallery functions differ
 * only in the tab id from which ActivityPages makes the page.
 */
#include "features/activity/pages/ActivityPages.h"
#include "game/tables/Activity.h"
#include "pilot/Gallery.h"

// Pages of the welfare that no tab leads to.
namespace {
class PageWindow : public BaseWindow {
 public:
  // The base comes first, since content() belongs to it; the page is then held by reference as its
  // child.
  explicit PageWindow(int tabId) : BaseWindow({.close = true}), page_(content().add(ActivityPages::make(tabId))) {
    page_.moveTo(113, 62);
  }

 private:
  void open() override { page_.panelRefresh(); }
  TabPanel& page_;
};
}  // namespace

Ref<BaseWindow> Gallery::troops() { return make<PageWindow>(ActivityType::TROOPS); }
Ref<BaseWindow> Gallery::rebate() { return make<PageWindow>(ActivityType::CHARGEREBATE); }
Ref<BaseWindow> Gallery::slot() { return make<PageWindow>(ActivityType::SLOT); }
