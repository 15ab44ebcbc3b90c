/*
 * Builds the ladder's window from four tabs and opens it at the page index kept in
 * StriveFacade::dataManager. That index is static data and outlives the window. Closing and going
 * back both set it to 0, so that the next window starts with the first tab.
 */
#include "features/strive/StrivePanel.h"

#include "features/strive/StriveLuckyRankPanel.h"
#include "features/strive/StriveRankPanel.h"
#include "features/strive/StriveRecordPanel.h"
#include "features/strive/StriveShopPanel.h"

namespace {
const std::vector<TabWindow::Page>& pages() {
  // The page index counts in this order, from 0 for the ranks to 3 for the shop. The list is made
  // at the first call and shared by later windows.
  static const std::vector<TabWindow::Page> all{{"strive/label_Zhulu", TabWindow::panel<StriveRankPanel>},
                                                {"strive/label_Challenge", TabWindow::panel<StriveRecordPanel>},
                                                {"strive/label_Lucky", TabWindow::panel<StriveLuckyRankPanel>},
                                                {"strive/label_Shop", TabWindow::panel<StriveShopPanel>}};
  return all;
}
}  // namespace

StrivePanel::StrivePanel() : TabWindow(pages(), StriveFacade::dataManager.page) { setTitleImage("strive/title_strive"); }

void StrivePanel::onCloseHandler() {
  StriveFacade::dataManager.page = 0;
  TabWindow::onCloseHandler();
}

void StrivePanel::goBack() {
  StriveFacade::dataManager.page = 0;
  TabWindow::goBack();
}
