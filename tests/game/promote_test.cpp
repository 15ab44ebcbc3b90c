#include <gmock/gmock.h>

#include "features/city/City.h"
#include "features/forging/promote/EquipPromote.h"
#include "features/forging/promote/Swallow.h"
#include "game/goods/Army.h"
#include "game/goods/BagManager.h"
#include "game/goods/Polish.h"
#include "game/protocol/Building.h"
#include "game/protocol/Growth.h"
#include "game/tables/City.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/UITools.h"
#include "game/window/names/Common.h"
#include "game/window/names/Forging.h"
#include "tests/support/Description.h"
#include "tests/support/Lord.h"
#include "tests/support/Owner.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;
using testing::IsEmpty;
using Polish = std::vector<GoodsPolishVo>;

namespace {
constexpr uint32_t hero = 10001, blade = 31000, sabre = 31020, axe = 31050, glaive = 31120, lamp = 35020, fan = 35040;

U10100Items polished(uint32_t id, const Polish& now, const Polish& coming) {
  U10100Items piece = Owner::item(id, axe);
  piece.polishAttr = now;
  if (!now.empty()) piece.extra.push_back({.name = 4});
  for (const GoodsPolishVo& polish : coming) {
    piece.extra.push_back({100 + polish.type, polish.value, "p_attr"});
    piece.extra.push_back({100 + polish.type, polish.star, "p_star"});
  }
  return piece;
}

U10100Items refined(U10100Items piece, uint32_t extLev) {
  piece.extLev = extLev;
  return piece;
}

std::string idsOf(const auto& pieces) {
  std::string text;
  for (const Ref<GoodsItemVo>& piece : pieces) text += piece ? std::to_string(piece->id) + " " : "- ";
  return text;
}
std::string idsOf(const ForgingDataManager::List& entries) {
  std::vector<Ref<GoodsItemVo>> pieces;
  for (const ForgingEquipVo& entry : entries) pieces.push_back(entry.equipVo);
  return idsOf(pieces);
}

EquipPromoteDataManager& data() { return EquipPromoteFacade::dataManager; }

struct Promote : Owner {
  static void SetUpTestSuite() {
    Owner::SetUpTestSuite();
    EquipPromoteFacade::init();
  }
  void SetUp() override {
    Lord{.lev = 60, .vipLev = 11, .gold = 5000, .coin = 500'000, .coinMax = 600'000}.enter();
    forge(40);
  }
  void TearDown() override { Client::TearDown(), GameDataManager::disposeGameData(); }
  static void forge(uint32_t level) {
    constexpr uint32_t id = BuildId::FORGE;
    CityFacade::dataManager.initCityList(level ? std::vector<U10300BuildList>{{id, id, 0, level}}
                                               : std::vector<U10300BuildList>());
  }
  static void bag(Items equips) { Owner::bag({item(1, hero)}, std::move(equips)); }
  static void wears(std::vector<U11500Equip> equips) {
    U11500Army place;
    place.idx = place.cardId = 1, place.baseId = hero, place.equip = std::move(equips);
    armyStore.u11500 = U11500{.army = {U11500Army(), place}};  // nobody stands in the first place
  }
  static void open(int id, int tab) {
    EquipPromoteFacade::open(ForgingFacade::dataManager.getForgingEquipVo(id), tab, "");
    arrives(WindowName::EQUIP_PROMOTE_VIEW);
  }
  static void pass(double seconds) {
    for (int i = 0; i < seconds * 20; ++i) Loop::pass(0.05);
  }
  static void answer(const char* button) {  // of a question
    arrives(WindowName::ALERT_VIEW_1);
    tap(button);
  }
};
}  // namespace

