/*
 * Runs the window where a hero devours others: it shows the selection, checks a request, sends it
 * and plays the answer. The selection itself lives in the shared data manager, and update()
 * redraws the window from there. swallow() locks the buttons once a request is out. A success then
 * plays in turn the light in the places, the run of levels and, by onComplete, update(), which
 * unlocks; a failure goes to update() at once.
 */
#include "features/growth/upGrade/UpGradeView.h"

#include "features/city/City.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/City.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"
#include "game/window/Privileges.h"
#include "game/window/WindowManager.h"
#include "game/window/names/City.h"
#include "game/window/names/Growth.h"
#include "game/window/names/Heroes.h"

namespace {
constexpr int vipOfAutoUpGrade = 11;
constexpr float rows[] = {252, 176, 176, 252};  // how far from the window's edge each pair of places stands

UpGradeDataManager& growth() { return UpGradeFacade::dataManager; }
int mansionLevel() { return CityFacade::dataManager.getBuildVo(BuildId::HERO_HALL).level; }
}  // namespace

UpGradeView::UpGradeView() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("heroUpGrade/label_TitleLevupHero");
  ui_.particle.moveTo(478, 380);
  ui_.info.moveTo((mw() - UpGradeInfoPanelUi::width) / 2, 410);
  for (size_t i = 0; i < swallowItems_.size(); ++i) {
    UpGradeHeroItem& item = *(swallowItems_[i] = &content().add(make<UpGradeHeroItem>()));
    const float x = rows[i / 2];
    // Even places go left, odd ones mirror them on the right: place 3 is in row 1, so 176 from the
    // right edge and 150 down.
    item.moveTo(i % 2 ? mw() - x - UpGradeHeroItem::side : x, 70 + 80 * static_cast<float>(i / 2));
    item.onClick = [this, &item] { tapItem(item); };
  }
  ui_.upGrade.setGuideId("zw01"), ui_.autoSelect.setGuideId(UpGradeFacade::autoSelectId), closeBtn()->setGuideId("zw02");
  ui_.upGrade.onClick = [this] { upGradeClick(); };
  ui_.autoUpGrade.onClick = [this] { autoUpGradeClick(); };
  ui_.autoSelect.onClick = [] { growth().autoSelect(); };
  ui_.infoBtn.onClick = [this] { showInfo(); };
  ui_.info.onLevel = [this] { ui_.particle.createParticle(); };
  ui_.info.onComplete = [this] { update(); };

  hearWhileShown(UpGradeMsg::UPDATE_SWALLOW_LIST, {this, &UpGradeView::update});
  hearWhileShown(UpGradeMsg::STRENGTHEN_SUCCESS_UPDATE, {this, &UpGradeView::upgradeSuccess});
  hearWhileShown(UpGradeMsg::STRENGTHEN_LOSE, {this, &UpGradeView::upgradeLose});
  hearWhileShown(GameEvent::BAG_UPDATE, {this, &UpGradeView::bagUpdate});
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, [this] {
                                                       // updateInfo() would stop a run of levels and work
                                                       // now_ and next_ out anew, so it waits until the
                                                       // answer has been shown.
                                                       if (!busy_) updateInfo();
                                                     }});
}

void UpGradeView::open() {
  if (!openData().isNothing()) growth().setTargetHero(*openData().to<Ref<GoodsItemVo>>());
  update();
}

void UpGradeView::clear() {
  devouring_.stop();
  ui_.info.timeClear();
  ui_.particle.clear();
  for (UpGradeHeroItem* item : swallowItems_) item->clear();
  growth().clear();
}

// Also the way back from a plan or an answer: whatever was shown gives way to the manager's
// selection, and the buttons work again.
void UpGradeView::update() {
  hero_ = growth().targetHero();
  if (!hero_) return closeThis();
  devouring_.stop();
  lock(false);
  ui_.card.setItemVo(hero_);
  updateSwallowArea(growth().selectList());
}

void UpGradeView::updateSwallowArea(const Heroes& devoured) {
  shown_ = devoured;
  for (size_t i = 0; i < swallowItems_.size(); ++i) swallowItems_[i]->update(i < devoured.size() ? devoured[i] : nullptr);
  updateInfo();
}

void UpGradeView::updateInfo() { ui_.info.update(hero_, shown_); }

// Until an answer has been shown, only the loss of the hero himself matters.
void UpGradeView::bagUpdate() {
  if (!growth().targetHero()) return closeThis();
  if (!busy_) update();
}

void UpGradeView::lock(bool busy) {
  busy_ = busy;
  for (BitmapButton* button : {&ui_.upGrade, &ui_.autoUpGrade, &ui_.autoSelect, &ui_.infoBtn}) button->setTouchable(!busy);
}

