#pragma once
#include <optional>

#include "game/card/CareerImageItem.h"
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Player.h"
#include "game/ui/NumberLabel.h"

namespace MessageCardMsg {
inline constexpr Msg<> OTHERS_INFO_LOADED{"others_info_loaded"};
}
namespace SettingMsg {
inline constexpr Msg<> MYSELF_INFO_LOADED{"myself_info_loaded"};
}

// What everybody may know of a player.
struct MessageCardDataManager : DataManager<MessageCardDataManager> {
  PlayerId asked;                          // whose card is wanted
  std::optional<U10020> targetVo, selfVo;  // his, once it has come, and the player's own
};

struct MessageCardFacade {
  static void init();
  static inline MessageCardDataManager dataManager;
  static void askSelf();
  static void show(const PlayerId& player, const std::string& backWindow);  // in the card window, beside one's own
};

// The card itself.
class MessageCard : public Sprite {
 public:
  static constexpr float width = 454, height = 440;
  explicit MessageCard(const std::string& folder);  // of its window, which has its pictures
  void updateCardVo(const U10020& card);
  void clear();  // nobody's yet
  const char* kind() const override { return "MessageCard"; }

 private:
  Image& addFrame(const std::string& picture);  // around the portrait
  GameText& addText(float x, float y, float w, const LabelStyle& style);
  Scale9Image& person_ = add(UITools::createScale9Image("common/window/item_frame_4", {.w = width, .h = 168}));
  Scale9Image& standing_ = add(UITools::createScale9Image("common/window/item_frame_4", {.y = 176, .w = width, .h = 150}));
  Scale9Image& battles_ = add(UITools::createScale9Image("common/window/item_frame_4", {.y = 334, .w = width, .h = 100}));
  Image &glow_, &frame_;
  Image& portrait_ = add(UITools::createImage("common/portrait/icon_head1", {.x = 24, .y = 22}));
  GameText &name_, &server_, &level_, &fight_, &honor_, &heroes_, &racing_, &clan_, &career_, &attack_, &defence_;
  NumberLabel& vip_;
  RankBadge& badge_;
};
