/*
 * Lists the pictures of the army roster, the pickers for heroes and equipment, the hero's page and
 * the mansion, each with its name, size and drawer. `heroWindowPictures` passes one list through
 * four functions that append to it; two of them call `addHero`, which adds the same set under the
 * atlas name it is given. Plain functions paint frames and signs straight onto a canvas, while
 * `outline`, `mark` and `risen` return closures that keep their arguments until they are run. Many
 * sizes are taken from the canvas, so that one drawer can serve pictures of different size.
 */
#include "sample/Scenes.h"
#include "sample/art/Arms.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Icons.h"
#include "sample/art/Scenery.h"
#include "sample/tables/Curves.h"

// The roster of the army, the pickers, the hero's own page and the mansion.
namespace {
// The hero stands in the light of a hall, on a floor of lacquer.
void stage(Canvas& c) {
  const double w = c.width(), h = c.height(), floor = h * 0.8;
  c.box(0, 0, w, h, 8).clipped([&] {
    c.box(0, 0, w, h).fill(Paint(Paint::radial, {{0, 0xA8845A}, {0.45, 0x5E4230}, {1, 0x1E1512}}));
    for (const double x : {0.07, 0.93}) {
      c.box(w * x - 15, 0, 30, floor).fill(across({{0, 0x3A0E0A}, {0.4, 0xA8321E}, {1, 0x4A120C}}));
      c.box(w * x - 20, floor - 14, 40, 18, 4).fill(slanted(0xA89C88, 0x4A4238));
    }
    // The floor is laid after the pillars and covers the lowest 4 pixels of their bases, so these
    // seem to stand behind its edge.
    c.box(0, floor, w, h - floor).fill(down(0x6A3A24, 0x1E100C));
    c.oval(w / 2, floor + 22, w * 0.36, 26).fill(round(Colour(0xFFE0A0, 0.5), Colour(0xFFE0A0, 0)));
    light(c, w / 2, h * 0.3, w * 0.42, 0xFFE8B8, 0.35);
  });
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3.4); });
}

void place(Canvas& c) {  // for a head or a piece of equipment
  // Reads only the width, so the picture has to be square. `deputies` uses it as its ground as
  // well.
  const double w = c.width();
  c.box(3, 3, w - 6, w - 6, 8).fill(Paint(Paint::radial, {{0, Colour(0x4A3A2E, 0.92)}, {1, Colour(0x1A1310, 0.94)}}));
  emboss(c, bronzeMetal, 1.5, [&](Canvas& rim) { rim.box(4, 4, w - 8, w - 8, 8).stroke(ink::black, 4.6); });
}

void chosenFrame(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(1, 1, w - 2, h - 2, 10).fill(Colour(0xFFB84A, 0.3));
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) { rim.box(3, 3, w - 6, h - 6, 9).stroke(ink::black, 5); });
}

// Only its outline, pressed into the ground.
Draw outline(const std::function<void(Canvas&)>& thing) {
  // Keeps its own copy of `thing`, since the drawer runs later. The figure is painted whole on a
  // blank layer, at 0.6 for a picture of 60, and tinted only then, so that overlapping parts make
  // one even shape.
  return [thing](Canvas& c) {
    Canvas shape = c.blank();
    shape.place({.scale = c.width() / 100.0}, [&] { thing(shape); });
    c.put(shape.tint(Colour(0xC8A878, 0.42)));
  };
}

void plus(Canvas& c) {
  const double m = c.width() / 2.0;
  c.disc(m, m, m - 2).fill(slanted(0x6AC07A, 0x1A5A34));
  emboss(c, goldMetal, 1.3, [&](Canvas& rim) { rim.disc(m, m, m - 3).stroke(ink::black, 3.6); });
  c.box(m - 3, m * 0.48, 6, m * 1.04, 2).box(m * 0.48, m - 3, m * 1.04, 6, 2).fill(0xFFFBE6);
}

void padlock(Canvas& c) {
  lift(c, {.scale = c.width() / 100.0}, 4, [](Canvas& lock) {
    // The dark stroke of 17 shows 3.5 on either side of the grey one of 10 and so outlines it. The
    // body comes after and hides the lower end of the shackle.
    lock.box(30, 10, 40, 56, 20).stroke(0x1E1418, 17).stroke(0x8A949C, 10);
    lock.box(17, 42, 66, 52, 7).fill(slanted(0xE8B86A, 0x5A3414)).stroke(0x1E1418, 4);
    lock.disc(50, 62, 8).fill(0x1E1418).box(47, 62, 6, 18, 2).fill(0x1E1418);
  });
}

