/*
 * Paints the pictures of the store, of its card bags and of the card drawing, and lists them by
 * name and size. Most painters come from small functions that take a colour, a text or a count and
 * return a lambda holding a copy of it, so one function serves several entries. storePictures
 * writes single pictures out in its table and adds the numbered series in loops after it.
 * bagPictures makes a separate list of heroes with file paths.
 */
#include "sample/Catalogue.h"
#include "sample/Scenes.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Icons.h"
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"

// The mall: what lies on its tabs, and the ceremony of drawn cards.
namespace {
// Rays out of the depth behind a hero's picture, in the colour of what can be hoped for.
Draw bagGround(const Colour& lit, const Colour& deep) {
  // Copies both colours, which matters because the callers pass temporaries that are gone before
  // the painter runs.
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height(), x = w / 2, y = h * 0.4;
    c.box(0, 0, w, h, 8).fill(Paint(Paint::radial, {{0, mix(lit, deep, 0.2)}, {0.7, deep}, {1, mix(deep, ink::black, 0.5)}}));
    c.box(0, 0, w, h, 8).clipped([&] {
      // 18 rays at 20 degrees go once round, strong and faint by turns. Each is as long as the
      // picture is high, and the clip cuts off what sticks out.
      for (int i = 0; i < 18; ++i)
        c.place({.x = x, .y = y, .turn = i * 20.0}, [&] {
          c.lines({{0, 0}, {static_cast<float>(h), -16}, {static_cast<float>(h), 16}}).fill(lit.alpha(i % 2 ? 0.10 : 0.2));
        });
    });
  };
}

void bagFoot(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 6).fill(down(Colour(0x0A0605, 0.72), Colour(0x1E120D, 0.95)));
  emboss(c, goldMetal, 1.2, [&](Canvas& rim) { rim.box(0, 0, w, 2.4).fill(ink::black); });
}

// Over the hero's armour, whatever that is like, and into the foot.
void bagCount(Canvas& c) {
  constexpr Colour dark(0x0A0605, 0.8);
  c.box(0, 0, c.width(), c.height()).fill(Paint(Paint::linear, {{0, dark.alpha(0)}, {0.3, dark}, {1, dark}}));
}

// Parts the words from the price, in the bag's own colour.
Draw bagLine(const Colour& tone) {
  // The ends use the same colour at alpha 0, so the line fades without changing its hue.
  return [tone](Canvas& c) {
    const double w = c.width();
    c.box(0, 1, w, 2).fill(across({{0, tone.alpha(0)}, {0.5, tone}, {1, tone.alpha(0)}}));
  };
}

Draw drop(const Colour& tone) {
  return [tone](Canvas& c) {
    const float w = c.width(), m = w / 2, y = c.height() / 2.f;
    c.lines({{2, y}, {m, 2}, {w - 2, y}, {m, c.height() - 2.f}})
        .fill(slanted(mix(tone, silk::white, 0.4), mix(tone, ink::black, 0.4)));
    // The outline is laid again for the stroke; the inset of 2 keeps its width of 1.6 inside the
    // picture.
    c.lines({{2, y}, {m, 2}, {w - 2, y}, {m, c.height() - 2.f}}).stroke(goldMetal.light, 1.6);
  };
}

// What the first bag costs.
void token(Canvas& c) {
  // The icon gets a canvas of its own, 44 square, and not the whole width of the label.
  Canvas order(44, 44);
  icon("will")(order);
  c.put(order, 1, CAIRO_OPERATOR_OVER, 4, 2);
  lettering(c, "点将令", 26, 98, c.height() / 2.0, gilded(), 1);
}

Draw bagTitle(const char* words, const Colour& cloth) {
  return [=](Canvas& c) {
    ribbon(cloth, 0.95)(c);
    lettering(c, words, 28, c.width() / 2.0, c.height() / 2.0, gilded(), 3);
  };
}

// A heap that grows with the price.
Draw heap(int rows) {
  return [rows](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.oval(w / 2, h * 0.8, w * 0.46, h * 0.16).fill(round(Colour(0x9AE0FF, 0.7), Colour(0x3A8ACA, 0)));
    // A row of n stones, each 0.72 of a stone from the next, is size * (0.28 + 0.72 * n) wide, so
    // this keeps the bottom row within 190 of the 220. One or two rows stay at the limit of 110;
    // six rows shrink the stones to about 41.
    const double size = std::min(110.0, 190 / (0.28 + 0.72 * rows));
    // From the single stone on top down to the widest row, so that lower rows overlap the ones
    // above. Three rows make 1 + 2 + 3 = 6 stones.
    for (int row = 0; row < rows; ++row) {
      const double y = h * 0.84 - size * (0.42 + 0.5 * (rows - 1 - row));
      for (int i = 0; i <= row; ++i) {
        Canvas stone(static_cast<int>(size), static_cast<int>(size));
        icon("gold")(stone);
        // i - row / 2.0 centres the row: two stones sit at -0.5 and 0.5 steps from the middle.
        c.put(stone, 1, CAIRO_OPERATOR_OVER, w / 2 + (i - row / 2.0) * size * 0.72 - size / 2, y - size / 2);
      }
    }
  };
}