// A late answer may be about somebody whom the player has left since.
void UpGradeView::upgradeSuccess(const Ref<GoodsItemVo>& before) {
  if (!busy_ || before->id != hero_->id) return;
  // Emptied now, so that the update() at the end finds free places; the light needs only the
  // heroes that the places hold.
  growth().clear();
  devouring_.stop();
  ui_.info.timeClear();
  for (UpGradeHeroItem* item : swallowItems_) item->playEffect();
  devouring_ = after(1, {&ui_.info, &UpGradeInfoPanel::upgradeSucceed});
}

void UpGradeView::upgradeLose(const Ref<GoodsItemVo>& hero) {
  if (hero->id == hero_->id) update();
}

void UpGradeView::tapItem(const UpGradeHeroItem& item) {
  if (busy_) return;
  if (item.itemVo()) return growth().removeOneItemVo(*item.itemVo());
  WindowManager::openWindow(WindowName::HERO_UPGRADE_SELECTED_VIEW, {}, windowName());
}

void UpGradeView::showInfo() { WindowManager::openWindow(WindowName::HEROES_INFO_VIEW, hero_, windowName()); }

void UpGradeView::upGradeClick() {
  const Heroes devoured = growth().selectList();
  if (hero_->lev() >= GoodsRule::HERO_LEV_MAX) return Message::show("主公，您的武将已经达到当前最高等级");
  const int reached = UpGradeDataManager::getUpgradeMaxLevel(*hero_, devoured).lev;
  if (!ClientTools::canBuy(HeroLevels::price(hero_->quality, hero_->lev(), reached), GoodsType::COIN)) return;
  if (devoured.empty()) return Message::show("主公, 请选择吞噬武将");
  if (isAtMansionLevel()) return;
  // With a mansion of level 40, reaching 39 goes straight on; reaching 40 already brings the
  // warning that experience may be lost.
  if (reached < mansionLevel()) return askForRare();
  Alert::showMsg("主公, 当前武将等级超过武将府等级上限，多余的经验将消失，是否确定进行强化？", {this, &UpGradeView::askForRare});
}

void UpGradeView::askForRare() {
  // The selection is read when it is sent, not when the question was put, so a hero lost meanwhile
  // is left out.
  const auto send = [this] { swallow(growth().selectList()); };
  if (!growth().hasHighQuality()) return send();
  Alert::showMsg("主公, 被吞噬的武将中拥有紫、橙色武将，是否确定要继续强化？", {this, send});
}

void UpGradeView::autoUpGradeClick() {
  if (hero_->lev() >= GoodsRule::HERO_LEV_MAX) return Message::show("主公，您的武将已经达到当前最高等级");
  if (GameManager::playerVo->vipLev < vipOfAutoUpGrade)
    return Alert::showMsg("主公, 此功能为VIP11才开放，是否前往充值提升至VIP11？", Privileges::show);
  // The plan is shown without becoming the selection, so each way out below, except the player's
  // consent, calls update() to bring the selection back.
  const Heroes plan = growth().getAutoUpGradeList();
  updateSwallowArea(plan);
  // Silver for a single level is enough to go on. The row is read only after the highest level has
  // been turned away above.
  if (!ClientTools::canBuy(cardUp.row(hero_->quality, hero_->lev()).coin, GoodsType::COIN)) return update();
  if (isAtMansionLevel()) return update();
  if (plan.empty()) {
    Message::show("主公, 暂时没有符合条件的武将可以吞噬哦");
    return update();
  }
  Alert::showMsg("主公，您是否要进行一键升级，该操作会消耗大量绿卡和蓝卡", {this, [this, plan] { swallow(plan); }},
                 {.okLabel = "确定", .cancel = {this, &UpGradeView::update}, .close = {this, &UpGradeView::update}});
}

bool UpGradeView::isAtMansionLevel() {
  // True tells the caller to stop, whatever the player answers to the offer.
  if (hero_->lev() < mansionLevel()) return false;
  const auto go = [this] {
    WindowManager::closeWindow(windowName());
    WindowManager::openWindow(WindowName::BUILDLIST_VIEW, 0, windowName());
  };
  Alert::showMsg("主公, 武将等级已达当前武将府的上限,是否前往升级?", {this, go});
  return true;
}

void UpGradeView::swallow(const Heroes& devoured) {
  // The hero may have been lost while a question was open. Without a request no answer would come
  // to unlock the buttons, so they are locked only when one went out.
  if (growth().targetHero() && !devoured.empty() && UpGradeFacade::swallow(*hero_, devoured)) lock(true);
}
