#include "features/battle/settlement/SettlementView.h"

#include "features/battle/BattleFacade.h"
#include "game/core/GameManager.h"
#include "game/goods/BagManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Battle.h"

void SettlementResultItem::update() {
  const auto& row = data<SettlementResultVo>();
  const bool isRank = row.assetsType == GoodsType::RANKING;
  icon_.setVisible(!isRank), amount_.setVisible(!isRank);
  rank_.setText(!isRank ? "" : row.assetsNum > 0 ? "排名赛排名上升" + std::to_string(row.assetsNum) : "排名赛排名不变");
  if (isRank) return;
  UITools::setTexture(icon_, GoodsType::getGoodsIconUrl(row.assetsType));
  amount_.moveTo(52, 2);
  amount_.play({.from = 0, .to = static_cast<double>(row.assetsNum), .time = 2000, .sign = row.signShow});
}

void SettlementLosePromoteItem::update() {
  const auto& way = data<SettlementPromoteVo>();
  tile_.setScale(0.8f);
  title_.setText(way.title);
  UITools::setTexture(picture_, way.icon);
  picture_.setScale(1);  // it may have shown another one
  picture_.setScale(std::min({1.f, 100 / std::max(1.f, picture_.width()), 92 / std::max(1.f, picture_.height())}));
  picture_.moveTo((ground_.width() - picture_.width()) / 2, 54 - picture_.height() / 2);
}

SettlementView::SettlementView() {
  const Rect& view = GameManager::viewRect;
  const float scale = std::min(1.f, view.h / SettlementViewUi::overall);
  panel_.setScale(scale);
  panel_.moveTo(std::floor((view.w - SettlementViewUi::width * scale) / 2) + 50,
                std::floor((view.h - SettlementViewUi::height * scale) / 2) + 24);
  ui_.card.moveTo(-200, SettlementViewUi::height - 470);
  ui_.next.setScaleX(-1);
  ui_.confirmBtn.setGuideId("zd04");

  ui_.contrastBtn.onClick = [] { WindowManager::openWindow(WindowName::BATTLECONTRAST_VIEW); };
  ui_.harmBtn.onClick = [] { WindowManager::openWindow(WindowName::HARMCOUNT_VIEW); };
  ui_.confirmBtn.leadsBack = true;
  ui_.confirmBtn.onClick = &BattleUtils::goBack;
  ui_.againBtn.onClick = &SettlementFacade::again;
  ui_.previous.onClick = [this] { ui_.ways.scrollByItems(-1, 0.5); };
  ui_.next.onClick = [this] { ui_.ways.scrollByItems(1, 0.5); };
  ui_.ways.onTap = [this](const SettlementPromoteVo& way) { promote(way); };
}

void SettlementView::open() {
  const EmbattleDataManager& armies = BattleFacade::embattle;
  setAlpha(0);
  Tween::to(*this, 0.5, {.alpha = 1});
  if (bagManager.playerItemVo) ui_.card.resImage(bagManager.playerItemVo->cardSrcID);
  ui_.attackName.setText(armies.attackName());
  ui_.attackFight.setText("战力： " + std::to_string(armies.attackFight()));
  ui_.defendName.setText(armies.defendName());
  ui_.defendFight.setText("战力： " + std::to_string(armies.defendFight()));
  ui_.results.setDataSource(SettlementFacade::dataManager.resultList());
  for (Image* star : ui_.stars) star->setVisible(false);

  const bool won = SettlementFacade::dataManager.won();
  UITools::setTexture(ui_.title, won ? "settlement/title_win" : "settlement/title_lose");
  ui_.portrait.setFilter(won ? Filter() : FilterTools::grayFilter());
  ui_.againBtn.setVisible(SettlementFacade::canAgain());
  for (DisplayObject* part : std::initializer_list<DisplayObject*>{&ui_.resultLabel, &ui_.dropLabel, &ui_.drops})
    part->setVisible(won);
  ui_.promote.setVisible(!won);
  GameSoundManager::getInstance().stopAll();
  won ? showVictory() : showDefeat();
}

void SettlementView::showVictory() {
  GameSoundManager::getInstance().playTempSound(SoundType::battle_win);
  const U10530& result = SettlementFacade::dataManager.result();
  ui_.nothing.setVisible(result.dropList.empty());
  ui_.drops.show(result.dropList);
  App::timer.doOnce(500, {this, &SettlementView::landStars});
}

void SettlementView::showDefeat() {
  GameSoundManager::getInstance().playTempSound(SoundType::battle_lose);
  const auto ways = SettlementFacade::dataManager.promoteList();
  ui_.nothing.setVisible(false);
  ui_.promote.setVisible(!ways.empty());
  ui_.previous.setVisible(ways.size() > 3), ui_.next.setVisible(ways.size() > 3);
  ui_.ways.setDataSource(ways);
}

// One after the other, out of the air.
void SettlementView::landStars() {
  const int count = std::min(3, static_cast<int>(SettlementFacade::dataManager.result().start));
  for (int i = 0; i < 3; ++i) {
    ui_.stars[i]->setVisible(i < count);
    ui_.stars[i]->setScale(5);
    ui_.stars[i]->setAlpha(0);
  }
  const auto land = [&](int i) { return Tween::to(*ui_.stars[i], 0.2, {.scale = 1, .alpha = 1}); };
  starTween_ = Tween::sequence({land(0), land(1), land(2)});
}

void SettlementView::promote(const SettlementPromoteVo& way) {
  const std::string window = way.gotoView;
  BattleUtils::leave();
  WindowManager::openWindow(window);
}

void SettlementView::clear() {
  App::timer.clearTimer({this, &SettlementView::landStars});
  starTween_.stop();
  Tween::stopAll(*this);
}
