/*
 * Compares the lord's level with the minLevel that the table asks for the system; exactly that
 * level is enough.
 */
#include "standin/features/Opening.h"

#include "game/window/SystemOpen.h"

bool standin::isOpen(const Player& player, int system) {
  return static_cast<int>(player.record.lev) >= systemOpen.row(system).minLevel;
}
