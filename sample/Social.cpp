/*
 * Lists the pictures for mail, friends, the player's card and the settings, and paints the few
 * that no shared helper provides. The fixed rows come first in socialPictures; loops then add the
 * sets that repeat across folders, and the input row's pictures close the list. The medal and step
 * functions build a Draw for one level, so they carry their level with them until the picture is
 * drawn. Several shapes use fixed pixel positions and fit only the sizes given in their rows.
 */
#include "sample/Scenes.h"
#include "sample/art/ChatFaces.h"
#include "sample/art/Desk.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"

// Friends, mail, the player's card and his options.
namespace {
// Dark silk, lighter at its upper edge.
void silkCard(Canvas& c) {
  // The panel paints the frame; the silk is laid 4 pixels inside it and must come second.
  panel(0x241A18, 0x6E5030, 6, 0.98)(c);
  c.box(4, 4, c.width() - 8, c.height() - 8, 4)
      .fill(down(mix(Accent::friends, ink::black, 0.55), mix(Accent::friends, ink::black, 0.8)));
}

// Ordered from the lowest level to the highest by index: level 1 is tiers[0], level 5 is tiers[4].
// The loop in socialPictures counts to the same five.
constexpr Metal tiers[] = {ironMetal, bronzeMetal, silverMetal, goldMetal, jadeMetal};

// A disc with the ends of its ribbon below.
Draw medal(const Metal& metal) {
  // The metal is captured by value, because the Draw outlives this call and its parameter.
  return [=](Canvas& c) {
    const double w = c.width();
    const auto m = static_cast<float>(w / 2);
    // The ribbon starts at y 46, behind the disc that reaches down to y 59, so it has to be
    // painted first. Only its ends show below.
    c.lines({{m - 16, 46}, {m + 16, 46}, {m + 19, 66}, {m + 10, 62}, {m, 67}, {m - 10, 62}, {m - 19, 66}})
        .fill(slanted(0xC9452B, 0x6A1A12))
        .stroke(0x1A0E0A, 1.6);
    emboss(c, metal, 2, [w](Canvas& rim) { rim.disc(w / 2, 35, 24).fill(ink::black); });
    // A radius of 18 inside one of 24 leaves a metal rim 6 pixels wide.
    c.disc(w / 2, 35, 18).fill(round(mix(metal.mid, ink::black, 0.35), mix(metal.dark, ink::black, 0.4)));
  };
}

Draw step(int number) {
  return [number](Canvas& c) {
    constexpr const char* words[] = {"一", "二", "三", "四", "五"};
    // number must be 1 to 5; anything else reads outside the array.
    lettering(c, words[number - 1], 19, c.width() / 2.0, c.height() / 2.0, gilded());
  };
}

void ring(Canvas& c) {
  // The band runs from radius 43 to 47, which leaves 2 pixels free in a picture of 98.
  emboss(c, bronzeMetal, 1.4, [](Canvas& rim) { rim.disc(49, 49, 45).stroke(ink::black, 4); });
}

// A line that ends in a curl beside the words.
void flourish(Canvas& c) {
  const auto w = static_cast<float>(c.width()), y = c.height() / 2.f;
  // The line ends at w - 20, 2 pixels inside the four-cornered tip that starts at w - 22, so that
  // the two join without a gap.
  c.box(4, y - 0.8, w - 24, 1.6).fill(across({{0, bronze::mid.alpha(0)}, {1, bronze::light}}));
  c.lines({{w - 22, y}, {w - 13, y - 6}, {w - 4, y}, {w - 13, y + 6}}).fill(slanted(bronze::shine, bronze::mid));
}

void radio(Canvas& c) { c.disc(18, 18, 15).fill(0x17110F).stroke(bronze::mid, 3); }
// Radius 9 leaves room inside the radio's ring, whose inner edge is at 13.5, when both are centred
// on each other.
void ball(Canvas& c) { c.disc(13, 13, 9).fill(round(0xFFE9A0, 0xE08A2C)); }
}  // namespace

