#pragma once
#include "game/tips/TipsManager.h"
#include "game/ui/UITools.h"

// All that a tip says of one item, as tall as it needs.
class TipsPanel : public Sprite {
 public:
  static constexpr float panelWidth = 320;
  explicit TipsPanel(const TipsManager::Tip& tip);
  Action<> onQuickGet, onShowGoods;
  static bool offersList(const TipsManager::Tip& tip);
  const char* kind() const override { return "TipsPanel"; }

 private:
  void addHead(const TipsManager::Tip& tip);
  void addAttributes(const GoodsItemVo& item);
  void addGrid(const std::vector<std::string>& lines, uint32_t color);
  void addText(const Html& html, float gap, Align align = Align::Start);
  void addButtons(const TipsManager::Tip& tip);

  float bottom_ = 0;  // of what there is so far
};
