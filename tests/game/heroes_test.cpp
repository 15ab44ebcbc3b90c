#include <gmock/gmock.h>

#include "features/battle/arming/Arming.h"
#include "features/city/City.h"
#include "features/forging/Forging.h"
#include "features/heroes/changeEquip/ChangeEquip.h"
#include "features/heroes/changeHero/ChangeHero.h"
#include "features/heroes/heroHome/HeroHome.h"
#include "features/heroes/heroInfo/HeroInfoVo.h"
#include "features/heroes/military/HelpCooldown.h"
#include "features/heroes/military/Military.h"
#include "features/heroes/military/MilitaryVicePanel.h"
#include "features/ladder/Ladder.h"
#include "game/core/ServerClock.h"
#include "game/goods/Army.h"
#include "game/goods/GoodsUtils.h"
#include "game/protocol/Building.h"
#include "game/protocol/Growth.h"
#include "game/tables/City.h"
#include "game/tips/TipsManager.h"
#include "game/ui/GuideButtonManager.h"
#include "game/window/names/Alliance.h"
#include "game/window/names/Forging.h"
#include "game/window/names/Growth.h"
#include "game/window/names/Heroes.h"
#include "tests/support/Lord.h"
#include "tests/support/Owner.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {
constexpr uint32_t orange = 10001, other = 10002, purple = 10025, lordCard = 19100;  // kinds of heroes
constexpr uint32_t sabre = 31020, axe = 31050;                                       // green and blue weapons

U11500Army at(uint32_t idx, uint32_t cardId, std::vector<U11500Equip> equip = {}) {
  const Ref<GoodsItemVo> card = bagManager.heroDic.get(static_cast<int>(cardId));
  U11500Army place;
  place.idx = idx, place.cardId = cardId, place.baseId = card ? card->baseId : 0, place.equip = std::move(equip);
  place.defPos = static_cast<int>(idx), place.fight = 100 + idx;
  return place;
}

struct Heroes : Owner {
  static void SetUpTestSuite() {
    Owner::SetUpTestSuite();
    MilitaryFacade::init();
    ArmingFacade::init();
    ForgingFacade::init();
    HeroHomeFacade::init();
    LadderFacade::init();
    for (const char* other :
         {WindowName::HERO_UPGRADE_VIEW, WindowName::HEROADVANCE_VIEW, WindowName::TROOP_ADVANCED_VIEW, WindowName::UPSTAR_VIEW,
          WindowName::FORGING_VIEW, WindowName::ALLIANCE_VIEW, WindowName::ALLIANCEASK_SUPPORT_VIEW})
      WindowManager::bind<BaseWindow>(other);
  }
  void SetUp() override {
    Lord{.lev = 60, .gold = 5000, .coin = 0, .coinMax = 600'000}.enter();
    city(0);
    bag({item(1, lordCard), item(2, orange, 30), item(3, other), item(4, purple)});
  }
  static void city(uint32_t alliance) {
    std::vector<U10300BuildList> buildings;
    for (const auto& [id, level] : {std::pair{BuildId::HALL, 60u}, {BuildId::ALLIANCE, alliance}})
      buildings.push_back({static_cast<uint32_t>(id), static_cast<uint32_t>(id), 0, level});
    CityFacade::dataManager.initCityList(buildings);
  }
  static void press(const char* button) { dynamic_cast<SpriteButton&>(*findShown(screen->stage(), button)).click({}); }
  static void tapPlace(const char* guideId) {
    const Rect place = GuideButtonManager::getMainUIButtonPtById(guideId).value_or(Rect{});
    tap(Point{place.x + place.w / 2, place.y + place.h / 2});
  }
  static void army(std::vector<U11500Army> places, std::vector<U11500Boost> boosts = {}) {
    armyStore.u11500 = U11500{.army = std::move(places), .boost = std::move(boosts)};
    MilitaryFacade::dataManager.setData();
  }
};

// "1:2 2:- help3 vice4 +5": the place's number with its hero, the level that opens a closed one.
std::string placesOf(const MilitaryDataManager& army) {
  std::string text;
  for (const MilitaryHeroVo& place : army.heroList()) {
    const Ref<GoodsItemVo> hero = place.goodsVo();
    const std::string idx = std::to_string(place.idx);
    text += place.isVice      ? "vice" + idx
            : place.alliance  ? "help" + idx
            : !place.isOpen() ? "+"
                              : idx + ":" + (hero ? std::to_string(hero->id) : "-");
    text += " ";
  }
  return text;
}
}  // namespace

