#pragma once
#include <cstdint>
#include <string>
#include <string_view>

// Codes that tables, messages and features share.

namespace SizeType {
inline constexpr const char *LARGE = "large", *MEDIUM = "medium", *SMALL = "small";
}

// What a reward or a price is counted in.
namespace GoodsType {
inline constexpr int GOLD = 1, COIN = 2, FOOD = 3, GOODS = 4, BARRACK = 5, EXP = 6, MEDAL = 7, WILL = 8, ITEM = 10, REFRESH = 11,
                     ADVANCE = 12, FEAT = 13, PSTONE = 15, GODSOUL = 16, CHALLENGE = 17, JEWEL = 18, RMB = 20, CUSTOMS = 30,
                     SECRETSTORE = 31, CONVERSTORE = 32, RANKING = 33, COPY_STAR = 35, MATERIALS = 200, MATE = 201,
                     CONTRIBUTE = 202, CONTRI = 203, FIGHT = 1000;

std::string getGoodsIconUrl(int type, std::string_view size = SizeType::SMALL);
const char* getImageUrl(int type);  // a portrait of the atlas "citizen"
std::string getRewardName(int type, int baseId = 0);
}  // namespace GoodsType

// The kinds of items.
namespace ItemType {
inline constexpr int PLAYER = 0, HERO = 1, SOUL = 2, WEAPON = 3, ARMOR = 4, ARTS = 5, BOOK = 6, TREASURE = 7, RIDE = 8, CHIP = 9,
                     TREASURECHIP = 10;
const char* getDescByGoodsType(int type);  // "" for any other
}  // namespace ItemType

namespace GoodsHeadType {
inline constexpr int EQUIP = 1, CARD = 2, REWARD = 3;
constexpr int getGoodsType(int itemType) { return itemType < 0 || itemType > 10 ? 0 : itemType < 3 ? CARD : EQUIP; }
}  // namespace GoodsHeadType

namespace QualityType {
inline constexpr int WHITE_QUALITY = 1, GREEN_QUALITY = 2, BLUE_QUALITY = 3, PURPLE_QUALITY = 4, ORANGE_QUALITY = 5;
const char* getByQuality(int quality);  // "白" to "橙", "" for any other
}  // namespace QualityType

namespace BattleType {
inline constexpr int PVE = 1, PVP = 2, PVS = 3, RACING = 4, SNATCH = 5, THROUGH = 6, WORLD_BOSS = 7, CLIMB_TOWER = 8,
                     FESTIVAL_BOSS = 9, REPLAY = 10, HERO_STORY = 11, BRONZESTAGE = 12;
}
