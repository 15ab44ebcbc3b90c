/*
 * Builds the strip of headings above a list from the same columns that place its cells, and adds
 * the strip and the text about the player below a ranking.
 */
#include "game/list/Columns.h"

Ref<Sprite> UITools::createHeads(std::span<const Column> columns, const Box& ribbon, std::string_view picture) {
  auto heads = make<Sprite>();
  heads->moveTo(ribbon.x, ribbon.y);
  if (!picture.empty()) heads->add(createScale9Image(picture, {.w = ribbon.w, .h = ribbon.h}));
  for (const Column& column : columns) {
    // A line stands 8 before each column but the first, which is told by its address in the span
    // and not by its content.
    if (&column != &columns.front())
      heads->add(createImage("common/window/line_3", {.x = column.x - 8, .y = 4, .h = ribbon.h - 8}));
    // Over a column with an icon the heading is centred, whatever the alignment of the cells.
    const LabelStyle style{.align = column.icon ? Align::Middle : column.style.align,
                           .color = ColorUtils::YELLOW,
                           .size = 20,
                           .down = Align::Middle};
    heads->add(createTxt(column.head, {.x = column.x, .w = column.w, .h = ribbon.h}, style));
  }
  return heads;
}

void RankingUi::addOwnStrip(Sprite& at) {
  at.add(UITools::createScale9Image("common/window/resources_bg", {.x = 20, .y = 568, .w = 916, .h = 52}));
}

GameText& RankingUi::addOwn(Sprite& at, float x, float width) {
  return at.add(UITools::createTxt("", {.x = x, .y = 582, .w = width, .h = 30}, Style::body.in(ColorUtils::ORANGE)));
}
