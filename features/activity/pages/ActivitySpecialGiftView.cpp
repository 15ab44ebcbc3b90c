#include "features/activity/pages/ActivitySpecialGiftView.h"

#include "features/activity/ActivityRequest.h"

ActivitySpecialGiftView::ActivitySpecialGiftView() {
  getBtn_.onClick = [this] {
    if (textInput_.text().empty()) return Message::show("请输入礼包激活码");
    ActivityRequest::specialGiftCode.send({.code = textInput_.text()}, &getBtn_);
  };
}
