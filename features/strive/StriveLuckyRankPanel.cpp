/*
 * Fills two ten-row tables of lucky ranks, one for yesterday and one for today, from the lists in
 * StriveFacade::dataManager. Coming on stage sends both requests. Either loaded message leads to
 * panelRefresh, which fills both tables from whatever the manager holds by then. The rows are
 * built once in the column's constructor; show() changes just their texts and the icon's
 * visibility.
 */
#include "features/strive/StriveLuckyRankPanel.h"

#include "game/core/Days.h"
#include "game/core/Due.h"
#include "game/core/ServerClock.h"
#include "game/socket/GameSocketManager.h"

StriveLuckyColumn::StriveLuckyColumn(const char* title, uint32_t colour) {
  constexpr float head = 44, first = 78, pitch = 40;
  constexpr struct {
    const char* caption;
    float x, w;
  } columns[] = {{"名次", 10, 100}, {"姓名", 120, 190}, {"奖励", 320, 120}};
  add(UITools::createImage(title, {.x = 75}));
  for (const auto& column : columns)
    add(UITools::createTxt(column.caption, {.x = column.x, .y = head, .w = column.w, .h = 28}, Style::body.middle().in(colour)));
  for (int i = 0; i < rows; ++i) {
    // Row tops run from 78 for the first to 78 + 40 * 9 = 438 for the tenth; a frame is 37 high,
    // which leaves 3 between two rows.
    const float y = first + pitch * static_cast<float>(i);
    add(UITools::createScale9Image("common/window/item_frame_4", {.x = 4, .y = y, .w = width - 8, .h = pitch - 3}));
    const auto cell = [&](int at, const LabelStyle& style) {
      GameText& text =
          add(UITools::createTxt("", {.x = columns[at].x, .y = y, .w = columns[at].w, .h = pitch - 3}, style.level()));
      return &text;
    };
    rows_[i] = {cell(0, Style::body.middle()), cell(1, Style::body.middle()), cell(2, Style::body.middle()),
                &add(UITools::createImage("common/goods/small_gold", {.x = 398, .y = y + 3}))};
  }
}

void StriveLuckyColumn::show(const std::vector<U11703ListLucky>& lucky) {
  constexpr size_t best = 3;
  for (size_t i = 0; i < rows; ++i) {
    // Guards the reads of lucky[i]: with 4 entries, rows 4 to 9 show the placeholders and hide
    // their gold icon. Entries past the tenth are not shown.
    const bool known = i < lucky.size();
    const Row& row = rows_[i];
    row.idx->setText(known ? std::to_string(lucky[i].idx) : "无");
    row.name->setText(known ? lucky[i].name : "暂无");
    // The amount goes by the place in the list and not by idx: places 0 to 2 show 50, places 3 to
    // 9 show 30.
    row.reward->setText(!known ? "无" : i < best ? "50" : "30");
    row.icon->setVisible(known);
  }
}

StriveLuckyRankPanel::StriveLuckyRankPanel() {
  yesterday_.moveTo(24, 120), today_.moveTo(482, 120);
  hearWhileShown(StriveMsg::TODAY_LUCKY_LOADED, {this, &StriveLuckyRankPanel::panelRefresh});
  hearWhileShown(StriveMsg::YESTERDAY_LUCKY_LOADED, {this, &StriveLuckyRankPanel::panelRefresh});
}

void StriveLuckyRankPanel::addedToStage() {
  TabPanel::addedToStage();
  ask();
}

void StriveLuckyRankPanel::ask() {
  App::socket.send(P11703()), App::socket.send(P11704());
  // As ask() is its own callback, each run also sets the one for the next midnight.
  Due::at(Days::begin(Days::of(ServerClock::now) + 1), {this, &StriveLuckyRankPanel::ask});  // today's are yesterday's then
}

void StriveLuckyRankPanel::panelRefresh() {
  yesterday_.show(StriveFacade::dataManager.yesterLuckyList);
  today_.show(StriveFacade::dataManager.todayLuckyList);
}