TEST_F(Heroes, TheRosterHasAPlaceForEachWhoMayServe) {
  buildHero.fill({{1, 2}, {2, 2}, {5, 3}, {9, 4}});
  const MilitaryDataManager& data = MilitaryFacade::dataManager;
  const struct {
    std::vector<U11500Army> army;
    std::vector<U11500Boost> boosts;
    uint32_t alliance;
    const char* places;
  } cases[] = {
      {{}, {}, 0, "vice1 + + + "},
      {{at(1, 1), at(2, 0)}, {}, 0, "1:1 2:- vice3 + + "},
      {{at(1, 1), at(2, 99)}, {}, 3, "1:1 2:- help0 vice4 + + "},
      {{at(1, 1), at(2, 2), at(5, 3)}, {{.baseId = purple}, {.baseId = purple}}, 3, "1:1 2:2 5:3 help6 help7 vice8 + "},
      {{at(1, 1), at(2, 2), at(3, 3), at(4, 4), at(5, 0)}, {}, 0, "1:1 2:2 3:3 4:4 5:- vice6 "},
  };
  for (const auto& c : cases) {
    city(c.alliance);
    army(c.army, c.boosts);
    EXPECT_EQ(placesOf(data), c.places);
  }
  army({at(1, 1)});
  EXPECT_EQ(data.heroList().back().character, "武将府\n9级\n开启");
  EXPECT_EQ(data.heroList()[2].character, "武将府\n1级\n开启") << "the second place, by the lowest level that gives it";
}

TEST_F(Heroes, AnAllysHeroIsNobodyInTheBag) {
  army({at(1, 1)}, {{.baseId = purple, .name = "x", .lev = 9, .quality = 4, .fight = 77}});
  const Ref<GoodsItemVo> helper = MilitaryFacade::dataManager.heroList()[1].goodsVo();
  EXPECT_EQ(helper->fight(), 77);
  EXPECT_FALSE(bagManager.heroDic.get(helper->id)) << "his place has the number of a card";
}

TEST_F(Heroes, DeputiesAreWhoTheServerNamesWheneverTheBagComes) {
  const auto holds = [] {
    std::string text;
    for (const auto& place : MilitaryFacade::viceDataManager.heroList())
      text += std::to_string(place.idx) + (place.goodsVo ? "=" + std::to_string(place.goodsVo->id) + " " : " ");
    return text;
  };
  EXPECT_EQ(holds(), "1 2 3 4 5 6 ") << "a place without a record has its own number";
  bag({});
  MilitaryFacade::viceDataManager.setViceData({.formation = {{2, 4, purple}, {9, 3, other}}});
  EXPECT_EQ(holds(), "1 2 3 4 5 6 ");
  bag({item(4, purple), item(5, purple), item(3, other)});
  EXPECT_EQ(holds(), "1 2=4 3 4 5 6 ");
  const HeroHomeHeroVo twin{bagManager.heroDic.get(5)}, deputy{bagManager.heroDic.get(4)};
  EXPECT_TRUE(twin.equalHeroInMilitary());
  EXPECT_TRUE(twin.canRefine());
  EXPECT_FALSE(deputy.canRefine()) << "he isn't offered for smelting";

  MilitaryFacade::viceDataManager.setViceData({.formation = {{1, 3, other}}});
  EXPECT_EQ(holds(), "1=3 2=4 3 4 5 6 ") << "what isn't named stays";
  MilitaryFacade::viceDataManager.setViceData({.formation = {{6, 5, purple}}});
  EXPECT_EQ(holds(), "1=3 2=4 3 4 5 6=5 ") << "the last place";
  GameDataManager::disposeGameData();
  bag({item(4, purple)});
  EXPECT_EQ(holds(), "1 2 3 4 5 6 ") << "the next player has his own";
}

TEST_F(Heroes, EachDeputysPlaceAsksForItself) {
  const auto panel = make<MilitaryVicePanel>();
  panel->updateHeroItem();
  std::vector<int> asked;
  panel->onChange = [&asked](int place) { asked.push_back(place); };
  for (size_t i = 0; i < panel->count(); ++i)
    if (auto* place = dynamic_cast<MilitaryViceChooseItem*>(&panel->child(i))) place->click({});
  EXPECT_THAT(asked, ElementsAre(1, 2, 3, 4, 5)) << "the last is still closed";
}

