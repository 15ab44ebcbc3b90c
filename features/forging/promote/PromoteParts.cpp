/*
 * Supplies what the promotion tabs share: the frame, the stand, the slots, the price and the ways
 * to other windows. EquipPromotePanel also controls touch for them: await blocks it when a request
 * leaves, rest gives it back after a moment, and goOn gives it back at once. After a success the
 * usual path is a shine whose end calls tellEnd, which wakes the panel and asks the window for a
 * redraw.
 */
#include "features/forging/promote/PromoteParts.h"

#include "features/city/City.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/City.h"
#include "game/window/names/Forging.h"

namespace {
constexpr int forgeTab = 2;  // of the building list
constexpr float slotSide = 92;
// A width of 0 stands for the usual 92, and the height follows the same side, so slots are always
// square.
float sideOf(const Box& box) { return box.w != 0 ? box.w : slotSide; }
}  // namespace

Ref<Sprite> createPromoteFrame(const char* heading, const Box& box) {
  auto frame = make<Sprite>();
  frame->moveTo(box.x, box.y);
  frame->add(UITools::createScale9Image("common/window/item_frame_5", {.w = box.w, .h = box.h}));
  // Centres a plate 190 wide: a frame of 380 puts it at x 95.
  frame->add(UITools::createImage("common/window/titleBg_1", {.x = (box.w - 190) / 2, .y = 6}));
  frame->add(UITools::createTxt(heading, {.y = 6, .w = box.w, .h = 34}, Style::body.middle().in(ColorUtils::YELLOW).level()));
  return frame;
}

EquipStand::EquipStand(const char* particle, Point at, float scale) : effect_(add(make<ParticleEffectNew>(particle))) {
  moveTo(at.x, at.y);
  setScale(scale);
  effect_.moveTo(middle.x, middle.y);
  // The effect lies over the head, which opens tips when tapped, so it must let touches through.
  effect_.setTouchable(false);
  // Dividing cancels the scale of the whole stand: at 1.25 the font is set to 0.8 of its size and
  // appears unchanged.
  name_.setFontSize(Style::name.size / scale);  // as large everywhere
  name_.setEdge(onPictures);
}

void EquipStand::show(const Ref<GoodsItemVo>& piece) {
  // The ground isn't among them, so an empty stand still shows its place.
  for (DisplayObject* part : std::initializer_list<DisplayObject*>{&head_, &nameBg_, &name_})
    part->setVisible(static_cast<bool>(piece));
  if (!piece) return;
  head_.setItemVo(piece);
  PieceHead::showName(name_, nameBg_, 240, *piece);
}

void EquipStand::shine(Callback<> done) { effect_.createParticle(std::move(done)); }

void EquipPromotePanel::goOn() {
  stand().clear();
  // A wake still waiting from rest would otherwise fire later and could open a panel that has been
  // blocked again.
  App::timer.clearTimer({this, &EquipPromotePanel::wake});
  wake();
}

void EquipPromotePanel::rest() {
  setTouchable(false);
  App::timer.doOnce(500, {this, &EquipPromotePanel::wake});
}

void EquipPromotePanel::await() {
  // Without this, a rest begun less than 500 ms ago would make the panel touchable while the
  // request is still unanswered.
  App::timer.clearTimer({this, &EquipPromotePanel::wake});
  setTouchable(false);
}

void EquipPromotePanel::tellEnd() {
  goOn();
  App::gameBus.sendMsg(EquipPromoteMsg::PANEL_UPDATE);
}

EquipSlot::EquipSlot(std::string_view empty, const Box& box, const char* caption)
    : BitmapButton(UITools::createImage(empty, {.w = sideOf(box), .h = sideOf(box)})) {
  const float side = sideOf(box);
  placeAt(box.x, box.y);
  setName(std::string(empty));
  // Taken by position, so the picture handed to the base class has to remain the first child; the
  // head and the caption come after it.
  empty_ = &child(0);
  head_ = &add(UITools::createHead({.w = side}, {.showLev = true}));
  constexpr LabelStyle small = Style::note.sized(14).middle();
  GameText& text = add(UITools::createTxt(caption, {.y = side - 25, .w = side, .h = 20}, small));
  text.setEdge(onPictures);
}

void EquipSlot::show(const Ref<GoodsItemVo>& piece) {
  empty_->setVisible(!piece);
  head_->setVisible(static_cast<bool>(piece));
  head_->setItemVo(piece);
}

PromoteCost::PromoteCost(const char* label, Point at) {
  moveTo(at.x, at.y);
  add(UITools::createTxt(label, {.y = 8, .w = 90, .h = 30}, Style::body));
  add(UITools::createImage(GoodsType::getGoodsIconUrl(GoodsType::COIN, SizeType::MEDIUM), {.x = 96}));
  // The colour depends on what the player holds, so it is renewed when that changes, with the
  // price kept in coin_.
  App::gameBus.registerMsg(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &PromoteCost::refresh});
}

void PromoteCost::refresh() {
  number_.setText(std::to_string(coin_));
  // Having exactly enough counts: a price of 500 is white with 500 held and red with 499.
  number_.setColour(ClientTools::held(GoodsType::COIN) >= coin_ ? ColorUtils::WHITE : ColorUtils::RED);
}

Ref<GoodsItemVo> withLevels(const Ref<GoodsItemVo>& piece, int lev, int extLev) {
  // A new object made from the base part of the piece, so setting the levels leaves the real piece
  // untouched.
  const auto next = make<GoodsItemVo>(static_cast<const BaseGoodsItem&>(*piece));
  next->stored.lev = lev;
  next->extLev = extLev;
  return next;
}

void openPicker(SelectEquipVo wanted, int tab) {
  // The promotion window closes first and its name goes along with the tab, so that the picker
  // knows where to return.
  WindowManager::closeWindow(WindowName::EQUIP_PROMOTE_VIEW);
  WindowManager::openWindow(WindowName::SELECT_EQUIP_PANEL, std::move(wanted), WindowName::EQUIP_PROMOTE_VIEW, {}, tab);
}

void offerForge(const std::string& question) {
  // The windows change only inside the answer, so declining leaves the player where they are.
  Alert::showMsg(question, [] {
    WindowManager::closeWindow(WindowName::EQUIP_PROMOTE_VIEW);
    WindowManager::openWindow(WindowName::BUILDLIST_VIEW, forgeTab);
  });
}

// Read from the city's data on every call, so a forge upgraded meanwhile counts at once.
int forgeLevel() { return CityFacade::dataManager.getBuildVo(BuildId::FORGE).level; }
