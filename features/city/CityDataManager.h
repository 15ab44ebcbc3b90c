#pragma once
#include "features/city/CityBuildVo.h"
#include "game/core/GameDataManager.h"
#include "runtime/core/Time.h"

struct U10010;
struct U10300BuildList;
struct U10301UpdateList;

// What other features have raised over a building.
struct CityMarks {
  int tipNum = 0;
  bool message = false, support = false;
};

// The buildings and people of the player's city, from the server's first list until log-off.
class CityDataManager : public IDataManager {
 public:
  using Buildings = std::map<int, Ref<CityBuildVo>>;  // by id

  const CityBuildVo& getBuildVo(int id) const;  // one of level 0 without any rows until the server has named it
  Ref<CityBuildVo> find(int id) const;          // null until then
  const Buildings& getBuildList() const { return buildings_; }
  const Buildings& getPeoPleList() const { return people_; }
  Point getBuildPoint(int id) const;  // its middle on the screen
  CityMarks& marks(int id) { return marks_[id]; }

  std::optional<int64_t> truceLeft() const;  // seconds; nothing until the server has told it

  void initCityList(const std::vector<U10300BuildList>& list);
  void updateBuild(const std::vector<U10301UpdateList>& list);
  void updateAvoidWarData(const U10010& truce);
  void dispose() override;

 private:
  void endTruce();
  void grow();

  Buildings buildings_, people_;
  std::map<int, CityMarks> marks_;
  std::optional<ServerTime> truceEnd_;
};
