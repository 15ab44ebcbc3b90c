/*
 * Draws the furniture of the main screen and lists it by picture name and size. Round icons share
 * one construction: medallion paints the disc, the ring and the thing on it, hudIcon adds a name
 * below, and childIcon leaves the name to a picture of its own. Panels, bars and plates have their
 * own functions, which paint from back to front, so the order of their calls decides what covers
 * what. hudPictures joins a fixed list with entries made from small tables; the functions in it
 * draw only when they are given a canvas.
 */
#include "sample/Scenes.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Icons.h"
#include "sample/art/Portrait.h"
#include "sample/art/Stag.h"

namespace {
using Thing = std::function<void(Canvas&)>;
}  // namespace

// A thing on a lacquered disc in a bronze ring.
void medallion(Canvas& c, double x, double y, double radius, const Colour& field, const Draw& thing) {
  // This separate canvas only lends its shape to the shadow, which is cast first so that the disc
  // painted next covers all but its lower edge.
  Canvas disc = c.blank();
  disc.disc(x, y, radius).fill(ink::black);
  c.shadow(disc, 0, 3, 3, Colour(0x000000, 0.5));
  c.disc(x, y, radius - 1)
      .fill(Paint(Paint::radial, {{0, mix(field, silk::cream, 0.45)}, {0.6, field}, {1, mix(field, ink::black, 0.65)}}));
  c.oval(x, y - radius * 0.45, radius * 0.72, radius * 0.42).fill(down(Colour(0xFFFFFF, 0.28), Colour(0xFFFFFF, 0.02)));
  // The ring is a stroke 4.4 wide centred 2.4 inside the radius, so it reaches from radius - 4.6
  // to radius - 0.2: it hides the edge of the fill and stays within the medallion.
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) { rim.disc(x, y, radius - 2.4).stroke(ink::black, 4.4); });
  // About the side of the largest square that fits in the circle, the radius times the root of 2.
  // Things are drawn in a square of 100 units, so a radius of 50 gives a side of 71 and a scale of
  // 0.71.
  const double side = radius * 1.42;
  lift(c, {.x = x - side / 2, .y = y - side / 2 - 1, .scale = side / 100}, 2, thing);
}

Draw hudIcon(const std::string& name, const Colour& field, const Draw& thing) {
  // Captures copies, since the name, colour and thing often belong to a table that is gone by the
  // time the icon is drawn.
  return [=](Canvas& c) {
    // The smaller of the two limits wins, so the disc fits in both directions. At 86 by 90 both
    // give 39; at 86 by 84 the height allows only 36. The lettering grows with the radius.
    const double w = c.width(), h = c.height(), radius = std::min(w / 2 - 4, h / 2 - 6), size = radius * 0.56;
    medallion(c, w / 2, radius + 3, radius, field, thing);
    // Written after the medallion because it overlaps its foot: at 86 by 90 the disc ends at 81
    // and the name is placed at about 76.5.
    lettering(c, name, size, w / 2, h - size * 0.62, down(0xFFFFFF, 0xFFDF8C), 1);
  };
}

namespace {
Draw childIcon(const Colour& field, const Thing& thing) {
  // The radius follows the width alone, so the picture must not be lower than it is wide. At 104
  // by 120 it is 48, which leaves 12 free above and below.
  return [=](Canvas& c) { medallion(c, c.width() / 2.0, c.height() / 2.0, c.width() / 2.0 - 4, field, thing); };
}

// The level's digits stand at its right end.
void vipPlate(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(3, 6, w - 6, h - 12, 12).fill(down(0xC8452B, 0x5A120C));
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) { rim.box(3, 6, w - 6, h - 12, 12).stroke(ink::black, 3.6); });
  c.box(8, 9, w - 16, h * 0.26, 6).fill(Colour(0xFFF0D0, 0.2));
  lettering(c, "VIP", 28, 37, h / 2, Paint(Paint::linear, {{0.1, 0xFFFBE0}, {0.5, 0xFFD070}, {0.9, 0xD0762A}}), 1);
}

// The inner disc is 1.6 smaller, which leaves a pale ring. All measures are fixed for a picture of
// 28 by 28.
void badge(Canvas& c) { c.disc(14, 14, 13).fill(0xFFF0D0).disc(14, 14, 11.4).fill(down(0xF8604A, 0xB01E16)); }

