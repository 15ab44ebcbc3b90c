/*
 * Shows the raids that the player hasn't been told of yet, with the coins lost in each and the
 * honour lost in all. open() takes the reports from the window's data, picks the newest, chooses
 * the heading and fills the list, whose rows draw themselves in update().
 */
#include "features/battle/reports/BattleSneakPanel.h"

#include <algorithm>

#include "features/battle/reports/BattleStatsPanel.h"
#include "game/core/GameManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Social.h"

void BattleSneakScrollItem::update() {
  const auto& report = data<U10546List>();
  // A report may come without an attacker; the row then shows the values of an empty one.
  const U10546Attacker attacker = report.attacker.empty() ? U10546Attacker() : report.attacker.front();
  level_.setText("Lv." + std::to_string(attacker.lev));
  name_.setText(attacker.name);
  when_.show(report.ts);
  coinIcon_.setVisible(report.robCoin > 0);
  coin_.setText(report.robCoin > 0 ? "-" + std::to_string(report.robCoin) : "成功击退了敌人");
  // Puts the icon 34 left of right-aligned text: x 200, width 120 and a text 50 wide give 236. The
  // text has to be set first, as its width is measured here.
  coinIcon_.setX(coin_.x() + coin_.width() - coin_.textWidth() - 34);
}

BattleSneakPanel::BattleSneakPanel() : panel_(content().add(make<Sprite>())) {
  const Rect& view = GameManager::viewRect;
  const auto dark = make<Quad>(view.w, view.h, 0x000000);
  dark->setAlpha(0.7f);
  // Index 0 puts the dark sheet behind the panel, which was added in the constructor's initialiser
  // list.
  content().addAt(dark, 0);
  panel_.moveTo(std::floor((view.w - BattleSneakPanelUi::width) / 2), std::floor((view.h - BattleSneakPanelUi::height) / 2));
  ui_.sure.leadsBack = true;
  ui_.sure.onClick = [this] { WindowManager::closeWindow(windowName()); };
  ui_.see.onClick = [this] {
    WindowManager::closeWindow(windowName());
    WindowManager::openWindow(WindowName::MAIL_VIEW, 0);
  };
}

void BattleSneakPanel::open() {
  const U10546& told = openData().to<U10546>();
  std::vector<U10546List> raids = told.list;
  std::ranges::stable_sort(raids, std::greater(), &U10546List::ts);
  // Newest first, then cut to the number of new ones: of 10 reports with newCnt 3 the latest three
  // remain. The minimum keeps resize from adding empty reports when newCnt is larger than the
  // list.
  raids.resize(std::min<size_t>(raids.size(), told.newCnt));
  // The last one is the oldest shown. If even that came after the session began, the player was
  // there for all of them.
  const bool wasThere = !raids.empty() && raids.back().ts >= battleStats.since;
  ui_.told.setText(wasThere ? "城主，我们被袭击了！" : "城主，您不在的这段时间我们被袭击了！");
  int64_t honour = 0;
  // Just raids on the player himself count: losses of 12 and 5 give -17, shown as a minus sign and
  // 17. Zero is shown with a plus.
  for (const U10546List& raid : raids) honour -= isOwnDefence(raid) ? raid.robHonor : 0;
  ui_.raids.setDataSource(raids);
  ui_.honour.setText((honour < 0 ? "最终声望: - " : "最终声望: + ") + std::to_string(std::abs(honour)));
  // For centred text, half the sum of both widths is where the text ends; the medal stands 8
  // beyond it.
  ui_.medal.setX(ui_.honour.x() + (ui_.honour.width() + ui_.honour.textWidth()) / 2 + 8);
  const bool hasMail = WindowManager::canOpen(WindowName::MAIL_VIEW);
  ui_.see.setVisible(hasMail);
  // Without the mail button beside it, the remaining button gets a place of its own.
  if (!hasMail) ui_.sure.placeAt(333, 410);
}