TEST_F(Heroes, PlacesForEquipmentSayWhatCouldBeWorn) {
  const EquipCombineRow& recipe = equipCombine.row(41050);  // chips of the axe
  ASSERT_EQ(recipe.eqm_id, static_cast<int>(axe));
  const auto enough = static_cast<uint32_t>(recipe.num);
  using enum MilitaryEquipShowType;
  const struct {
    std::vector<U10100Items> owned, chips;
    uint32_t worn;
    MilitaryEquipShowType shown;
  } cases[] = {
      {{}, {}, 0, NONE},
      {{}, {item(1, 41050, 0, enough - 1)}, 0, NONE},
      {{}, {item(1, 41050, 0, enough)}, 0, COMBINE},
      {{item(7, sabre)}, {item(1, 41050, 0, enough)}, 0, DRESS},
      {{item(7, sabre)}, {}, 7, NONE},
      {{item(7, sabre), item(8, sabre, 40)}, {item(1, 41050, 0, enough)}, 7, BETTER},
      {{item(7, sabre, 40), item(8, sabre)}, {}, 7, NONE},
      {{item(7, sabre), item(8, axe)}, {}, 7, BETTER},  // though both are critical as often
  };
  for (const auto& c : cases) {
    bag({item(1, lordCard)}, c.owned, c.chips);
    army({at(1, 1, {{.id = c.worn, .type = ItemType::WEAPON}})});
    const auto places = MilitaryFacade::dataManager.targetTroopsVo()->equipList();
    EXPECT_EQ(places[0].addType(), c.shown) << &c - cases;
    EXPECT_TRUE(places[0].isOpen);
    EXPECT_FALSE(places[4].isOpen);
    EXPECT_THAT(places[4].character(), HasSubstr("级\n开启"));
    EXPECT_EQ(places[1].character(), "") << "armour never waits for a level";
  }
}

TEST_F(Heroes, RequestsGoToThePlaceThatThePlayerMeant) {
  ScriptedServer server;
  MilitaryDataManager& data = MilitaryFacade::dataManager;
  server.say(U11500{.army = {at(3, 0), at(1, 1), at(2, 2)}});
  EXPECT_EQ(placesOf(data).substr(0, 12), "1:1 2:2 3:- ") << "whatever the order in which they come";
  data.choose(2);
  data.marginIndex = 3;
  open(WindowName::MILITARY_VIEW, bagManager.heroDic.get(4));
  EXPECT_THAT(server.heard(), ElementsAre("P11502[3,4]"));
  server.say(U11502{.ret = 0, .msg = "不行"});
  EXPECT_EQ(data.targetGoodItemVo()->id, 2) << "what the server knows";
  server.say(U11500{.army = {at(1, 1), at(2, 2), at(3, 4)}});
  EXPECT_EQ(data.targetGoodItemVo()->id, 2) << "he was refused, and came by another way";

  data.send(*bagManager.heroDic.get(3));
  server.say(U11502{.ret = 1}, U11500{.army = {at(1, 1), at(2, 2), at(3, 3)}});
  EXPECT_EQ(data.targetGoodItemVo()->id, 3) << "whom the player has sent is looked at";
  server.heard();

  bag({item(1, lordCard), item(2, orange), item(3, other)}, {item(7, sabre)});
  open(WindowName::CHANGE_EQUIP_VIEW, ChangeEquip{bagManager.heroDic.get(2)});
  server.say(U11500{.army = {at(1, 2), at(2, 3)}});
  Loop::pass(0.5);
  tap("changeEquip/dressBtn");
  EXPECT_THAT(server.heard(), ElementsAre("P11503[1,3,7]")) << "where the hero stands now";
}

TEST_F(Heroes, TheRosterOpensBeforeTheArmyHasCome) {
  open(WindowName::MILITARY_VIEW);
  EXPECT_TRUE(shows("0/0"));
  army({at(1, 1), at(2, 0)});
  EXPECT_TRUE(shows("1/2"));
  EXPECT_TRUE(GuideButtonManager::getMainUIButtonPtById("gw16"));
}

