/*
 * Lays out three titled, scrolling lists in a page 860 wide, with a close button over them. The
 * parts are built by the member initializers, in the order of their declaration, straight onto the
 * page.
 */
#pragma once
#include "features/login/RegionalItems.h"
#include "game/core/GameManager.h"

struct LoginRegionalViewUi {
  Sprite& at;
  // Must stay ahead of the panels, which are built from it. A view 500 high gives 470.
  const float h = std::min(520.f, GameManager::viewRect.h - 30);
  ScrollScreen& groupList = panel<LoginServerGroupItem>("login/allServer", {0, 0, 240, h});
  ScrollScreen& recentList = panel<LoginRecentItem>("login/recentlyLogin", {252, 0, 608, 150});
  ScrollScreen& serverList = panel<LoginServerItem>("login/serverList", {252, 162, 608, h - 162});
  BitmapButton& backBtn = at.add(UITools::createBitmapButton("common/window/btn_Close", {.x = 790, .y = -6}));

 private:
  // Draws the ground, the centred title and the list. The list is 40 narrower than its box: 200
  // holds one group, and 568 holds two servers of 276 with a gap of 16.
  template <class Item>
  ScrollScreen& panel(std::string_view title, const Rect& box) {
    at.add(UITools::createScale9Image("login/grey_bg", {.x = box.x, .y = box.y, .w = box.w, .h = box.h}));
    Image& name = at.add(UITools::createImage(title, {.y = box.y + 8}));
    name.setX(box.x + (box.w - name.width()) / 2);
    const ScrollOptions options{.layout = ScrollType::ROWS, .gap = {16, 2}, .stillIfFits = true};
    return at.add(UITools::createList<Item>({.x = box.x + 20, .y = box.y + 54, .w = box.w - 40, .h = box.h - 62}, options));
  }
};

// All game servers, ten by ten, and those that the player was on last.
class LoginRegionalView : public Sprite {
 public:
  LoginRegionalView();
  void open();
  void close() { removeFromParent(); }

 private:
  void changeGroup(const LoginServerGroupVo& group);

  LoginRegionalViewUi ui{*this};
};