TEST_F(Promote, ListsFollowTheBagAndTheArmy) {
  const ForgingDataManager& lists = ForgingFacade::dataManager;
  bag({item(2, glaive, 150), item(3, axe), item(4, blade, 50), item(5, sabre), item(6, lamp), item(7, fan)});
  EXPECT_EQ(idsOf(lists.equipList()), "2 3 4 5 ");
  EXPECT_EQ(idsOf(lists.treasuresList()), "7 6 - - ");
  wears({{.id = 3}, {.id = 5}});
  EXPECT_EQ(idsOf(lists.equipList()), "3 2 5 4 ") << "a worn green one is below every orange, above every purple";
  EXPECT_EQ(idsOf(lists.getAllEquipList(ForgingEquipType::ALLEQUIP, false)), "3 2 5 7 6 4 ");
  EXPECT_EQ(idsOf(lists.getAllEquipList(ForgingEquipType::EQUIP)), "2 4 ");
  EXPECT_EQ(idsOf(lists.getEquipListByType(ItemType::WEAPON, true)), "2 4 ");
  EXPECT_EQ(idsOf(lists.getAllEquipList(2)), "");
  BagController::onDelete({.delList = {{3, {{2}, {4}}}}});
  EXPECT_EQ(idsOf(lists.equipList()), "3 5 - - ");
}

TEST_F(Promote, EachAnswerTellsHowItWent) {
  ScriptedServer server;
  std::string told;
  Object ear;
  using namespace EquipPromoteMsg;
  for (const auto& message : {PANEL_UPDATE, INTENSIFY_SUCCEED, REFINE_SUCCEED, SWALLOW_SUCCEED, POLISH_SUCCEED, REPLACE_SUCCEED,
                              PROMOTE_LOSE, SHOW_RATIO})
    App::gameBus.registerMsg(message, {&ear, [&told, message] { told += std::string(message.name.substr(12)) + " "; }});
  const auto button = UITools::createBitmapButton("");
  const auto hears = [&](auto& request, const auto& reply) {
    told.clear();
    EXPECT_TRUE(request.send({}, button.get()));
    server.say(reply);
    return told;
  };
  EXPECT_EQ(hears(EquipPromoteFacade::strengthen, U10112{.ret = 1, .ratio = 1}), "intensify_succeed ");
  EXPECT_EQ(hears(EquipPromoteFacade::strengthen, U10112{.ret = 1, .ratio = 3}), "show_ratio intensify_succeed ");
  EXPECT_EQ(hears(EquipPromoteFacade::strengthen, U10112{.ret = 2, .ratio = 3}), "promote_lose ");
  EXPECT_EQ(hears(EquipPromoteFacade::strengthenOn, U10113{.ret = 1}), "intensify_succeed ");
  EXPECT_EQ(hears(EquipPromoteFacade::refine, U10120{.ret = 1}), "refine_succeed ");
  EXPECT_EQ(hears(EquipPromoteFacade::refine, U10120{.ret = 2}), "promote_lose ");
  EXPECT_EQ(hears(EquipPromoteFacade::swallow, U10124{.ret = 1}), "swallow_succeed ");
  EXPECT_EQ(hears(EquipPromoteFacade::polish, U10130{.ret = 2}), "polish_succeed ");
  EXPECT_EQ(hears(EquipPromoteFacade::polish, U10130{.ret = 0}), "promote_lose ");
  EXPECT_EQ(hears(EquipPromoteFacade::transfer, U10132{.ret = 2}), "replace_succeed ");
  EXPECT_EQ(hears(EquipPromoteFacade::transfer, U10132{.ret = 0}), "promote_lose ");
  told.clear();
  server.say(U10131{.ret = 2});
  EXPECT_EQ(told, "panel_update ") << "nobody need have asked";
}

