// The defence of the own city.
#include "features/battle/arming/Arming.h"

#include <gmock/gmock.h>

#include "features/battle/embattle/EmbattleBasePanel.h"
#include "features/city/City.h"
#include "game/core/GameEvent.h"
#include "game/goods/Army.h"
#include "game/protocol/Building.h"
#include "game/window/names/Heroes.h"
#include "tests/support/Lord.h"
#include "tests/support/Owner.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
constexpr int watchtower = 1;

struct Arming : Owner {
  static void SetUpTestSuite() {
    Owner::SetUpTestSuite();
    CityFacade::init(), ArmingFacade::init();
  }
  void SetUp() override {
    Lord().enter();
    armyStore.u11500 = U11500{.army = {{.idx = 1, .cardId = 11, .baseId = 10001, .type = 1, .defPos = 2},
                                       {.idx = 2},
                                       {.idx = 3, .cardId = 12, .baseId = 10002, .type = 1, .defPos = 7}},
                              .elem = {{.defPos = 9, .id = watchtower}, {.defPos = 10, .id = 4711}}};
  }
  static EmbattleBasePanel& grid() { return dynamic_cast<EmbattleBasePanel&>(*findShown(screen->stage(), "defence")); }
  static void move(int from, int to) {
    const auto middle = [](int place) { return grid().toStage(grid().cell(place) + Point{55, 52}); };
    drag(middle(from), middle(to));
    finger(Touch::Ended, middle(to));
  }
  static void openIt() {
    open(WindowName::ARMING_VIEW);
    for (int i = 0; i < 60 && !findShown(screen->stage(), "defence"); ++i) Loop::pass(0.05), SDL_Delay(1);
    for (int i = 0; i < 20; ++i) Loop::pass(0.05);
  }
  ScriptedServer server;
};
}  // namespace

TEST_F(Arming, WhatTheAllianceLendsStandsThereOnceItHasAHall) {
  EXPECT_THAT(ArmingFacade::dataManager.elemList(), IsEmpty());
  server.say(U10300{.buildList = {{120, 120, 0, 5}}});
  const std::vector<EmbattleHeroVo> lent = ArmingFacade::dataManager.elemList();
  ASSERT_EQ(lent.size(), 1u) << "nobody knows the other one";
  EXPECT_EQ(lent.front().armyVo->baseId, unitBuild.row(watchtower, 5).heroId);
  EXPECT_EQ(lent.front().armyVo->level, 5);

  openIt();
  move(9, 12);
  WindowManager::closeWindow(WindowName::ARMING_VIEW);
  EXPECT_THAT(server.heard(), ElementsAre("P11501[[[2,1],[7,3]],[[12,1]]]"));
  EXPECT_EQ(ArmingFacade::dataManager.elemList().front().armyVo->defPos, 12);
  server.say(U11501{.ret = 0});
  EXPECT_EQ(ArmingFacade::dataManager.elemList().front().armyVo->defPos, 9) << "refused, it stands where it did";

  openIt();
  WindowManager::closeWindow(WindowName::ARMING_VIEW);
  EXPECT_THAT(server.heard(), IsEmpty()) << "nobody has moved";
}

TEST_F(Arming, TheGuidesHandShowsAMoveUntilOneIsMade) {
  bool learned = false;
  const auto guide = make<Sprite>();
  App::gameBus.registerMsg(TaskMsg::GUIDE_RESTRAIN_COMPLETE, {guide.get(), [&learned] { learned = true; }});
  openIt();
  move(2, 3);
  EXPECT_FALSE(learned) << "it hasn't asked for one";
  App::gameBus.sendMsg(ArmingMsg::GUIDE_ARMING);
  EXPECT_TRUE(server.heard().empty());
  move(7, 8);
  EXPECT_TRUE(learned);
  EXPECT_THAT(server.heard(), ElementsAre("P11501[[[3,1],[8,3]],[]]"));
}