TEST_F(Heroes, WhoHasLeftTheBagIsNotReplacedButForgotten) {
  army({at(1, 1), at(2, 2)});
  MilitaryFacade::dataManager.choose(2);
  open(WindowName::MILITARY_VIEW);
  bagManager.heroDic.erase(2);
  press("military/btn/changeBtn");
  EXPECT_FALSE(WindowManager::isOpen(WindowName::CHANGE_HERO_VIEW));
  EXPECT_EQ(MilitaryFacade::dataManager.targetGoodItemVo()->id, 1);
}

TEST_F(Heroes, WhoHasLeftTheBagIsChosenNoMore) {
  open(WindowName::CHANGE_HERO_VIEW);
  Ref<GoodsItemVo>& chosen = ChangeHeroFacade::dataManager.currentChooseHero;
  chosen = bagManager.heroDic.get(4);
  BagController::onUpdate({});
  EXPECT_TRUE(chosen);
  BagController::onDelete({.delList = {{PackageType::HERO, {{4}}}}});
  EXPECT_FALSE(chosen);
}

TEST_F(Heroes, WhoServesAlreadyIsNotSentTwice) {
  bag({item(1, lordCard), item(2, orange), item(3, orange, 9), item(4, purple)});
  army({at(1, 1), at(2, 2)});
  open(WindowName::CHANGE_HERO_VIEW, true);
  const Ref<GoodsItemVo>& chosen = ChangeHeroFacade::dataManager.currentChooseHero;
  const auto choose = [](const char* name) { tap(name), Loop::pass(0.6); };
  choose("关\n羽");
  EXPECT_TRUE(shows("已有相同武将上阵了"));
  EXPECT_FALSE(chosen);
  choose("姜\n维");
  EXPECT_EQ(chosen, bagManager.heroDic.get(4));
  choose("姜\n维");
  EXPECT_FALSE(chosen) << "a second tap takes it back";
}

TEST_F(Heroes, WhatAHeroWearsIsShownAsStrongAsItIs) {
  army({at(1, 1, {{.id = 7, .baseId = axe, .type = ItemType::WEAPON, .lev = 5, .extLev = 3}})});
  open(WindowName::HEROES_INFO_VIEW, bagManager.heroDic.get(1));
  EXPECT_TRUE(shows(goodsData.row(static_cast<int>(axe)).name + "+3"));
  EXPECT_TRUE(shows("lv.5"));
}

TEST_F(Heroes, RecycledRowsForgetWhomTheGuideSought) {
  open(WindowName::MILITARY_VIEW);
  army({at(1, 1), at(2, 2), at(3, 3), at(4, 4)});
  EXPECT_TRUE(GuideButtonManager::getMainUIButtonPtById("gw34"));
  army({at(1, 1)});
  EXPECT_FALSE(GuideButtonManager::getMainUIButtonPtById("gw34"));
  EXPECT_TRUE(GuideButtonManager::getMainUIButtonPtById("gw31"));
}

TEST_F(Heroes, RecycledRowsShowNothingOfWhoStoodThere) {
  city(1);
  ServerClock::now = {1000};
  GameManager::alliance.clan = {1, "dev", 2};
  open(WindowName::MILITARY_VIEW);
  const U11500Boost lent{.baseId = purple};
  const struct {
    std::function<void()> change;
    std::vector<const char*> shown, hidden;
  } cases[] = {
      {[] { army({}); }, {"点击\n请求\n援军", "武将府"}, {"冷却"}},
      {[] { MilitaryFacade::dataManager.nextDonate = {1125}, army({}); }, {"求援\n冷却\n02:05"}, {"请求"}},
      {[&] { army({at(1, 1), at(2, 0)}, {lent}); }, {"1/2"}, {"冷却", "请求"}},
      {[] { MilitaryFacade::dataManager.nextDonate = {}, army({at(1, 1)}); }, {"点击\n请求\n援军"}, {"冷却"}},
  };
  for (const auto& c : cases) {
    c.change();
    for (const char* text : c.shown) EXPECT_TRUE(shows(text)) << &c - cases << text;
    for (const char* text : c.hidden) EXPECT_FALSE(shows(text)) << &c - cases << text;
  }
  GameManager::alliance.dispose();
}

