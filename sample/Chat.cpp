#include "sample/Catalogue.h"
#include "sample/art/ChatFaces.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Relief.h"

// The public chat, and the horn that is spoken into.
namespace {
void title(Canvas& c) {
  c.place({.x = 2, .y = (c.height() - 34) / 2.0, .scale = 0.34}, [&] { emblem::talk(c); });
  lettering(c, "聊 天", 30, c.width() / 2.0 + 18, c.height() / 2.0, gilded(), 2);
}

// A signal horn, its mouth to the upper right. Lit, it glows from within.
Draw horn(bool lit) {
  return [lit](Canvas& c) {
    const Place whole{.scale = c.width() / 220.0};
    c.place(whole, [&] {
      c.disc(110, 110, 106)
          .fill(lit ? round(0xFFE9A0, 0xB0561E) : round(0x33423F, 0x141A1A))
          .stroke(lit ? 0xFFDF8C : Accent::chat, 4);
      for (int ray = 0; lit && ray < 16; ++ray)
        c.place({.x = 110, .y = 110, .turn = ray * 22.5},
                [&] { c.lines({{0, 0}, {100, -7}, {100, 7}}).fill(Colour(0xFFFBE0, ray % 2 ? 0.14 : 0.34)); });
    });
    emboss(c, lit ? goldMetal : bronzeMetal, 3, [&](Canvas& shape) {
      shape.place(whole, [&] {
        shape.brush({{168, 52}, {156, 92}, {126, 130}, {84, 146}, {48, 130}, {32, 98}}, 62, ink::black, 1, 0.2);
        shape.disc(32, 96, 10).fill(ink::black);
      });
    });
    c.place(whole, [&] {
      c.oval(169, 50, 35, 16, 20)
          .fill(lit ? round(0xFFFFFF, 0xFFC24A) : round(0x0A0806, 0x4A3218))
          .stroke(lit ? 0xFFFBE0 : 0xE0BE78, 5);
      for (const auto& [x, y, turn, reach] :
           {std::tuple{150.0, 100.0, -58.0, 25.0}, {112.0, 137.0, -24.0, 21.0}, {64.0, 140.0, 26.0, 14.0}})
        c.place({.x = x, .y = y, .turn = turn},
                [&] { c.box(-4, -reach, 8, 2 * reach, 3).fill(lit ? down(0xFFFFFF, 0xE0A63C) : down(0xC94A30, 0x6A1A12)); });
      c.brush({{116, 158}, {108, 180}, {116, 200}}, 9, 0xC8301E, 0.8, 0.2)
          .brush({{122, 156}, {130, 178}, {124, 194}}, 7, 0xE0603E, 0.8, 0.2);
    });
  };
}

void hornButton(Canvas& c) {
  button("", Look::jade)(c);
  Canvas small(46, 46);
  horn(false)(small);
  c.put(small, 1, CAIRO_OPERATOR_OVER, (c.width() - 46) / 2.0, (c.height() - 48) / 2.0);
}

void bubble(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(1, 1, w - 2, h - 2, 12).fill(down(mix(Accent::chat, silk::white, 0.22), Accent::chat)).stroke(0x12332C, 2);
  c.box(4, 3, w - 8, h * 0.3, 6).fill(Colour(0xFFFFFF, 0.16));
}

// A horn's sound: so many waves of three.
Draw waves(int count) {
  return [count](Canvas& c) {
    c.disc(5, c.height() / 2.0, 3.6).fill(silk::white);
    for (int wave = 1; wave <= 3; ++wave) {
      const float x = 5.f + 5.5f * wave, reach = 3.f + 3.2f * wave, y = c.height() / 2.f;
      c.curve({{x, y - reach}, {x + reach * 0.36f, y}, {x, y + reach}}, false)
          .stroke(silk::white.alpha(wave <= count ? 1 : 0.3), 2.8);
    }
  };
}

Draw rankPlate(const char* word, const Colour& cloth) {
  return [=](Canvas& c) {
    plate(cloth)(c);
    lettering(c, word, 17, c.width() / 2.0, c.height() / 2.0, gilded());
  };
}

Draw presence(bool here) {
  return [here](Canvas& c) {
    const double middle = c.width() / 2.0;
    c.disc(middle, middle, middle - 2).fill(here ? round(0xD8FFB0, 0x3A9A3A) : round(0xB0B4B8, 0x4A4E52)).stroke(ink::black, 2);
    c.oval(middle - 4, middle - 6, 6, 4, -30).fill(Colour(0xFFFFFF, here ? 0.7 : 0.3));
  };
}
}  // namespace

UiPictures chatPictures() {
  UiPictures all = inputRowPictures("chat");
  all.insert(all.end(), {{"chat/title_chat", 150, 40, title},
                         {"chat/tattoo_bg", 240, 240, tattoo("言", mix(Accent::chat, silk::white, 0.25))},
                         {"chat/label_Synthesis", 80, 36, caption("综合", 26)},
                         {"chat/label_World", 80, 36, caption("世界", 26)}});
  return all;
}

UiPictures voicePictures() {
  UiPictures all{{"voiceSystem/btn_VoiceC", 66, 60, hornButton},
                 {"voiceSystem/btn_Voice", 220, 220, horn(false)},
                 {"voiceSystem/btn_Voice2", 220, 220, horn(true)},
                 {"voiceSystem/VoiceBG", 40, 36, bubble},
                 {"voiceSystem/rateStop", 28, 28, waves(3)},
                 {"voiceSystem/gm", 44, 26, rankPlate("GM", 0x9C2A1C)},
                 {"voiceSystem/vip", 40, 26, digit("VIP", 18, gilded())},
                 {"voiceSystem/onLine", 34, 34, presence(true)},
                 {"voiceSystem/onLine2", 34, 34, presence(false)}};
  for (int count = 1; count <= 3; ++count) all.push_back({"voiceSystem/rate" + std::to_string(count), 28, 28, waves(count)});
  for (int i = 0; i < 10; ++i)
    all.push_back({"voiceSystem/lev" + std::to_string(i), 16, 26, digit(std::to_string(i), 20, gilded())});
  return all;
}
