/*
 * Fills a window with the city hall's picture and text, the player's level and eight amounts. One
 * table of resources drives the lower half: the constructor makes an item per row, and
 * updateResNum() reads the row of the same index. open() redraws everything and also runs when a
 * building changes, while a change to the player refreshes the amounts alone.
 */
#include "features/city/build/PoliticalPanel.h"

#include "features/city/City.h"
#include "features/city/build/BuildPicture.h"
#include "game/core/GameManager.h"

namespace {
constexpr Rect pictureRoom{34, 76, 216, 126};
constexpr int rows = 4;

struct Resource {
  const char* icon;
  int64_t (*amount)(const PlayerVo::Values& player);
};
// The order sets the places: the first four fill the left column from the top, the last four the
// right one.
constexpr Resource resources[] = {
    {"common/goods/medium_coin", [](const auto& player) -> int64_t { return player.coinNum; }},
    {"common/goods/medium_food", [](const auto& player) -> int64_t { return player.foodNum; }},
    {"common/goods/medium_gold", [](const auto& player) -> int64_t { return player.goldNum; }},
    {"common/goods/medium_feat", [](const auto& player) -> int64_t { return player.feat; }},
    {"common/goods/medium_will", [](const auto& player) -> int64_t { return player.will; }},
    {"common/goods/medium_refresh", [](const auto& player) -> int64_t { return player.fToken; }},
    {"common/goods/medium_advance", [](const auto& player) -> int64_t { return player.jToken; }},
    {"common/goods/medium_goods", [](const auto& player) -> int64_t { return player.mate; }},
};

// The heading before the colon stands on a line of its own.
std::string headed(std::string text) {
  constexpr std::string_view colon = "：";
  const size_t at = text.find(colon);
  // find() gives a byte offset and the wide colon takes several bytes, so its size is added to
  // break the line after the whole character. A text without a colon comes back unchanged.
  return at == std::string::npos ? text : text.insert(at + colon.size(), "\n");
}
}  // namespace

PoliticalPanel::PoliticalPanel() : BaseWindow({.type = WindowType::BASIC_SMALL, .w = 660, .h = 514}), ui{content()} {
  setTitleImage("political/ZBTitle");
  for (int i = 1; i < rows; ++i)
    content().add(UITools::createImage("common/window/line_2", {.x = 50, .y = 307 + 46 * static_cast<float>(i), .w = 560}));
  for (int i = 0; i < static_cast<int>(std::size(resources)); ++i) {
    // Row 5, for example, goes to x 385 and y 312 + 46 * 1 = 358.
    items_.push_back(
        &content().add(make<ResourceItem>(resources[i].icon, i < rows ? 105.f : 385.f, 312 + 46 * static_cast<float>(i % rows))));
  }
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &PoliticalPanel::updateResNum});
  hearWhileShown(CityMsg::CITY_BUILD_UPDATE, {this, &PoliticalPanel::open});
}

void PoliticalPanel::open() {
  const CityBuildVo& hall = CityFacade::dataManager.getBuildVo(BuildId::HALL);
  showBuildPicture(ui.picture, hall, pictureRoom);
  ui.hall.setText(headed(hall.hallConfig().funDes));
  ui.level.setText(std::to_string(GameManager::playerVo->level));
  updateResNum();
}

void PoliticalPanel::updateResNum() {
  for (size_t i = 0; i < items_.size(); ++i) items_[i]->show(resources[i].amount(*GameManager::playerVo));
}
