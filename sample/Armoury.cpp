/*
 * Builds the table of labels and buttons for the armoury, the equipment picker and the treasure
 * picker. Entries pair a path and a size with a drawing that a helper such as caption, button or
 * stamp supplies. The fixed entries come first, then a loop appends the tab titles, whose paths
 * differ in their last word alone, and the table is returned by value.
 */
#include "sample/Scenes.h"
#include "sample/art/Frames.h"

// The armoury, and the pickers of equipment and treasures.
UiPictures armouryPictures() {
  UiPictures all{
      {"forging/forging_title", 160, 42, caption("锻造所", 30)},
      {"forging/title/label_Eqm", 80, 36, caption("装 备", 26)},
      {"forging/title/label_Treasure", 80, 36, caption("宝 物", 26)},
      {"forging/title/label_Chip", 80, 36, caption("碎 片", 26)},
      {"forging/title/label_Cardbook", 80, 36, caption("图 鉴", 26)},
      {"forging/title/label_Refine", 80, 36, caption("炼 化", 26)},
      {"forging/title/label_reborn", 80, 36, caption("重 练", 26)},
      {"forging/none", 160, 50, caption("暂无装备", 26)},
      {"forging/forgeBtn", 150, 54, button("强 化", Look::red, 25)},
      {"forging/commonBtn", 120, 52, button("合 成", Look::red, 24)},
      {"forging/icon_NoCollect", 124, 66, stamp("未集齐", 0x6A5A50)},
      {"forging/refiningBtn", 150, 52, button("炼 化", Look::red, 25)},
      {"forging/rebornBtn", 150, 52, button("重 练", Look::red, 25)},

      {"selectEquip/dressEquipTitle", 180, 42, caption("选择装备", 30)},
      {"selectEquip/none", 160, 50, caption("暂无装备", 26)},
      {"selectEquip/selectBtn", 150, 54, button("选 择", Look::red, 25)},

      {"swallowSelect/chooseMBTitle", 180, 42, caption("选择宝物", 30)},
      {"swallowSelect/confirmBtn", 150, 52, button("确 定", Look::red, 25)},
  };
  // The first entry has to spell out std::pair: it fixes the element type, and the bare braces
  // after it can't be deduced without it.
  for (const auto& [tab, name] : {std::pair{"weapon", "武器"},
                                  {"armor", "防具"},
                                  {"ride", "坐骑"},
                                  {"arts", "饰品"},
                                  {"book", "兵书"},
                                  {"treasure", "宝物"}})
    all.push_back({std::string("selectEquip/title_") + tab, 80, 36, caption(name, 26)});
  return all;
}
