#include "sample/Scenes.h"
#include "sample/art/Frames.h"
#include "sample/art/Icons.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

// The forge where a piece of equipment is made better.
namespace {
// An anvil before the hearth; the piece lies above it in the glow.
void anvil(Canvas& c) {
  const double w = c.width(), h = c.height(), floor = h * 0.83;
  c.box(0, 0, w, h, 8).clipped([&] {
    c.box(0, 0, w, h).fill(Paint(Paint::radial, {{0, 0x8A5A34}, {0.5, 0x47301F}, {1, 0x17100E}}));
    for (int row = 0; row < 6; ++row) {
      for (int i = -1; i < 8; ++i) c.box(i * 48 + row % 2 * 24 + 2, row * 32 + 2, 44, 28, 3).stroke(Colour(0x0E0907, 0.35), 2);
    }
    c.box(0, floor, w, h - floor).fill(down(0x4A2E1E, 0x120C0A));
    light(c, w / 2, floor - 6, w * 0.42, 0xFF9A3C, 0.55);
    for (const bool right : {false, true}) {
      c.place({.x = right ? w : 0.0, .mirror = right}, [&] {
        c.lines({{14, static_cast<float>(floor) + 16}, {20, 96}, {54, 96}, {60, static_cast<float>(floor) + 16}})
            .fill(slanted(0x6A5A4C, 0x241B17))
            .stroke(ink::black, 2);
        c.oval(37, 96, 20, 6).fill(0x1A0F0A).stroke(ink::black, 2);
      });
    }
  });
  for (const bool right : {false, true}) flame(c, right ? w - 37 : 37, 98, 46, right ? 3 : 8, 1.6);
  const float m = static_cast<float>(w / 2), y = static_cast<float>(floor);
  lift(c, {}, 4, [&](Canvas& iron) {
    iron.lines({{m - 84, y - 18},
                {m + 70, y - 18},
                {m + 104, y - 10},
                {m + 60, y + 4},
                {m + 34, y + 8},
                {m + 44, y + 30},
                {m - 44, y + 30},
                {m - 34, y + 8},
                {m - 66, y + 4},
                {m - 84, y - 4}})
        .fill(Paint(Paint::linear, {{0, 0xB8C0C4}, {0.25, 0x6A747C}, {1, 0x23282E}}))
        .stroke(ink::black, 2.4);
  });
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3.4); });
}

Draw place(bool withPlus) {
  return [withPlus](Canvas& c) {
    const double w = c.width(), m = w / 2;
    c.box(3, 3, w - 6, w - 6, 8).fill(Paint(Paint::radial, {{0, Colour(0x5A4636, 0.95)}, {1, Colour(0x1A1310, 0.96)}}));
    emboss(c, bronzeMetal, 1.5, [&](Canvas& rim) { rim.box(4, 4, w - 8, w - 8, 8).stroke(ink::black, 4.6); });
    if (!withPlus) return;
    emboss(c, goldMetal, 1.4, [&](Canvas& sign) {
      sign.box(m - 4, m * 0.56, 8, m * 0.7, 2).box(m * 0.65, m * 0.91 - 4, m * 0.7, 8, 2).fill(ink::black);
    });
  };
}

void chosen(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(2, 2, w - 4, h - 4, 5).fill(Colour(0xFFB84A, 0.16)).stroke(slanted(0xFFE8A0, 0xC8842A), 2.6);
}

Draw way(const char* words, const Colour& cloth) {
  return [=](Canvas& c) {
    ribbon(cloth, 0.95)(c);
    lettering(c, words, 23, c.width() / 2.0, c.height() / 2.0, gilded(), 2);
  };
}

Draw change(bool better) {
  return [better](Canvas& c) {
    const float w = c.width(), h = c.height();
    c.place({.y = better ? 0.0 : h, .mirror = false}, [&] {
      const float up = better ? 1.f : -1.f;
      c.lines({{w / 2, up * 3},
               {w - 3, up * h * 0.52f},
               {w * 0.68f, up * h * 0.52f},
               {w * 0.68f, up * (h - 3)},
               {w * 0.32f, up * (h - 3)},
               {w * 0.32f, up * h * 0.52f},
               {3, up * h * 0.52f}})
          .stroke(better ? 0x10301C : 0x3A0E0A, 3)
          .fill(better ? down(0xC8FFB0, 0x3E9E3A) : down(0xFFB8A0, 0xC8301E));
    });
  };
}

// What one hit was worth.
Draw lucky(const std::string& times) {
  return [times](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.oval(w / 2, h / 2, w * 0.48, h * 0.44).fill(round(Colour(0xFFC850, 0.9), Colour(0xFF8A2A, 0)));
    lettering(c, "暴击 ×" + times, 46, w / 2, h / 2, gilded(), 2);
  };
}

