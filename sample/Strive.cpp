/*
 * Lists the pictures of the rank ladder: titles, labels, buttons, win and loss seals, stars and a
 * large backdrop sign. Nearly all come straight from shared painters with a text and a colour;
 * only the two ribbons with words need a painter of their own. Accent::ranks tints both the
 * ribbons and the backdrop sign.
 */
#include "game/ui/Accent.h"
#include "sample/Scenes.h"
#include "sample/art/Desk.h"
#include "sample/art/Frames.h"
#include "sample/art/Stag.h"

// The rank ladder, which the game calls the hunt for the stag.
namespace {
// Words on a ribbon, which has to be painted first. Only the pointer is kept, so pass literals or
// text that lives as long.
Draw half(const char* words) {
  return [words](Canvas& c) {
    ribbon(mix(Accent::ranks, ink::black, 0.5), 0.95)(c);
    lettering(c, words, 24, c.width() / 2.0, c.height() / 2.0, gilded(), 2);
  };
}
}  // namespace

UiPictures strivePictures() {
  return {{"strive/title_strive", 160, 42, titled("逐 鹿", emblem::stag)},
          {"strive/label_Zhulu", 110, 32, caption("逐鹿排名", 23, 1)},
          {"strive/label_Challenge", 110, 32, caption("挑战纪录", 23, 1)},
          {"strive/label_Lucky", 110, 32, caption("幸运排名", 23, 1)},
          {"strive/label_Shop", 110, 32, caption("兑换商店", 23, 1)},
          {"strive/title_Image", 150, 30, caption("昨日战绩", 22, 2)},
          {"strive/label_Last", 300, 38, half("昨日幸运排名")},
          {"strive/label_Rank", 300, 38, half("今日幸运排名")},
          {"strive/btn_challenge", 116, 50, button("挑 战", Look::red, 23)},
          {"strive/garrison", 118, 54, button("驻 防", Look::jade, 23)},
          {"strive/btn_Look", 112, 50, button("回 放", Look::jade, 23)},
          {"strive/btn_fresh", 136, 54, button("刷 新", Look::jade, 24)},
          {"strive/icon_Win", 84, 50, seal("胜", 0xE0503A)},
          {"strive/icon_Lose", 84, 50, seal("败", 0x9A958C)},
          {"strive/icon_Star", 34, 34, star(true)},
          {"strive/bg_Star", 34, 34, star(false)},
          {"strive/tattoo_bg", 240, 240, tattoo("鹿", mix(Accent::ranks, silk::white, 0.25))}};
}
