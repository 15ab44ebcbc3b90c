#include "sample/Catalogue.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Icons.h"

// The windows that the city's buildings open.
namespace {
void growth(Canvas& c) {  // an arrow up
  const float w = c.width(), h = c.height();
  const std::initializer_list<Point> outline{{w / 2, 4},         {w - 3, h * 0.5f},     {w * 0.68f, h * 0.5f}, {w * 0.68f, h - 3},
                                             {w * 0.32f, h - 3}, {w * 0.32f, h * 0.5f}, {3, h * 0.5f}};
  c.lines(outline).stroke(0x10301C, 4).fill(down(0xC8FFB0, 0x3E9E3A));
}

// The end of a bar, on which what the next level adds can be read.
void gainGround(Canvas& c) {
  c.box(0, 0, c.width(), c.height(), 3)
      .fill(across({{0, Colour(0x14110F, 0)}, {0.2, Colour(0x14110F, 0.85)}, {1, Colour(0x14110F, 0.85)}}));
}

// A resource's icon for the end of a bar; with an arrow it stands for what comes in.
Draw stock(const std::string& word, bool rising = false) {
  return [=](Canvas& c) {
    icon(word)(c);
    if (!rising) return;
    Canvas small(20, 24);
    growth(small);
    c.put(small, 1, CAIRO_OPERATOR_OVER, c.width() - 21, c.height() - 25);
  };
}

Draw emblemOf(void (*thing)(Canvas&)) {
  return [thing](Canvas& c) { lift(c, {.x = 2, .y = 2, .scale = (c.width() - 4) / 100.0}, 1, thing); };
}

// What a building is shown on.
Paint lit() { return {Paint::radial, {{0, 0xB89A66}, {0.65, 0x6A5236}, {1, 0x2A1D16}}}; }
void litGround(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(1, 1, w - 2, h - 2, 6).fill(lit()).stroke(bronze::dark, 1.6);
}

// One building's card: a title over it, its picture on a lit ground, below it bars and a button.
void buildingCard(Canvas& c) {
  const double w = c.width(), h = c.height();
  panel(0x1E1613, bronze::dark, 8)(c);
  c.box(5, 5, w - 10, 42, 6).fill(down(0x8E2718, 0x4A120C));
  c.box(5, 48, w - 10, 142).fill(lit());
  for (const double y : {47.0, 190.0, 361.0})
    c.box(5, y, w - 10, 1.4).fill(across({{0, bronze::dark}, {0.5, bronze::light}, {1, bronze::dark}}));
  emboss(c, bronzeMetal, 1.3, [&](Canvas& rim) {
    rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3);
    for (const bool right : {false, true})
      rim.place({.x = right ? w - 8 : 8, .y = 8, .mirror = right}, [&] { cornerFret(rim, 17); });
  });
}

void padlock(Canvas& c) {
  lift(c, {.scale = c.width() / 100.0}, 4, [](Canvas& lock) {
    lock.box(30, 12, 40, 50, 20).stroke(0x1E1418, 15).stroke(0x8A949C, 10);
    lock.box(18, 40, 64, 48, 7)
        .fill(Paint(Paint::linear, {{0, 0xE8B86A}, {0.5, 0xA8702E}, {1, 0x5A3414}}, 60))
        .stroke(0x1E1418, 3.4);
    lock.disc(50, 58, 7.5).fill(0x1E1418).box(47, 58, 6, 17, 2).fill(0x1E1418);
  });
}

Draw slot(bool owned) {
  return [owned](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.box(1, 1, w - 2, h - 2, 10).fill(owned ? across({{0, 0x33220F}, {1, 0x120C07}}) : across({{0, 0x3A312C}, {1, 0x1C1714}}));
    c.box(4, 4, w - 8, h * 0.34, 7).fill(Colour(0xFFE8C8, owned ? 0.06 : 0.05));
    emboss(c, owned ? goldMetal : bronzeMetal, 1.3, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 9).stroke(ink::black, 3); });
  };
}

void question(Canvas& c) {
  const double m = c.width() / 2.0;
  c.disc(m, m, m - 3).fill(slanted(0x4C8AB0, 0x16364E));
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.disc(m, m, m - 3).stroke(ink::black, 3.4); });
  lettering(c, "i", m * 1.3, m, m - 1, 0xFFF6DC);
}

