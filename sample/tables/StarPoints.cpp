#include "game/core/StringTool.h"
#include "game/tables/StarData.h"
#include "sample/tables/Curves.h"
#include "sample/tables/Fill.h"
#include "sample/tables/World.h"

// Seven constellations of nine stars. The end of the first, the third and the sixth gives the lord his next card; the stars of
// the first chapter suffice for the first.
void tables::fillStarPoints() {
  constexpr const char *names[] = {"天枢", "天璇", "天玑", "天权", "玉衡", "开阳", "摇光"},
                       *places[] = {"一", "二", "三", "四", "五", "六", "七", "八", "九"};
  constexpr int stars = 9, steps[] = {9, 27, 54}, gains[] = {60, 12, 9, 3, 3};
  constexpr Curves::Curve coin{200, 100, 12};
  std::vector<StarDataRow> rows;
  int risen = 0;
  for (int id = 1; id <= stars * static_cast<int>(std::size(names)); ++id) {
    const int in = (id - 1) / stars, kind = (id - 1) % static_cast<int>(std::size(gains));
    StarDataRow row{.id = id, .name = std::string(names[in]) + places[(id - 1) % stars]};
    row.starCost = 3 + 2 * in, row.coinCost = coin.whole(id);
    row.addType = std::to_string(kind + 1), row.addValue = gains[kind] * (5 + 4 * in) / 5;
    if (risen < static_cast<int>(std::size(steps)) && id == steps[risen]) {
      ++risen;
      row.addValue = 0, row.upQualityM = World::lordMan + risen, row.upQualityW = World::lordWoman + risen;
    }
    rows.push_back(row);
  }
  starData.fill(std::move(rows));
}