TEST_F(Promote, StrengtheningAsksForForgeAndSilver) {
  ScriptedServer server;
  bag({item(2, axe, 40), item(3, axe, 149), item(4, axe, 150)});
  open(2, 0);
  tap("equipPromote/intensifyBtn");
  arrives(WindowName::ALERT_VIEW_1);
  EXPECT_TRUE(shows("需要锻造所达到41级,是否前往升级"));
  WindowManager::closeWindow(WindowName::ALERT_VIEW_1);
  forge(0);
  tap("equipPromote/aotuIntensifyBtn");
  arrives(WindowName::ALERT_VIEW_1);
  WindowManager::closeWindow(WindowName::ALERT_VIEW_1);
  EXPECT_THAT(server.heard(), IsEmpty());

  forge(150);
  tap("equipPromote/intensifyBtn");
  tap("equipPromote/aotuIntensifyBtn");
  EXPECT_THAT(server.heard(), ElementsAre("P10112[0,2]")) << "one after the other";
  server.say(U10112{.ret = 0});
  pass(0.6);
  tap("equipPromote/aotuIntensifyBtn");
  EXPECT_THAT(server.heard(), ElementsAre("P10113[0,2]")) << "refused";
  server.say(U10113{.ret = 0});
  pass(0.6);
  Lord{.coin = 0}.enter();
  for (const char* button : {"equipPromote/intensifyBtn", "equipPromote/aotuIntensifyBtn"}) {
    tap(button), pass(0.5);
    EXPECT_TRUE(shows("要购买所缺的")) << button;
    WindowManager::closeTopWindow();
  }
  EXPECT_THAT(server.heard(), IsEmpty());

  open(3, 0);
  EXPECT_TRUE(shows("等 级：149"));
  EXPECT_FALSE(shows("最高级"));
  open(4, 0);
  EXPECT_TRUE(shows("最高级"));
  tap("equipPromote/intensifyBtn");
  EXPECT_TRUE(shows("强化等级已经是最高级了"));
  EXPECT_THAT(server.heard(), IsEmpty());
}

TEST_F(Promote, SeveralLevelsAtOnceFallOntoThePiece) {
  const std::string pictures = Asset::url + "ui/equipPromote.atf";
  ModuleAssetManager::instance().loadAssets(pictures);
  Loop::pass(0.1);
  ScriptedServer server;
  bag({item(2, axe)});
  open(2, 0);
  const auto seen = [] {
    const std::vector<std::string> lines = describe(*LayerManager::windowLayer);
    return std::ranges::any_of(lines, [](const auto& line) { return line.find("equipPromote/QH_3") != line.npos; });
  };
  EXPECT_FALSE(seen());
  tap("equipPromote/intensifyBtn");
  server.say(U10112{.ret = 1, .ratio = 3});
  EXPECT_TRUE(seen());
  pass(1.5);
  EXPECT_FALSE(seen());
  WindowManager::disposeAllWindow();
  ModuleAssetManager::instance().disposeOneTextureAtlas(pictures);
}

TEST_F(Promote, AMissingAnswerLocksNothingForGood) {
  ScriptedServer server;
  bag({polished(2, {{1, 100, 5}}, {}), item(3, axe)});
  open(2, 0);
  const struct {
    const char *tab, *button, *request;
  } cases[] = {{"streng", "intensifyBtn", "P10112[0,2]"},
               {"refine", "strengBtn", "P10120[2,[[3]]]"},
               {"append", "btn_append", "P10130[2,1]"},
               {"remove", "btn_remove", "P10132[2,3]"}};
  data().replaceCallBack(bagManager.equipDic.get(3));
  for (const auto& c : cases) {
    const std::string button = std::string("equipPromote/") + c.button, title = "equipPromote/title/label_";
    for (const char* when : {"at first", "again"}) {
      if (when == std::string("again")) pass(11);
      tap(title + (c.tab == std::string("streng") ? "refine" : "streng"));
      tap(title + c.tab);
      tap(button), tap(button);
      tap(title + (c.tab == std::string("streng") ? "refine" : "streng"));
      tap(title + c.tab);
      tap(button);
      EXPECT_THAT(server.heard(), ElementsAre(c.request))
          << c.tab << " " << when << ": once, wherever the player looks meanwhile";
    }
  }
  tap("equipPromote/title/label_append");
  server.say(U10112{.ret = 1, .ratio = 3}, U10132{.ret = 0});
  pass(0.6);
  tap("equipPromote/btn_append");
  EXPECT_THAT(server.heard(), ElementsAre("P10130[2,1]")) << "late answers of other tabs";
}

