/*
 * Builds the form for founding an alliance and sends what was entered through
 * AllianceFacade::create, once the name, the price and the wording have passed in that order.
 */
#include "features/alliance/join/AllianceCreatePanel.h"

#include "features/alliance/AllianceRule.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Words.h"
#include "game/ui/Message.h"

AllianceCreatePanel::AllianceCreatePanel() {
  add(UITools::createTxt("联盟名称：", {.x = left, .y = 148, .w = 112, .h = 30}, Style::body.in(ColorUtils::ORANGE)));
  name_.setMaxChars(7);
  name_.setPrompt("最多7个字");
  form_.contentTxt.setMaxChars(20);
  form_.moveTo(left, 204);
  // The sum is written out here, so it has to change together with price.
  add(UITools::createTxt("(10000白银)", {.x = 566, .y = 570, .w = 180, .h = 30}, Style::body.in(ColorUtils::YELLOW)));
  create_.onClick = [this] { create(); };
}

void AllianceCreatePanel::create() {
  const std::string name = name_.text(), words = form_.contentTxt.text();
  if (name.empty()) return;
  // Too little silver empties both fields, whereas a refusal for wording leaves them as typed, to
  // be corrected.
  if (!ClientTools::canBuy(price, GoodsType::COIN)) {
    name_.setText("");
    return form_.contentTxt.setText("");
  }
  if (!ShieldData::checkChat(name) || !ShieldData::checkChat(words)) return Message::show(AllianceRule::shielded);
  // The first choice is sent as its bare index; the second is turned into an honour by asHonor().
  AllianceFacade::create.send({.name = name,
                               .desc = words,
                               .applyType = static_cast<uint32_t>(form_.choose1.index()),
                               .honorNeed = AllianceRule::asHonor(form_.choose2.index())},
                              &create_);
}