void levelName(Canvas& c) {
  plate(0x6E1D16)(c);
  emboss(c, goldMetal, 1.2, [&](Canvas& rim) { rim.box(1.5, 1.5, c.width() - 3, c.height() - 3, 8).stroke(ink::black, 2.4); });
}
}  // namespace

UiPictures cityWindowPictures() {
  UiPictures all{
      {"build/title_build", 180, 42, caption("建筑列表", 30)},
      {"build/title_list", 160, 36, caption("建筑队列", 24)},
      {"build/label_Title_NeiZheng", 80, 36, caption("内政", 26)},
      {"build/label_Title_ZiYuan", 80, 36, caption("资源", 26)},
      {"build/label_Title_KeJi", 80, 36, caption("科技", 26)},
      {"build/bg_PannelBuild", 252, 452, buildingCard},
      {"build/not_open", 150, 150, padlock},
      {"build/btn_buyResource", 140, 48, button("购买资源", Look::jade, 22)},
      {"build/btn_BuildInfo", 40, 40, question},
      {"build/btn_up", 150, 52, button("升 级", Look::red, 25)},
      {"build/btn_fullLevel", 150, 52, button("已满级", Look::plain, 25)},
      {"build/btn_rebuild", 150, 52, button("重 建", Look::jade, 25)},
      {"build/bg_seleted", 162, 70, slot(true)},
      {"build/bg_unseleted", 162, 70, slot(false)},
      {"build/btn_Speed", 48, 48, hurry},
      {"build/bar_Bg", 185, 24, groove()},
      {"build/bar", 180, 16, filling(0xFFC85A, 0xA8541E)},
      {"build/bar_Push", 180, 16, filling(0x9AE07A, 0x2E7A34)},
      {"build/icon_Up", 28, 34, growth},
      {"build/gain_Bg", 85, 16, gainGround},

      {"common/window/lit_ground", 204, 164, litGround},

      {"farm/framTitle", 120, 42, caption("农 田", 30)},
      {"farm/food", 46, 46, stock("food")},
      {"farm/foodUp", 46, 46, stock("food", true)},
      {"farm/buy_food", 150, 52, button("购买粮草", Look::red, 23)},
      {"market/bazaarTitle", 120, 42, caption("集 市", 30)},
      {"market/coin", 46, 46, stock("coin")},
      {"market/coinUp", 46, 46, stock("coin", true)},
      {"wareHouse/warehouseTitle", 120, 42, caption("仓 库", 30)},
      {"wareHouse/coin", 46, 46, stock("coin")},
      {"wareHouse/food", 46, 46, stock("food")},
      {"political/ZBTitle", 120, 42, caption("主 城", 30)},
      {"political/bannerRes", 320, 40, ribbon(0x7E2418, 0.95)},
      {"political/bg_levName", 130, 34, levelName},
  };
  for (const auto& [building, name] : {std::pair{"administrative", "主城"},
                                       {"soldier", "武将府"},
                                       {"barracks", "兵工院"},
                                       {"recruit", "兵营"},
                                       {"forging", "锻造所"},
                                       {"alliance", "联盟大厅"},
                                       {"alliance_ruins", "联盟遗址"},
                                       {"storage", "仓库"},
                                       {"farmland", "农田"},
                                       {"market", "集市"}})
    all.push_back({std::string("build/") + building, 160, 38, caption(name, 26)});
  // what the bars of a building tell about it
  for (const auto& [bar, draw] : {std::pair{"silver", stock("coin")},
                                  {"silverSpeed", stock("coin", true)},
                                  {"food", stock("food")},
                                  {"foodSpeed", stock("food", true)},
                                  {"heroes", emblemOf(emblem::friends)},
                                  {"heroLevel", stock("exp")},
                                  {"equipLevel", stock("fight")},
                                  {"troopLevel", stock("barracks", true)},
                                  {"troops", stock("barracks")},
                                  {"recruits", emblemOf(emblem::officialHat)},
                                  {"honour", stock("medal")},
                                  {"helpers", stock("alliance")}})
    all.push_back({std::string("build/bar_") + bar, 44, 44, draw});
  return all;
}
