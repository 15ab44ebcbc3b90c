#include "features/heroes/heroHome/HeroHomePanels.h"

#include <algorithm>

#include "features/heroes/rebornAlert/RebornAlert.h"
#include "game/core/StringTool.h"
#include "game/goods/BagManager.h"
#include "game/goods/GoodsUtils.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/Growth.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"
#include "game/window/names/Heroes.h"

using StringTool::changeTxt;

namespace {
constexpr int bookTroops[] = {ArmyType::KNIFE, ArmyType::BOW, ArmyType::RIDE, ArmyType::WIZARD, ArmyType::DOCTOR};

HeroHomeDataManager& mansion() { return HeroHomeFacade::dataManager; }

void showInfo(const Ref<GoodsItemVo>& hero) {
  WindowManager::openWindow(WindowName::HEROES_INFO_VIEW, hero, WindowName::HEROHOME_VIEW);
}
}  // namespace

HeroHomeHeroPanel::HeroHomeHeroPanel() {
  heroes_.onTap = [](const HeroHomeHeroVo& entry) { showInfo(entry.heroVo); };
}

void HeroHomeHeroPanel::panelRefresh() {
  heroes_.setDataSource(mansion().heroList());
  heroNumText_.setText("武将个数: " + std::to_string(heroes_.length()));
}

void HeroHomeSoulItem::combine(BitmapButton& button) { HeroHomeFacade::combine(*data<HeroHomeHeroVo>().heroVo, button); }

void HeroHomeSoulItem::update() {
  const Ref<GoodsItemVo>& soul = data<HeroHomeHeroVo>().heroVo;
  const CardCombineRow* recipe = cardCombine.find(soul->baseId);
  show(soul, ArmyType::getByArmyName(soul->baseArmyType), recipe ? recipe->num : 0);
}

void HeroHomeSoulPanel::panelRefresh() { souls_.setDataSource(mansion().heroSoulList()); }

void HeroHomeBookItem::update() {
  const HeroHomeHeroVo& entry = data<HeroHomeHeroVo>();
  hero_.setItemVo(entry.heroVo);
  blackBg_.setVisible(!entry.bookShow);
}

HeroHomeBookPanel::HeroHomeBookPanel() {
  heroes_.onTap = [](const HeroHomeHeroVo& entry) { showInfo(entry.heroVo); };
  const auto button = [this](int i) -> ToggleButton& {
    const float x = 30 + 106 * static_cast<float>(i);
    return add(UITools::createTextToggle(ArmyType::getByArmyName(bookTroops[i]), {.x = x, .y = 577}));
  };
  using Buttons = std::initializer_list<std::reference_wrapper<ToggleButton>>;
  troops_ = make<TogglePool>(Buttons{button(0), button(1), button(2), button(3), button(4)});
  troops_->onChange = [this] {
    panelRefresh();
    heroes_.scrollToPosition(0);
  };
}

void HeroHomeBookPanel::panelRefresh() {
  openText_.setText(changeTxt("开启个数：{0}/{1}", mansion().openNum(), mansion().totalNum()));
  heroes_.setDataSource(mansion().getBookListByGoodType(bookTroops[troops_->index()]));
}

void HeroHomeRebornItem::update() {
  const Ref<GoodsItemVo>& hero = data<HeroHomeHeroVo>().heroVo;
  show(hero);
  mark(hero->id == mansion().targetRebornVo ? chosen : unchosen);
}

HeroHomeRebornPanel::HeroHomeRebornPanel() {
  heroes_.setNone("您当前没有可以重生的武将");
  heroes_.onTap = [this](const HeroHomeHeroVo& entry) {
    mansion().targetRebornVo = entry.heroVo->id;
    heroes_.refresh();
  };
  rebornBtn_.onClick = [this] { reborn(); };
}

void HeroHomeRebornPanel::panelRefresh() {
  mansion().targetRebornVo = 0;
  heroes_.setDataSource(mansion().refiningList());
}

void HeroHomeRebornPanel::reborn() {
  const Ref<GoodsItemVo> hero = bagManager.heroDic.get(mansion().targetRebornVo);
  if (!hero) return;
  if (hero->extLev < 1 && hero->starLev < 1 && hero->lev() == 1) return Message::show("主公，该武将未经过任何强化，不需要重生");
  const auto send = [this, id = hero->id] { HeroHomeFacade::reborn(id, rebornBtn_); };
  WindowManager::openWindow(
      WindowName::REBORNALERT_PANEL,
      RebornAlert{RebornAlert::HERO, GoodsUtils::getRebornRewardList(*hero), "本次武将重生获得以下返还", {this, send}});
}