// What the player could do about a place, told apart by colour and by shape.
Draw mark(const Colour& lit, const Colour& deep, const std::function<void(Canvas&)>& sign) {
  return [=](Canvas& c) {
    const double m = c.width() / 2.0;
    c.disc(m, m, m - 1).fill(ink::black).disc(m, m, m - 3).fill(slanted(lit, deep));
    // Signs are drawn in a square of 40 units with its middle at 20, whatever the size of the
    // disc; at 36 pixels the scale is 0.9. The three functions below keep to that square.
    c.place({.scale = c.width() / 40.0}, [&] { sign(c); });
  };
}
void wear(Canvas& c) { c.box(17, 9, 6, 22, 2).box(9, 17, 22, 6, 2).fill(0xFFFFFF); }
void better(Canvas& c) {
  for (const float y : {0.f, 10.f}) c.lines({{9, 20 + y}, {20, 9 + y}, {31, 20 + y}}, false).stroke(0xFFFFFF, 5);
}
void combine(Canvas& c) {  // two halves that meet
  c.lines({{9, 11}, {18, 11}, {15, 17}, {20, 22}, {16, 30}, {9, 30}}).fill(0xFFFFFF);
  c.lines({{22, 10}, {31, 10}, {31, 29}, {20, 29}, {24, 22}, {19, 17}}).fill(0xFFE8A8);
}

void deputies(Canvas& c) {
  const double w = c.width();
  place(c);
  medallion(c, w / 2, w * 0.4, w * 0.31, 0x2A5A8A, emblem::friends);
  lettering(c, "副 将", 21, w / 2, w * 0.82, gilded());
}

void ally(Canvas& c) {
  ribbon(0x2A5A8A, 0.95)(c);
  lettering(c, "援 军", 17, c.width() / 2.0, c.height() / 2.0, 0xFFFFFF);
}

void fightPlate(Canvas& c) {
  plate(0x241915)(c);
  // The icon is painted on its own canvas of 34 by 34 and not on the wide plate, then laid 22 from
  // the left and, on a plate of 46, 6 from the top.
  Canvas sign(34, 34);
  icon("fight")(sign);
  c.put(sign, 1, CAIRO_OPERATOR_OVER, 22, (c.height() - 34) / 2.0);
}

void silkPanel(Canvas& c) {
  panel(0x1E1613, bronze::mid, 8)(c);
  c.box(5, 5, c.width() - 10, c.height() - 10, 6).fill(Colour(0x5A3A24, 0.3));
}

// The number becomes the end of the picture's name, as in equip_3 for the sword, so the order of
// the entries doesn't matter to it.
const std::pair<int, std::function<void(Canvas&)>> outlines[] = {
    {3, [](Canvas& c) { c.place({.x = 28, .y = 72, .scale = 0.68, .turn = 45}, [&] { arms::sword(c, {}); }); }},
    {4, [](Canvas& c) { gear::armour(c, {}, gear::Plates::none); }},
    {8, [](Canvas& c) { gear::horse(c, {0xFFFFFF, 0xFFFFFF}); }},
    {5, [](Canvas& c) { gear::pendant(c, jadeMetal, 0xFFFFFF, ""); }},
    {6, [](Canvas& c) { gear::book(c, "", 0xFFFFFF, false); }},
    {7, gear::tripod},
};

// The places and figures that both pages of a hero show, each in its own atlas.
void addHero(UiPictures& all, const std::string& atlas) {
  // Each call adds 24 pictures: six outlines, ten digits and eight frames, signs and buttons. The
  // atlas name in front keeps the two sets apart, as in military/equip_3 and heroInfo/equip_3.
  for (const auto& [type, thing] : outlines) all.push_back({atlas + "/equip_" + std::to_string(type), 60, 60, outline(thing)});
  for (int i = 0; i < 10; ++i) {
    all.push_back({atlas + "/number/large_" + std::to_string(i), 21, 36,
                   digit(std::to_string(i), 34, Paint(Paint::linear, {{0.1, 0xFFFBE0}, {0.5, 0xFFD070}, {0.9, 0xD0762A}}))});
  }
  all.insert(all.end(), {{atlas + "/headBg", 110, 110, place},
                         {atlas + "/equipNameBg", 104, 24, ribbon(0x0E0907, 0.85)},
                         {atlas + "/icon_Lock", 40, 46, padlock},
                         {atlas + "/nameBg", 300, 40, ribbon(0x0E0907, 0.9)},
                         {atlas + "/titleBg", 190, 34, ribbon(0x7E2418, 0.95)},
                         {atlas + "/xin", 38, 38, icon("star")},
                         {atlas + "/bg_Fighting", 196, 46, fightPlate},
                         {atlas + "/btn/showBtn", 82, 46, button("展示", Look::plain, 20)}});
}