// The polish goes over, and what that costs; the number stands in the client.
void transfer(Canvas& c) {
  const float w = c.width();
  emboss(c, goldMetal, 2.4, [&](Canvas& arrow) {
    arrow.lines({{10, 44}, {w - 64, 44}, {w - 64, 16}, {w - 8, 62}, {w - 64, 108}, {w - 64, 80}, {10, 80}}).fill(ink::black);
  });
  lettering(c, "转移消耗", 20, w / 2, 128, 0xFFE8C0, 1);
  Canvas essence(36, 36);
  icon("append")(essence);
  c.put(essence, 1, CAIRO_OPERATOR_OVER, w / 2 - 40, 140);
}

// Light closes in on the piece and bursts.
Draw forged(int picture, int pictures) {
  return [=](Canvas& c) {
    const double m = c.width() / 2.0, t = (picture + 0.5) / pictures, burst = std::max(0.0, (t - 0.4) / 0.6);
    const double radius = t < 0.4 ? m * (0.92 - 1.3 * t) : m * (0.4 + 0.5 * burst), fade = 1 - burst * burst;
    c.disc(m, m, m * 0.7).fill(round(Colour(0xFFF0B0, 0.75 * std::sin(3.1416 * t)), Colour(0xFF9A2A, 0)));
    c.disc(m, m, radius).stroke(Colour(0xFFD070, 0.85 * fade), 2 + 7 * (1 - burst));
    Dice dice(5);
    for (int i = 0; i < 16; ++i) {
      const double from = radius * dice.between(0.7, 0.95), length = m * dice.between(0.06, 0.2);
      c.place({.x = m, .y = m, .turn = i * 22.5 + dice.between(-7, 7) + 30 * t}, [&] {
        const float a = static_cast<float>(from), b = static_cast<float>(std::min(from + length, m - 4));
        c.lines({{a, -2.4f}, {b, 0}, {a, 2.4f}}).fill(Colour(0xFFF8D8, fade));
      });
    }
  };
}
}  // namespace

UiPictures equipPromotePictures() {
  return {
      {"equipPromote/title_euiqpPromote", 180, 38, caption("装备强化", 27)},
      {"equipPromote/title/label_streng", 100, 36, caption("强化", 26)},
      {"equipPromote/title/label_refine", 100, 36, caption("精炼", 26)},
      {"equipPromote/title/label_swallow", 100, 36, caption("吞噬", 26)},
      {"equipPromote/title/label_append", 100, 36, caption("洗炼", 26)},
      {"equipPromote/title/label_remove", 100, 36, caption("转移", 26)},
      {"equipPromote/equipBg", 320, 230, anvil},
      {"equipPromote/chooseEquipBg", 130, 130, place(true)},
      {"equipPromote/chooseBg", 92, 92, place(true)},
      {"equipPromote/chosen", 18, 18, chosen},
      {"equipPromote/transfer", 160, 180, transfer},
      {"equipPromote/intensifyBtn", 150, 54, button("强 化", Look::red, 25)},
      {"equipPromote/aotuIntensifyBtn", 150, 54, button("一键强化", Look::jade, 23)},
      {"equipPromote/strengBtn", 150, 54, button("开 始", Look::red, 25)},
      {"equipPromote/autoStrengBtn", 150, 54, button("一键升级", Look::jade, 23)},
      {"equipPromote/aotuBtn", 130, 48, button("自动选择", Look::plain, 21)},
      {"equipPromote/btn_append", 150, 54, button("洗 炼", Look::red, 25)},
      {"equipPromote/btn_continue", 150, 54, button("继续洗炼", Look::jade, 23)},
      {"equipPromote/btn_replace", 150, 54, button("替 换", Look::red, 25)},
      {"equipPromote/btn_remove", 150, 54, button("转 移", Look::red, 25)},
      {"equipPromote/label_1", 150, 36, way("普通洗炼", 0x1E4A8A)},
      {"equipPromote/label_2", 150, 36, way("精心洗炼", 0x6A2A8A)},
      {"equipPromote/label_3", 150, 36, way("至尊洗炼", 0x9C4A1C)},
      {"equipPromote/ability_up", 22, 26, change(true)},
      {"equipPromote/ability_down", 22, 26, change(false)},
      {"equipPromote/QH_2", 250, 100, lucky("2")},
      {"equipPromote/QH_3", 250, 100, lucky("3")},
  };
}

FilePictures equipPromoteEffects() {
  constexpr int pictures = 12;
  FilePictures all;
  for (int i = 0; i < pictures; ++i)
    all.push_back({"effect/effect_equip", (i < 9 ? "effect_equip_0" : "effect_equip_") + std::to_string(i + 1), 240, 240,
                   forged(i, pictures)});
  return all;
}