TEST_F(Heroes, AnAllysHeroIsAsStrongAsHeIsTold) {
  army({}, {{.baseId = purple, .fight = 6, .hpMax = 5, .atk = 4, .def = 3, .critpoint = 2, .blockpoint = 1}});
  const U11500Army& is = MilitaryFacade::dataManager.heroList().at(0).army();
  EXPECT_EQ((std::array{is.fight, is.hpMax, is.atk, is.def, is.critpoint, is.blockpoint}), (std::array{6u, 5u, 4u, 3u, 2u, 1u}));
}

TEST_F(Heroes, NobodyIsTooStrongToBeTold) {
  U11500Army giant = at(1, 1);
  giant.hpMax = 4'000'000'000;
  army({giant});
  EXPECT_EQ(bagManager.heroDic.get(1)->maxHp(), INT32_MAX);
  open(WindowName::MILITARY_VIEW);
  EXPECT_TRUE(shows("2147483647"));
}

TEST_F(Heroes, HelpCanBeAskedForInTheVerySecond) {
  ServerClock::now = {1000};
  MilitaryDataManager& data = MilitaryFacade::dataManager;
  for (const auto& [until, can] : {std::pair{999u, true}, {1000u, true}, {1001u, false}}) {
    data.nextDonate = {until};
    EXPECT_EQ(data.canHelp(), can) << until;
  }
}

TEST_F(Heroes, ListsAreSortedByWorthAndService) {
  bag({item(1, lordCard), item(2, purple, 50), item(3, orange), item(4, other, 9), item(5, purple), item(6, orange, 20)});
  army({at(1, 1), at(2, 5)});
  MilitaryFacade::viceDataManager.setViceData({.formation = {{1, 2, purple}}});
  const auto ids = [](const HeroHomeDataManager::List& list) {
    std::vector<int> ids;
    for (const HeroHomeHeroVo& entry : list) ids.push_back(entry.heroVo->id);
    return ids;
  };
  const HeroHomeDataManager& mansion = HeroHomeFacade::dataManager;
  EXPECT_THAT(ids(mansion.heroList()), ElementsAre(5, 1, 2, 6, 4, 3));
  EXPECT_THAT(ids(mansion.refiningList()), ElementsAre(6, 4, 3));

  ScriptedServer server;
  U12202 gates;
  U12502 tower;
  gates.army = {{.cardId = 3}}, tower.army = {{.cardId = 4}};
  server.say(gates, tower);
  EXPECT_THAT(ids(mansion.heroList()), ElementsAre(5, 1, 2, 3, 4, 6)) << "who climbs stands before who has nothing to do";
  EXPECT_THAT(ids(mansion.refiningList()), ElementsAre(6));
}

TEST_F(Heroes, ANewBeginningGivesBackWhatWasSpent) {
  const auto back = [](int lev, int extLev, int starLev, int subTroop) {
    GoodsItemVo hero(goodsData.row(static_cast<int>(purple)));
    hero.stored.lev = lev, hero.extLev = extLev, hero.starLev = starLev, hero.stored.subTroop = subTroop;
    std::string text;
    for (const RewardTuple& reward : GoodsUtils::getRebornRewardList(hero)) text += std::to_string(reward.type) + " ";
    return text;
  };
  const int risen = goodsData.row(static_cast<int>(purple)).baseArmyType * 100 + 10;
  EXPECT_EQ(back(1, 0, 0, 0), "");
  EXPECT_THAT(back(60, 0, 0, 0), testing::StartsWith("10 "));
  EXPECT_EQ(back(1, 2, 3, risen), "12 16 10 12 ") << "tokens, god souls, copies of the card, and tokens again";
}

TEST_F(Heroes, WhoHasBeenRaisedMayBeginAnew) {
  ScriptedServer server;
  bag({item(1, lordCard), item(2, purple, 60)});
  open(WindowName::HEROHOME_VIEW, static_cast<int>(HeroHomeTabType::REBORN));
  tap("heroHome/rebornBtn");
  EXPECT_FALSE(WindowManager::isOpen(WindowName::REBORNALERT_PANEL)) << "nobody is chosen";
  HeroHomeFacade::dataManager.targetRebornVo = 2;
  tap("heroHome/rebornBtn");
  arrives(WindowName::REBORNALERT_PANEL);
  EXPECT_TRUE(shows("本次武将重生获得以下返还"));
  tap("rebornAlert/hero/okBtn");
  EXPECT_THAT(server.heard(), ElementsAre("P10141[2]"));
  EXPECT_FALSE(WindowManager::isOpen(WindowName::REBORNALERT_PANEL));
  server.say(U10141{.ret = 1});

  U10100Items starred = item(2, purple);
  starred.starLev = 1;
  bag({item(1, lordCard), starred});
  HeroHomeFacade::dataManager.targetRebornVo = 2;
  tap("heroHome/rebornBtn");
  arrives(WindowName::REBORNALERT_PANEL);
  WindowManager::closeWindow(WindowName::REBORNALERT_PANEL);

  bag({item(1, lordCard), item(2, purple)});
  HeroHomeFacade::dataManager.targetRebornVo = 2;
  tap("heroHome/rebornBtn");
  EXPECT_TRUE(shows("不需要重生"));
}

