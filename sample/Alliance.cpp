#include "sample/Scenes.h"
#include "sample/art/ChatFaces.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Icons.h"
#include "sample/art/Scenery.h"
#include "sample/art/Smithy.h"
#include "sample/art/Town.h"

// The alliance's window with its pages, the calls for support and the council hall.
namespace {
constexpr Colour green = Accent::alliance, deepGreen = mix(Accent::alliance, ink::black, 0.5);

// A dark slip of silk, hemmed in the alliance's green.
void head(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 6).fill(down(0x24301F, 0x161B14)).stroke(deepGreen, 2);
  c.box(0, 0, w, 3, 1).fill(green);
}

// A head and shoulders, crowned as the post is.
Draw post(const Colour& cloth, bool crowned) {
  return [=](Canvas& c) {
    c.oval(15, 27, 11, 8).clipped([&] { c.box(0, 17, 30, 11).fill(slanted(mix(cloth, silk::white, 0.2), cloth)); });
    c.disc(15, 12, 6).fill(0xE8C09A).stroke(0x2A1A12, 1.2);
    if (crowned)
      c.lines({{8, 8}, {8, 1}, {12, 5}, {15, 1}, {18, 5}, {22, 1}, {22, 8}}).fill(sheen(goldMetal)).stroke(0x3A2410, 1);
  };
}

// Where an alliance is sworn: banners and fires before the hills at dawn.
void founding(Canvas& c) {
  const double w = c.width(), h = c.height();
  sky(c, 0x14261F, 0x2F4A38, 0x9A8A5A, h * 0.62);
  mountains(c, {.base = h * 0.5, .rise = 80, .width = 210, .colour = 0x2C4A3C, .mist = 0x8A8A62, .fade = 120, .seed = 4});
  drift(c, h * 0.55, 70, Colour(0xC8C8A0, 0.35), 6);
  mountains(c, {.base = h * 0.74, .rise = 50, .width = 330, .colour = 0x1B2E22, .mist = 0x2E3E2A, .fade = 160, .seed = 9});
  for (const double x : {34.0, w - 34}) {
    banner(c, x, h - 60, 260, "盟", x < w / 2 ? green : lacquer::red, x < w / 2 ? 1 : -1, 3);
    light(c, x, h - 60, 130, glow::fire, 0.4);
    flame(c, x, h - 34, 34, 5);
  }
  c.box(152, 8, w - 304, h - 16, 10).fill(Colour(0x0E1210, 0.72)).stroke(Colour(0x7A9A62, 0.5), 1.5);
  vignette(c, 0.5);
}

void card(Canvas& c) {
  const double w = c.width(), h = c.height();
  panel(0x1E1613, bronze::dark, 8)(c);
  c.box(5, 5, w - 10, 46, 6).fill(down(green, deepGreen));
  c.box(5, 52, w - 10, 206).fill(Paint(Paint::radial, {{0, 0x9AAE7A}, {0.65, 0x4A5E3E}, {1, 0x1C2418}}));
  for (const double y : {51.0, 258.0, 374.0})
    c.box(5, y, w - 10, 1.4).fill(across({{0, bronze::dark}, {0.5, bronze::light}, {1, bronze::dark}}));
  emboss(c, bronzeMetal, 1.3, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3); });
}

// The city's building, larger: it stands at the picture's foot, in its middle.
Draw building(void (*draw)(Canvas&, int), int stage, double scale) {
  return [=](Canvas& c) {
    c.place({.x = c.width() / 2.0 * (1 - scale), .y = c.height() * (1 - scale), .scale = scale}, [&] { draw(c, stage); });
  };
}

// The beam from which the cards hang.
void lintel(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(3, 2, w - 6, h - 6, 4).fill(down(mix(green, silk::white, 0.12), deepGreen));
  emboss(c, bronzeMetal, 1, [&](Canvas& rim) {
    rim.box(3, 2, w - 6, h - 6, 4).stroke(ink::black, 2);
    for (double x = 24; x < w; x += 65.5) rim.disc(x, h / 2 - 1, 3).fill(ink::black);
  });
}

void closed(Canvas& c) {
  lift(c, {.scale = c.width() / 100.0}, 4, [](Canvas& lock) {
    lock.box(30, 12, 40, 50, 20).stroke(0x1E1418, 15).stroke(0x8A949C, 10);
    lock.box(18, 40, 64, 48, 7).fill(slanted(0xE8B86A, 0x5A3414)).stroke(0x1E1418, 3.4);
    lock.disc(50, 58, 7.5).fill(0x1E1418).box(47, 58, 6, 17, 2).fill(0x1E1418);
  });
}

Draw dot(bool lit) {
  return [lit](Canvas& c) {
    c.disc(10, 10, 7).fill(lit ? round(0xFFF3C0, 0xD8902A) : round(0x4A4038, 0x241C18)).stroke(bronze::dark, 1.6);
  };
}

