/*
 * Fills the tab window with six pages, each a picture for the tab and a factory for its panel. The
 * position in the list is the index of the tab, so moving a page also changes which one
 * currentInTabIndex and the ids below refer to.
 */
#include "features/forging/armoury/ForgingView.h"

#include "features/forging/armoury/ForgingBookPanel.h"
#include "features/forging/armoury/ForgingRebornPanel.h"
#include "features/forging/armoury/ForgingRefiningPanel.h"
#include "game/goods/CardBook.h"

namespace {
// As ForgingTabType has them.
const std::vector<TabWindow::Page> pages = {
    {"forging/title/label_Eqm", TabWindow::panel<ForgingEquipPanel>},
    {"forging/title/label_Treasure", TabWindow::panel<ForgingTreasuresPanel>},
    {"forging/title/label_Chip", TabWindow::panel<ForgingChipPanel>},
    {"forging/title/label_Cardbook", TabWindow::panel<ForgingBookPanel>},
    {"forging/title/label_Refine", TabWindow::panel<ForgingRefiningPanel>},
    {"forging/title/label_reborn", TabWindow::panel<ForgingRebornPanel>},
};
}  // namespace

ForgingView::ForgingView() : TabWindow(pages, ForgingFacade::dataManager.currentInTabIndex) {
  setTitleImage("forging/forging_title");
  hearWhileShown(CardBookController::CARD_BOOK_UPDATE, {this, &ForgingView::panelUpdate});
  // Index 0 becomes dz01 and index 4 becomes dz05; the sixth tab gets no id here.
  for (const int i : {0, 1, 2, 3, 4}) tab().setId(i, "dz0" + std::to_string(i + 1));
}