TEST_F(Heroes, ChoosingAllReachesThoseWhoWereNeverSeen) {
  ScriptedServer server;
  std::vector<U10100Items> heroes{item(1, lordCard)};
  for (uint32_t id = 2; id <= 301; ++id) heroes.push_back(item(id, id % 3 ? purple : orange));
  bag(heroes);
  army({at(1, 2)});
  open(WindowName::HEROHOME_VIEW, static_cast<int>(HeroHomeTabType::REFINING));
  tap("全选绿色");
  EXPECT_TRUE(shows("没有任何绿色武将"));
  tap("全选橙色");
  EXPECT_EQ(HeroHomeFacade::dataManager.needRefiningList.size(), 100u);
  tap("全选全部");
  EXPECT_EQ(HeroHomeFacade::dataManager.needRefiningList.size(), 299u) << "neither the lord nor who serves";
  BagController::onDelete({.delList = {{1, {{300}}}}});
  EXPECT_THAT(HeroHomeFacade::dataManager.needRefiningList, IsEmpty()) << "the list is another one";
}

TEST_F(Heroes, SmeltingBringsWhatAllOfThemAreWorth) {
  bag({item(1, lordCard), item(2, purple), item(3, purple, 9), item(4, orange)});
  open(WindowName::HEROHOME_VIEW, static_cast<int>(HeroHomeTabType::REFINING));
  tap("全选全部");
  press("heroHome/refiningBtn");
  arrives(WindowName::HEROHOME_REFINING_ALERT_VIEW);
  const int coin = cardSale.row(4, 1).coin + cardSale.row(4, 9).coin + cardSale.row(5, 1).coin;
  const int tokens = 2 * cardAdvance.row(4, 0).saleJtoken + cardAdvance.row(5, 0).saleJtoken;
  EXPECT_TRUE(shows(std::to_string(coin))) << coin;
  EXPECT_TRUE(shows(std::to_string(tokens))) << tokens;
}

TEST_F(Heroes, OneMoreThanTheMansionHoldsIsTold) {
  Loop::pass(5);  // what another test was told is gone
  std::vector<U10100Items> heroes{item(1, lordCard)};
  for (uint32_t id = 2; id <= 150; ++id) heroes.push_back(item(id, purple));
  bag(heroes);
  EXPECT_FALSE(shows("当前武将府武将超过上限"));
  heroes.push_back(item(151, purple));
  bag(heroes);
  EXPECT_TRUE(shows("当前武将府武将超过上限"));
}

TEST_F(Heroes, WhatTheHeroWearsComesFirstThenWhatOthersDo) {
  bag({item(1, lordCard), item(2, orange)}, {item(7, axe), item(8, sabre), item(9, sabre, 5)});
  army({at(1, 1, {{.id = 9, .type = ItemType::WEAPON}}), at(2, 2, {{.id = 8, .type = ItemType::WEAPON}})});
  MilitaryFacade::dataManager.choose(2);
  open(WindowName::CHANGE_EQUIP_VIEW, ChangeEquip{bagManager.heroDic.get(2), ItemType::WEAPON});
  const auto place = [](const std::string& text) { return findShown(screen->stage(), text)->toStage(Point{}).x; };
  const float own = place("已被“" + bagManager.heroDic.get(2)->name + "”装备");
  const float others = place("已被“" + bagManager.heroDic.get(1)->name + "”装备");
  EXPECT_LT(own, others);
  EXPECT_LT(others, place(bagManager.equipDic.get(7)->name));
}

