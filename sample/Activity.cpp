/*
 * Draws the pictures of the activity panels in code and lists them with name, width and height in
 * activityPictures(). Some functions draw straight onto the canvas they get; heading(),
 * tabGround() and sign() instead return a drawing that keeps its own copies of their arguments,
 * since it runs after they have returned. Most take their measures from the canvas, but several
 * also hold fixed numbers that suit the size in the list, so the two have to change together.
 */
#include "sample/Scenes.h"
#include "sample/art/Buildings.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Icons.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

// The activities: a street of lanterns, and gifts.
namespace {
constexpr Colour accent = 0xD0522E;
// How many num_ pictures the list gets, from num_1 on.
constexpr int vipLevels = 12;

// Houses in the dark along the upper edge, and lanterns on strings before them; the ground below stays calm.
void street(Canvas& c) {
  // The height about which the houses stand; the fade that hides their feet is measured from it
  // too.
  const double w = c.width(), h = c.height(), eaves = 36;
  c.box(0, 0, w, h, 6).fill(Paint(Paint::linear, {{0, 0x4A1E16}, {0.11, 0x2C1712}, {0.2, 0x1D1310}, {1, 0x17100E}}));
  // Houses, strings and the ground all run over the edges, and the clip trims them to the panel's
  // round corners.
  c.box(1, 1, w - 2, h - 2, 6).clipped([&] {
    Dice dice(4);
    // The step is less than the narrowest house, 78, so the row closes without gaps. It starts
    // left of the panel and ends right of it, so that no edge cuts the row short.
    for (double x = -20; x < w + 40; x += 74) {
      // The dice are thrown in this order, width, height, foot; another order or one more throw
      // changes every house after it.
      const double wide = dice.between(78, 104), high = dice.between(15, 24), foot = eaves + dice.between(-7, 3);
      c.box(x - wide * 0.38, foot, wide * 0.76, 20).fill(0x24130F);
      // Four windows, reaching from -0.3 to 0.285 of the width, inside a wall that goes from -0.38
      // to 0.38. A throw of 0 leaves one dark.
      for (int i = 0; i < 4; ++i)
        if (dice.below(3))
          c.box(x - wide * 0.3 + i * wide * 0.165, foot + 4, wide * 0.09, 8).fill(Colour(0xFFB85A, dice.between(0.35, 0.8)));
      roof(c, x, foot, wide, high, 0x3A241F);
    }
    // The walls end between 49 and 59. This fades them out from 44 to 58, and the next box covers
    // the rest, so their lower edges don't show.
    c.box(0, eaves + 8, w, 14).fill(down(Colour(0x1D1310, 0), Colour(0x1D1310, 1)));
    c.box(0, eaves + 22, w, h).fill(down(0x1D1310, 0x17100E));
    // The same string and lanterns twice, the second time mirrored from the right edge, so a
    // change to one side is a change to both.
    for (const bool right : {false, true})
      c.place({.x = right ? w : 0, .mirror = right}, [&] {
        // Begins at -10, outside the clip, so the string seems to come from beyond the panel.
        c.curve({{-10, 4}, {70, 17}, {150, 5}}, false).stroke(Colour(0x8A5A34, 0.8), 1.4);
        for (const auto& [x, y, size] :
             {std::tuple{22.0, 25.0, 10.0}, {62.0, 33.0, 13.0}, {104.0, 28.0, 11.0}, {138.0, 20.0, 8.0}})
          lantern(c, x, y, size);
      });
  });
  // After the clip and over everything. A stroke of 2.6 around 1.4 reaches from 0.1 to 2.7, so the
  // canvas doesn't cut it.
  emboss(c, bronzeMetal, 1.1, [&](Canvas& rim) { rim.box(1.4, 1.4, w - 2.8, h - 2.8, 6).stroke(ink::black, 2.6); });
}

// The sign of the icon that leads here, and the words.
Draw heading(const std::string& words, const Draw& sign) {
  return [=](Canvas& c) {
    // Centres sign and words as one: 34 for the sign and 8 between them make the 42. With words 78
    // wide on 200, left is 40, the sign ends at 74 and the words go from 82 to 160. Size and
    // spacing must be those given to lettering() below.
    const double size = 29, wide = textWidth(words, Font::title, size, 2), left = (c.width() - wide - 42) / 2;
    // Signs are drawn at 100 by 100 and then scaled by 0.34 to the 34 counted above.
    Canvas drawn(100, 100);
    sign(drawn);
    c.place({.x = left, .y = (c.height() - 34) / 2.0, .scale = 0.34}, [&] { c.put(drawn); });
    lettering(c, words, size, left + 42 + wide / 2, c.height() / 2.0, gilded(), 2);
  };
}

Draw tabGround(bool chosen) {
  return [chosen](Canvas& c) {
    // Both states share every measure and differ only in colours and metal, so a tab doesn't jump
    // when it is chosen.
    const double w = c.width(), h = c.height();
    c.box(2, 2, w - 4, h - 4, 8).fill(chosen ? down(0xB8452A, 0x8E2718, 0x54150E) : down(0x46302A, 0x33231C, 0x241813));
    // A gloss over the upper part: 20.8 high on a tab of 60.
    c.box(5, 4, w - 10, (h - 8) * 0.4, 6).fill(down(Colour(0xFFE8C8, chosen ? 0.22 : 0.1), Colour(0xFFE8C8, 0.01)));
    emboss(c, chosen ? goldMetal : bronzeMetal, 1.3,
           [&](Canvas& rim) { rim.box(2.6, 2.6, w - 5.2, h - 5.2, 8).stroke(ink::black, 3); });
  };
}

void headings(Canvas& c) {
  c.box(0, 0, c.width(), c.height(), 4).fill(down(mix(accent, ink::black, 0.55), mix(accent, ink::black, 0.72)));
  c.box(1, c.height() - 2, c.width() - 2, 1.4).fill(Colour(0xE0A63C, 0.8));
}

// Out of its depth comes light, and what one hopes for.
void treasure(Canvas& c) {
  const double w = c.width(), h = c.height();
  // Fades to nothing at its rim, so the glow has no visible border.
  c.oval(w / 2, h * 0.52, w * 0.49, h * 0.47).fill(round(Colour(0xFFB04A, 0.75), Colour(0xD0522E, 0)));
  // Fourteen rays about 25.7 degrees apart; the 8 turns them so that none lies quite level.
  for (int i = 0; i < 14; ++i)
    c.place({.x = w / 2, .y = h * 0.5, .turn = i * 360 / 14.0 + 8}, [&] {
      // Each ray widens from 4 to 18 on its way out while its colour runs to nothing. The casts
      // are there because braces don't let a computed double become a float.
      c.lines({{20, -2}, {static_cast<float>(w * 0.46), -9}, {static_cast<float>(w * 0.46), 9}, {20, 2}})
          .fill(across({{0, Colour(0xFFD070, 0.3)}, {1, Colour(0xFFA040, 0)}}));
    });
  // At 1.48 a drawing of 100 units is 148 wide, so 74 to the left centres it. Drawn after the rays
  // and before the small things, which may overlap it.
  lift(c, {.x = w / 2 - 74, .y = h * 0.54 - 70, .scale = 1.48}, 5, emblem::gift);
  // x and y are shares of the canvas, the side is in its units: on 240 the coin starts at 177.6
  // and ends at 237.6, just inside.
  for (const auto& [word, x, y, side] :
       {std::tuple{"gold", 0.06, 0.6, 58}, {"coin", 0.74, 0.64, 60}, {"will", 0.1, 0.16, 46}, {"food", 0.73, 0.18, 48}}) {
    Canvas thing(side, side);
    icon(word)(thing);
    c.put(thing, 1, CAIRO_OPERATOR_OVER, w * x, h * y);
  }
}

Draw sign(const char* word) {
  // Draws the icon at 100 by 100 whatever the size of c. Only the pointer is kept, so the word has
  // to outlive the drawing, as a literal does.
  return [word](Canvas& c) {
    Canvas drawn(100, 100);
    icon(word)(drawn);
    c.put(drawn);
  };
}

// The gate on the evening on which a new realm opens.
void opening(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(1, 1, w - 2, h - 2, 7).clipped([&] {
    // From back to front: sky, fireworks, mountains, ground, gate, lanterns. Each may cover what
    // came before.
    sky(c, 0x14142A, 0x4A2432, 0xC8603A, h * 0.86);
    // The first tuple sets the type for the others. Its colour is therefore an int, which the cast
    // below turns into what Colour is given elsewhere.
    for (const auto& [x, y, size, tone] : {std::tuple{120.0, 62.0, 52.0, 0xFFC84A},
                                           {232.0, 40.0, 34.0, 0xFF7A5A},
                                           {470.0, 44.0, 42.0, 0x8AE0C8},
                                           {590.0, 70.0, 50.0, 0xFFB0D0}})
      for (int i = 0; i < 18; ++i)
        c.place({.x = x, .y = y, .turn = i * 20.0}, [&] {
          // One of 18 sparks, 20 degrees apart. They start at a quarter of the size, which leaves
          // the middle of the burst open.
          c.brush({{static_cast<float>(size * 0.25), 0}, {static_cast<float>(size * 0.6), 0}, {static_cast<float>(size), 3}}, 2.4,
                  Colour(static_cast<uint32_t>(tone), 0.85), 0.2, 0.9);
        });
    mountains(c, {.base = h * 0.72, .rise = 46, .width = 170, .colour = 0x3A2A3A, .mist = 0x7A4238, .fade = 60, .seed = 5});
    c.box(0, h - 22, w, 22).fill(down(0x3A2018, 0x1D1310));
    // Stands 8 below the upper edge of the ground, so no sky shows under it.
    cityGate(c, w / 2, h - 14, 250, nightTimber);
    // Two posts on each side at equal distances from the edges; each lantern is drawn after its
    // post and covers the top of it.
    for (const double x : {70.0, 150.0, w - 150, w - 70}) {
      c.box(x - 1.5, h - 74, 3, 62).fill(0x2A1610);
      lantern(c, x, h - 70, 13);
    }
  });
  emboss(c, bronzeMetal, 1.2, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 7).stroke(ink::black, 3); });
}

