/*
 * Compares a piece's present level with its next one as rows of text, and draws such rows on a
 * plate. of() only makes data, so a caller can change or add rows before it hands them to show().
 */
#include "features/forging/GrowthRows.h"

std::vector<GrowthRows::Row> GrowthRows::of(int level, const GoodsAttrVo& now, const std::optional<GoodsAttrVo>& next) {
  constexpr const char* names[] = {"兵 力：", "攻 击：", "防 御：", "暴 击：", "格 挡："};  // as GoodsAttrVo has them
  const auto after = [&](int value) { return next ? std::to_string(value) : "最高级"; };
  std::vector<Row> rows{{"等 级：", std::to_string(level), after(level + 1)}};
  for (size_t i = 0; i < GoodsAttrVo::all.size(); ++i) {
    const auto attribute = GoodsAttrVo::all[i];
    // The present value decides: an attribute at 0 gets no row, even if the next level would bring
    // some. names[i] and all[i] share the index, so both must keep the same order.
    if (const int value = now.*attribute; value > 0)
      rows.push_back({names[i], std::to_string(value), after(next ? (*next).*attribute : 0)});
  }
  return rows;
}

void GrowthRows::show(const std::vector<Row>& rows) {
  removeAll();
  add(UITools::createScale9Image("common/window/input_bg", {.w = width, .h = height}));
  // Centres the rows: 4 of them take 100 of the 152, so the first is at 26. From 7 rows on (175)
  // the difference is negative, and max() holds the first row at the top edge.
  float y = std::max(0.f, (height - pitch * static_cast<float>(rows.size())) / 2);
  for (const Row& row : rows) {
    const auto write = [&](const std::string& text, float x, float w, const LabelStyle& style) {
      add(UITools::createTxt(text, {.x = x, .y = y, .w = w, .h = pitch}, style));
    };
    write(row.name + row.before, 70, 140, Style::body);
    write("->", 205, 40, Style::body.middle().in(ColorUtils::YELLOW));
    write(row.after, 260, width - 260, Style::body.in(ColorUtils::GREEN));
    y += pitch;
  }
}
