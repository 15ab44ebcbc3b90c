#include "features/strive/StrivePanel.h"

#include "features/strive/StriveLuckyRankPanel.h"
#include "features/strive/StriveRankPanel.h"
#include "features/strive/StriveRecordPanel.h"
#include "features/strive/StriveShopPanel.h"

namespace {
int shown = 0;

const std::vector<TabWindow::Page>& pages() {
  static const std::vector<TabWindow::Page> all{{"strive/label_Zhulu", TabWindow::panel<StriveRankPanel>},
                                                {"strive/label_Challenge", TabWindow::panel<StriveRecordPanel>},
                                                {"strive/label_Lucky", TabWindow::panel<StriveLuckyRankPanel>},
                                                {"strive/label_Shop", TabWindow::panel<StriveShopPanel>}};
  return all;
}
}  // namespace

StrivePanel::StrivePanel() : TabWindow(pages(), shown) { setTitleImage("strive/title_strive"); }

// On the ranks, unless it is told another page.
void StrivePanel::open() {
  if (!openData().isNumber()) setOpenData(0);
  TabWindow::open();
}
