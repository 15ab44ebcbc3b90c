#include <algorithm>

#include "features/snatch/Snatch.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/goods/GoodsUtils.h"
#include "game/ui/ColorUtils.h"
#include "game/ui/TextUtils.h"

namespace {
constexpr Milliseconds coolDown = 3000;
constexpr int32_t always[] = {33000, 33010, 34000, 34010, 35000, 35010};  // offered to everybody

bool isOffered(const SnatchConfig& recipe) {
  return std::ranges::find(always, recipe.eqmid) != std::end(always) || std::ranges::any_of(recipe.chipList.list(), [](int chip) {
           return bagManager.equipChipDic.getByBaseId(chip) != nullptr;
         });
}
}  // namespace

Ref<GoodsItemVo> SnatchVo::equipVo() const { return config ? GoodsUtils::getItemVoByBaseId(config->eqmid) : nullptr; }

std::vector<Ref<GoodsItemVo>> SnatchVo::chipList() const {
  std::vector<Ref<GoodsItemVo>> chips;
  if (!config) return chips;
  for (const int id : config->chipList.list()) {
    if (const Ref<GoodsItemVo> chip = GoodsUtils::getItemVoByBaseId(id)) chips.push_back(chip);
  }
  return chips;
}

Html SnatchVo::desc() const {
  const Ref<GoodsItemVo> equip = equipVo();
  if (!equip) return "";
  const auto& quality = ColorUtils::quality(equip->quality);
  return "品质:  " + TextUtils::getColorHtml(quality.html, quality.name) + "<br>描述:  " + Html::markup(equip->describe) + "<br>";
}

Html SnatchVo::exclusive() const {
  Html lines;
  for (const UnionEqmRow& row : unionEqm.rows()) {
    const Ref<GoodsItemVo> hero = config && row.equipId == config->eqmid ? GoodsUtils::getItemVoByBaseId(row.heroId) : nullptr;
    if (!hero) continue;
    lines += "【" + TextUtils::getColorHtml(ColorUtils::getQualityHtmlColor(hero->quality), hero->name) + "】  穿戴   " +
             TextUtils::getColorHtml(ColorUtils::HTML_GREEN, row.skillDesc) + "<br>";
  }
  return lines;
}

const std::vector<SnatchVo::Place>& SnatchVo::places(size_t chips) {
  constexpr float part = 35;
  static const std::vector<Place> none,
      triangle{{{152, 48}, {23, 0, part, part}}, {{20, 258}, {0, 43, part, part}}, {{280, 258}, {43, 43, part, part}}},
      square{{{50, 55}, {10, 10, part, part}},
             {{250, 55}, {35, 10, part, part}},
             {{20, 258}, {10, 35, part, part}},
             {{280, 258}, {35, 35, part, part}}},
      pentagon{{{10, 140}, {0, 0, part, part}},
               {{152, 48}, {23, 23, part, part}},
               {{290, 140}, {43, 0, part, part}},
               {{20, 300}, {0, 43, part, part}},
               {{280, 300}, {43, 43, part, part}}};
  return chips == 3 ? triangle : chips == 4 ? square : chips == 5 ? pentagon : none;
}

SnatchPVPVo::Band SnatchPVPVo::probability() const {
  const double own = GameManager::playerVo->fight, strength = is.fight;
  if (own == 0 && strength == 0) return {};
  const double share = strength / own * 500;
  if (share >= 750) return {"高概率", ColorUtils::ORANGE};
  if (share >= 600) return {"较高概率", ColorUtils::PURPLE};
  if (share >= 400) return {"一般概率", ColorUtils::BLUE};
  if (share >= 250) return {"较低概率", ColorUtils::GREEN};
  return {"低概率", ColorUtils::WHITE};
}

std::vector<SnatchVo> SnatchDataManager::getChipListByType(int goodsType) const {
  std::vector<SnatchVo> offered;
  for (const SnatchConfig& recipe : equipCombineGem.rows()) {
    if (recipe.type == goodsType && isOffered(recipe)) offered.push_back({&recipe});
  }
  std::ranges::sort(offered, std::greater(), [](const SnatchVo& recipe) { return recipe.config->index; });
  return offered;
}

SnatchVo SnatchDataManager::targetSnatchVo() const {
  const auto offered = tabList();
  for (const SnatchVo& recipe : offered) {
    if (recipe.config->eqmid == selectedList[static_cast<size_t>(currentInTabIndex)]) return recipe;
  }
  return offered.empty() ? SnatchVo() : offered.front();
}

void SnatchPVPDataManager::setData(const U11801& holders) {
  snatchPvpList.clear();
  for (const U11801List& holder : holders.list) snatchPvpList.push_back({holder});
  std::ranges::stable_sort(snatchPvpList, std::greater(), [](const SnatchPVPVo& holder) { return holder.is.fight; });
}

void SnatchPVPDataManager::startCd() {
  waits_ = true;
  App::timer.doOnce(coolDown, {this, &SnatchPVPDataManager::endCd});
}

void SnatchPVPDataManager::endCd() {
  waits_ = false;
  App::gameBus.sendMsg(SnatchMsg::CDCOMPLETE);
}
