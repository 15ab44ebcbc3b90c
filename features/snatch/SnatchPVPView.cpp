/*
 * Fills a window of rivals to take a piece from, one row for each, with a count and a cooldown at
 * the foot. Opening draws what the data manager already holds, without waiting for a reply; later
 * messages redraw the foot, the rows or the button while the window is shown. Rows and window keep
 * no copy of this state, so each redraw reads it afresh.
 */
#include "features/snatch/SnatchPVPView.h"

#include "game/tables/Administrative.h"

namespace {
SnatchPVPDataManager& data() { return SnatchFacade::pvpDataManager; }
}  // namespace

SnatchPVPItem::SnatchPVPItem() : PlayerItem(size, {.accent = Accent::ranks, .name = {.x = 150, .w = 316}, .nameHeight = 34}) {
  careerImage_.moveTo(12, 3);
  // The row's data is read at the tap, not captured here, so the request names whoever the row
  // shows at that moment.
  snatchBtn_.onClick = [this] { SnatchFacade::snatchFrom(ListRender::data<SnatchPVPVo>().is.player, snatchBtn_); };
}

void SnatchPVPItem::update() {
  const auto& holder = ListRender::data<SnatchPVPVo>();
  const U11801List& is = holder.is;
  const SnatchPVPVo::Band band = holder.probability();
  careerImage_.setHonor(is.honor);
  levTx_.setText("Lv." + std::to_string(is.lev));
  clanNameTx_.setText("[" + administrative.getCareerByMedal(is.honor).careerName + "]" +
                      (is.clanName.empty() ? "" : " 所属联盟:" + is.clanName));
  fightTx_.setText(std::to_string(is.fight));
  probability_.setText(band.text);
  probability_.setColour(band.colour);
  show({.id = is.player, .name = is.name, .menu = ""});
}

SnatchPVPView::SnatchPVPView() : BaseWindow({.back = true, .type = WindowType::BASIC_SECOND_SMALL}) {
  setTitleImage("snatchPVP/label_choose");
  ui_.timeText.setText("00:00:00");
  ui_.changeRivalBtn.onClick = [this] { changeRival(); };
  hearWhileShown(SnatchMsg::PVP_LIST_UPDATE, {this, &SnatchPVPView::listUpdate});
  hearWhileShown(SnatchMsg::PVP_UPDATE, {this, &SnatchPVPView::panelUpdate});
  hearWhileShown(SnatchMsg::CDCOMPLETE, {this, &SnatchPVPView::changeBtnStyle});
}

// Whoever was met before may have lost the piece since.
void SnatchPVPView::open() {
  if (SnatchFacade::dataManager.targetSnatchChip) SnatchFacade::requestSnatchPvp();
  panelUpdate();
  changeBtnStyle();
  listUpdate();
}

void SnatchPVPView::panelUpdate() {
  const auto& state = data().snatchPvpData;
  // With no state yet, the foot keeps the texts it was built with, 0/10 and 00:00:00.
  if (!state) return;
  ui_.timesText.setText(std::to_string(state->cnt) + "/" + std::to_string(SnatchPVPDataManager::maxCnt));
  ui_.timeText.show(state->ts);
  // Must follow show, so that zero seconds leave this text standing.
  if (!state->ts.seconds) ui_.timeText.setText("00:00:00");
}

void SnatchPVPView::listUpdate() { ui_.scrollScreen.setDataSource(data().snatchPvpList); }

void SnatchPVPView::changeBtnStyle() {
  ui_.changeRivalBtn.setFilter(data().cdIsComplete() ? Filter() : FilterTools::grayFilter());
}

void SnatchPVPView::changeRival() {
  // The button is only greyed, not disabled, so the cooldown has to be tested again here.
  if (!data().cdIsComplete()) return;
  // The cooldown starts before the request goes out and does not wait for its reply.
  data().startCd();
  changeBtnStyle();
  SnatchFacade::requestSnatchPvp();
}
