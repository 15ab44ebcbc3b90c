/*
 * Base for list rows that combine parts into a whole. A derived class passes its size and pictures
 * to the constructor, calls show() with the row's data and does the work in combine(), which is
 * called from the button's click.
 */
#pragma once
#include "game/card/GoodsHead.h"
#include "game/ui/ListRender.h"
#include "game/ui/TapTooMany.h"

// Parts in a list: so many of them make a whole, at a tap.
class CombineItem : public ListRender {
 protected:
  CombineItem(Point size, std::string_view tooFew, std::string_view button);
  void show(const Ref<GoodsItemVo>& part, std::string_view type, int needed);  // 0: they make nothing
  virtual void combine(BitmapButton& button) = 0;
  void clean() override { part_.cleanHead(); }

 private:
  // Declared first so that it is added before the head and the texts, whatever the order in the
  // constructor's list.
  Scale9Image& frame_;
  GoodsHead& part_ = add(UITools::createHead({.x = 18, .y = 10}, {.showName = true, .openTips = true}));
  GameText& type_ = add(UITools::createTxt("", {.x = 150, .y = 20, .w = 170, .h = 30}, Style::body));
  GameText& quality_ = add(UITools::createTxt("", {.x = 150, .y = 58, .w = 170, .h = 30}, Style::body));
  GameText& number_ = add(UITools::createTxt("", {.x = 150, .y = 100, .w = 290, .h = 30}, Style::body));
  Image& tooFew_;
  BitmapButton& button_;
  TapTooMany tapTooMany_;
};