// Troops wear their family's badge, and below it a stud for each time they have risen.
Draw risen(int family, int rank) {
  return [=](Canvas& c) {
    const double w = c.width();
    // The badge gets a square canvas, so that the strip below it stays free for the studs. In a
    // picture of 64 by 76 these are centred at 68 and reach from 62 to 74.
    Canvas badge(c.width(), c.width());
    troopBadge(family)(badge);
    c.put(badge);
    for (int i = 0; i < rank; ++i) {
      // Centres the row whatever its length: at a width of 64 three studs stand at 17, 32 and 47,
      // two at 24.5 and 39.5. The 2.0 matters, as whole division would shift even rows. Rank 0
      // draws none.
      emboss(c, goldMetal, 1.2, [&](Canvas& rim) { rim.disc(w / 2 + (i - (rank - 1) / 2.0) * 15, w + 4, 6).fill(ink::black); });
    }
  };
}

void addRoster(UiPictures& all) {
  addHero(all, "military");
  // clang-format off
  all.insert(all.end(), {
      {"military/label_TitleArmy", 140, 42, caption("部 队", 30)},
      {"military/heroBg", 470, 430, stage},
      {"military/bg_HeadLineChose", 110, 100, chosenFrame},
      {"military/icon_HeadAdd", 50, 50, plus},
      {"military/alliance_bg", 96, 28, ally},
      {"military/viceHero", 92, 92, deputies},
      {"military/icon_dress", 36, 36, mark(0x8AE08A, 0x1E7A34, wear)},
      {"military/icon_combine", 36, 36, mark(0x8AC8FF, 0x1E4A8A, combine)},
      {"military/icon_better", 36, 36, mark(0xFFB85A, 0xB03A12, better)},
      {"military/btn/changeBtn", 150, 54, button("更换武将", Look::red, 23)},
      {"military/btn/upQualityBtn", 150, 54, button("主角升品", Look::red, 23)},
      {"military/btn/gradeBtn", 150, 54, button("升 级", Look::jade, 23)},
      {"military/btn/advanceBtn", 150, 54, button("进 阶", Look::jade, 23)},
      {"military/btn/upStarBtn", 150, 54, button("升 星", Look::jade, 23)},
      {"military/btn/troopBtn", 150, 54, button("兵种进阶", Look::jade, 23)},

      {"military/vice/bigBg", 40, 40, silkPanel},
      {"military/vice/bg", 18, 18, panel(0x241B17, 0x8A683C, 6)},
      {"military/vice/title", 260, 46, caption("副将助阵", 32, 8)},
      {"military/vice/titleBg", 340, 36, ribbon(0x7E2418, 0.95)},
      {"military/vice/line1", 500, 3, divider()},
      {"military/vice/title1", 220, 36, caption("上阵武将", 25, 4)},
      {"military/vice/title2", 220, 36, caption("武将联携", 25, 4)},
      {"military/vice/nameBg", 108, 26, ribbon(0x0E0907, 0.85)},
      {"military/vice/noneTitle", 80, 26, caption("未上阵", 20, 0)},
      {"military/vice/result", 170, 54, button("查看联携", Look::red, 23)},
      {"military/vice/back", 170, 54, button("返回武将", Look::jade, 23)},
  });
  // clang-format on
  for (int family = 1; family <= Curves::families; ++family) {
    // The id in the name comes from `Curves::troopId` and the number of studs from `Curves::tier`,
    // so both follow the tables. These pictures lie under common/troop and not in the roster's own
    // atlas.
    for (const int kind : Curves::troopKinds) {
      const std::string troop = std::to_string(Curves::troopId(family, kind));
      all.push_back({"common/troop/icon_Troop_" + troop, 64, 76, risen(family, Curves::tier(kind))});
    }
  }
}

