#pragma once
#include <optional>

#include "features/login/LoginForm.h"
#include "features/login/LoginRule.h"
#include "game/ui/UITools.h"

struct LoginEnterViewUi {
  struct Row {
    BitmapButton& field;
    GameText& value;
  };
  Sprite& at;
  float y = 0;  // of the next row
  std::optional<Row> account = LoginRule::isGameAccountSysLogin() ? std::optional(row("login/userName")) : std::nullopt;
  Row server = row("login/server");
  BitmapButton& enterBtn = at.add(UITools::createBitmapButton("login/enterGame", {.x = 117, .y = y + 16}));

 private:
  Row row(std::string_view label) {
    at.add(UITools::createImage(label, {.y = y + 7}));
    BitmapButton& field = at.add(UITools::createBitmapButton("login/nameBg", {.x = 90, .y = y}));
    const LabelStyle small = Style::note.end().in(ColorUtils::ORANGE), large = Style::name.middle();
    field.add(UITools::createTxt("点击更换", {.x = 245, .y = 18, .w = 80, .h = 20}, small));
    GameText& value = field.add(UITools::createTxt("", {.x = 20, .w = 230, .h = 54}, large.level()));
    y += 66;
    return {field, value};
  }
};

// The last page before the game: who enters which server.
class LoginEnterView : public LoginForm {
 public:
  LoginEnterView();
  void open();
  void updateServerName();

 private:
  bool hasServers();  // else the player is told to wait, and they are asked for
  void enter();

  LoginEnterViewUi ui{*this};
};
