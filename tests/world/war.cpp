/*
 * Sets up a full war, sends three requests, then opens the battle panel's pages and the closing
 * window for each outcome.
 */
#include "features/allianceBattle/AllianceBattle.h"
#include "features/allianceBattle/AllianceBattleOverType.h"
#include "game/window/names/AllianceWar.h"
#include "tests/support/World.h"

// The war is at its height, and he has taken part.
static const World::Part war{[](World& world) {
  world.tell("war full");
  App::socket.send(P13001());
  App::socket.send(P13002());
  App::socket.send(P13003());
  for (const int page : {0, 1, 2}) world.opens(WindowName::ALLIANCE_BATTLE_PANEL, page);
  // Counts through the integers from the first attacking win to the last defending loss, so
  // outcomes must lie within that range to be opened.
  for (int type = AllianceBattleOverType::ATTK_WIN_1; type <= AllianceBattleOverType::DEFEND_LOSE_3; ++type)
    world.opens(WindowName::ALLIANCE_BATTLE_OVER, type);
  AllianceBattleFacade::proceedDataManager.targetClickId = 1;
}};
