/*
 * Compares the player's level with the one that a table row asks for, at once or at login and when
 * he rises.
 */
#include "game/window/SystemOpen.h"

#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/ui/Message.h"

decltype(systemOpen) systemOpen{"systemOpen_data"};

bool SystemOpenConfigManager::isOpen(int code, bool isTip) {
  const int needed = iconOpenLev(code);
  const bool open = needed <= GameManager::playerVo->level;
  if (!open && isTip) Message::show(StringTool::changeTxt("主城等级达到{0}级开放", needed));
  return open;
}

void SystemOpenConfigManager::whenOpen(int code, const Callback<>& ask) {
  // Owns the handlers of all calls; being static, it outlives this one.
  static Object asks;
  App::gameBus.registerMsg(GameEvent::GAME_START, {&asks, [this, code, ask] {
                                                     if (isOpen(code)) ask();
                                                   }});
  // Only the step across the level counts: with 10 needed, rising from 9 to 12 asks, from 12 to 13
  // doesn't.
  App::gameBus.registerMsg(PlayerMsg::PLAYER_LEVEL_UP, {&asks, [this, code, ask](int before) {
                                                          if (before < iconOpenLev(code) && isOpen(code)) ask();
                                                        }});
}
