/*
 * Lets a new player pick a lord and a name and sends both to the server. The constructor lays out
 * a card column and a choice column; open() then picks a lord at random if none is chosen. role_
 * is what the rest relies on: drawName() and enter() read it unchecked, so choose() must have run
 * before them.
 */
#include "features/login/creationRole/CreationRoleView.h"

#include "game/core/ScreenType.h"
#include "game/protocol/Player.h"
#include "game/report/GameHttpRequest.h"
#include "game/tables/PlayerNameData.h"
#include "game/ui/Message.h"
#include "game/window/Request.h"
#include "runtime/core/Random.h"

namespace {
constexpr float margin = 30, titleHeight = 64;
constexpr float cardSize = 512, post = 44, choiceWidth = 218, choiceHeight = 526;

// The facade tells what is answered.
Request<P10005, U10005> naming{{.covered = true, .quiet = true, .alerts = true}};
}  // namespace

CreationRoleItem::CreationRoleItem(const CreationRoleVo& role) : BitmapButton(UITools::createImage(role.tabUrl)) {
  veil_->setAlpha(0.2f);
  // The veil lies over the picture, and taps have to reach the button.
  veil_->setTouchable(false);
  add(veil_);
  add(frame_);
}

// Frame and veil are opposites: the chosen lord is framed, the others are dimmed.
void CreationRoleItem::choose(bool chosen) {
  frame_->setVisible(chosen);
  veil_->setVisible(!chosen);
}

CreationRoleView::CreationRoleView() {
  const Rect& view = GameManager::viewRect;
  // The ground is centred and may be larger than the view; what stands out is cut off.
  setClip(Rect{0, 0, view.w, view.h});
  Image& ground = content().add(UITools::createImage("creationRole/bigBg", {.scale = ScreenType::scale_1138_640()}));
  ground.moveTo((view.w - ground.width()) / 2, (view.h - ground.height()) / 2);
  Image& title = content().add(UITools::createImage("creationRole/roleIcon", {.y = 8}));
  title.setX((view.w - title.width()) / 2);

  // Fits the taller column between the title and a rest of 8 at the bottom. A view 335 high gives
  // 263 / 526 = 0.5; from 598 up the scale is 1.
  const float scale = std::min(1.f, (view.h - titleHeight - 8) / choiceHeight);
  const auto column = [&](float x, float height) -> Sprite& {
    Sprite& column = content().add(make<Sprite>());
    column.setScale(scale);
    // Centred, but not above the title: at 335 the choice column would start at 36 and is put at
    // 64.
    column.moveTo(x, std::max(titleHeight, (view.h - height * scale) / 2));
    return column;
  };
  buildCard(column(margin, cardSize));
  buildChoice(column(view.w - margin - choiceWidth * scale, choiceHeight));
}

// The lord between two posts, the name at his feet.
void CreationRoleView::buildCard(Sprite& left) {
  // Added first, so that the posts, the patterns and the name lie over the card.
  left.add(card_);
  card_->moveTo(post, 0);
  card_->setTouchable(false);
  left.add(UITools::createImage("creationRole/side1"));
  left.add(UITools::createImage("creationRole/side2", {.x = post + cardSize}));
  for (int i = 0; i < 3; ++i) {
    // Three equal pieces span the card, starting at 44, about 214.7 and about 385.3.
    left.add(UITools::createImage("creationRole/patterns", {.x = post + i * cardSize / 3, .y = 396, .w = cardSize / 3}));
  }
  left.add(UITools::createImage("creationRole/bg_Text", {.x = 140, .y = 436}));
  nameTxt_ = UITools::createTxtInput("", {.x = 152, .y = 436, .w = 296, .h = 60}, Style::title.middle());
  nameTxt_->onEnter = [this] { enter(); };
  left.add(nameTxt_);
  left.add(UITools::createBitmapButton("creationRole/icon_Rand", {.x = 470, .y = 434})).onClick = [this] { drawName(); };
}

void CreationRoleView::buildChoice(Sprite& right) {
  float y = 0;
  for (const CreationRoleVo& role : CreationRoleRule::tabVos) {
    CreationRoleItem& item = right.add(make<CreationRoleItem>(role));
    item.placeAt(8, y);
    // role refers to the entry in tabVos itself, which outlives the view, so the button may hold
    // on to it.
    item.onClick = [this, &role] { choose(role); };
    // Same order as tabVos; choose() matches the two by index.
    items_.push_back(&item);
    y += 190;
  }
  right.add(UITools::createBitmapButton("creationRole/toGameBtn", {.x = -12, .y = y + 70})).onClick = [this] { enter(); };
}

void CreationRoleView::open() {
  GameHttpRequest::gameCount(CountType::ENTER_CREATE_PLAYER);
  // The 2 is the number of entries in tabVos and must change with it. A lord chosen earlier stays,
  // along with his name.
  if (!role_) choose(CreationRoleRule::tabVos[Random::below(2)]);
}

void CreationRoleView::choose(const CreationRoleVo& role) {
  // Lords are compared by address, so pass an entry of tabVos, not a copy. Tapping the chosen lord
  // again leaves a typed name alone; another lord replaces it.
  if (std::exchange(role_, &role) == &role) return;
  for (size_t i = 0; i < items_.size(); ++i) items_[i]->choose(&CreationRoleRule::tabVos[i] == &role);
  card_->resImage(role.roleId);
  // Needs the new role_, set above, to draw a man's or a woman's name.
  drawName();
}

void CreationRoleView::drawName() { nameTxt_->setText(PlayerNameData::getRandomName(role_->isMan)); }

void CreationRoleView::enter() {
  // Checked here first, so a faulty name costs no request.
  const std::string name = nameTxt_->text(), fault = CreationRoleRule::fault(name);
  if (!fault.empty()) return Message::show(fault);
  naming.send({.name = name, .portrait = static_cast<uint32_t>(role_->roleType)});
}
