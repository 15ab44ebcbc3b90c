/*
 * Puts item tips side by side in four columns, at 0.72 of their size. Three columns hold two tips
 * each, stacked by their real heights, and the last holds a panel of another kind for one item.
 * The lookup gives a blank item for an unknown id, so the items can be changed and used without a
 * check.
 */
#include "game/goods/GoodsUtils.h"
#include "game/tips/TipsPanel.h"
#include "game/tips/TipsQuickGetPanel.h"
#include "pilot/Gallery.h"

// What the tip says of each kind of item.
namespace {
constexpr float scale = 0.72f, top = 62;

class TipsWindow : public BaseWindow {
 public:
  TipsWindow() : BaseWindow({.close = true}) {
    setTitleText("物品说明");
    const Ref<GoodsItemVo> glaive = item(31120);
    glaive->extLev = 12, glaive->starLev = 3, glaive->stored.lev = 45;
    glaive->currentPolishVo = {{.type = 1, .value = 1200}, {.type = 2, .value = 300}, {.type = 4, .value = 45}};
    const Ref<GoodsItemVo> lord = item(19200);
    lord->name = "一位名字特别长的女主公";
    show(0, {glaive, item(41120)});
    show(1, {item(10001), item(20001)});
    show(2, {lord, item(45061)});
    Sprite& list = content().add(make<TipsQuickGetPanel>(*item(41120)));
    list.setScale(scale);
    list.moveTo(columnX(3), top);
  }

 private:
  static Ref<GoodsItemVo> item(int32_t baseId) {
    const Ref<GoodsItemVo> item = GoodsUtils::getItemVoByBaseId(baseId);
    return item ? item : make<GoodsItemVo>();
  }
  static float columnX(int column) { return 12 + 234 * static_cast<float>(column); }
  void show(int column, std::initializer_list<Ref<GoodsItemVo>> items) {
    float y = top;
    for (const auto& item : items) {
      Sprite& panel = content().add(make<TipsPanel>(TipsManager::Tip{.item = item}));
      // The scale and the place are set before the bounds are read, because the next tip starts 6
      // below this bottom edge, however long the text is.
      panel.setScale(scale);
      panel.moveTo(columnX(column), y);
      y = panel.bounds().bottom() + 6;
    }
  }
};
}  // namespace

Ref<BaseWindow> Gallery::tips() { return make<TipsWindow>(); }
