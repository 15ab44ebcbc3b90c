#include "sample/art/Arms.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Icons.h"
#include "sample/art/Scenery.h"
#include "sample/art/Smithy.h"
#include "sample/art/Town.h"

// Treasury, shop and forge of the alliance.
namespace {
constexpr Colour deepGreen = mix(Accent::alliance, ink::black, 0.5);

Draw heading(const char* words) {
  return [=](Canvas& c) {
    ribbon(deepGreen, 0.95)(c);
    lettering(c, words, 23, 74, c.height() / 2.0, silk::gold, 2);
  };
}

void treasury(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 5).fill(Paint(Paint::radial, {{0, 0x9AAE7A}, {0.65, 0x4A5E3E}, {1, 0x1C2418}}));
  c.place({.x = w / 2 * -0.75, .y = h * -0.75, .scale = 1.75}, [&] { town::storage(c, 3); });
}

void cover(Canvas& c) { c.box(0, 0, c.width(), c.height(), 5).fill(Colour(0x0C0A08, 0.72)); }

// A smithy by night: the fire glows on the right, where the piece stands.
void tile(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(1, 1, w - 2, h - 2, 8).clipped([&] {
    c.box(0, 0, w, h).fill(across({{0, 0x2A201C}, {0.5, 0x3A2418}, {1, 0x5E3018}}));
    light(c, w - 106, h - 30, 150, glow::fire, 0.75);
  });
  emboss(c, bronzeMetal, 1.3, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3); });
}

Draw onAnvil(const std::function<void(Canvas&)>& thing) {
  return [=](Canvas& c) {
    const float m = c.width() / 2.f, foot = c.height() - 8.f;
    c.lines({{m - 62, foot - 34},
             {m + 46, foot - 34},
             {m + 70, foot - 26},
             {m + 40, foot - 16},
             {m + 20, foot - 12},
             {m + 30, foot},
             {m - 30, foot},
             {m - 20, foot - 12},
             {m - 44, foot - 18}})
        .fill(down(0xFFB060, 0x4A4A54, 0x22242A))
        .stroke(0x14100E, 2.4);
    light(c, m, foot - 44, 74, glow::fire, 0.55);
    lift(c, {.x = m - 44.0, .y = 12, .scale = 0.88}, 3, thing);
  };
}

std::function<void(Canvas&)> sword() {
  return [](Canvas& c) { c.place({.x = 29, .y = 71, .scale = 0.66, .turn = 45}, [&] { arms::sabre(c, {}); }); };
}

Draw arrowHead(bool right) {
  return [right](Canvas& c) {
    const float w = c.width(), h = c.height(), tip = right ? w - 3 : 3, back = right ? 6 : w - 6;
    c.lines({{back, 4}, {tip, h / 2}, {back, h - 4}}).stroke(0x1A100C, 5).fill(down(bronze::shine, bronze::mid));
  };
}

Draw step(const char* sign) { return button(sign, Look::plain, 28); }
}  // namespace

UiPictures treasuryPictures() {
  return {{"allianceStorage/title_storage", 170, 42, windowTitle("银 库")},
          {"allianceStorage/alliance_given", 600, 36, heading("联盟捐献")},
          {"allianceStorage/alliance_salary", 600, 36, heading("联盟俸禄")},
          {"allianceStorage/alliance_build", 274, 204, treasury},
          {"allianceStorage/btn_less", 40, 40, step("－")},
          {"allianceStorage/btn_more", 40, 40, step("＋")},
          {"allianceStorage/btn_exchange", 160, 54, button("捐 献", Look::red, 25)},
          {"allianceStorage/btn_get", 160, 54, button("领 取", Look::jade, 25)},
          {"allianceStorage/btn_geted", 160, 54, button("已领取", Look::plain, 25)}};
}

UiPictures allianceShopPictures() {
  return {{"allianceShop/wordQZG", 180, 42, windowTitle("奇珍阁")},
          {"allianceShop/btn_exchange", 112, 46, button("兑 换", Look::red, 22)},
          {"allianceShop/blackMask", 24, 24, cover},
          {"allianceShop/noticeBG", 280, 42, ribbon(0x0E0907, 0.9)},
          {"allianceShopNotice/notice", 160, 40, caption("获取贡献", 27)},
          {"allianceShopNotice/btn_donateSoldier", 180, 54, button("支援盟友", Look::jade, 24)},
          {"allianceShopNotice/btn_treasury", 180, 54, button("银库捐献", Look::red, 24)}};
}

UiPictures forgePictures() {
  UiPictures all{
      {"furnace/title", 180, 42, windowTitle("天工炉")},
      {"furnace/topBg", 900, 40, ribbon(deepGreen, 0.95)},
      {"furnace/itemBg", 404, 143, tile},
      {"furnaceForging/topBg", 900, 36, ribbon(deepGreen, 0.95)},
      {"furnaceForging/itemBg", 217, 176,
       [](Canvas& c) {
         c.box(0, 0, c.width(), c.height(), 4).fill(Paint(Paint::radial, {{0, 0x8A4A22}, {0.6, 0x42261A}, {1, 0x1E1612}}));
       }},
      {"furnaceForging/leftArrow", 30, 44, arrowHead(false)},
      {"furnaceForging/rightArrow", 30, 44, arrowHead(true)},
      {"furnaceForging/forgeBtn", 150, 52, button("锻 造", Look::red, 25)},
      {"furnaceForging/fullLevelBtn", 150, 52, button("已满级", Look::plain, 25)}};
  const struct {
    int picture;
    const char* words;
    std::function<void(Canvas&)> thing;
  } groups[] = {{1, "兵 书", [](Canvas& c) { gear::book(c, "兵", 0x2C4A78, true); }},
                {2, "宝 物", gear::seal},
                {3, "防 具", [](Canvas& c) { gear::armour(c, {goldMetal, lacquer::red}, gear::Plates::beast); }},
                {4, "武 器", sword()},
                {5, "饰 品", [](Canvas& c) { gear::pendant(c, jadeMetal, lacquer::vermilion, ""); }},
                {6, "坐 骑", [](Canvas& c) { gear::horse(c, {0xB8402A, 0x5A1A14}); }}};
  for (const auto& [picture, words, thing] : groups) {
    const std::string number = std::to_string(picture);
    all.push_back({"furnace/title_" + number, 140, 52, caption(words, 34)});
    all.push_back({"furnace/image_" + number, 200, 139, onAnvil(thing)});
    all.push_back({"furnaceForging/title_" + number, 180, 42, windowTitle(words)});
  }
  return all;
}
