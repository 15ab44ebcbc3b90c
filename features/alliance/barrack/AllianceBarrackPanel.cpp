/*
 * Builds the barracks window and fills it from the alliance's shared state. The constructor makes
 * the recruit cards and subscribes to messages. Opening the window, a change of supplies and a
 * change of buildings all run the same refresh, which reads troops, level and supplies anew, so
 * the window keeps no figures of its own.
 */
#include "features/alliance/barrack/AllianceBarrackPanel.h"

#include "features/alliance/Alliance.h"
#include "features/alliance/discuss/Discuss.h"
#include "game/core/GameManager.h"
#include "game/ui/TextUtils.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

namespace {
constexpr int highest = 100;
Html green(const std::string& text) { return TextUtils::getColorHtml(ColorUtils::HTML_GREEN, text); }
}  // namespace

AllianceBarrackPanel::AllianceBarrackPanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("allianceBarrack/barrackTitle");
  for (const int kind : {Recruits::tenth, Recruits::half, Recruits::all}) {
    Ref<RecruitCard> card = make<RecruitCard>("allianceBarrack", kind, "common/goods/medium_materials");
    // Kinds double as positions, so they have to run 1, 2, 3: kind 2 lands at x 26 + 304 = 330.
    card->moveTo(26 + 304 * static_cast<float>(kind - 1), 74);
    // The handler holds a bare pointer: a Ref kept inside the card's own button would make the
    // card own itself.
    card->button().onClick = [kind, button = card.get()] { AllianceBarrackFacade::recruit(kind, &button->button()); };
    cards_.push_back(card);
    content().add(card);
  }
  up_.onClick = [this] {
    WindowManager::openWindow(WindowName::ALLIANCE_DISCUSS, {}, WindowName::ALLIANCE_BARRACK);
    closeThis();  // only now: it is asked where it goes back to
  };
  hearWhileShown(AllianceMsg::ALLIANCE_ASSETS_UPDATE, {this, &AllianceBarrackPanel::update});
  hearWhileShown(DiscussMsg::BUILD_UPDATE, {this, &AllianceBarrackPanel::update});
  hearWhileShown(AllianceMsg::ALLIANCE_QUIT_SUCCESS, {this, &AllianceBarrackPanel::closeThis});
}

void AllianceBarrackPanel::open() { update(); }

void AllianceBarrackPanel::update() {
  const Recruits now = AllianceBarrackFacade::recruits();
  const int level = AllianceBarrackFacade::level();
  const Amount supplies = GameManager::alliance.coin;
  const int larger = AllianceBarrackFacade::capacity(level + 1);
  supplies_.setText(std::to_string(supplies));
  level_.setText("当前等级：" + std::to_string(level));
  troops_.setHtml("当前兵营兵力：" + green(std::to_string(now.held) + "/" + std::to_string(now.most)));
  // Blank at the highest level, and also when capacity() gives 0 for the level above.
  next_.setHtml(level == highest || !larger
                    ? ""
                    : "下一等级：" + std::to_string(level + 1) + "\n" + green("兵力上限" + std::to_string(larger)));
  // Troops above the limit still draw a full bar, while the text keeps the real count: 1200/1000
  // draws 1000 of 1000.
  bar_.set(std::min(now.held, now.most), now.most);
  for (const int kind : {Recruits::tenth, Recruits::half, Recruits::all}) {
    // Whole division drops the rest, so 2500 troops cost 2 supplies.
    const int64_t price = AllianceBarrackFacade::price(now.troops(kind));
    cards_[static_cast<size_t>(kind) - 1]->show(now, price, supplies >= price);
  }
}
