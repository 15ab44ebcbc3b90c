/*
 * Lets the player roll new attributes for a piece and decide between them and the present ones.
 * panelUpdate draws both sets and their scores from the piece and then picks the buttons: either
 * polish alone, or again and accept together. Rolling ends in polish and accepting ends in take;
 * polishAgain and accept come before them and ask first if the player would lose the better score.
 */
#include "features/forging/promote/EquipPromotePolishPanel.h"

#include "game/goods/Polish.h"
#include "game/protocol/Growth.h"
#include "game/sound/GameSoundManager.h"
#include "game/tables/Growth.h"
#include "game/ui/TextUtils.h"
#include "game/window/Alert.h"

namespace {
using List = std::vector<GoodsPolishVo>;

// Walks the types from HEALTH to BLOCK and copies the matching entries, so entries of one type
// keep their order and a type outside that range is left out.
List byType(const List& all) {
  List sorted;
  for (uint32_t type = PolishType::HEALTH; type <= PolishType::BLOCK; ++type)
    std::ranges::copy_if(all, std::back_inserter(sorted), [type](const GoodsPolishVo& polish) { return polish.type == type; });
  return sorted;
}

const char* arrow(int64_t difference) { return difference < 0 ? "equipPromote/ability_down" : "equipPromote/ability_up"; }

// A question about what is ready has lost its sense with that.
Alert::More aboutReady() {
  // Reads the target at the time of the call instead of holding on to the roll that was ready when
  // the question was put.
  return {.goesBy = [] { return EquipPromoteFacade::dataManager.targetPromoteEquip()->readyPolishVo; }};
}

std::string described(const GoodsPolishVo& polish) {
  return std::string(PolishType::getPolishName(polish.type)) + "+" + std::to_string(polish.value);
}
}  // namespace

void PolishDescribeItem::showProto(const GoodsPolishVo& now) {
  constexpr LabelStyle style = Style::body.in(ColorUtils::YELLOW);
  add(UITools::createTxt(described(now), {.w = 108, .h = 30}, style));
  add(UITools::createTxt(std::to_string(now.star) + "星", {.x = 108, .w = 48, .h = 30}, style));
}

void PolishDescribeItem::showReady(const GoodsPolishVo& coming, const GoodsPolishVo* now) {
  constexpr uint32_t cyan = 0x00FFEA;
  // Taken in 64 bits so that fewer stars give a negative number: 3 after 5 is -2, shown in red
  // with the arrow down. Equal stars and a new attribute both give 0 and no arrow.
  const int64_t difference = now ? int64_t{coming.star} - now->star : 0;
  add(UITools::createTxt("(" + described(coming), {.x = 159, .w = 106, .h = 30}, Style::body.in(cyan)));
  GameText& star = add(UITools::createTxt("", {.x = 265, .w = 56, .h = 30}, Style::body.in(cyan)));
  const std::string stars = std::to_string(coming.star) + "星";
  // Only the stars can turn red; the bracket opened in the text before is closed in cyan.
  star.setHtml(TextUtils::getColorHtml(difference < 0 ? "#ff403c" : "#00ffea", stars) + ")");
  if (!now) add(UITools::createTxt("新增", {.x = 317, .y = 2, .w = 40, .h = 26}, Style::note.in(ColorUtils::GREEN)));
  if (difference) add(UITools::createImage(arrow(difference), {.x = 322}));
}

PolishOption::PolishOption(int way, Point at) {
  moveTo(at.x, at.y);
  chosen_.setTouchable(false);
  onClick = [this](const ButtonEvent& event) {
    GameSoundManager::getInstance().playTempSound(SoundType::button_sound);
    // Hands the tap on to the box, so the pool of boxes hears of the choice wherever the option
    // was tapped.
    box_.click(event);
  };
  add(UITools::createImage("equipPromote/label_" + std::to_string(way), {.x = 16, .y = 14}));
  add(UITools::createTxt("消耗材料：", {.x = 18, .y = 58, .w = 120, .h = 26}, Style::note.in(ColorUtils::GREY)));
  const PolishDataConfig& price = polishData.row(way);
  float x = 16;
  for (const auto& [type, amount] :
       {std::pair{GoodsType::PSTONE, price.pStone}, {GoodsType::COIN, price.coin}, {GoodsType::GOLD, price.gold}}) {
    // A price of zero takes up no room: without stones, silver stands at 16 and gold at 136.
    if (!amount) continue;
    add(UITools::createScale9Image("common/window/input_bg", {.x = x, .y = 90, .w = 112, .h = 34}));
    add(UITools::createImage(GoodsType::getGoodsIconUrl(type, SizeType::MEDIUM), {.x = x - 2, .y = 87}));
    add(UITools::createTxt(std::to_string(amount), {.x = x + 40, .y = 94, .w = 70, .h = 26}, Style::body));
    x += 120;
  }
}

EquipPromotePolishPanel::EquipPromotePolishPanel() {
  // The pool counts from 0, the ways from 1.
  ways_->onChange = [this](int index) { choose(index + 1); };
  ui_.polish.onClick = [this] { polish(); };
  ui_.again.onClick = [this] { polishAgain(); };
  ui_.accept.onClick = [this] { accept(); };
  choose(1);
}

void EquipPromotePolishPanel::choose(int way) {
  way_ = way;
  for (PolishOption* option : {&ui_.first, &ui_.second, &ui_.third}) option->choose(false);
  (way == 1 ? ui_.first : way == 2 ? ui_.second : ui_.third).choose(true);
}