TEST_F(Promote, CopiesGoIntoTheirSlotsByThemselves) {
  ScriptedServer server;
  const struct {
    std::vector<U10100Items> copies;
    const char* slots;
  } cases[] = {
      {{}, "- - "},
      {{item(3, axe), item(4, axe), item(5, axe)}, "5 4 "},
      {{item(3, axe, 2), item(4, axe)}, "4 - "},
      {{refined(item(3, axe), 1), item(4, sabre)}, "- - "},
      {{item(9, axe), item(4, axe)}, "4 - "},  // 9 is worn
  };
  wears({{.id = 9}});
  for (const auto& c : cases) {
    std::vector<U10100Items> equips = c.copies;
    equips.push_back(refined(item(2, axe), 5));
    bag(equips);
    data().setTargetForgingEquip(ForgingFacade::dataManager.getForgingEquipVo(2));
    EXPECT_EQ(idsOf(data().targetRefineEquipList()), c.slots) << &c - cases;
  }
  wears({{.id = 4}});
  EXPECT_EQ(idsOf(data().targetRefineEquipList()), "- - ") << "it has been put on since";
  wears({});
  bag({refined(item(2, axe), 5), item(3, axe), item(4, axe, 7)});
  open(2, 1);
  tap("equipPromote/strengBtn");
  EXPECT_TRUE(shows("请放入精炼装备"));
  data().targetRefineIndex = 1;
  data().refineCallBack(bagManager.equipDic.get(4));
  tap("equipPromote/strengBtn");
  EXPECT_THAT(server.heard(), IsEmpty()) << "one of them has been strengthened";
  answer("确 定");
  EXPECT_THAT(server.heard(), ElementsAre("P10120[2,[[3],[4]]]"));
  server.say(U10120{.ret = 0});

  bag({refined(item(2, axe), 5), item(3, axe), refined(item(4, axe), 1)});
  open(2, 1), pass(0.6);
  data().targetRefineIndex = 1;
  data().refineCallBack(bagManager.equipDic.get(4));
  tap("equipPromote/strengBtn");
  EXPECT_THAT(server.heard(), IsEmpty()) << "one of them has been refined";
  arrives(WindowName::ALERT_VIEW_1);
  BagController::onDelete({.delList = {{3, {{3}}}}});
  tap("确 定");
  EXPECT_THAT(server.heard(), IsEmpty()) << "it has gone while he was asked";

  bag({refined(item(2, axe), 5), item(3, axe), item(4, axe), item(5, axe), item(6, axe)});
  open(2, 1), pass(0.6);
  tap("equipPromote/strengBtn");
  EXPECT_THAT(server.heard(), ElementsAre("P10120[2,[[6],[5]]]"));
  BagController::onDelete({.delList = {{3, {{5}, {6}}}}});
  server.say(U10120{.ret = 1});
  EXPECT_EQ(idsOf(data().targetRefineEquipList()), "4 3 ") << "the next ones take their places";

  bag({refined(item(2, axe), GoodsRule::EQUIP_REFINE_MAX)});
  open(2, 1);
  EXPECT_TRUE(shows("最高级"));
  tap("equipPromote/strengBtn");
  EXPECT_TRUE(shows("精炼等级已经最高级了"));
}