// On 80 the scale is 0.72, so 100 units take 72 from 3 on, with 5 left at the right.
void gift(Canvas& c) { lift(c, {.x = 3, .y = 1, .scale = (c.width() - 8) / 100.0}, 2, emblem::gift); }

// Three reels behind glass.
void slotMachine(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(22, 100, w - 44, h - 122, 24).fill(slanted(0xC8452B, 0x5A120C));
  roof(c, w / 2, 96, w - 90, 70, 0x6E2A1E);
  emboss(c, goldMetal, 2, [&](Canvas& rim) { rim.box(22, 100, w - 44, h - 122, 24).stroke(ink::black, 7); });
  lettering(c, "招财进宝", 46, w / 2, 150, gilded(), 8);
  const char* things[] = {"gold", "coin", "gold"};
  // The reels start at 62, 192 and 322 and are 116 wide, so the last ends at 438 and leaves 62 on
  // a canvas of 500. Unlike the body they don't follow the width.
  for (int i = 0; i < 3; ++i) {
    const double x = 62 + i * 130;
    // Dark at both sides and light in the middle, which makes the flat strip look round.
    c.box(x, 200, 116, 170, 10).fill(across({{0, 0xC8B48A}, {0.5, 0xFFFBEA}, {1, 0xC8B48A}})).stroke(0x3A0E0A, 4);
    Canvas thing(92, 92);
    icon(things[i])(thing);
    // The thing is 92 wide in a reel of 116, so 12 on each side centres it.
    c.put(thing, 1, CAIRO_OPERATOR_OVER, x + 12, 238);
  }
  for (const double x : {60.0, w - 60}) lantern(c, x, 420, 22);
}

