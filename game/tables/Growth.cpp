#include "game/tables/Growth.h"

decltype(cardCombine) cardCombine{"card_combine"};
decltype(cardAdvance) cardAdvance{"card_advance", TableFile::OnFirstUse};
decltype(cardSale) cardSale{"card_sale"};
decltype(cardUp) cardUp{"card_up", TableFile::OnFirstUse};
decltype(cardUpstar) cardUpstar{"card_upstar", TableFile::OnFirstUse};
decltype(equipUp) equipUp{"equip_up"};
decltype(equipRe) equipRe{"equip_re"};
decltype(equipUpGem) equipUpGem{"equip_up_gem", TableFile::OnFirstUse};
decltype(polishData) polishData{"polish_data", TableFile::OnFirstUse};
decltype(polishStars) polishStars{"polish_attr2star_data", TableFile::OnFirstUse};
decltype(equipCombine) equipCombine{"equip_combine"};
decltype(equipCombineGem) equipCombineGem{"equip_combine_gem"};
decltype(equipSale) equipSale{"equip_sale"};
decltype(troopAdvance) troopAdvance{"troop_advance", TableFile::OnFirstUse};
decltype(troopUp) troopUp{"troop_up"};
decltype(attrTech) attrTech{"attr_tech"};
decltype(levupRole) levupRole{"levup_role"};
