#include "features/forging/CombineSucceedView.h"

#include "game/ui/TextUtils.h"

CombineSucceedView::CombineSucceedView() : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = 353, .h = 328}) {
  ui_.confirmBtn.onClick = [this] { closeThis(); };
}

void CombineSucceedView::open() {
  if (openData().isNothing()) return;
  const auto item = openData().to<Ref<GoodsItemVo>>();
  if (!item) return;
  setTitleImage(item->isCard() ? "common/title/soulCombinTitle" : "common/title/chipCombinTitle");
  ui_.goodsHead.setItemVo(item);
  ui_.titleTips.setHtml((item->isCard() ? "恭喜获得武将  - " : "恭喜获得装备  - ") +
                        TextUtils::getColorHtml(ColorUtils::getQualityHtmlColor(item->quality), item->name));
}