UiPictures socialPictures() {
  UiPictures all{
      {"mail/title_mail", 150, 44, titled("邮 件", emblem::letter)},
      {"mail/title/wordZDRZ", 110, 32, caption("战斗日志", 23, 1)},
      {"mail/title/wordXTXX", 110, 32, caption("系统消息", 23, 1)},
      {"mail/title/wordWJXX", 110, 32, caption("玩家消息", 23, 1)},
      {"mail/contentBG", 60, 80, silkCard},
      {"mail/btn_report", 108, 50, button("回放", Look::jade, 23)},
      {"mail/btn_revenge", 108, 50, button("复仇", Look::red, 23)},
      {"mail/btn_get", 128, 54, button("领取", Look::red, 24)},
      {"mail/btn_reply", 128, 54, button("回复", Look::red, 24)},
      {"mail/btn_del", 128, 54, button("删除", Look::plain, 24)},
      {"mail/battleLog/icon_Win", 84, 50, seal("胜", 0xE0503A)},
      {"mail/battleLog/icon_Lose", 84, 50, seal("败", 0x9A958C)},
      {"mail/battleLog/icon_Star", 34, 34, star(true)},
      {"mail/battleLog/bg_Star", 34, 34, star(false)},
      {"mailSend/contentBG", 60, 80, silkCard},
      {"mailSend/title_send", 200, 36, caption("写 信", 26)},
      {"mailSend/btn_send", 140, 60, button("发 送", Look::red, 26)},
      {"mailSend/btn_exit", 140, 60, button("取 消", Look::plain, 26)},
      {"messageCard/title_player", 180, 40, titled("玩家信息", emblem::friends)},
      {"messageCard/title_mine", 180, 40, titled("我的信息", emblem::crown)},
      {"messageCard/btn_friend", 148, 54, button("添加好友", Look::red, 24)},
      {"messageCard/btn_compare", 148, 54, button("对 比", Look::jade, 24)},
      {"messageCard/btn_back", 140, 54, button("收 起", Look::plain, 24)},
      {"setting/title_player", 160, 40, titled("设 置", emblem::officialHat)},
      {"setting/wordXX", 70, 32, caption("信息", 24, 2)},
      {"setting/wordSZ", 70, 32, caption("选项", 24, 2)},
      {"setting/wordBZ", 70, 32, caption("帮助", 24, 2)},
      {"setting/btn_battle", 150, 50, button("战斗统计", Look::jade, 23)},
      {"setting/btn_feedback", 150, 56, button("问题反馈", Look::jade, 24)},
      {"feedBack/title_feedback", 170, 38, caption("问题反馈", 26)},
      {"feedBack/radio_bg", 36, 36, radio},
      {"feedBack/radio_ball", 26, 26, ball},
      {"feedBack/btn_send", 148, 56, button("发 送", Look::red, 26)},
      {"friend/tattoo_bg", 240, 240, tattoo("友", mix(Accent::friends, silk::white, 0.25))},
      {"friend/title_friend", 150, 44, titled("好 友", emblem::friends)},
      {"friend/chat_friend", 80, 32, caption("好友", 24, 2)},
      {"friend/label_AddFriend", 110, 32, caption("添加好友", 23, 1)},
      {"friend/decorated", 180, 16, flourish},
      {"friend/btn_search", 132, 54, button("搜 索", Look::red, 24)},
      {"friend/btn_random", 132, 54, button("推 荐", Look::jade, 24)},
  };
  // Each level adds a medal and a numeral to five folders, fifty rows in all. For i = 3 the folder
  // ranking/ gets icon_Medal3 in silver and allianceLev3 with the sign for three. The folder
  // snatchPVP/ also gets rows from snatchPictures, under other names.
  for (int i = 1; i <= 5; ++i) {
    const std::string number = std::to_string(i);
    // The folder is a std::string and not a bare literal, since the names are joined with + and
    // two character pointers can't be added.
    for (const std::string folder : {"ranking/", "throughRanking/", "strive/", "snatchPVP/", "alliance/icon/"}) {
      all.push_back({folder + "icon_Medal" + number, 52, 70, medal(tiers[i - 1])});
      all.push_back({folder + "allianceLev" + number, 30, 30, step(i)});
    }
  }
  // Both folders get their own full set under the same file names: two head pictures, the VIP mark
  // and the ten digits, thirteen rows each.
  for (const std::string folder : {"messageCard/", "setting/"}) {
    all.push_back({folder + "head_bgBlue", 98, 98, [](Canvas& c) { c.disc(49, 49, 46).fill(round(0x4A78A8, 0x16283C)); }});
    all.push_back({folder + "head_bg", 98, 98, ring});
    all.push_back({folder + "vip_mark", 46, 28, digit("VIP", 21, gilded())});
    for (int i = 0; i < 10; ++i)
      all.push_back({folder + "vip_" + std::to_string(i), 14, 28, digit(std::to_string(i), 23, gilded())});
  }
  // These rows are made by a shared helper for the folder friend and appended to the end.
  std::ranges::copy(inputRowPictures("friend"), std::back_inserter(all));
  return all;
}
