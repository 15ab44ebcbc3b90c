/*
 * Builds the panel from top to bottom: head, attributes or a note on pieces, description, bonds
 * and buttons. Each step places its part below bottom_ and then moves bottom_ down, so the order
 * of the calls is the layout. The owner sets onQuickGet and onShowGoods after construction.
 */
#include "game/tips/TipsPanel.h"

#include "game/card/GoodsHead.h"
#include "game/goods/GoodsUtils.h"
#include "game/tables/TypeCodes.h"
#include "game/tips/TipsTexts.h"

namespace {
constexpr float margin = 12, lineHeight = 27;

// Pieces are told apart by their kind alone, everything else by its own id.
bool isOwn(const GoodsItemVo& item) {
  const Ref<GoodsItemVo> ofKind = GoodsUtils::getBagItemVoByBaseId(item.baseId);
  const Ref<GoodsItemVo> owned = item.isPiece() ? ofKind : GoodsUtils::getBagItemVoById(item.id, item.isEquip());
  // The types are compared as well, so an entry found under the same number but of another type
  // does not count.
  if (!ofKind || !owned || ofKind->goodsType != item.goodsType || owned->goodsType != item.goodsType) return false;
  // An item of type PLAYER must also bear the name of the player's own item, and is not owned
  // while that is unset.
  return item.goodsType != ItemType::PLAYER || (bagManager.playerItemVo && ofKind->name == bagManager.playerItemVo->name);
}
}  // namespace

bool TipsPanel::offersList(const TipsManager::Tip& tip) { return tip.isShowGet && !tip.item->dropList().empty(); }

TipsPanel::TipsPanel(const TipsManager::Tip& tip) {
  const GoodsItemVo& item = *tip.item;
  // Added first to lie beneath everything else; its height is known only at the end.
  Scale9Image& ground = add(UITools::createScale9Image("common/tips/bg_Tips", {.w = panelWidth}));
  addHead(tip);
  if (item.isPiece()) {
    addText(item.isCard() ? "(可用于合成对应武将卡)" : "(可用于合成对应装备)", 6, Align::Middle);
  } else {
    addAttributes(item);
  }
  addText(Html::markup(item.describe), 6);
  addText(TipsTexts::bonds(item), 8);
  addButtons(tip);
  ground.setHeight(bottom_ + margin);
}

void TipsPanel::addHead(const TipsManager::Tip& tip) {
  const GoodsItemVo& item = *tip.item;
  GoodsHead& head = add(UITools::createHead({.x = 10, .y = 10}));
  // The tip holds the assets weakly, so they may be gone by now; then the head gets no asset
  // manager.
  if (const Ref<BaseAssetManager> assets = tip.assets.lock()) head.setAssetManager(*assets);
  head.setItemVo(tip.item);

  const auto line = [&](const std::string& text, float y, float h, const LabelStyle& style) {
    add(UITools::createTxt(text, {.x = 130, .y = y, .w = 178, .h = h}, style.level()));
  };
  line(TipsTexts::title(item), 12, 50, Style::body.in(ColorUtils::getQualityColor(item.quality)));
  line(item.lev() > 0 ? "强化等级: " + std::to_string(item.lev()) : "强化等级: 无", 68, 24, Style::body);
  line(TipsTexts::kind(item), 96, 24, Style::body);
  // Sets bottom_ instead of adding to it, so the head has to come before all other parts.
  bottom_ = 10 + GoodsHead::side;
}

void TipsPanel::addAttributes(const GoodsItemVo& item) {
  const uint32_t color = ColorUtils::getQualityColor(item.quality);
  bottom_ += 8;
  addGrid(TipsTexts::attributes(item), color);
  const std::vector<std::string> polish = TipsTexts::polish(item);
  if (polish.empty()) return;
  addText("洗炼属性：", 5);
  bottom_ += 5;
  addGrid(polish, color);
}

void TipsPanel::addGrid(const std::vector<std::string>& lines, uint32_t color) {
  for (size_t i = 0; i < lines.size(); ++i) {
    // Two columns, filled row by row: even indexes stand at x 12, odd ones at 164.
    const float x = margin + (i % 2 ? 152.f : 0.f), y = bottom_ + lineHeight * static_cast<float>(i / 2);
    add(UITools::createTxt(lines[i], {.x = x, .y = y, .w = 146, .h = 24}, Style::body.in(color)));
  }
  // Rounds up to whole rows: 5 lines take 3 rows, so bottom_ moves down by 81.
  bottom_ += lineHeight * static_cast<float>((lines.size() + 1) / 2);
}

void TipsPanel::addText(const Html& html, float gap, Align align) {
  // An empty text takes no gap either, so an item without bonds leaves no hole.
  if (html.empty()) return;
  const GameText& text = add(UITools::createAutoTxt(html, {.x = margin, .y = bottom_ + gap, .w = panelWidth - 2 * margin},
                                                    {.align = align, .color = ColorUtils::WHITE, .size = 18}, Grow::Down));
  bottom_ = text.bounds().bottom();
}

void TipsPanel::addButtons(const TipsManager::Tip& tip) {
  Sprite& row = add(make<Sprite>());
  const auto button = [&](const char* texture, const char* name, const Action<>& action) {
    // The position is worked out before the button is added: the first stands at 0, the next 16
    // beyond the width so far.
    BitmapButton& added = row.add(UITools::createBitmapButton(texture, {.x = row.width() + (row.count() ? 16.f : 0.f)}));
    added.setName(name);
    // Refers to the panel's own member, which is still unset here; a copy would miss what the
    // owner assigns later.
    added.onClick = [&action] { action(); };
  };
  if (tip.isShowGet && isOwn(*tip.item)) button("common/tips/showGoods", "tips_ShowGoodsBtn", onShowGoods);
  if (offersList(tip)) button("common/tips/quickGet", "tips_QuickGetBtn", onQuickGet);
  if (!row.count()) return;
  // The row can be centred only now that its buttons have given it a width.
  row.moveTo((panelWidth - row.width()) / 2, bottom_ + 14);
  bottom_ = row.bounds().bottom();
}