// More lies below.
void arrows(Canvas& c) {
  const float w = c.width(), m = w / 2;
  // Three arrowheads, 26 apart and 18 wide, so 8 stay free between them. The second point, at 8,
  // is the notch in the upper edge.
  for (const float x : {m - 26, m, m + 26})
    c.lines({{x - 9, 3}, {x, 8}, {x + 9, 3}, {x, 15}}).fill(down(bronze::shine, bronze::mid)).stroke(ink::black, 1);
}

void buildingFrame(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(2, 2, w - 4, h - 4, 8).fill(Paint(Paint::radial, {{0, 0x8A5A34}, {0.7, 0x4A2A1C}, {1, 0x241410}}));
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(3, 3, w - 6, h - 6, 8).stroke(ink::black, 4); });
}

}  // namespace

UiPictures activityPictures() {
  // Each row has the name, the width, the height and the drawing. The loops below add to the same
  // list, so their prefixes must not lead to a name that is already here.
  UiPictures all{
      {"activitys/activity_title", 200, 42, heading("福 利", emblem::gift)},
      {"activitys/activity_title2", 220, 42, heading("精彩活动", icon("challenge"))},
      {"activitys/panelBg", 734, 564, street},
      {"activitys/panelTitleBg", 400, 42, ribbon(mix(accent, ink::black, 0.5), 0.95)},
      {"activitys/headBg", 690, 32, headings},
      {"activitys/tab/tab_select", 178, 60, tabGround(true)},
      {"activitys/tab/tab_notSelect", 178, 60, tabGround(false)},
      {"activitys/casket", 240, 220, treasure},
      {"activitys/creation", 690, 216, opening},
      {"activitys/arrows", 80, 18, arrows},
      {"activitys/num/vipText", 72, 36, caption("VIP", 28, 1)},
      {"activitys/box", 80, 80, gift},
      {"activitys/recieve", 88, 50, stamp("已领取", 0xA8341E)},
      {"activitys/upadaMake", 120, 30, caption("附件奖励", 22)},
      {"activitys/inputKey", 200, 34, caption("请输入激活码", 25)},
      {"activitys/buildBg", 260, 210, buildingFrame},
      {"activitys/slot/slotBg", 500, 500, slotMachine},
      {"activitys/gift/titleBG", 300, 42, ribbon(mix(accent, ink::black, 0.5), 0.95)},
      {"activitys/gift/giftTitle", 160, 38, caption("礼 包", 27)},
      {"activitys/btn/preNotice", 130, 50, button("上一条", Look::plain, 22)},
      {"activitys/btn/nextNotice", 130, 50, button("下一条", Look::plain, 22)},
      {"activitys/btn/toSee", 150, 50, button("查看详情", Look::jade, 22)},
      {"activitys/btn/getReward", 140, 54, button("领 取", Look::red, 25)},
      {"activitys/btn/receive", 180, 58, button("领取奖励", Look::red, 26)},
      {"activitys/btn/confirm", 140, 54, button("确 定", Look::red, 25)},
      {"activitys/btn/promptlyGet", 200, 62, button("立即领取", Look::red, 28)},
      {"activitys/btn/buy", 180, 56, button("前往充值", Look::red, 25)},
      {"activitys/btn/gotoBtn", 180, 56, button("前往兵营", Look::red, 25)},
      {"activitys/btn/mailGet", 140, 54, button("邮件发放", Look::plain, 22)},
      {"common/main/mainIcon/icon_Festival", 86, 90, hudIcon("活动", accent, sign("challenge"))},
  };
  // Words on the tabs. The std::string is needed since two C strings can't be joined with a plus.
  for (const auto& [name, words] : {std::pair{"notice", "公 告"},
                                    {"sign", "每日签到"},
                                    {"friend", "邀请好友"},
                                    {"15Jfriend", "15级邀友"},
                                    {"gift", "礼包兑换"},
                                    {"vipGift", "VIP礼包"},
                                    {"creation", "开服盛典"},
                                    {"double", "双倍充值"},
                                    {"upLev", "冲级有礼"},
                                    {"dailyCharge", "每日首充"},
                                    {"singleCharge", "单笔充值"},
                                    {"totalCharge", "累积充值"},
                                    {"totalLoss", "累计消费"},
                                    {"fightRank", "战力排行"},
                                    {"alliance", "联盟盛会"},
                                    {"promotion", "限量抢购"},
                                    {"limitShoe", "限时特卖"},
                                    {"turnPlate", "幸运转盘"}})
    all.push_back({std::string("activitys/tab/tab_") + name, 140, 34, caption(words, 24, 1)});
  // The titles have a list of their own because the names differ: gift on a tab is specialGift
  // here, promotion is limit, and limitShoe is limitShop. A new activity with both needs a row in
  // each.
  for (const auto& [name, words] : {std::pair{"notice", "游戏公告"},
                                    {"sign", "每日签到"},
                                    {"friend", "邀请好友"},
                                    {"specialGift", "礼包兑换"},
                                    {"vipGift", "VIP礼包"},
                                    {"creation", "开服盛典"},
                                    {"double", "双倍充值"},
                                    {"charge", "充值返利"},
                                    {"troops", "免费募兵"},
                                    {"upLev", "冲级有礼"},
                                    {"dailyCharge", "每日首充"},
                                    {"singleCharge", "单笔充值"},
                                    {"totalCharge", "累积充值"},
                                    {"totalLoss", "累计消费"},
                                    {"fightRank", "战力排行"},
                                    {"alliance", "联盟盛会"},
                                    {"limit", "限量抢购"},
                                    {"limitShop", "限时特卖"},
                                    {"turnPlate", "幸运转盘"}})
    all.push_back({std::string("activitys/panelTitle/title_") + name, 220, 38, caption(words, 28)});
  // Captions 24 high, which fit the headBg strip of 32.
  for (const auto& [name, words] : {std::pair{"getCondition", "领取条件"},
                                    {"rewardContent", "奖励内容"},
                                    {"operate", "操 作"},
                                    {"price", "价 格"},
                                    {"num", "数 量"},
                                    {"allianceGift", "盟主礼包"},
                                    {"memberGift", "成员礼包"}})
    all.push_back({std::string("activitys/") + name, 110, 24, caption(words, 19, 1)});
  all.push_back({"activitys/cnt", 70, 24, caption("剩余", 19, 1)});
  // From 10 on there are two digits, so the picture is 46 wide instead of 26.
  for (int level = 1; level <= vipLevels; ++level)
    all.push_back({"activitys/num/num_" + std::to_string(level), level < 10 ? 26 : 46, 36, caption(std::to_string(level), 32)});
  return all;
}
