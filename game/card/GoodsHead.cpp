/*
 * Shows an item or a reward as a framed picture with level, count and name. Both setters start
 * from clear(), which hides every part, and then make visible just what they fill, so nothing is
 * left over from the previous content. item_ is what a tap describes; it stays null for rewards
 * that aren't items.
 */
#include "game/card/GoodsHead.h"

#include "game/card/ItemTip.h"
#include "game/core/App.h"
#include "game/goods/GoodsUtils.h"
#include "game/tables/TypeCodes.h"

namespace {
constexpr Point middleOfPicture{50, 50};

// The word must not be empty: it would be found again and again, and the loop would not end.
std::string without(std::string text, std::string_view word) {
  for (size_t at; (at = text.find(word)) != text.npos;) text.erase(at, word.size());
  return text;
}

// The mark in the corner says already what it is.
std::string shortName(const GoodsItemVo& item) {
  if (item.goodsType == ItemType::SOUL) return without(item.name, "将魂");
  if (item.goodsType == ItemType::CHIP) return without(item.name, "碎片");
  return item.name;
}

// Sets and shows in one step, since clear() has hidden the part; write() does the same for texts.
void put(Image& image, std::string_view texture) {
  UITools::setTexture(image, texture);
  image.setVisible(true);
}

void write(GameText& text, const std::string& words) {
  text.setText(words);
  text.setVisible(true);
}
}  // namespace

Ref<GameText> GoodsHeadUi::overPicture(const Box& box, Align align) {
  auto text = UITools::createTxt("", box, {.align = align, .color = ColorUtils::WHITE, .size = 22, .font = "test_fzhl"});
  text->setEdge(onPictures);
  return text;
}

// White, purple and orange frames are richer for refined items, a hero's up to level 10.
int GoodsHead::borderStep(const GoodsItemVo& item) {
  const int lev = item.extLev;
  const bool plain = item.quality == QualityType::GREEN_QUALITY || item.quality == QualityType::BLUE_QUALITY;
  // Beyond its limit an item gets the plain frame again: a hero at 11, other items at 16.
  if (plain || lev < 1 || lev > (item.isCard() ? 10 : 15)) return 0;
  // Levels 1 to 3 give 1, 4 to 7 give 2, and from 8 on 3.
  return lev < 4 ? 1 : lev < 8 ? 2 : 3;
}

GoodsHead::GoodsHead(const Options& options) : options_(options) {
  ui_.picture.moveTo(10, 10);
  ui_.mark.moveTo(-3, 5);
  clear();
  setCanTouch(options.openTips);
}

void GoodsHead::setItemVo(const Ref<GoodsItemVo>& item) {
  // Tested before clear(), so a refused item leaves the head as it was.
  if (!item || (item->isCard() && item->baseId <= 0)) return;
  clear();
  // Only after clear(), which resets item_.
  item_ = item;
  if (item->baseId <= 0) return ui_.ground.setVisible(true);  // an empty slot for equipment
  if (!GoodsHeadType::getGoodsType(item->goodsType)) return;
  // Written into the item itself, so whoever shares it sees the green quality too. The frame's
  // file name and the name's colour below depend on it.
  if (!item->quality) item->quality = QualityType::GREEN_QUALITY;
  showPicture(*item, borderStep(*item));
  if (options_.showLev && item->isEquip() && !item->isPiece()) write(ui_.lev, "lv." + std::to_string(item->lev()));
  // Items show their name only if the options ask for it; showRewardName() takes the opposite
  // default.
  if (options_.showName.value_or(false) && item->cardSrcID) {
    ui_.nameBg.setVisible(true);
    showName(item->extLev > 0 ? item->name + "+" + std::to_string(item->extLev) : shortName(*item),
             ColorUtils::getQualityColor(item->quality), 25, 102);
  }
  centre();
}

void GoodsHead::setReward(const RewardTuple& reward) {
  clear();
  ui_.ground.setVisible(true);
  if (reward.type == GoodsType::ITEM) {
    showRewardItem(reward);
  } else {
    put(ui_.icon, GoodsType::getGoodsIconUrl(reward.type, SizeType::LARGE));
    // Centred by its own size, known once the texture is set: an icon 60 wide stands at (110 - 60)
    // / 2 = 25.
    ui_.icon.moveTo((side - ui_.icon.width()) / 2, (side - ui_.icon.height()) / 2);
    write(ui_.num, std::to_string(reward.val1));
    showRewardName(GoodsType::getRewardName(reward.type), ColorUtils::WHITE);
  }
  centre();
}

void GoodsHead::showRewardItem(const RewardTuple& reward) {
  // For items val1 is the base id, val2 the level and val3 the count; a single one gets no number.
  if (reward.val3 > 1) write(ui_.num, std::to_string(reward.val3));
  const Ref<GoodsItemVo> item = GoodsUtils::getItemVoByBaseId(reward.val1);
  // An unknown id keeps the ground and the count, without picture, name or tip.
  if (!item) return;
  item->stored.lev = reward.val2;
  showPicture(*item, 0);
  if (reward.val2 && !item->isPiece()) write(ui_.lev, "lv." + std::to_string(reward.val2));
  showRewardName(shortName(*item), ColorUtils::getQualityColor(item->quality));
  if (item->cardSrcID) item_ = item;
}

void GoodsHead::clear() {
  ui_.picture.cleanHead();
  // Goes through the children rather than the named parts, so a part added to GoodsHeadUi is
  // hidden as well.
  for (size_t i = 0; i < content().count(); ++i) content().child(i).setVisible(false);
  item_.reset();
}

void GoodsHead::showPicture(const GoodsItemVo& item, int step) {
  ui_.ground.setVisible(true);
  ui_.picture.setVisible(true);
  const std::string id = std::to_string(item.cardSrcID);
  // Heroes and their souls come from the default folder, everything else from "equip". Without a
  // cardSrcID nothing is asked for, and the ground shows through.
  if (item.cardSrcID) item.isCard() ? ui_.picture.resImage("head_" + id) : ui_.picture.resImage("equip_" + id, "equip");
  // Quality 4 at step 2 gives "headBg4_2".
  put(ui_.border, "common/card/headBg" + std::to_string(item.quality) + "_" + std::to_string(step));
  if (item.isPiece()) put(ui_.mark, item.isCard() ? "common/card/label_soul" : "common/card/label_chip");
}

void GoodsHead::showRewardName(const std::string& name, uint32_t color) {
  if (options_.showName.value_or(true)) showName(name, color, 30, 106);
}

void GoodsHead::showName(const std::string& name, uint32_t color, float size, float y) {
  ui_.name.setY(y);
  ui_.name.setFontSize(size);
  ui_.name.setColour(color);
  write(ui_.name, name);
}

// A click may close the screen that the head is on.
void GoodsHead::tapped() {
  TapSprite::tapped();
  // Looked at only after the base class has handled the tap, which may have taken the head off the
  // stage.
  if (options_.openTips && onStage() && item_ && item_->cardSrcID)
    App::gameBus.sendMsg(TipsMsg::SHOW_TIP,
                         {.item = item_, .at = toStage(middleOfPicture), .isShowGet = options_.isShowGet, .from = this});
}

Ref<GoodsHead> UITools::createHead(const Box& box, const GoodsHead::Options& options) {
  auto head = make<GoodsHead>(options);
  head->moveTo(box.x, box.y);
  // A width wins over the scale: w = 55 makes 55 / 110 = 0.5.
  head->setScale(box.w != 0 ? box.w / GoodsHead::side : box.scale);
  return head;
}
