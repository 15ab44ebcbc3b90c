/*
 * Ties the roster to the panels beside it. A tap on a place changes the choice or opens the hero
 * picker; the choice and the flag isChooseVice live in the data manager, where the panels read
 * them too. The picker hands its hero back as open data, which open() sends on before it draws.
 * News of the army redraws everything, news of the deputies only their six places.
 */
#include "features/heroes/military/MilitaryView.h"

#include "features/heroes/changeHero/ChangeHero.h"
#include "features/heroes/military/HelpCooldown.h"
#include "features/heroes/military/Military.h"
#include "game/core/GameEvent.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Heroes.h"

namespace {
MilitaryDataManager& army() { return MilitaryFacade::dataManager; }
}  // namespace

MilitaryView::MilitaryView() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("military/label_TitleArmy");
  ui_.hero.moveTo(146, 64);
  ui_.info.moveTo(624, 64);
  // The deputies lie over both other panels: the hero ends at 146 + 470 = 616, the info runs from
  // 624 to 946, and 146 + 800 is 946 as well.
  ui_.vice.moveTo(146, 64);
  ui_.places.onTap = [this](const MilitaryHeroVo& place) { tapPlace(place); };
  ui_.hero.onChange = [this] { changeHero(); };
  ui_.vice.onChange = [this](int index) { openChangeHero(index); };
  closeBtn()->setGuideId("gw45");
  hearWhileShown(MilitaryMsg::MILITARY_UPDATE, {this, &MilitaryView::panelUpdate});
  hearWhileShown(MilitaryMsg::MILITARY_VICE_UPDATE, {this, [this] { ui_.vice.updateHeroItem(); }});
}

// The hero picker sends the player back with whom he has chosen.
void MilitaryView::open() {
  if (!openData().isNothing()) {
    const auto hero = openData().to<Ref<GoodsItemVo>>();
    // Cleared so that the next opening doesn't send the same hero again; the local hero keeps its
    // own reference.
    setOpenData({});
    if (hero) army().send(*hero);
  }
  panelUpdate();
  // Comes after panelUpdate(), which gives the list the places to search.
  ui_.places.scrollToFirst<MilitaryHeroVo>([](const MilitaryHeroVo& place) { return army().isChosen(place); });
}

void MilitaryView::panelUpdate() {
  ui_.count.setText(std::to_string(army().yetBattleNum()) + "/" + std::to_string(army().canBattleNum()));
  ui_.places.setDataSource(army().heroList());
  showChosen();
}

void MilitaryView::showChosen() {
  const bool vice = army().isChooseVice;
  ui_.vice.setVisible(vice);
  if (vice) {
    // Hidden by hand because their update() isn't called here. In the other branch they set their
    // own visibility and stay hidden when nobody is chosen.
    ui_.hero.setVisible(false);
    ui_.info.setVisible(false);
    ui_.vice.panelUpdate();
  } else {
    ui_.hero.update();
    ui_.info.update();
  }
}

void MilitaryView::choose(int32_t heroId, bool vice) {
  army().choose(heroId);
  army().isChooseVice = vice;
  // The places themselves are unchanged, so a refresh is enough to move the mark. It has to wait
  // for both settings above.
  ui_.places.refresh();
  showChosen();
}

void MilitaryView::tapPlace(const MilitaryHeroVo& place) {
  const Ref<GoodsItemVo> hero = place.goodsVo();
  // Sent before any return, so taps on empty places are reported too; place 3 sends "gw33". Places
  // with idx 0 send nothing.
  if (place.idx > 0) App::gameBus.sendMsg(GameEvent::BUTTON_CLICK, "gw3" + std::to_string(place.idx));
  if (!hero) return tapEmptyPlace(place);
  // A second tap on the chosen hero does nothing, except while the deputies are shown: then it
  // leads back to him.
  if (hero != army().targetGoodItemVo() || army().isChooseVice) choose(hero->id, false);
}

void MilitaryView::tapEmptyPlace(const MilitaryHeroVo& place) {
  if (place.alliance) return HelpCooldown::ask();
  // Hero id 0 chooses nobody while the deputies are shown. If they are shown already, the choice
  // isn't made again.
  if (place.isVice && !army().isChooseVice) choose(0, true);
  if (!place.isOpen()) return;
  // Switched off before the picker opens, so the next showChosen() brings back the hero's panels.
  army().isChooseVice = false;
  openChangeHero(place.idx);
}

// He may have left the bag since he was shown: then the army is looked at anew.
void MilitaryView::changeHero() {
  const Ref<GoodsItemVo> hero = army().targetGoodItemVo();
  hero ? openChangeHero(army().indexOf(hero->id)) : army().setData();
}

// Army places and deputy places both come here by number, so isChooseVice alone tells them apart:
// it is true when the deputies' panel calls and false on the other ways in.
void MilitaryView::openChangeHero(int index) {
  army().marginIndex = index;
  WindowManager::openWindow(WindowName::CHANGE_HERO_VIEW, true, WindowName::MILITARY_VIEW);
}
