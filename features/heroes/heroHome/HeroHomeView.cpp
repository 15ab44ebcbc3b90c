#include "features/heroes/heroHome/HeroHomeView.h"

#include "features/heroes/heroHome/HeroHomeRefiningPanel.h"
#include "game/goods/CardBook.h"

namespace {
// As HeroHomeTabType has them.
const std::vector<TabWindow::Page> pages = {
    {"heroHome/title/wordWJF", TabWindow::panel<HeroHomeHeroPanel>},
    {"heroHome/title/wordJHT", TabWindow::panel<HeroHomeSoulPanel>},
    {"heroHome/title/wordCS", TabWindow::panel<HeroHomeRefiningPanel>},
    {"heroHome/title/wordTJ", TabWindow::panel<HeroHomeBookPanel>},
    {"heroHome/title/wordWJCS", TabWindow::panel<HeroHomeRebornPanel>},
};
}  // namespace

HeroHomeView::HeroHomeView() : TabWindow(pages, HeroHomeFacade::dataManager.currentInTabIndex) {
  setTitleImage("heroHome/title_heroHome");
  hearWhileShown(CardBookController::CARD_BOOK_UPDATE, {this, &HeroHomeView::panelUpdate});
}
