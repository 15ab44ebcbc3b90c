#include "features/settings/SettingPanel.h"

#include "features/battle/reports/BattleReports.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/sound/GameSoundManager.h"
#include "game/tables/Words.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Battle.h"
#include "game/window/names/Social.h"

namespace {
SettingVo& settings() { return SettingFacade::dataManager.settingVo; }

Ref<Sprite> helpItem(const HelpInfoRow& row) {
  constexpr float width = 454;
  const auto item = make<Sprite>();
  const auto title =
      UITools::createAutoTxt(StringTool::changeTxt("【{0}】{1}", row.type, row.question),
                             {.x = 10, .y = 10, .w = width - 24, .h = 30}, Style::body.in(ColorUtils::YELLOW), Grow::Down);
  std::string answer = row.answer;
  constexpr std::string_view gap = "<nbsp>";
  for (size_t at; (at = answer.find(gap)) != answer.npos;) answer.replace(at, gap.size(), "   ");
  const float top = title->textHeight() + 28;
  const auto text =
      UITools::createAutoTxt(Html::markup(answer), {.x = 18, .y = top, .w = width - 36, .h = 30}, Style::note, Grow::Down);
  item->add(UITools::createScale9Image("common/window/item_frame_4", {.w = width, .h = top + text->textHeight() + 16}));
  item->add(title), item->add(text);
  item->add(UITools::createImage("common/window/line_2", {.x = 52, .y = top - 12, .w = 350}));
  return item;
}
}  // namespace

SettingPanel::SettingPanel()
    : BaseWindow({.close = true, .type = WindowType::BASIC_SMALL, .w = frameW, .h = frameH}),
      tab_(content().add(UITools::createTab({{"setting/wordXX"}, {"setting/wordSZ"}, {"setting/wordBZ"}}))) {
  setTitleImage("setting/title_player");
  for (Sprite*& page : pages_) {
    page = &content().add(make<Sprite>());
    page->moveTo(13, 112);
  }
  buildPlayer(), buildOptions(), buildHelp();
  tab_.onChange = [this](int index) {
    setOpenData(index);  // where he comes back to
    for (int i = 0; i < 3; ++i) pages_[i]->setVisible(i == index);
  };
  hearWhileShown(SettingMsg::MYSELF_INFO_LOADED, {this, &SettingPanel::updateCardInfo});
  hearWhileShown(GameEvent::SETTING_VIEW_UPDATE, {this, &SettingPanel::updateOptions});
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, &MessageCardFacade::askSelf);
}

void SettingPanel::buildPlayer() {
  card_ = &pages_[0]->add(make<MessageCard>("setting"));
  BitmapButton& statistics = pages_[0]->add(UITools::createBitmapButton("setting/btn_battle", {.x = 152, .y = 442}));
  statistics.onClick = [] {
    BattleReports::askStatistics();
    WindowManager::openWindow(WindowName::SETTING_BATTLE_STATS_PANEL, {}, WindowName::SETTING_PANEL);
  };
}

void SettingPanel::addOption(const char* label, Point at, bool SettingVo::* option) {
  ToggleButton& box = pages_[1]->add(UITools::createCheckBox({.x = at.x, .y = at.y}));
  box.setName(label);
  const auto words = UITools::createTxtTouchable(label, {.w = 140, .h = 34}, Style::body);
  BitmapButton& line =
      pages_[1]->add(UITools::createBitmapButton(words, {.x = at.x + 60, .y = at.y + 20}, {.showEffect = false}));
  line.onClick = [&box] { box.setSelected(!box.selected()); };
  box.onChange = [option](bool on) {
    settings().*option = on;
    SettingFacade::dataManager.apply();
    GameSoundManager& sounds = GameSoundManager::getInstance();
    if (option == &SettingVo::music) on ? sounds.playBgSound() : sounds.stopBgSound();
    SettingFacade::send9997();
  };
  options_.emplace_back(&box, option);
}

void SettingPanel::buildOptions() {
  const auto section = [this](const char* title, float y, float height) {
    pages_[1]->add(UITools::createScale9Image("common/window/item_frame_4", {.y = y, .w = 454, .h = height}));
    if (*title)
      pages_[1]->add(UITools::createTxt(title, {.x = 20, .y = y + 12, .w = 200, .h = 30}, Style::body.in(ColorUtils::YELLOW)));
  };
  section("声音设置", 0, 116), section("消息设置", 126, 116), section("", 252, 236);
  addOption("背景音乐", {24, 56}, &SettingVo::music);
  addOption("游戏音效", {240, 56}, &SettingVo::sound);
  addOption("接收陌生邮件", {24, 182}, &SettingVo::mail);
  addOption("接收好友申请", {240, 182}, &SettingVo::friends);
  pages_[1]->add(UITools::createAutoTxt("若您在游戏过程中遇到任何问题，欢迎登录游戏官方论坛进行交流。",
                                        {.x = 24, .y = 270, .w = 406, .h = 70}, Style::body));
  BitmapButton& feedback = pages_[1]->add(UITools::createBitmapButton("setting/btn_feedback", {.x = 60, .y = 380}));
  feedback.onClick = [] { WindowManager::openWindow(WindowName::SETTING_FEEDBACK_PANEL, {}, WindowName::SETTING_PANEL); };
  BitmapButton& account = pages_[1]->add(UITools::createBitmapButton2("帐号切换", {.x = 244, .y = 380, .w = 150, .h = 56}));
  account.setMuted();
  account.onClick = &SettingFacade::changeUser;
}

void SettingPanel::buildHelp() {
  ScrollView& list = pages_[2]->add(UITools::createScroll({.w = 454, .h = 488}, {.gap = 3}));
  for (const HelpInfoRow& row : helpInfo.rows()) list.content().add(helpItem(row));
  list.stack();
}

void SettingPanel::open() {
  tab_.setIndex(openData().isNumber() ? std::clamp(openData().to<int>(), 0, 2) : 0);
  MessageCardFacade::askSelf();
  updateCardInfo(), updateOptions();
}

void SettingPanel::updateCardInfo() {
  if (const auto& card = MessageCardFacade::dataManager.selfVo) card_->updateCardVo(*card);
}

void SettingPanel::updateOptions() {
  for (const auto& [box, option] : options_) box->showSelected(settings().*option);
}
