/*
 * Adds up the yield of the listed pieces when the window opens and fills the request in the same
 * pass, so the sums on display match the pieces that are sent. Confirming goes through the check
 * on silver, then through a question if a purple or better piece is among them, and ends in one
 * send.
 */
#include "features/forging/armoury/ForgingReginingAlertView.h"

#include "features/forging/Forging.h"
#include "game/core/StringTool.h"
#include "game/goods/ClientTools.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"

ForgingReginingAlertView::ForgingReginingAlertView()
    : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = 353, .h = 328}) {
  setTitleImage("common/title/regineTitle");
  ui_.note.setHtml(
      StringTool::changeTxt("(只有<font color='{0}'>紫</font>、<font color='{1}'>橙</font>色装备炼化才能获得洗练精魂)",
                            ColorUtils::HTML_PURPLE, ColorUtils::HTML_ORANGE));
  ui_.confirm.onClick = [this] { ClientTools::canGetCoinAndFood(coin_, {this, &ForgingReginingAlertView::askForQuality}); };
  ui_.cancel.onClick = [this] { closeThis(); };
}

void ForgingReginingAlertView::open() {
  for (const int32_t id : ForgingFacade::dataManager.needReginningList) {
    const ForgingEquipVo entry = ForgingFacade::dataManager.getForgingEquipVo(id);
    // An id that leads to no piece is left out of the request as well as of the sums.
    if (!entry.equipVo) continue;
    request_.EqmList1.push_back({static_cast<uint32_t>(id)});
    coin_ += entry.sellPrice();
    refine_ += entry.sellAppend();
    hasHighQuality_ |= entry.equipVo->quality >= QualityType::PURPLE_QUALITY;
  }
  ui_.silverNum.setText(std::to_string(coin_));
  ui_.appendNum.setText(std::to_string(refine_));
}

void ForgingReginingAlertView::askForQuality() {
  hasHighQuality_ ? Alert::showMsg("当前选择的有紫色橙色装备,是否炼化", {this, &ForgingReginingAlertView::refine}) : refine();
}

void ForgingReginingAlertView::refine() {
  // The request is a member of this window, so it goes out before the window closes.
  App::socket.send(request_);
  closeThis();
}