// The truce's shield and a plate for its countdown.
void truce(Canvas& c) {
  // The plate runs from 28 to 152 in a picture 156 wide, so its middle is the 90 at which the
  // title stands. The shield comes last and covers the plate's left end.
  c.box(28, 24, c.width() - 32, 30, 9).fill(Colour(0x14100E, 0.86)).stroke(bronze::light, 1.8);
  lettering(c, "免 战", 16, 90, 12, 0xFFF0C0, 1);
  lift(c, {.scale = (c.height() - 4) / 100.0}, 2, emblem::shield);
}

// The lord's corner: a socket for the portrait, lines for name, power and prestige, a plate for the level.
void lordPanel(Canvas& c) {
  const double w = c.width();
  // One outline serves the shadow, the fill and the rim, so they cannot drift apart; returning the
  // canvas lets a fill or stroke follow directly.
  const auto body = [&](Canvas& to) -> Canvas& { return to.box(40, 6, w - 44, 92, 12); };
  Canvas base = c.blank();
  body(base).fill(ink::black);
  c.shadow(base, 0, 3, 3);
  body(c).fill(across({{0, 0x5A1A12}, {0.4, 0x33140F}, {1, 0x1C100D}}));
  c.box(92, 9, w - 100, 26, 8).fill(across({{0, 0x9C2A1C}, {1, Colour(0x9C2A1C, 0)}}));
  for (const double y : {38.0, 67.0}) c.box(126, y, w - 138, 25, 7).fill(Colour(0x0A0605, 0.75)).stroke(Colour(0x8A683C, 0.7), 1);
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) {
    body(rim).stroke(ink::black, 3);
    rim.place({.x = w - 9, .y = 11, .mirror = true}, [&] { cornerFret(rim, 15); });
  });
  // The socket goes over the finished left end of the panel, and the level plate then goes over
  // the ring's lower edge; both are centred on x = 48.
  c.disc(48, 48, 47).fill(0x17100E);
  emboss(c, goldMetal, 2, [&](Canvas& rim) { rim.disc(48, 48, 45).stroke(ink::black, 5); });
  c.box(18, 88, 60, 21, 8).fill(down(0x8E2718, 0x3A0E0A)).stroke(0xE0BE78, 2);
}

Draw lordFace(int hero) {
  return [=](Canvas& c) {
    const double m = c.width() / 2.0;
    Canvas face = c.blank();
    // The face is painted on its own canvas, then put through a round clip; the ring follows last
    // and covers the cut edge. heroOf runs only at drawing time, so a wrong number shows up there
    // and not when the list is made.
    drawFace(face, heroOf(hero));
    c.disc(m, m, m - 2).clipped([&] { c.put(face); });
    c.disc(m, m, m - 2).stroke(0x120A08, 3).stroke(bronze::light, 1.6);
  };
}

void resourceBar(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 1, w, h - 2, h / 2 - 1).fill(down(bronze::light, bronze::dark));
  c.box(1.6, 2.6, w - 3.2, h - 5.2, h / 2 - 2).fill(down(0x0C0806, 0x2C211B));
}

void resourceFill(Canvas& c) {  // its ends are as round as those of the bar
  const double w = c.width(), h = c.height();
  // The clip rounds the ends by half the height: at 26 by 24 the corners of 12 leave just 2 of
  // straight edge.
  c.box(0, 0, w, h, h / 2).clipped([&] { filling(0xE8B04A, 0x8A4A18)(c); });
}
}  // namespace

