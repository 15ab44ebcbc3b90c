#include <cstdlib>

#include "game/assets/ResidentAssetManager.h"
#include "game/tables/Administrative.h"
#include "game/tables/Battle.h"
#include "game/tables/Campaign.h"
#include "game/tables/Goods.h"
#include "game/tables/Story.h"
#include "game/tables/Tasks.h"
#include "runtime/files/Zlib.h"

// The bytes as a table file, and as what is in one: the first says of which table. There is one way to write a row, so what
// was understood must come out as it came in.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  if (!size) return 0;
  const std::string bytes(reinterpret_cast<const char*>(data) + 1, size - 1);
  TableFile& table = *TableFile::all()[data[0] % TableFile::all().size()];
  for (const std::string& file : {bytes, Zlib::deflate(bytes)}) {
    ResidentAssetManager::instance().addByteArray(table.name, file);
    table.load();
  }
  if (!bytes.starts_with(table.bytes())) std::abort();

  for (const BaseGoodsItem& item : goodsData.rows()) goodsData.row(item.baseId).dropList();
  for (const LevelRow& level : levelData.rows()) level.passRewards.list(), level.actStr.list();
  for (const TaskRow& task : taskData.rows()) task.task_icon(), task.task_iconType(), task.reward_show.list();
  for (const AtkRow& row : atkData.rows()) row.skillListAll();
  administrative.getCareerByMedal(size);
  braceGroups(bytes);
  return 0;
}
