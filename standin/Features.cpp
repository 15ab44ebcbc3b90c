#include "standin/Features.h"

// In this order they act when a player enters, grows or the day ends.
void standin::enlistFeatures() {
  using namespace features;
  for (const auto feature : {console,  push,     army,     bag,   barracks, battle,   battleConsole, battleRecords, campaign,
                             city,     harvests, login,    mysteryShop,     store,    mansion,       naming,        queues,
                             quests,   roster,   supplies, switches,        truce,    upgrades,      vip,           advances,
                             levels,   stars,    starPoints,      promote,  armoury,  accounts,      servers,       reports,
                             updates})
    feature();
}
