/*
 * Keeps the deputies' formation in armyStore.u12300 and tells who stands in each of the six
 * places. setViceData() merges what arrives, and heroList() joins it with the bag and the opening
 * levels on every call. The places are numbered from 1, while the array starts at 0.
 */
#include "features/heroes/military/MilitaryViceDataManager.h"

#include <algorithm>

#include "game/core/StringTool.h"
#include "game/goods/Army.h"
#include "game/goods/BagManager.h"
#include "game/window/SystemOpen.h"

std::string MilitaryViceHeroVo::character() const { return StringTool::changeTxt("主城\n{0}级\n开启", minLevel); }

void MilitaryViceDataManager::setViceData(const U12300& told) {
  if (!armyStore.u12300) armyStore.u12300.emplace();
  auto& known = armyStore.u12300->formation;
  for (const U12300Formation& place : told.formation) {
    // heroList() uses idx - 1 as an array index without a test of its own, so it relies on other
    // numbers being dropped here.
    if (place.idx < 1 || place.idx > 6) continue;
    const auto before = std::ranges::find(known, place.idx, &U12300Formation::idx);
    // Replacing a known place keeps each idx in the list at most once. The cast to void gives both
    // branches the same type, as push_back returns nothing.
    before == known.end() ? known.push_back(place) : void(*before = place);
  }
}

std::array<MilitaryViceHeroVo, 6> MilitaryViceDataManager::heroList() const {
  std::array<MilitaryViceHeroVo, 6> places;
  for (int i = 0; i < 6; ++i) {
    // Needs the six codes to follow one another from VICE_1: i = 2 reads VICE_1 + 2 for the place
    // numbered 3.
    const int code = SystemOpenType::VICE_1 + i;
    places[i] = {i + 1, systemOpen.iconOpenLev(code), systemOpen.isOpen(code), nullptr};
  }
  if (!armyStore.u12300) return places;
  for (const U12300Formation& told : armyStore.u12300->formation)
    places[told.idx - 1].goodsVo = bagManager.heroDic.get(static_cast<int32_t>(told.cardId));
  return places;
}

bool MilitaryViceDataManager::isEqualHeroInVice(int32_t baseId) const {
  const auto isHe = [baseId](const MilitaryViceHeroVo& place) { return place.goodsVo && place.goodsVo->baseId == baseId; };
  return std::ranges::any_of(heroList(), isHe);
}
