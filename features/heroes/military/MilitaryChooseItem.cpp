#include "features/heroes/military/MilitaryChooseItem.h"

#include "features/heroes/military/Military.h"
#include "game/core/DateUtil.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/tips/TipsManager.h"

MilitaryChooseItem::MilitaryChooseItem() {
  showEffect = true;
  ui_.modelLayer.moveTo(9, 4);
  ui_.lock.setAlpha(0.35f);
  ui_.itemText.setEdge(onPictures);
}

void MilitaryChooseItem::update() {
  const MilitaryHeroVo& place = data<MilitaryHeroVo>();
  const Ref<GoodsItemVo> hero = place.goodsVo();
  const MilitaryDataManager& army = MilitaryFacade::dataManager;
  const bool asks = place.alliance && !hero;
  setGuideId(place.idx > 0 ? "gw3" + std::to_string(place.idx) : "");
  ui_.chooseImg.setVisible(army.isChosen(place));
  ui_.modelLayer.setVisible(!place.isVice);
  ui_.viceImage.setVisible(place.isVice);
  ui_.noneHeadIcon.setVisible(!hero);
  ui_.headIcon.setVisible(static_cast<bool>(hero));
  ui_.headIcon.setItemVo(hero);
  ui_.addBtn.setVisible(place.isOpen() && !hero);
  ui_.lock.setVisible(!place.isOpen() && !asks);
  ui_.alliance.setVisible(place.alliance && hero);
  ui_.itemText.setText(place.character);
  eachSecond(asks ? Callback<>{this, &MilitaryChooseItem::showHelp} : Callback<>());
}

void MilitaryChooseItem::showHelp() {
  const MilitaryDataManager& army = MilitaryFacade::dataManager;
  const int64_t wait = GameManager::alliance ? army.nextDonate - ServerClock::now : 0;
  const auto time = wait < 3600 ? &DateUtil::minutesAndSeconds : &DateUtil::clockString;
  ui_.itemText.setText(!GameManager::alliance ? "当前\n可加入\n联盟"
                       : wait > 0             ? "求援\n冷却\n" + time(wait)
                                              : "点击\n请求\n援军");
}
