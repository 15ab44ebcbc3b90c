#include "features/heroes/heroHome/HeroHomeView.h"

#include "features/heroes/heroHome/HeroHomeRefiningPanel.h"
#include "game/goods/CardBook.h"

namespace {
const std::vector<TabWindow::Page> pages = {
    // as HeroHomeTabType has them
    {"heroHome/title/wordWJF", TabWindow::panel<HeroHomeHeroPanel>},
    {"heroHome/title/wordJHT", TabWindow::panel<HeroHomeSoulPanel>},
    {"heroHome/title/wordCS", TabWindow::panel<HeroHomeRefiningPanel>},
    {"heroHome/title/wordTJ", TabWindow::panel<HeroHomeBookPanel>},
    {"heroHome/title/wordWJCS", TabWindow::panel<HeroHomeRebornPanel>},
};
}

HeroHomeView::HeroHomeView() : TabWindow(pages, HeroHomeFacade::dataManager.currentInTabIndex) {
  setTitleImage("heroHome/title_heroHome");
  hearWhileShown(CardBookController::CARD_BOOK_UPDATE, {this, &HeroHomeView::panelUpdate});
}
