/*
 * Defines the tables for exploration, beauties and hero stories, and tells which finds of an
 * explorer stay and what they are called.
 */
#include "game/tables/Adventures.h"

#include "game/tables/Campaign.h"
#include "game/tables/TypeCodes.h"

decltype(explorationData) explorationData{"explore_data"};
decltype(beautyData) beautyData{"beauty_data", TableFile::OnFirstUse};
decltype(beautyUplev) beautyUplev{"beauty_uplev", TableFile::OnFirstUse};
decltype(heroStoryData) heroStoryData{"herostory_data", TableFile::OnFirstUse};
decltype(heroStoryLevel) heroStoryLevel{"herostory_level", TableFile::OnFirstUse};

// Takes the whole range of codes, so a GoodsType added between the two counts as a find.
bool ExplorationInfo::isFind() const { return out_type >= GoodsType::CUSTOMS && out_type <= GoodsType::CONVERSTORE; }

std::string ExplorationInfo::name() const {
  switch (out_type) {
    // out_id matters for a stage alone; the shops have fixed names, and other types get an empty
    // one.
    case GoodsType::CUSTOMS: return levelData.row(out_id).stepName;
    case GoodsType::SECRETSTORE: return "奇货铺";
    case GoodsType::CONVERSTORE: return "群英管";
    default: return {};
  }
}
