/*
 * Lets a player pick a group of forge pieces in one window and raise its pieces in a second. The
 * windows share FurnaceFacade::dataManager: a click on a group stores it in targetFacadeVo, and
 * the second window reads it from there. On opening, each sends P10861 if needRequest is set,
 * draws at once from what is already held, and draws again on FurnaceMsg::UPDATE. Both close
 * themselves when the player has quit the alliance.
 */
#include "features/alliance/furnace/FurnacePanel.h"

#include <cstdlib>

#include "features/alliance/Alliance.h"
#include "game/core/GameManager.h"
#include "game/goods/GoodsUtils.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/TextUtils.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

namespace {
// What there is of the five attributes, each behind its words.
std::string listed(const GoodsAttrVo& attr, const std::array<const char*, 5>& words) {
  // words and GoodsAttrVo::all are read by the same index, so both must keep one order. A value of
  // 0 or less drops out with its words: if only the second is set, to 120, the text is the second
  // caption and "120".
  std::string text;
  for (size_t i = 0; i < words.size(); ++i) {
    if (const int value = attr.*GoodsAttrVo::all[i]; value > 0) text += words[i] + std::to_string(value);
  }
  return text;
}
}  // namespace

FurnaceItem::FurnaceItem() {
  showEffect = true;
  onClick = [this] {
    // The group must be stored before the window opens, since FurnaceForgingPanel::open() takes
    // its title and pieces from it.
    FurnaceFacade::dataManager.targetFacadeVo = data<FurnaceFacadeVo>();
    WindowManager::openWindow(WindowName::ALLIANCE_FURNACEFORGING, {}, WindowName::ALLIANCE_FURNACE);
  };
}

void FurnaceItem::update() {
  setName(data<FurnaceFacadeVo>().title());
  UITools::setTexture(title_, data<FurnaceFacadeVo>().title());
  UITools::setTexture(picture_, data<FurnaceFacadeVo>().image());
}

FurnacePanel::FurnacePanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("furnace/title");
  hearWhileShown(FurnaceMsg::UPDATE, {this, &FurnacePanel::update});
  hearWhileShown(AllianceMsg::ALLIANCE_QUIT_SUCCESS, {this, &FurnacePanel::closeThis});
}

void FurnacePanel::open() {
  groups_.setDataSource(FurnaceRule::itemAry());
  if (FurnaceFacade::dataManager.needRequest) App::socket.send(P10861());
  update();
}

void FurnacePanel::update() {
  total_.setText(listed(FurnaceFacade::dataManager.getTotalAttr(),
                        {"      兵力 + ", "      攻击 + ", "      防御 + ", "      暴击 + ", "      格挡 + "}));
}

FurnaceForgingItem::FurnaceForgingItem() {
  forge_.onClick = [this] { FurnaceFacade::upLev(data<FurnaceForgingVo>(), &forge_); };
}

void FurnaceForgingItem::update() {
  const auto& piece = data<FurnaceForgingVo>();
  // lev() gives 1 even for an unforged piece. Without isActive(), a piece with nowLev 0 and
  // maxLev() 1 would pass as full.
  const bool full = piece.isActive() && piece.lev() >= piece.maxLev();
  head_.setItemVo(GoodsUtils::getItemVoByBaseId(std::atoi(piece.config->resource.c_str())));
  name_.setText(piece.config->name);
  desc_.setHtml(piece.desc());
  cost_.setText(std::to_string(piece.row().expend));
  // Red needs a forged piece and a cost above the steel at hand: 50 against 50 stays white. An
  // unforged piece shows the cost of its first level in white.
  cost_.setColour(piece.isActive() && piece.row().expend > GameManager::alliance.mate ? ColorUtils::RED : ColorUtils::WHITE);
  forge_.setImageTexture(full ? "furnaceForging/fullLevelBtn" : "furnaceForging/forgeBtn");
  // The empty filter takes the grey off again once the piece is forged. Grey changes only the look
  // here, as onClick still goes to upLev().
  forge_.setFilter(piece.isActive() ? Filter() : FilterTools::grayFilter());
  FurnaceFacade::raise.mark(forge_, {.id = static_cast<uint32_t>(piece.config->id)});
}

FurnaceForgingPanel::FurnaceForgingPanel() : BaseWindow({.close = true, .back = true}) {
  Image& previous = content().add(UITools::createImage("furnaceForging/leftArrow", {.x = 4, .y = 310}));
  Image& next = content().add(UITools::createImage("furnaceForging/rightArrow", {.x = 922, .y = 310}));
  for (Image* arrow : {&previous, &next}) arrow->setTouchable(false);
  pieces_.setArrows(previous, next);
  hearWhileShown(FurnaceMsg::UPDATE, {this, &FurnaceForgingPanel::update});
  hearWhileShown(AllianceMsg::ALLIANCE_QUIT_SUCCESS, {this, &FurnaceForgingPanel::closeThis});
}

void FurnaceForgingPanel::open() {
  const FurnaceFacadeVo& group = FurnaceFacade::dataManager.targetFacadeVo;
  setTitleImage(group.type ? group.forgingTitle() : "furnaceForging/title_1");
  if (FurnaceFacade::dataManager.needRequest) App::socket.send(P10861());
  update();
}

void FurnaceForgingPanel::update() {
  const FurnaceDataManager& data = FurnaceFacade::dataManager;
  steel_.setText(std::to_string(GameManager::alliance.mate));
  // With no group chosen, the steel is still brought up to date, while the pieces and the bonus
  // keep what they had.
  if (!data.targetFacadeVo.type) return;
  pieces_.setDataSource(data.getGroupData(data.targetFacadeVo.type));
  bonus_.setHtml(TextUtils::getColorHtml("#fecb00", "当前武将属性加成：") +
                 listed(data.getGroupAttr(data.targetFacadeVo.type),
                        {"兵力附加：", "攻击附加：", "    防御附加：", "    暴击附加：", "    格挡附加："}));
}
