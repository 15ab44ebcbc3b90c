#include "features/chat/input/ChatPickers.h"

#include "features/chat/text/Faces.h"

namespace {
constexpr const char* phrases[] = {
    "新人求带，这游戏咋玩？[可怜]",
    "对！就是我，我就是传说中的美男子！[傻笑]",
    "天王盖地虎。[怒]",
    "宝塔镇河妖。[内涵]",
    "我的理想是升职加薪，当上总经理，出任CEO。[爱]",
    "你是猴子派来的逗比吗？[惊]",
    "以前我认为自己是个人才，可是原来我TM是个天才！[呲牙]",
    "加入联盟你买不了吃亏，加入联盟你买不了上当，快来吧！",
};
}  // namespace

void ChatPicker::pick(const std::string& text) {
  close();
  onPick(text);
}

FaceVIew::FaceVIew(const std::string& skin) {
  constexpr int perRow = 6;
  constexpr float pitch = 50;
  add(UITools::createScale9Image(skin + "/chatTxtBg", {.w = 319, .h = 270}));
  for (int face = 1; face <= Faces::count; ++face) {
    const auto column = static_cast<float>((face - 1) % perRow), row = static_cast<float>((face - 1) / perRow);
    BitmapButton& button = add(
        UITools::createBitmapButton(skin + "/face/" + std::to_string(face), {.x = 15 + pitch * column, .y = 10 + pitch * row}));
    button.setName(Faces::tag(face));
    button.onClick = [this, face] { pick(Faces::tag(face)); };
  }
}

QuickView::QuickView(const std::string& skin) {
  constexpr float pitch = 35, width = 760;
  add(UITools::createScale9Image(skin + "/chatTxtBg", {.w = width, .h = 305}));
  for (float y = 7; const char* phrase : phrases) {
    SpriteButton& row = add(make<SpriteButton>());
    row.add(make<Quad>(width - 24, pitch - 2, 0x000000)).setAlpha(0);
    row.add(UITools::createTxt(phrase, {.x = 12, .y = 5, .w = width - 48, .h = 26}, Style::body));
    row.moveTo(12, y);
    row.onClick = [this, phrase] { pick(phrase); };
    y += pitch;
  }
}
