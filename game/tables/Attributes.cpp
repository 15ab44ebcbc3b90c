#include "game/tables/Attributes.h"

decltype(attrLev) attrLev{"attr_lev"};
decltype(attrTroop) attrTroop{"attr_troop"};
decltype(attrQuality) attrQuality{"attr_quality"};
decltype(attrRevise) attrRevise{"attr_revise"};
decltype(attrAdvance) attrAdvance{"attr_advance"};
decltype(attrUpstar) attrUpstar{"attr_upstar"};
decltype(attrEquipLev) attrEquipLev{"attr_equip_lev"};
decltype(attrEquipRe) attrEquipRe{"attr_equip_re"};
decltype(attrEquip) attrEquip{"attr_equip"};