// In the loop at the end the first pair alone names its type; the rest are plain braces that take
// it over. The tab's key ends the picture's name, so weapon gives changeEquip/title_weapon.
void addPickers(UiPictures& all) {
  // clang-format off
  all.insert(all.end(), {
      {"changeHero/label_TitleChangeHero", 180, 38, caption("选择武将", 27)},
      {"changeHero/changeBtn", 150, 52, button("上 阵", Look::red, 25)},

      {"changeEquip/dressEquipTitle", 180, 42, caption("更换装备", 30)},
      {"changeEquip/none", 160, 50, caption("暂无装备", 26)},
      {"changeEquip/dressBtn", 150, 54, button("穿 戴", Look::red, 25)},
      {"changeEquip/forgeBtn", 150, 54, button("强 化", Look::jade, 25)},
      {"changeEquip/bookBtn", 150, 52, button("装备图鉴", Look::plain, 23)},
      {"changeEquip/refiningBtn", 150, 52, button("装备炼化", Look::plain, 23)},
  });
  // clang-format on
  for (const auto& [tab, name] : {std::pair{"weapon", "武器"},
                                  {"armor", "防具"},
                                  {"ride", "坐骑"},
                                  {"arts", "饰品"},
                                  {"book", "兵书"},
                                  {"treasure", "宝物"}})
    all.push_back({std::string("changeEquip/title_") + tab, 80, 36, caption(name, 26)});
}

void addHeroPage(UiPictures& all) {
  // A change to the shared set shows on both pages. The buttons below are listed apart from the
  // roster's, as their height, some colours and the name of one differ.
  addHero(all, "heroInfo");
  // clang-format off
  all.insert(all.end(), {
      {"heroInfo/heroInfoTitle", 180, 38, caption("武将信息", 27)},
      {"heroInfo/heroBg", 512, 450, stage},
      {"heroInfo/btn/upStarBtn", 150, 52, button("升 星", Look::jade, 23)},
      {"heroInfo/btn/upQualityBtn", 150, 52, button("主角升品", Look::jade, 23)},
      {"heroInfo/btn/advanceBtn", 150, 52, button("进 阶", Look::jade, 23)},
      {"heroInfo/btn/UpGradeBtn", 150, 52, button("升 级", Look::red, 23)},
      {"heroInfo/btn/troopBtn", 150, 52, button("兵种进阶", Look::jade, 23)},
  });
  // clang-format on
}

void addMansion(UiPictures& all) {
  // clang-format off
  all.insert(all.end(), {
      {"heroHome/title_heroHome", 160, 42, caption("武将府", 30)},
      {"heroHome/title/wordWJF", 100, 36, caption("武 将", 26)},
      {"heroHome/title/wordJHT", 100, 36, caption("将 魂", 26)},
      {"heroHome/title/wordCS", 100, 36, caption("炼 化", 26)},
      {"heroHome/title/wordTJ", 100, 36, caption("图 鉴", 26)},
      {"heroHome/title/wordWJCS", 100, 36, caption("重 生", 26)},
      {"heroHome/soul/icon_NoCollect", 124, 66, stamp("未集齐", 0x6A5A50)},
      {"heroHome/commonBtn", 120, 52, button("招 募", Look::red, 24)},
      {"heroHome/refiningBtn", 150, 52, button("炼 化", Look::red, 25)},
      {"heroHome/rebornBtn", 150, 52, button("重 生", Look::red, 25)},
  });
  // clang-format on
  constexpr struct {
    const char *folder, *title, *price;
  } reborns[] = {{"hero", "武将重生", "950"}, {"equip", "装备重练", "450"}, {"troop", "兵种重置", "450"}};
  for (const auto& [folder, title, price] : reborns) {
    // The first entry gives rebornAlert/hero/ and a button that reads 950 and then the fixed
    // words. okBtn and noneBtn carry the same words and differ only in look, so the price is
    // changed in one place.
    const std::string path = std::string("rebornAlert/") + folder + "/", words = std::string(price) + "钻石确定";
    all.push_back({path + "title", 180, 38, caption(title, 27)});
    all.push_back({path + "okBtn", 220, 56, button(words, Look::red, 23)});
    all.push_back({path + "noneBtn", 220, 56, button(words, Look::plain, 23)});
  }
}
}  // namespace

UiPictures heroWindowPictures() {
  // The list goes by reference and is only added to, so the order of the calls sets just the order
  // of the entries.
  UiPictures all;
  addRoster(all);
  addPickers(all);
  addHeroPage(all);
  addMansion(all);
  return all;
}
