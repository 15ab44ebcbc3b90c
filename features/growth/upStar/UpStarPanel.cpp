#include "features/growth/upStar/UpStarPanel.h"

#include "features/heroes/military/Military.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"
#include "game/window/LoadingWindow.h"
#include "game/window/Request.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"

namespace {
constexpr Seconds untilNoticed = 0.3;  // how long a preview may take before the player is told

UpStarDataManager& growth() { return UpStarFacade::dataManager; }
}  // namespace

UpStarPanel::UpStarPanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("upStar/title");
  content().add(Ref<UpStarStage>(&ui_.stage));  // its darkness covers the title too
  ui_.upStar.onClick = [this] { upStar(); };
  ui_.stage.onItem = [this](int place) { changeHero(place); };
  ui_.stage.onLeave = [this] { panelUpdate(true); };

  hearWhileShown(MilitaryMsg::REQUEST_MILITARY_ATTR, {this, &UpStarPanel::showPreview});
  hearWhileShown(GameEvent::BAG_UPDATE, {this, &UpStarPanel::bagUpdate});
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &UpStarPanel::showStones});
  hearWhileShown(UpStarMsg::UPSTAR_SUCCEED, {this, &UpStarPanel::upStarSucceed});
  hearWhileShown(UpStarMsg::UPSTAR_LOSE, {this, [this](const Ref<GoodsItemVo>& hero) {
                                            if (hero->id == hero_->id) bagUpdate();
                                          }});
}

void UpStarPanel::open() {
  if (!openData().isNothing()) growth().setTargetVo(*openData().to<Ref<GoodsItemVo>>());
  panelUpdate(std::exchange(growth().openUpdate, true));
}

void UpStarPanel::clear() {
  ui_.stage.clear();
  endLoading();
}

void UpStarPanel::panelUpdate(bool refill) {
  ui_.stage.clear();
  endLoading();
  hero_ = growth().targetVo();
  if (!hero_) return closeThis();
  shown_ = HeroStage::of(*hero_);
  if (refill) growth().autoFill();
  update();
  if (!UpStarDataManager::upStarConfig(*hero_)) return;
  HeroStage next = shown_;
  ++next.starLev;
  if (!refill && preview_.recall(*hero_, next)) return showPreview();  // back from the choice of whom it devours
  preview_.ask(*hero_, next);
  unnoticed_ = after(untilNoticed, {this, &UpStarPanel::showLoading});
}

void UpStarPanel::showLoading() {
  LoadingWindow::open("正在获取数据中...");
  loading_ = after(AwaitedAnswer::patience, &LoadingWindow::close);
}

void UpStarPanel::endLoading() {
  unnoticed_.stop();
  if (loading_.running()) LoadingWindow::close();
  loading_.stop();
}

void UpStarPanel::showStones() {
  const CardUpstarRow* step = UpStarDataManager::upStarConfig(*hero_);
  const int price = step ? step->expendStone : 0;
  const int64_t stones = ClientTools::held(GoodsType::GODSOUL);
  ui_.hadGod.setText("拥有神魂：" + std::to_string(stones));
  ui_.stage.ui().material.setReward({.type = GoodsType::GODSOUL, .val1 = static_cast<uint32_t>(price)});
  ui_.stage.ui().material.setTextColor(stones < price ? ColorUtils::RED : ColorUtils::WHITE);
}

void UpStarPanel::update() {
  const CardUpstarRow* step = UpStarDataManager::upStarConfig(*hero_);
  ui_.starLev.setText(step ? "升星所需等级：" + std::to_string(step->lev) + "级" : "已经最高级");
  ui_.starLev.setColour(ColorUtils::getQualityColor(hero_->quality));
  showStones();
  ui_.stage.ui().target.update(hero_, hero_->starLev);
  ui_.stage.ui().upStar.update(nullptr, UpStarDataManager::nextStar(*hero_));
  ui_.stage.setItems(step ? step->expendCard : 0);
  updateGulpItemHead();
  ui_.stage.playAnimation();
}

void UpStarPanel::updateGulpItemHead() {
  const auto& items = ui_.stage.items();
  for (size_t i = 0; i < items.size(); ++i) items[i]->update(growth().gulpHero(static_cast<int>(i)));
}

// Until an answer has been shown, only the loss of the hero himself matters.
void UpStarPanel::bagUpdate() {
  const Ref<GoodsItemVo> hero = growth().targetVo();
  if (!hero) return closeThis();
  if (ui_.stage.playing() || UpStarFacade::isRaising()) return;
  HeroStage::of(*hero) == shown_ ? updateGulpItemHead() : panelUpdate(true);
}

void UpStarPanel::showPreview() {
  const Ref<GoodsItemVo>& next = preview_.hero();
  if (!next || ui_.stage.playing()) return;
  endLoading();
  ui_.stage.ui().upStar.update(next, next->starLev);
}

void UpStarPanel::upStar() {
  if (ui_.stage.playing() || UpStarFacade::isRaising()) return;
  UpStarDataManager::Heroes taken;
  for (const auto& item : ui_.stage.items()) {
    if (item->itemVo()) taken.push_back(item->itemVo());
  }
  const CardUpstarRow* step = UpStarDataManager::upStarConfig(*hero_);
  if (!step) return Message::show("主公，该武将已达到现阶段最高等级");
  if (taken.size() < ui_.stage.items().size()) return Message::show("请选择吞噬武将");
  if (hero_->lev() < step->lev) {
    const std::string question = "主公，您的武将等级不够" + std::to_string(step->lev) + "级，是否前往升级?";
    const auto raise = [this] { WindowManager::openWindow(WindowName::HERO_UPGRADE_VIEW, hero_, windowName()); };
    return Alert::showMsg(question, {this, raise});
  }
  if (ClientTools::held(GoodsType::GODSOUL) < step->expendStone) return Message::show("主公，神魂石不足,神魂可以在奇货铺获得");
  UpStarFacade::raise(*hero_, taken, ui_.upStar);
}

// A late answer may be about somebody whom the player has left since, or a star that he has seen already.
void UpStarPanel::upStarSucceed(const Ref<GoodsItemVo>& before) {
  if (HeroStage::of(*before) != shown_ || ui_.stage.playing()) return;
  ui_.stage.upStarSucceed(before, hero_);
}

void UpStarPanel::changeHero(int place) {
  if (ui_.stage.playing() || UpStarFacade::isRaising()) return;
  growth().targetGulpIndex = place;
  WindowManager::openWindow(WindowName::UPCHANGEHERO_VIEW, {}, windowName());
}
