#include "features/ranking/RankingPanel.h"

#include "features/ranking/Ranking.h"
#include "features/ranking/RankingAlliancePanel.h"
#include "features/ranking/RankingCommonPanel.h"
#include "features/ranking/RankingHeroPanel.h"

namespace {
const std::vector<TabWindow::Page>& pages() {  // by RankingTabType
  static const std::vector<TabWindow::Page> all{{"ranking/wordSWPM", TabWindow::panel<RankingReputationPanel>},
                                                {"ranking/wordZLPM", TabWindow::panel<RankingFightPanel>},
                                                {"ranking/wordCFPM", TabWindow::panel<RankingWealthPanel>},
                                                {"ranking/wordLMPM", TabWindow::panel<RankingAlliancePanel>},
                                                {"ranking/wordWJPM", TabWindow::panel<RankingHeroPanel>}};
  return all;
}
}  // namespace

RankingPanel::RankingPanel() : TabWindow(pages(), RankingFacade::currentIndex) { setTitleImage("ranking/title_rank"); }
