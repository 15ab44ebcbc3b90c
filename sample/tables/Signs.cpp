#include "game/core/StringTool.h"
#include "game/tables/Activity.h"
#include "sample/tables/Fill.h"
#include "sample/tables/World.h"

// The gifts of each month's days: resources in turn, every fifth day something rarer, and a hero at the end.
void tables::fillSigns() {
  constexpr const char* heroes[] = {"赵云", "黄忠", "周瑜", "孙策", "华佗", "黄月英"};
  constexpr int lengths[] = {31, 29, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
  std::vector<ActivitySignConfig> rows;
  for (int month = 1; month <= 12; ++month)
    for (int day = 1; day <= lengths[month - 1]; ++day) {
      const auto gift = [&](int type, int amount) { return StringTool::changeTxt("{{0},{1},0,0}", type, amount); };
      const std::string hero = StringTool::changeTxt("{10,{0},1,1}", World::heroId(heroes[month % 6]));
      const std::string usual[] = {gift(2, 2000 + 500 * day), gift(3, 2000 + 500 * day), gift(8, 2), gift(11, 2)};
      const std::string reward = day == 28 ? hero : day % 5 == 0 ? gift(1, 10 * day) : usual[day % 4];
      rows.push_back({month, day, reward,
                      StringTool::changeTxt("每日登录即可领取当日奖励，累计登录28天可获得武将{0}。", heroes[month % 6])});
    }
  signData.fill(std::move(rows));
}