void EquipPromotePolishPanel::panelUpdate() {
  const Ref<GoodsItemVo> equip = piece();
  ui_.stand.show(equip);
  showRows(*equip);
  showScore(*equip);
  FirstPolish& first = data().firstPolish;
  first.look(*equip);
  const bool isFirst = equip->currentPolishVo.empty();
  // A ready polish alone is not enough. A piece without present attributes must not have its first
  // polish on the way to being taken; for the others FirstPolish::mayDecide has the say.
  showButtons(!equip->readyPolishVo.empty() && (isFirst ? !first.isBeingTaken(*equip) : FirstPolish::mayDecide(*equip)));
}

// One of them lies where another was.
void EquipPromotePolishPanel::showButtons(bool decide) {
  // Equal means that the buttons are about to change: polish is visible and a decision comes, or
  // it is hidden and none does. The next line overwrites that state, so it has to be read here.
  if (ui_.polish.visible() == decide) rest();
  ui_.polish.setVisible(!decide);
  for (BitmapButton* button : {&ui_.again, &ui_.accept}) button->setVisible(decide);
  const bool mayChange = EquipPromoteFacade::polish || EquipPromoteFacade::takePolish;  // what is ready
  ui_.accept.setWaiting(mayChange);
}

void EquipPromotePolishPanel::showRows(const GoodsItemVo& equip) {
  const List now = byType(equip.currentPolishVo), coming = byType(equip.readyPolishVo);
  const float room = coming.empty() ? PolishDescribeItem::protoWidth : PolishDescribeItem::width;
  ui_.rows.removeAll();
  // Centres the narrower block while nothing new is there: 238 + (350 - 152) / 2 = 337. With a new
  // polish it starts at 238.
  ui_.rows.moveTo(EquipPromotePolishPanelUi::textX + (PolishDescribeItem::width - room) / 2, 104);
  ui_.highest.setText("最高评分" + std::to_string(polishStars.row(equip.quality, 1).max_point));
  for (size_t i = 0; i < std::max(now.size(), coming.size()); ++i) {
    PolishDescribeItem& row = ui_.rows.add(make<PolishDescribeItem>(PolishDescribeItem::pitch * static_cast<float>(i)));
    if (i < now.size()) row.showProto(now[i]);
    if (i >= coming.size()) continue;
    // The two halves of a row are paired by position, but the stars are compared with the present
    // entry of the same type, whichever row that is in.
    const auto same = std::ranges::find(now, coming[i].type, &GoodsPolishVo::type);
    row.showReady(coming[i], same == now.end() ? nullptr : &*same);
  }
  if (now.empty() && coming.empty())
    ui_.rows.add(UITools::createTxt("暂无洗炼属性", {.y = 100, .w = room, .h = 30}, Style::body.middle().in(ColorUtils::YELLOW)));
}

void EquipPromotePolishPanel::showScore(const GoodsItemVo& equip) {
  const Amount now = PolishUtils::getPolishScore(equip.currentPolishVo);
  const Amount coming = PolishUtils::getPolishScore(equip.readyPolishVo);
  const bool waits = !equip.readyPolishVo.empty();
  ui_.score.setText("洗炼评分：" + std::to_string(now) + (waits ? "      " + std::to_string(coming) : ""));
  for (DisplayObject* part : {static_cast<DisplayObject*>(&ui_.arrow), static_cast<DisplayObject*>(&ui_.difference)})
    part->setVisible(waits);
  if (!waits) return;
  UITools::setTexture(ui_.arrow, arrow(coming - now));
  // Follows the measured width of the score, so the text has to be set before this.
  ui_.arrow.moveTo(ui_.score.x() + ui_.score.textWidth() + 12, ui_.score.y() + 2);
  ui_.difference.setX(ui_.arrow.x() + 30);
  ui_.difference.setText(std::to_string(coming - now));
  ui_.difference.setColour(coming < now ? ColorUtils::RED : ColorUtils::GREEN);
}

void EquipPromotePolishPanel::polish() {
  const Ref<GoodsItemVo> equip = piece();
  const P10130 request{.eqmId = static_cast<uint32_t>(equip->id), .polishType = static_cast<uint32_t>(way_)};
  // Goes with the button that is visible now, as this is reached from both. After a failed send
  // nothing is noted in firstPolish and the panel does not wait.
  if (!EquipPromoteFacade::polish.send(request, ui_.polish.visible() ? &ui_.polish : &ui_.again)) return;
  if (equip->currentPolishVo.empty()) data().firstPolish.ask(*equip);
  await();
}

void EquipPromotePolishPanel::polishAgain() {
  const Ref<GoodsItemVo> equip = piece();
  // Equal scores roll again at once; 120 waiting against a present 100 asks first.
  if (PolishUtils::getPolishScore(equip->readyPolishVo) <= PolishUtils::getPolishScore(equip->currentPolishVo)) return polish();
  Alert::showMsg("主公，当前评分高于原有评分，是否确定继续洗炼?", {this, &EquipPromotePolishPanel::polish}, aboutReady());
}

void EquipPromotePolishPanel::accept() {
  const Ref<GoodsItemVo> equip = piece();
  // Equal scores are taken at once; 80 waiting against a present 100 asks first.
  if (PolishUtils::getPolishScore(equip->readyPolishVo) >= PolishUtils::getPolishScore(equip->currentPolishVo)) return take();
  Alert::showMsg("主公，即将使用低评分的洗炼属性替换高评分的洗炼属性，是否确定替换？", {this, &EquipPromotePolishPanel::take},
                 aboutReady());
}

void EquipPromotePolishPanel::take() {
  // The piece is fetched anew, since the answer to the question can come well after the tap.
  EquipPromoteFacade::takePolish.send({.eqmId = static_cast<uint32_t>(piece()->id)}, &ui_.accept);
}