TEST_F(Promote, PolishHasAScore) {
  const struct {
    Polish polish;
    Amount score;
  } cases[] = {{{}, 0},
               {{{1, 100}, {2, 50}}, 198},
               {{{2, 10}, {3, 7}, {4, 3}}, 36},
               {{{6, 1000}, {5, 10}}, 21},
               {{{1, 4'000'000'000}}, 4'000'000'000}};
  for (const auto& c : cases) EXPECT_EQ(PolishUtils::getPolishScore(c.polish), c.score);
}

// In whatever order the answer and the bag come, and whatever the player looks at by then.
TEST_F(Promote, AFirstPolishIsTakenOnce) {
  ScriptedServer server;
  const auto arrives = [] { BagController::onUpdate({.upList = {{3, {polished(2, {}, {{1, 80, 4}})}}}}); };
  for (const char* next : {"equipPromote/title/label_append", "equipPromote/title/label_streng", "close"}) {
    for (const bool late : {false, true}) {
      bag({polished(2, {}, {})});
      open(2, 2);
      tap("equipPromote/btn_append");
      tap(next);
      if (!late) arrives();
      server.say(U10130{.ret = 1});
      arrives(), arrives();
      pass(2);
      EXPECT_THAT(server.heard(), ElementsAre("P10130[2,1]", "P10131[2]")) << next << late;
      BagController::onUpdate({.upList = {{3, {polished(2, {{1, 80, 4}}, {})}}}});
      server.say(U10131{.ret = 1});
    }
  }
  bag({polished(2, {}, {})});
  open(2, 2);
  tap("equipPromote/btn_append");
  arrives();
  server.say(U10130{.ret = 1}, U10131{.ret = 0});
  server.heard();
  arrives();
  pass(3);
  EXPECT_THAT(server.heard(), IsEmpty()) << "refused";
  tap("equipPromote/btn_replace");
  EXPECT_THAT(server.heard(), ElementsAre("P10131[2]")) << "by hand it can be tried again";
}

TEST_F(Promote, APieceThatHasNoneTakesWhatWaits) {
  ScriptedServer server;
  U10100Items gaveAway = polished(2, {{1, 100, 5}}, {{1, 50, 3}});  // the player might decide, if it still had one
  gaveAway.polishAttr.clear();
  bag({gaveAway, polished(3, {}, {{1, 80, 4}})});
  open(2, 2), open(2, 2);
  EXPECT_THAT(server.heard(), ElementsAre("P10131[2]"));
  server.say(U10131{.ret = 1});
  open(3, 2);
  EXPECT_THAT(server.heard(), ElementsAre("P10131[3]")) << "it came when he had gone";
}

TEST_F(Promote, AnyTabShowsWhatAnAnswerHasChanged) {
  ScriptedServer server;
  const auto rises = [](uint32_t id, uint32_t kind) { BagController::onUpdate({.upList = {{3, {item(id, kind, 9)}}}}); };
  bag({item(2, axe), item(3, lamp), item(4, lamp)});
  open(2, 0);
  tap("equipPromote/aotuIntensifyBtn");
  tap("equipPromote/title/label_refine");
  rises(2, axe);
  server.say(U10113{.ret = 1});
  EXPECT_TRUE(shows("lv.9"));

  open(3, 0);
  tap("equipPromote/aotuBtn");
  server.heard();
  tap("equipPromote/strengBtn"), tap("equipPromote/strengBtn");
  EXPECT_THAT(server.heard(), ElementsAre("P10124[3,[[4]]]")) << "once";
  tap("equipPromote/title/label_append");
  rises(3, lamp);
  server.say(U10124{.ret = 1});
  EXPECT_TRUE(shows("lv.9"));
  tap("equipPromote/title/label_swallow");
  tap("equipPromote/aotuBtn"), tap("equipPromote/strengBtn");
  server.say(U10124{.ret = 1});
  tap("equipPromote/strengBtn");
  EXPECT_FALSE(shows("请选择吞噬装备")) << "an impatient finger";
}

TEST_F(Promote, LowerPolishIsTakenAfterAQuestion) {
  ScriptedServer server;
  bag({polished(2, {{1, 100, 5}}, {{1, 50, 3}, {2, 10, 1}, {3, 5, 1}})});
  open(2, 2);
  for (const char* text : {"兵力+100", "(兵力+50", "(攻击+10", "(防御+5", "新增"}) EXPECT_TRUE(shows(text)) << text;
  tap("equipPromote/btn_replace");
  EXPECT_FALSE(WindowManager::isOpen(WindowName::ALERT_VIEW_1)) << "another button was there just now";
  pass(0.6);
  tap("equipPromote/btn_replace");
  EXPECT_THAT(server.heard(), IsEmpty());
  answer("确 定");
  EXPECT_THAT(server.heard(), ElementsAre("P10131[2]"));
  tap("消耗材料：");  // of the last way
  tap("equipPromote/btn_continue");
  EXPECT_THAT(server.heard(), ElementsAre("P10130[2,3]")) << "nothing is lost";
  open(2, 2), pass(0.6);
  tap("equipPromote/btn_replace");
  EXPECT_FALSE(WindowManager::isOpen(WindowName::ALERT_VIEW_1)) << "what he sees may be replaced by now";
  server.say(U10130{.ret = 0}, U10131{.ret = 0});

  for (const auto& [coming, asks] : {std::pair{100u, false}, {101u, true}}) {
    bag({polished(2, {{1, 100, 5}}, {{1, coming, 5}})});
    open(2, 2), pass(0.6);
    tap("equipPromote/btn_continue"), pass(0.5);
    EXPECT_EQ(shows("当前评分高于原有评分"), asks) << "only what is better would be lost";
    EXPECT_EQ(server.heard().empty(), asks);
    server.say(U10130{.ret = 0});
  }
}

TEST_F(Promote, APolishGoesToAnotherPiece) {
  ScriptedServer server;
  bag({polished(2, {{1, 100, 5}}, {}), polished(3, {{1, 200, 9}}, {}), polished(4, {}, {{1, 70, 5}})});
  open(2, 3);
  const auto aim = [](int id) { data().replaceCallBack(bagManager.equipDic.get(id)); };
  tap("equipPromote/btn_remove");
  EXPECT_TRUE(shows("请选择转移的目标装备"));
  aim(4);
  tap("equipPromote/btn_remove");
  EXPECT_THAT(server.heard(), ElementsAre("P10132[2,4]"));
  server.say(U10132{.ret = 1});
  pass(2);
  BagController::onUpdate({.upList = {{3, {polished(4, {{1, 100, 5}}, {})}}}});
  aim(4);
  tap("equipPromote/btn_remove");
  EXPECT_THAT(server.heard(), ElementsAre("P10132[2,4]")) << "equal ones need no question";
  server.say(U10132{.ret = 1});
  BagController::onUpdate({.upList = {{3, {polished(4, {}, {})}}}});
  pass(2);
  aim(3);
  tap("equipPromote/btn_remove");
  EXPECT_THAT(server.heard(), IsEmpty()) << "the other one is better";
  answer("确 定");
  EXPECT_THAT(server.heard(), ElementsAre("P10132[2,3]"));
  server.say(U10132{.ret = 1});
  open(4, 3);
  aim(2);
  tap("equipPromote/btn_remove");
  EXPECT_TRUE(shows("洗炼属性为空，无法转移"));
}

// Levels 1 to 4 take 10 each; a green one gives 4, a blue one 10.
TEST_F(Promote, OneTapFeedsAsMuchAsTheForgeAllows) {
  constexpr uint32_t greenHorn = 35010;
  std::vector<EquipUpGemRow> rows;
  for (const auto& [quality, worth] : {std::pair{2, 4}, {3, 10}, {4, 50}}) {
    for (int level = 1; level <= 4; ++level) rows.push_back({ItemType::TREASURE, quality, level, 10, worth});
  }
  equipUpGem.fill(rows);
  const struct {
    int cap, held;
    std::vector<U10100Items> fodder;
    const char* taken;
  } cases[] = {
      {3, 0, {item(3, lamp)}, "3 "},                                                                  // exactly a level
      {1, 9, {item(3, greenHorn)}, ""},                                                               // it would pass the cap
      {1, 0, {item(3, greenHorn), item(4, greenHorn), item(5, greenHorn)}, "5 4 "},                   // the third would
      {2, 0, {item(3, fan), item(4, lamp), item(5, lamp)}, "5 "},                                     // purple never
      {9, 0, {item(3, lamp), item(4, lamp), item(5, lamp), item(6, lamp), item(7, lamp)}, "7 6 5 "},  // no level follows
  };
  for (const auto& c : cases) {
    std::vector<U10100Items> equips = c.fodder;
    equips.push_back(item(2, lamp));
    equips.back().hasSoul = static_cast<uint32_t>(c.held);
    bag(equips);
    const ForgingEquipVo target = ForgingFacade::dataManager.getForgingEquipVo(2);
    data().setTargetForgingEquip(target);
    EXPECT_EQ(idsOf(SwallowFacade::dataManager.getAutoUpGradeList(*target.equipVo, c.cap)), c.taken) << &c - cases;
  }
  fillTables();
}

// Its last level is almost full: whatever it swallows would pass the cap.
TEST_F(Promote, OneTapTellsWhetherFodderOrForgeIsMissing) {
  ScriptedServer server;
  forge(2);
  U10100Items full = item(2, lamp, 2);
  full.hasSoul = static_cast<uint32_t>(TreasureGrowth::expNeed(GoodsItemVo(goodsData.row(static_cast<int>(lamp))), 2) - 1);
  for (const auto& [fodder, told] : {std::pair{fan, "没有符合条件的装备"}, {lamp, "是否前往升级"}}) {
    bag({full, item(3, fodder)});
    open(2, 0);
    tap("equipPromote/autoStrengBtn");
    pass(0.5);
    EXPECT_TRUE(shows(told)) << told;
    EXPECT_EQ(WindowManager::isOpen(WindowName::ALERT_VIEW_1), fodder == lamp);
  }
}

TEST_F(Promote, NothingThatIsNeededIsSwallowed) {
  ScriptedServer server;
  bag({item(2, lamp), item(3, lamp), item(4, lamp), item(5, lamp), item(6, fan, 3), item(7, lamp)});
  open(2, 0);
  tap("equipPromote/aotuBtn");
  EXPECT_EQ(idsOf(SwallowFacade::dataManager.selectList()), "7 5 4 3 6 ");
  const std::vector<Ref<GoodsItemVo>> chosen = SwallowFacade::dataManager.selectList();
  tap("lv.3");
  EXPECT_EQ(idsOf(SwallowFacade::dataManager.selectList()), "7 5 4 3 ") << "a tap on one of them spares it";
  SwallowFacade::dataManager.setSelectList(chosen);
  wears({{.id = 3}});
  BagController::onDelete({.delList = {{3, {{4}}}}});
  open(7, 0);
  tap("equipPromote/strengBtn");
  EXPECT_THAT(server.heard(), IsEmpty());
  EXPECT_TRUE(shows("被吞噬的装备拥有紫、橙色秘宝"));
  answer("确 定");
  EXPECT_THAT(server.heard(), ElementsAre("P10124[7,[[5],[6]]]"));
  server.say(U10124{.ret = 0});
  EXPECT_EQ(idsOf(SwallowFacade::dataManager.selectList()), "5 6 ") << "refused: they stay";
  pass(0.6);
  tap("equipPromote/strengBtn");
  answer("确 定");
  server.say(U10124{.ret = 1});
  EXPECT_EQ(idsOf(SwallowFacade::dataManager.selectList()), "");
}

TEST_F(Promote, WhatIsHighestOrTooEarlySaysSo) {
  ScriptedServer server;
  bag({item(2, lamp, 150), item(3, lamp), item(4, axe)});
  open(2, 0);
  for (const char* button : {"equipPromote/strengBtn", "equipPromote/autoStrengBtn"}) {
    tap(button);
    EXPECT_TRUE(shows("您的装备已经达到当前最高等级")) << button;
    pass(5);
  }
  EXPECT_THAT(server.heard(), IsEmpty());
  Lord{.lev = 34}.enter();
  open(4, 2);
  EXPECT_TRUE(shows("主城35级才能开启洗练喔"));
  open(4, 3);
  EXPECT_TRUE(shows("主城35级才能开启属性转移喔"));
}

TEST_F(Promote, LostExperienceIsToldAlsoWithTheHighestForge) {
  ScriptedServer server;
  forge(160);
  bag({item(2, lamp, 149), item(3, fan, 150)});
  open(2, 0);
  tap("equipPromote/aotuBtn");
  EXPECT_TRUE(shows("149 -> 150"));
  tap("equipPromote/strengBtn");
  arrives(WindowName::ALERT_VIEW_1);
  EXPECT_TRUE(shows("多余的经验将消失"));
  answer("确 定");
  arrives(WindowName::ALERT_VIEW_1);
  EXPECT_TRUE(shows("被吞噬的装备拥有紫、橙色秘宝")) << "something precious goes, too";
  EXPECT_THAT(server.heard(), IsEmpty());
}
