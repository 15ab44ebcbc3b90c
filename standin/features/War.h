#pragma once
#include "standin/battle/Records.h"
#include "standin/features/Alliances.h"

// The alliance war, for the features that it meets.
namespace standin {

bool isAtWar(Player& lord);                            // he has entered the war that runs
void sayAtWar(Player& lord, const std::string& text);  // to his side
void countGift(Player& lord, uint32_t troops);         // to his alliance: it honours who gives most during a war

// Fights of the war are seen again by whoever takes part. Their numbers begin where no player's own records come.
constexpr uint32_t firstClash = 1'000'000'000;
std::shared_ptr<BattleRecord> clashRecord(Player& player, uint32_t id);  // null: it is forgotten, or not for him

uint32_t placeInWar(Realm& realm, const ClanId& clan);  // in the last one, from 1; 0: it wasn't there

}  // namespace standin
