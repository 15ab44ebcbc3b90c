/*
 * Draws one example of each kind of picture, filter, text and moving thing in a grid of captioned
 * cells, seven to a row. Four functions fill the grid in turn and share one counter of cells, so
 * an example added to an early one shifts all that follow. A cell is an empty sprite whose origin
 * is the middle of its picture area. Things are either centred on that origin by their pivot or
 * drawn with coordinates around it.
 */
#include "game/assets/Asset.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/effects/AnimationPlayer.h"
#include "game/effects/BaseEffect.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/UITools.h"
#include "pilot/Gallery.h"

// Every kind of thing that can be drawn, each in a cell with its name.
namespace {
constexpr float cellWidth = 130, cellHeight = 140;
constexpr const char* sample = "common/goods/large_gold";

class Cells {
 public:
  explicit Cells(Sprite& at) : at_(at) {}
  // Where the next thing stands: the middle of its cell.
  Sprite& next(std::string_view name) {
    // The tenth cell has count_ 9, which is column 2 of row 1: x 284 and y 206.
    const float x = 24 + cellWidth * static_cast<float>(count_ % 7), y = 66 + cellHeight * static_cast<float>(count_ / 7);
    ++count_;
    at_.add(UITools::createScale9Image("common/window/item_frame_4", {.x = x, .y = y, .w = cellWidth - 6, .h = cellHeight - 6}));
    at_.add(UITools::createTxt(name, {.x = x, .y = y + cellHeight - 32, .w = cellWidth - 6, .h = 22},
                               Style::note.middle().in(ColorUtils::GREY)));
    // The frame and the caption belong to the parent, not to this sprite. A filter or clip set on
    // the cell therefore leaves them as they are.
    Sprite& cell = at_.add(make<Sprite>());
    cell.moveTo(x + (cellWidth - 6) / 2, y + 56);
    return cell;
  }

 private:
  Sprite& at_;
  int count_ = 0;
};

template <class T>
T& centred(Sprite& at, const Ref<T>& object) {
  // Half the area as pivot puts the middle of the object on the origin of the cell, whatever its
  // size. The area is read here once, so an object that changes size later is no longer centred.
  const Rect area = object->area();
  object->setPivot(area.w / 2, area.h / 2);
  return at.add(object);
}

void pictures(Cells& cells) {
  centred(cells.next("图片"), UITools::createImage(sample));
  centred(cells.next("染色"), UITools::createImage(sample)).setColour(0x60C0FF);
  centred(cells.next("半透明"), UITools::createImage(sample)).setAlpha(0.4f);
  centred(cells.next("旋转 镜像"), UITools::createImage(sample)).setRotation(0.5f);
  centred(cells.next("圆形遮罩"), UITools::createScale9Image("common/btn/btn_checkBG", {.w = 84, .h = 84})).setRoundMask(true);
  centred(cells.next("裁剪"), UITools::createImage(sample)).setClip(Rect{0, 0, 80, 40});
  centred(cells.next("九宫格"), UITools::createScale9Image("common/btn/btn_checkBG", {.w = 108, .h = 80}));
}

void filters(Cells& cells) {
  const std::pair<const char*, Filter> all[] = {{"灰色", FilterTools::grayFilter()},   {"加亮", FilterTools::sunFilter()},
                                                {"反色", FilterTools::invertFilter()}, {"发光", FilterTools::glowFilter()},
                                                {"模糊", FilterTools::fuzzyFilter()},  {"阴影", FilterTools::shadowFilter()},
                                                {"色相", FilterTools::hueFilter()}};
  // Each filter gets an image of its own, since it is set on the object and not on the picture
  // file.
  for (const auto& [name, filter] : all) centred(cells.next(name), UITools::createImage(sample)).setFilter(filter);
}

void texts(Cells& cells) {
  // The return type is spelled out because a lambda would otherwise return a copy instead of a
  // reference, and setEdge and setHtml below must reach the text that is in the cell.
  const auto text = [&](std::string_view name, std::string_view words, const LabelStyle& style) -> GameText& {
    return centred(cells.next(name), UITools::createTxt(words, {.w = 112, .h = 84}, style));
  };
  text("左 上", "桃园三结义", Style::body);
  text("居中 加粗", "桃园\n三结义", Style::body.middle().level().in(ColorUtils::ORANGE).strong());
  text("右 下", "桃园三结义", {.align = Align::End, .color = ColorUtils::GREEN, .size = 20, .down = Align::End});
  text("缩小适应", "滚滚长江东逝水，浪花淘尽英雄。是非成败转头空，青山依旧在，几度夕阳红。", Style::name);
  text("数字字体", "0123456\n789:/+%", Style::name.in(ColorUtils::YELLOW).brush());
  text("描边 投影", "赤壁", Style::title.sized(40).middle()).setEdge({.outline = 2, .shadow = 2, .rgb = 0x7E2418});
  text("富文本", "", Style::note)
      .setHtml("<font color='#ff4ff1'>貂蝉</font>邀请<font color='#09bcff'><u>吕布</u></font>共饮，<font size='26'>速来</font>");
}

void moving(Cells& cells) {
  centred(cells.next("色块"), make<Quad>(80.f, 50.f, 0x9A1E14));
  // The corners already lie around the origin, 50 to each side and 36 up and down, so this one
  // needs no centring.
  Polygon& tile = cells.next("多边形").add(make<Polygon>(std::vector<Point>{{-50, 0}, {0, -36}, {50, 0}, {0, 36}}, 0x2E6E58));
  tile.setOutline(4, 0xFFD27A);
  BaseEffect& clip = cells.next("帧动画").add(
      make<BaseEffect>(Asset::url + "effect/effect_icon.atf", ResidentAssetManager::instance(), BmpMovieClip::Play{.delay = 60}));
  AnimationPlayer::add(clip);
  Sprite& glow = cells.next("粒子");
  // Keeps the particles inside the cell: 60 to each side of a middle that has 62.
  glow.setClip(Rect{-60, -54, 120, 100});
  glow.add(make<ParticleEffectNew>("pex_20007")).createParticle();
  centred(cells.next("花边框"), UITools::createLaceFrame1(UITools::Lace::Narrow, {.w = 60, .h = 80}));
  cells.next("缺图").add(UITools::createImage(""));
  // The filter is set on the parent of the button and the icon, so that one call covers both.
  Sprite& group = cells.next("整组滤镜");
  group.add(UITools::createBitmapButton2("领 取", {.x = -50, .y = -30, .w = 100, .h = 60}));
  group.add(UITools::createImage("common/task/tanIcon", {.x = 26, .y = -44}));
  group.setFilter(FilterTools::grayFilter());
}

class PicturesWindow : public BaseWindow {
 public:
  PicturesWindow() : BaseWindow({.close = true}) {
    setTitleText("图画");
    // Passed by reference to all four, for a copy would begin again at the first cell and draw
    // over it.
    Cells cells(content());
    pictures(cells);
    filters(cells);
    texts(cells);
    moving(cells);
  }
};
}  // namespace

Ref<BaseWindow> Gallery::pictures() { return make<PicturesWindow>(); }