void info(Canvas& c) {
  const double m = c.width() / 2.0;
  c.disc(m, m, m - 3).fill(slanted(0x4C8AB0, 0x16364E));
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.disc(m, m, m - 3).stroke(ink::black, 3.4); });
  lettering(c, "i", m * 1.3, m, m - 1, 0xFFF6DC);
}
}  // namespace

UiPictures alliancePictures() {
  UiPictures all = inputRowPictures("alliance");
  all.insert(all.end(), {{"alliance/title", 150, 40, windowTitle("联 盟")},
                         {"alliance/wordJRLM", 116, 36, caption("加入联盟", 24, 1)},
                         {"alliance/wordSSLM", 116, 36, caption("搜索联盟", 24, 1)},
                         {"alliance/wordCJLM", 116, 36, caption("创建联盟", 24, 1)},
                         {"alliance/wordWDLM", 116, 36, caption("我的联盟", 24, 1)},
                         {"alliance/wordLMLT", 116, 36, caption("联盟留言", 24, 1)},
                         {"alliance/wordGXPH", 116, 36, caption("贡献排行", 24, 1)},
                         {"alliance/allianceTitleBg", 40, 40, head},
                         {"alliance/banner_bg", 40, 38, ribbon(deepGreen, 0.95)},
                         {"alliance/tattoo_bg", 240, 240, tattoo("盟", mix(green, silk::white, 0.25))},
                         {"alliance/founding", 916, 505, founding},
                         {"alliance/tabBtn_up", 138, 54, tab(false)},
                         {"alliance/tabBtn_down", 138, 54, tab(true)},
                         {"alliance/medalImage", 40, 40, icon("medal")},
                         {"alliance/btn_setting", 128, 38, button("设 置", Look::plain, 19)},
                         {"alliance/btn_quit", 128, 38, button("退 出", Look::plain, 19)},
                         {"alliance/btn_zjjoin", 140, 56, button("申请加入", Look::red, 23)},
                         {"alliance/btn_search", 140, 54, button("搜 索", Look::red, 25)},
                         {"alliance/btn_creat", 160, 58, button("创 建", Look::red, 27)},
                         {"alliance/btn_Support", 116, 46, button("支 援", Look::red, 22)},
                         {"alliance/leaderIcon", 30, 30, post(0x9C2A1C, true)},
                         {"alliance/leader2Icon", 30, 30, post(0x274A66, true)},
                         {"alliance/peopleIcon", 30, 30, post(0x4A7A3A, false)},
                         {"allianceMySetting/winTitle_setting", 160, 40, caption("联盟设置", 28)},
                         {"allianceMySetting/btn_saveSetting", 160, 58, button("保 存", Look::red, 26)},
                         {"allianceSupportAsk/supportTitle", 160, 40, caption("请求支援", 28)},
                         {"allianceSupportCard/chooseZYWJTitle", 220, 42, caption("选择支援武将", 28)},
                         {"allianceSupportCard/btn_confirm", 150, 54, button("派 遣", Look::red, 25)}});
  return all;
}

UiPictures councilPictures() {
  UiPictures all{{"discuss/title", 170, 40, windowTitle("议事厅")},
                 {"discuss/itemBg", 275, 455, card},
                 {"discuss/arrow", 44, 60, arrow(40)},
                 {"discuss/assetsBg", 175, 40, plate(0x1C1411)},
                 {"discuss/noneOpen", 150, 150, closed},
                 {"discuss/infoBtn", 40, 40, info},
                 {"discuss/topBg", 834, 20, lintel},
                 {"discuss/rot1", 20, 20, dot(false)},
                 {"discuss/rot2", 20, 20, dot(true)},
                 {"discuss/upLevBtn", 150, 54, button("升 级", Look::red, 25)},
                 {"discuss/fullLevelBtn", 150, 54, button("已满级", Look::plain, 25)}};
  const struct {
    int id;
    const char* name;
    void (*draw)(Canvas&, int);
    double scale;
  } buildings[] = {{100, "议事厅", town::alliance, 1.34}, {101, "银库", town::storage, 1.6}, {102, "兵营", town::barracks, 1.2},
                   {103, "军备所", town::arsenal, 1.12},  {104, "锻造所", town::forge, 1},   {105, "奇珍阁", town::market, 1.45}};
  for (const auto& [id, name, draw, scale] : buildings) {
    all.push_back({"discuss/buildTitle/title_" + std::to_string(id), 180, 40, caption(name, 27)});
    for (int stage = 1; stage <= 3; ++stage)
      all.push_back({"discuss/build_" + std::to_string(10 * id + stage), 251, 190, building(draw, stage, scale)});
  }
  return all;
}
