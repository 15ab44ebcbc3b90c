/*
 * Puts buildings and walkers on the map and keeps them in order of depth. Buildings go through
 * place, which adds the item itself to ground_ and its signs to signs_; the layer adds signs_
 * after ground_, so no roof or walker covers a sign. Both maps are keyed by the id from
 * CityBuildVo. step moves signs and walkers, and about once a second has the children of ground_
 * sorted.
 */
#include "features/city/CityBuildLayer.h"

#include "features/city/City.h"
#include "features/city/CityRule.h"
#include "features/guide/functionOpen/FunctionOpen.h"
#include "game/core/App.h"
#include "runtime/core/Random.h"

namespace {
constexpr Milliseconds sortingTime = 1000;
}

void CityBuildLayer::cityBuildListInit() {
  for (const auto& [id, building] : CityFacade::dataManager.getBuildList()) {
    if (CityBuildItem* known = find(id)) known->update(building);
    else place(building);
  }
  // Walkers are made afresh, and the old ones must go first: they would keep their streets taken
  // and their ids in use.
  for (const auto& [id, walker] : people_) walker->removeFromParent();
  people_.clear();
  for (const auto& [id, person] : CityFacade::dataManager.getPeoPleList()) addOnePeople(person);
}

void CityBuildLayer::cityBuildUpdate(const Ref<CityBuildVo>& building) {
  if (!building) return;
  CityBuildItem* known = find(building->id);
  known ? known->update(building) : addNew(building);
}

void CityBuildLayer::addOneBuild(const Ref<CityBuildVo>& building) {
  if (!building) return;
  CityBuildItem* known = find(building->id);
  known ? known->rise() : raise(building);
}

// Goes over the whole list, as place turns away what already stands or is still locked.
void CityBuildLayer::addUnlocked() {
  for (const auto& [id, building] : CityFacade::dataManager.getBuildList()) addNew(building);
}

// What is announced rises at the end of that.
void CityBuildLayer::addNew(const Ref<CityBuildVo>& building) {
  if (!FunctionOpenFacade::announces(building->id)) raise(building);
}

void CityBuildLayer::raise(const Ref<CityBuildVo>& building) {
  CityBuildItem* added = place(building);
  // Nothing new stands, so neither the message nor the entrance follows.
  if (!added) return;
  App::gameBus.sendMsg(CityMsg::SHOW_BUILDING, building->id);
  added->appear();
}

CityBuildItem* CityBuildLayer::place(const Ref<CityBuildVo>& building) {
  if (find(building->id) || !buildPos.find(building->id) || !CityRule::getIsCityOpen(building->id)) return nullptr;
  const auto item = make<CityBuildItem>(building);
  builds_[building->id] = item;
  ground_->add(item), signs_->add(item->signs());
  return item.get();
}

void CityBuildLayer::addOnePeople(const Ref<CityBuildVo>& person) {
  std::vector<const BuildMoveRow*> free;
  for (const BuildMoveRow& street : buildMove.rows()) {
    // Streets are told apart by the address of their row, which the walkers hold by reference.
    const bool taken = std::ranges::any_of(people_, [&](const auto& one) { return &one.second->street() == &street; });
    if (!taken) free.push_back(&street);
  }
  if (free.empty() || people_.contains(person->id)) return;
  people_[person->id] = make<CityPeopleItem>(person->baseId, *free[Random::below(static_cast<int>(free.size()))]);
  ground_->add(people_[person->id]);
}

CityBuildItem* CityBuildLayer::find(int building) const {
  const auto found = builds_.find(building);
  return found == builds_.end() ? nullptr : found->second.get();
}

void CityBuildLayer::updateMarks(int building) {
  if (CityBuildItem* item = find(building)) item->updateMarks();
}

const CityBuildItem* CityBuildLayer::harvested(int building) {
  CityBuildItem* item = find(building);
  if (item) item->harvested();
  return item;
}

CityPeopleItem* CityBuildLayer::anyone(bool (*fits)(const CityPeopleItem&)) const {
  std::vector<CityPeopleItem*> fitting;
  for (const auto& [id, walker] : people_) {
    if (fits(*walker)) fitting.push_back(walker.get());
  }
  return fitting.empty() ? nullptr : fitting[Random::below(static_cast<int>(fitting.size()))];
}

void CityBuildLayer::step(Milliseconds passed) {
  for (const auto& [id, item] : builds_) item->signs()->step(passed);
  for (const auto& [id, walker] : people_) walker->walk(passed);
  sorted_ += passed.count;
  // The count starts again at zero, so a long frame causes one sort and not several.
  if (sorted_ >= sortingTime.count) sorted_ = 0, sequenceDepth();
}

// From one time to the next hardly anybody passes anybody.
void CityBuildLayer::sequenceDepth() {
  const auto behind = [this](size_t a, size_t b) {
    const DisplayObject &one = ground_->child(a), &other = ground_->child(b);
    // Compares y first, and x only where y is equal.
    return std::pair(one.y(), one.x()) < std::pair(other.y(), other.x());
  };
  // Insertion sort on the live child list: all before i are in order already, so child i goes down
  // past those it stands behind. With y of 10, 30, 20 the third child stops at place 1, which
  // gives 10, 20, 30. A list in order costs one comparison a child and moves nothing.
  for (size_t i = 1; i < ground_->count(); ++i) {
    size_t place = i;
    while (place > 0 && behind(i, place - 1)) --place;
    if (place < i) ground_->addAt(Ref<DisplayObject>(&ground_->child(i)), place);
  }
}