// A gate under a shield that bears its days.
Draw peace(const std::string& days) {
  return [days](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.disc(w / 2, h * 0.46, w * 0.5).fill(round(Colour(0x8AE0B8, 0.6), Colour(0x2A6A5A, 0)));
    // 50 * 1.68 = 84, so the emblem's x of 50 comes to the middle of the picture.
    lift(c, {.x = w / 2 - 84, .y = h * 0.46 - 88, .scale = 1.68}, 4, emblem::shield);
    lettering(c, days + "天", 36, w / 2, h * 0.9, gilded());
  };
}

void giftCorner(Canvas& c) {
  const float w = c.width();
  // Both long edges run at 45 degrees, from (0.16 w, 2) to (w - 2, 0.84 w) and from (0.56 w, 2) to
  // (w - 2, 0.44 w). This holds at any width, but the height must reach 0.84 w.
  c.lines({{w * 0.16f, 2}, {w * 0.56f, 2}, {w - 2, w * 0.44f}, {w - 2, w * 0.84f}})
      .fill(down(0xE8452C, 0x8E1E16))
      .stroke(Colour(0xFFDF8C, 0.9), 1.6);
}
}  // namespace

UiPictures storePictures() {
  UiPictures all{{"store/store_title", 160, 40, caption("商 城", 30)},
                 {"store/label_Title_DianJian", 80, 36, caption("点将", 26)},
                 {"store/label_Title_DaoJu", 80, 36, caption("钻石", 26)},
                 {"store/label_Title_ZiYuan", 80, 36, caption("资源", 26)},
                 {"store/label_Title_MianZhan", 80, 36, caption("免战", 26)},
                 {"store/CardBag/bg_0", 266, 422, bagGround(0x6AB0E8, 0x1E3A6A)},
                 {"store/CardBag/bg_1", 266, 422, bagGround(0xD88AF0, 0x4A1E6A)},
                 {"store/CardBag/bg_2", 266, 422, bagGround(0xFFC860, 0x8A3A14)},
                 {"store/CardBag/label_Title0", 150, 42, bagTitle("招贤令", 0x1E4A8A)},
                 {"store/CardBag/label_Title1", 150, 42, bagTitle("良将选", 0x6A2A8A)},
                 {"store/CardBag/label_Title2", 150, 42, bagTitle("神将十连", 0x9C2A1C)},
                 {"store/CardBag/bg_Bottom", 266, 134, bagFoot},
                 {"store/CardBag/bg_Count", 266, 38, bagCount},
                 {"store/CardBag/bookBtn", 100, 48, button("图鉴", Look::jade, 22)},
                 {"store/CardBag/label_Bag0", 146, 48, token},
                 {"store/bg_GiftDesc", 118, 118, giftCorner},
                 {"store/icon_Recommend", 84, 50, stamp("推荐", 0xC8301E)},
                 {"mysteryShop/steryShopTitle", 160, 40, caption("奇货铺", 30)},
                 {"mysteryShop/btn_fresh", 130, 50, button("刷 新", Look::jade, 24)},
                 {"extractCard/aginTaskBtn", 160, 58, button("再抽一次", Look::jade, 24)},
                 {"extractCard/tenBtn", 160, 58, button("十连抽", Look::red, 24)},
                 {"extractCard/confirmBtn", 160, 58, button("确 定", Look::plain, 24)}};
  for (int pack = 1; pack <= 6; ++pack) all.push_back({"store/pack" + std::to_string(pack), 220, 200, heap(pack)});
  // The same colours, in the same order, as the lit ones of bg_0 to bg_2 above; change them
  // together.
  constexpr Colour tones[] = {0x6AB0E8, 0xD88AF0, 0xFFC860};
  for (int bag = 0; bag < 3; ++bag) {
    all.push_back({"store/CardBag/line_" + std::to_string(bag), 226, 4, bagLine(tones[bag])});
    all.push_back({"store/CardBag/drop_" + std::to_string(bag), 26, 16, drop(tones[bag])});
  }
  // first is the lambda's own copy and counts up from the number given, so 10001 with six words
  // ends at 10006.
  const auto titles = [&all](const std::string& name, int first, std::initializer_list<const char*> words) {
    for (const char* word : words) all.push_back({name + std::to_string(first++), 200, 36, caption(word, 27, 1)});
  };
  titles("store/GoodsName/", 1, {"绝 影", "中军校尉", "青铜宝匣", "青龙偃月刀"});
  titles("store/RmbGoodsName/", 10001, {"一捧钻石", "一袋钻石", "一篮钻石", "一箱钻石", "一车钻石", "一库钻石"});
  titles("store/noFight/label_Card", 1, {"免战一天", "免战两天", "免战七天"});
  // The number goes into the name and the days onto the shield; they part at the third,
  // icon_Card3, which shows 7.
  for (const auto& [number, days] : {std::pair{"1", "1"}, {"2", "2"}, {"3", "7"}})
    all.push_back({std::string("store/noFight/icon_Card") + number, 200, 230, peace(days)});
  return all;
}

// The heroes who stand on the bags.
FilePictures bagPictures() {
  FilePictures all;
  // The first text serves as file name and picture name, the number finds the hero. heroOf is
  // called when the picture is painted, not while the list is built.
  for (const auto& [picture, hero] : {std::pair{"12501", 10020}, {"12602", 10005}, {"11105", 10001}})
    all.push_back({std::string("card/") + picture, picture, 512, 512, [hero](Canvas& c) { drawHero(c, heroOf(hero)); }});
  return all;
}