UiPictures hudPictures() {
  const Colour red = 0x9C2A1C, blue = 0x274A66, jade = 0x2C5A50, violet = 0x5A3A7A, umber = 0x6A4426, slate = 0x3A4450;
  const Thing spoils = [](Canvas& c) { gear::horse(c, {0xB06A34, 0x3A1E12}); };
  // The inner function copies the hide, as the reference it came by ends with this call.
  const auto beast = [](const Colour& hide) -> Thing { return [hide](Canvas& c) { emblem::monster(c, hide); }; };

  UiPictures all{
      {"common/main/bar_bg_role", 256, 112, lordPanel},
      {"common/main/dao", 32, 32, icon("fight")},
      {"common/main/resource_bg", 180, 32, resourceBar},
      {"common/main/bar_coin", 26, 24, resourceFill},
      {"common/main/btn_charge", 62, 36, button("充值", Look::red, 18)},
      {"common/main/icon_Mark", 28, 28, badge},
      {"common/main/icon_MianZhan", 156, 58, truce},
      {"common/main/mainIcon/txtBg", 84, 20, ribbon(0x120C0A, 0.85)},
      {"common/main/mainIcon/icon_Vip", 104, 50, vipPlate},
      {"common/main/childrenTitle/zhengba_title", 120, 40, caption("争 霸", 28)},
      {"common/main/childrenTitle/daily_title", 120, 40, caption("日 常", 28)},
  };
  // Width and height come last and have defaults, so a row names them only where it differs. A
  // single number is the width: icon_Mall becomes 100 by 90.
  const struct {
    const char *picture, *name;
    Colour field;
    Thing thing;
    int width = 86, height = 90;
  } icons[] = {
      {"icon_Activity", "福利", red, emblem::gift},          {"icon_Career", "官职", blue, emblem::officialHat},
      {"icon_Achieve", "成就", jade, gear::tripod},          {"weekly_Reward", "签到", jade, emblem::calendar},
      {"icon_vitality", "活跃", violet, emblem::torch},      {"icon_worldBoss_time", "护国", slate, emblem::warBanner, 86, 84},
      {"icon_Chat", "聊天", jade, emblem::talk, 70, 68},     {"icon_Task", "任务", umber, iconSign("exp")},
      {"icon_Build", "建筑", blue, emblem::house},           {"icon_Mail", "邮件", blue, emblem::letter, 86, 76},
      {"icon_Daily", "日常", violet, emblem::lantern},       {"icon_Mall", "商城", umber, emblem::purse, 100},
      {"icon_Store", "商城", umber, emblem::purse},          {"icon_battle", "征战", red, iconSign("fight"), 100, 104},
      {"icon_Rank", "排行", slate, emblem::laurels},         {"icon_Army", "部队", blue, iconSign("barracks")},
      {"icon_ZhengBa", "争霸", red, emblem::crown},          {"icon_LveDuo", "掠夺", umber, spoils},
      {"btn_chargeFirst", "首充", violet, iconSign("gold")}, {"icon_friends", "好友", jade, emblem::friends, 86, 76},
      {"icon_festivalBoss1", "年兽", red, beast(0xD8392B)},  {"icon_festivalBoss2", "妖兽", blue, beast(0x3E8AC4)},
      {"icon_festivalBoss3", "魔兽", jade, beast(0x4A9A5A)},
  };
  for (const auto& [picture, name, field, thing, width, height] : icons)
    all.push_back({std::string("common/main/mainIcon/") + picture, width, height, hudIcon(name, field, thing)});

  const struct {
    const char *picture, *name;
    Colour field;
    Thing thing;
  } children[] = {
      {"strive", "逐鹿", red, emblem::stag},
      {"snatch", "夺宝", violet, [](Canvas& c) { gear::casket(c, goldMetal); }},
      {"through", "过关斩将", umber, spoils},
      {"worldBoss", "护国之战", slate, emblem::warBanner},
      {"climbTower", "千层塔", blue, emblem::tower},
      {"heroStory", "名将传", jade, [](Canvas& c) { gear::book(c, "名将", lacquer::red, false); }},
      {"bronzeStage", "铜雀台", violet, emblem::terrace},
      {"clanBattle", "盟战", red, iconSign("alliance")},
      {"dailyReward", "日常事务", blue, emblem::brush},
      {"explore", "探险", jade, gear::compass},
  };
  // Each row yields two pictures, the disc and its caption: "strive" gives icon_strive and
  // strive_Txt.
  for (const auto& [picture, name, field, thing] : children) {
    const std::string folder = "common/main/childrenIcon/";
    all.push_back({folder + "icon_" + picture, 104, 120, childIcon(field, thing)});
    all.push_back({folder + picture + "_Txt", 140, 30, caption(name, 23, 1)});
  }
  // The first pair fixes the type for the others. The numbers must be rows that heroOf can find.
  for (const auto& [portrait, hero] : {std::pair{"1", 19100}, {"2", 19200}, {"3", 10050}, {"4", 10027}})
    all.push_back({std::string("common/portrait/icon_head") + portrait, 84, 84, lordFace(hero)});
  return all;
}
