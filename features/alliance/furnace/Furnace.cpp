/*
 * Holds the levels of the alliance's forged pieces, sums their bonuses and decides whether one may
 * be raised. The server's answer fills the levels and the alliance's stock of steel, and then two
 * messages announce it. Levels are kept by id and joined with the table rows whenever a group or a
 * sum is asked for. Raising a piece goes through checks on activity, post, level, forge and steel
 * before a request is sent.
 */
#include "features/alliance/furnace/Furnace.h"

#include <algorithm>

#include "features/alliance/Alliance.h"
#include "features/alliance/discuss/Discuss.h"
#include "features/alliance/furnace/FurnacePanel.h"
#include "game/core/GameManager.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/TextUtils.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

namespace {
void add(GoodsAttrVo& sum, const FurnaceLevelConfig& row) {
  sum.hpMax += row.hp, sum.atk += row.atk, sum.def += row.def;
  sum.critpoint += row.critpoint, sum.blockpoint += row.blockpoint;
}
}  // namespace

const std::vector<FurnaceFacadeVo>& FurnaceRule::itemAry() {
  // Built at the first call and kept, so the returned reference stays valid.
  static const std::vector<FurnaceFacadeVo> all{{ItemType::WEAPON, 4}, {ItemType::ARMOR, 3}, {ItemType::RIDE, 6},
                                                {ItemType::ARTS, 5},   {ItemType::BOOK, 1},  {ItemType::TREASURE, 2}};
  return all;
}

int FurnaceForgingVo::maxLev() const {
  // Stays 0 if the table has no level for this piece, which upLev() then treats as already at the
  // top.
  int highest = 0;
  for (const FurnaceLevelConfig* level : clanEqmLevup.where(&FurnaceLevelConfig::id, config->id))
    highest = std::max(highest, level->lev);
  return highest;
}

Html FurnaceForgingVo::desc() const {
  const auto green = [](const std::string& text) { return TextUtils::getColorHtml(ColorUtils::HTML_GREEN, text); };
  const bool full = nowLev >= maxLev();
  // There may be no row for the next level, so next can be null and is tested before use.
  const FurnaceLevelConfig &now = row(), *next = clanEqmLevup.find(config->id, lev() + 1);
  Html text = "等级：" + std::to_string(nowLev) + green(full ? " 最高级" : " + 1");
  for (const auto& [label, value] : {std::pair{"兵力附加：", &FurnaceLevelConfig::hp},
                                     {"攻击附加：", &FurnaceLevelConfig::atk},
                                     {"防御附加：", &FurnaceLevelConfig::def},
                                     {"暴击附加：", &FurnaceLevelConfig::critpoint},
                                     {"格挡附加：", &FurnaceLevelConfig::blockpoint}}) {
    // A bonus the present level doesn't give is left out, even if the next one would bring it.
    if (now.*value <= 0) continue;
    text += std::string("\n") + label + std::to_string(now.*value);
    // Shows the gain, not the next total: 100 now and 130 next reads 100 + 30.
    if (!full) text += green(" + " + std::to_string(next ? next->*value - now.*value : 0));
  }
  return text;
}

// Levels are merged by id, so pieces not mentioned keep theirs. The steel goes into the shared
// alliance data, which is why the handler also announces changed assets.
void FurnaceDataManager::setData(const U10861& told) {
  needRequest = false;
  for (const U10861ClanEqmList& is : told.clanEqmList) levels_[static_cast<int>(is.id)] = static_cast<int>(is.lev);
  GameManager::alliance.mate = told.mate;
}

std::vector<FurnaceForgingVo> FurnaceDataManager::getGroupData(int type) const {
  std::vector<FurnaceForgingVo> group;
  // Before the first answer the group is empty, so that unknown levels don't pass for 0.
  // Afterwards a piece the server didn't mention does count as 0.
  if (needRequest) return group;
  for (const FurnaceEqmBaseConfig* row : clanEqmBase.where(&FurnaceEqmBaseConfig::type, type)) {
    const auto known = levels_.find(row->id);
    group.push_back({row, known == levels_.end() ? 0 : known->second});
  }
  std::ranges::sort(group, {}, [](const FurnaceForgingVo& piece) { return piece.config->id; });
  return group;
}

GoodsAttrVo FurnaceDataManager::getGroupAttr(int type) const {
  GoodsAttrVo sum;
  for (const FurnaceForgingVo& piece : getGroupData(type)) {
    // Inactive pieces are listed in the group but add nothing to its sum.
    if (piece.isActive()) add(sum, piece.row());
  }
  return sum;
}

GoodsAttrVo FurnaceDataManager::getTotalAttr() const {
  GoodsAttrVo sum;
  for (const auto& [id, lev] : levels_) {
    // Goes straight over the known levels instead of over groups; level 0 and ids without a base
    // row are passed over.
    if (lev > 0 && clanEqmBase.find(id)) add(sum, clanEqmLevup.row(id, lev));
  }
  return sum;
}

Request<P10862, U10862> FurnaceFacade::raise;

void FurnaceFacade::upLev(const FurnaceForgingVo& piece, BitmapButton* button) {
  const AllianceVo& mine = GameManager::alliance;
  // The order decides which reason the player gets: an inactive piece explains itself before
  // membership and post are looked at.
  if (!piece.isActive()) return Message::show(piece.config->activeDesc);
  if (!mine) return;
  if (mine.post != AlliancePost::DEPUTY && mine.post != AlliancePost::LEADER)
    return Message::show("主公，天公炉锻造只有盟主或副盟主才能进行打造喔");
  if (piece.lev() >= piece.maxLev()) return Message::show("主公, 已达最高等级");
  const DiscussBuildVo* forge = DiscussFacade::dataManager.getBuildVo(AllianceBuildType::FORGING);
  // A piece can't outgrow the forge: at level 5 with a forge of 5 it stops and offers the way to
  // the council hall. If the forge isn't known yet, this check is passed over.
  if (forge && piece.lev() >= forge->lev) {
    const auto go = [] { WindowManager::openWindow(WindowName::ALLIANCE_DISCUSS, {}, WindowName::ALLIANCE_FURNACEFORGING); };
    return Alert::showMsg("主公, 等级已达当前联盟天工炉等级的上限,是否前往升级?", go,
                          {.goesBy = [] { return GameManager::alliance.post; }});
  }
  // Having exactly the price is enough: 50 of steel pays for a cost of 50.
  if (piece.row().expend > mine.mate) return Message::show("主公，当前联盟拥有的百炼钢数量不足，参加联盟战可获得百炼钢");
  raise.send({.id = static_cast<uint32_t>(piece.config->id)}, button);
}

void FurnaceFacade::init() {
  App::socket.addCMD<U10861>([](const U10861& told) {
    if (!GameManager::alliance) return;  // an answer to who has left since
    // Stored before the messages go out, since their listeners read levels and steel from the
    // shared data.
    dataManager.setData(told);
    App::gameBus.sendMsg(AllianceMsg::ALLIANCE_ASSETS_UPDATE);
    App::gameBus.sendMsg(FurnaceMsg::UPDATE);
  });
  WindowManager::bind<FurnacePanel>(WindowName::ALLIANCE_FURNACE);
  WindowManager::bind<FurnaceForgingPanel>(WindowName::ALLIANCE_FURNACEFORGING);
}
