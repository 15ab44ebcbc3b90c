/*
 * Lets an officer edit the alliance's terms of entry and its declaration. Opening copies the held
 * terms into the form, and saving checks the form, sends it as one request and closes the window
 * without waiting for the reply. The form is a sprite of its own that works out its layout from
 * the height given for the text.
 */
#include "features/alliance/members/AllianceMySettingPanel.h"

#include "features/alliance/AllianceRule.h"
#include "game/core/GameManager.h"
#include "game/tables/Words.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"

namespace {
constexpr float left = 120, fieldWide = 390;
constexpr LabelStyle label = Style::body.in(ColorUtils::ORANGE);
}  // namespace

// Rows hang from wordsHigh: with 124 the choosers sit at y 140 and 206, and their captions 14
// lower. Captions end 8 short of the fields.
AllianceTermsForm::AllianceTermsForm(const std::string& colon, float wordsHigh)
    : field(add(UITools::createScale9Image("common/window/input_bg", {.x = left, .w = fieldWide, .h = wordsHigh}))),
      contentTxt(
          add(UITools::createTxtArea("", {.x = left + 10, .y = 8, .w = fieldWide - 20, .h = wordsHigh - 16}, Style::name))),
      choose1(add(UITools::createChooser({"接受任何申请", "需要同意", "拒绝所有"}, {.x = left, .y = wordsHigh + 16}))),
      choose2(add(UITools::createNumberChooser({.x = left, .y = wordsHigh + 82}))) {
  add(UITools::createTxt("联盟宣言" + colon, {.y = 14, .w = left - 8, .h = 30}, label));
  add(UITools::createTxt("申请方式" + colon, {.y = choose1.y() + 14, .w = left - 8, .h = 30}, label));
  add(UITools::createTxt("声望要求" + colon, {.y = choose2.y() + 14, .w = left - 8, .h = 30}, label));
  add(UITools::createImage("common/goods/medium_medal", {.x = left + fieldWide + 4, .y = choose2.y() + 6}));
}

AllianceMySettingPanel::AllianceMySettingPanel()
    : BaseWindow({.close = true, .type = WindowType::BASIC_SMALL, .w = 593, .h = 483}) {
  setTitleImage("allianceMySetting/winTitle_setting");
  content().add(UITools::createTxt("联盟名称", {.x = 30, .y = 78, .w = 112, .h = 30}, label));
  form_.moveTo(30, 122);
  save_.onClick = [this] { save(); };
  // A change of membership or rank can take away the right to edit, so the post is read again on
  // both messages.
  for (const Msg<>& change : {AllianceMsg::ALLIANCE_QUIT_SUCCESS, AllianceMsg::ALLIANCE_MYALLIANCE_UPDATE})
    hearWhileShown(change, {this, [this] {
                              if (GameManager::alliance.post < AlliancePost::DEPUTY) closeThis();
                            }});
}

void AllianceMySettingPanel::open() {
  const AllianceDataManager::Terms& terms = AllianceFacade::dataManager.terms;
  name_.setText(GameManager::alliance.name);
  form_.contentTxt.setText(terms.desc);
  // The position of a choice is the applyType itself, so the order of the three texts must match
  // the protocol.
  form_.choose1.setIndex(terms.applyType);
  form_.choose2.setIndex(terms.condHonor);
}

void AllianceMySettingPanel::save() {
  if (form_.choose2.isEmpty()) return;
  const std::string words = form_.contentTxt.text();
  if (!ShieldData::checkChat(words)) return Message::show(AllianceRule::shielded);
  AllianceFacade::setTerms.send({.applyType = static_cast<uint32_t>(form_.choose1.index()),
                                 .desc = words,
                                 .condHonor = AllianceRule::asHonor(form_.choose2.index())});
  WindowManager::closeWindow(windowName());
}