TEST_F(Heroes, TheDefenceIsSentWhenSomebodyHasMoved) {
  ScriptedServer server;
  army({at(1, 1), at(2, 2)});
  const auto rearrange = [&](std::vector<std::pair<Point, Point>> moves) {
    WindowManager::openWindow(WindowName::ARMING_VIEW);
    Loop::pass(0.05), Loop::pass(1);
    const Rect grid = findShown(screen->stage(), "defence")->toStage().bounds({0, 0, 330, 420});
    for (const auto& [from, to] : moves) {
      const auto middle = [&](Point cell) { return Point{grid.x + (cell.x + 0.5f) * 110, grid.y + (cell.y + 0.5f) * 105}; };
      screen->stage().finger(0, Touch::Began, middle(from));
      screen->stage().finger(0, Touch::Moved, middle(to));
      screen->stage().finger(0, Touch::Ended, middle(to));
      Loop::pass(0.5);
    }
    WindowManager::closeWindow(WindowName::ARMING_VIEW);
    return server.heard();
  };
  const Point first{0, 0}, second{0, 1}, free{1, 2}, outside{-2, 1};
  EXPECT_THAT(rearrange({}), IsEmpty());
  EXPECT_THAT(rearrange({{first, second}, {first, second}}), IsEmpty()) << "there and back";
  EXPECT_THAT(rearrange({{first, outside}}), IsEmpty());
  EXPECT_THAT(rearrange({{first, free}}), ElementsAre("P11501[[[7,1],[2,2]],[]]"));
  EXPECT_EQ(ArmingFacade::dataManager.armyList()[0].armyVo->defPos, 7) << "until the army comes";
  server.say(U11501{.ret = 0});
  EXPECT_EQ(ArmingFacade::dataManager.armyList()[0].armyVo->defPos, 1) << "refused: as the server knows it";
  rearrange({{first, free}});
  Loop::pass(11);
  EXPECT_TRUE(shows("服务器没有回应"));
  EXPECT_EQ(ArmingFacade::dataManager.armyList()[0].armyVo->defPos, 1) << "nor has it heard of this";
}

TEST_F(Heroes, BondsAndSkillsAreTold) {
  const GoodsItemVo codex(goodsData.row(static_cast<int>(orange)));
  const HeroInfoVo info(codex);
  EXPECT_THAT(info.troopDescribe, HasSubstr("移动距离"));
  ASSERT_FALSE(info.infoList.empty());
  EXPECT_EQ(info.infoList[0].title, "技能描述:");
  EXPECT_THAT(info.infoList[0].content.markup(), HasSubstr("主动技能："));
  army({at(1, 0)});
  const HeroInfoVo nobody(MilitaryFacade::dataManager.heroList()[0]);
  EXPECT_EQ(nobody.attackType, 0);
  EXPECT_THAT(nobody.infoList, IsEmpty());
}

TEST_F(Heroes, AnAllysHeroIsOnlyLookedAt) {
  army({at(1, 1)}, {{.baseId = purple, .name = "x", .lev = 9, .quality = 4, .equip = {{.type = ItemType::WEAPON}}}});
  MilitaryFacade::dataManager.choose(MilitaryFacade::dataManager.heroList()[1].goodsVo()->id);
  bag({item(1, lordCard)}, {item(7, sabre)});
  open(WindowName::MILITARY_VIEW);
  for (const auto& [button, what] : {std::pair{"change", "武将更换"},
                                     {"grade", "武将升级"},
                                     {"advance", "武将进阶"},
                                     {"show", "武将展示"},
                                     {"troop", "兵种进阶"},
                                     {"upStar", "武将升星"}}) {
    press((std::string("military/btn/") + button + "Btn").c_str());
    EXPECT_TRUE(shows(std::string("联盟援兵无法进行") + what)) << button;
  }
  EXPECT_FALSE(shows("主城\n")) << "his places are open, whatever the player's level";
  tapPlace("gw11");
  EXPECT_EQ(WindowManager::targetWindow(), WindowName::MILITARY_VIEW);
}

TEST_F(Heroes, AYoungLordsHeroesGainNoStars) {
  Lord{.lev = 1}.enter();
  army({at(1, 2)});
  MilitaryFacade::dataManager.choose(2);
  open(WindowName::MILITARY_VIEW);
  press("military/btn/upStarBtn");
  EXPECT_TRUE(shows("级开放"));
  EXPECT_EQ(WindowManager::targetWindow(), WindowName::MILITARY_VIEW);
}

