#include "features/activity/pages/ActivitySpecialGiftView.h"

ActivitySpecialGiftView::ActivitySpecialGiftView() {
  getBtn_.onClick = [this] {
    if (textInput_.text().empty()) return Message::show("请输入礼包激活码");
    ActivityFacade::redeemGift.send({.code = textInput_.text()}, &getBtn_);
  };
}