TEST_F(Heroes, APlaceForEquipmentLeadsToWhatCanBeWornThere) {
  const auto chips = static_cast<uint32_t>(equipCombine.row(41050).num);
  const struct {
    std::vector<U10100Items> owned, chips;
    const char *place, *window, *says;
  } cases[] = {
      {{item(7, sabre)}, {}, "gw11", WindowName::CHANGE_EQUIP_VIEW, ""},
      {{}, {item(1, 41050, 0, chips)}, "gw11", WindowName::FORGING_VIEW, ""},
      {{}, {}, "gw11", WindowName::MILITARY_VIEW, "您没有可穿戴的装备"},
      {{}, {}, "gw15", WindowName::MILITARY_VIEW, "您没有可穿戴的饰品/兵书/宝物"},
  };
  for (const auto& c : cases) {
    bag({item(1, lordCard)}, c.owned, c.chips);
    army({at(1, 1, {{.type = ItemType::WEAPON}, {.type = ItemType::BOOK}})});
    open(WindowName::MILITARY_VIEW);
    tapPlace(c.place);
    arrives(c.window);
    EXPECT_EQ(WindowManager::targetWindow(), c.window) << &c - cases;
    if (*c.says) EXPECT_TRUE(shows(c.says)) << c.says;
    WindowManager::closeAllWindows();
  }
}

TEST_F(Heroes, ABondThatWorksIsToldFromOneThatDoesNot) {
  const auto bonds = unionHero.where(&UnionHeroRow::heroId, static_cast<int>(orange));
  const auto pieces = unionEqm.where(&UnionEqmRow::heroId, static_cast<int>(orange));
  ASSERT_GE(bonds.size(), 2u);
  ASSERT_FALSE(pieces.empty());
  bag({item(1, lordCard), item(2, orange)}, {item(7, static_cast<uint32_t>(pieces[0]->equipId))});
  U11500Army bound = at(2, 2, {{.id = 7, .type = ItemType::WEAPON}});
  bound.unionCardIdx = {{static_cast<uint32_t>(bonds[1]->index)}};
  army({at(1, 1), bound});
  const auto works = [](const HeroInfoVo::Section& section, const std::string& bond) {
    const std::string text = section.content.markup();
    return text.find("已激活", text.find(bond)) < text.find("未激活", text.find(bond));
  };
  const HeroInfoVo info(MilitaryFacade::dataManager.heroList()[1]);
  ASSERT_EQ(info.infoList.size(), 3u);
  EXPECT_FALSE(works(info.infoList[1], bonds[0]->skillName));
  EXPECT_TRUE(works(info.infoList[1], bonds[1]->skillName));
  EXPECT_TRUE(works(info.infoList[2], pieces[0]->skillName));

  MilitaryFacade::dataManager.isChooseVice = true;
  open(WindowName::MILITARY_VIEW);
  EXPECT_TRUE(shows("1联携"));
  EXPECT_TRUE(shows("上阵武将激活总联携数量：1个"));
  press("military/vice/result");
  EXPECT_TRUE(shows(bonds[1]->skillName + " (已激活)")) << "the last of those who serve, too";
  press("military/vice/back");
  EXPECT_TRUE(shows("1联携"));
  EXPECT_FALSE(shows("(已激活)"));
  MilitaryFacade::dataManager.isChooseVice = false;
}

TEST_F(Heroes, WhoAsksForHelpNeedsAlliesAndPatience) {
  ServerClock::now = {1000};
  MilitaryDataManager& data = MilitaryFacade::dataManager;
  HelpCooldown::ask();
  EXPECT_TRUE(shows("您目前没有加入任何联盟"));
  arrives(WindowName::ALLIANCE_VIEW);
  GameManager::alliance.clan = {1, "dev", 2};
  HelpCooldown::ask();
  arrives(WindowName::ALLIANCEASK_SUPPORT_VIEW);
  WindowManager::closeAllWindows();
  data.nextDonate = {1060}, data.dayBuyCnt = 1;
  Lord{.vipLev = 10}.enter();
  ScriptedServer server;
  HelpCooldown::ask();
  Loop::pass(0.5);
  EXPECT_TRUE(shows("您是否确定花费40钻石购买清除求援cd？这是今日的第2次购买"));
  tap("购买");
  EXPECT_THAT(server.heard(), ElementsAre("P10839[]"));
  GameManager::alliance.dispose();
}
