#include "features/alliance/join/AllianceLists.h"

#include "features/alliance/AllianceRequest.h"
#include "game/core/ServerLabel.h"
#include "game/tables/Words.h"
#include "game/ui/Menu.h"
#include "game/ui/Message.h"
#include "game/window/WindowName.h"

AllianceListItem::AllianceListItem()
    : name_(column(20, 250, Style::name)),
      leader_(column(276, 190, Style::body.middle())),
      members_(column(470, 90, Style::body.middle().brush())),
      state_(column(564, 160, Style::body.middle().in(ColorUtils::GREEN))),
      honor_(column(782, 116, Style::name.brush())) {
  add(UITools::createImage("alliance/medalImage", {.x = 736, .y = 13}));
  chosen_.setVisible(false);
}

GameText& AllianceListItem::column(float x, float width, const LabelStyle& style) {
  GameText& text = add(UITools::createTxt("", {.x = x, .w = width, .h = size.y}, style));
  text.setVerticalAlign(Align::Middle);
  return text;
}

void AllianceListItem::update() {
  const auto& alliance = data<AllianceListItemVo>();
  name_.setText(onServer(alliance.name, alliance.clan.srvId));
  leader_.setText(alliance.leaderName);
  members_.setText(std::to_string(alliance.memberNum) + "/50");
  state_.setText(AllianceRule::getApplyStr2(static_cast<int>(alliance.applyType)));
  honor_.setText(std::to_string(AllianceRule::countHonor(int64_t{alliance.honor})));
}

// The list marks the row before the click comes.
void AllianceListItem::touch(Touch& touch) {
  if (touch.phase == Touch::Began) wasChosen_ = selected();
  ListRender::touch(touch);
}

void AllianceListItem::clicked(const ButtonEvent& event) {
  const Value alliance = dataSource();
  ListRender::clicked(event);
  if (wasChosen_ && onStage())
    Menu::show(AllianceRule::listMenu(), {.player = {}, .backWindow = WindowName::ALLIANCE_VIEW, .data = alliance, .from = this},
               event.at);
}

AllianceListPanel::AllianceListPanel(float listY, const char* none)
    : none_(none),
      list_(listPage_.add(
          UITools::createList<AllianceListItem>({.x = 24, .y = listY + 44, .w = 908, .h = 580 - listY}, {.gap = 4}))) {
  heads_.add(UITools::createScale9Image("alliance/banner_bg", {.x = 20, .y = listY, .w = 916, .h = 38}));
  const auto head = [&](const char* text, float x, float w) {
    heads_.add(
        UITools::createTxt(text, {.x = 24 + x, .y = listY + 8, .w = w, .h = 28}, Style::body.middle().in(ColorUtils::YELLOW)));
  };
  head("联盟名称", 0, 200), head("盟主", 276, 190), head("成员", 470, 90), head("状态", 564, 160), head("联盟声望", 736, 150);
  head_.moveTo(20, 116);
  join_.onClick = [this] { AllianceRequest::join(AllianceFacade::listDataManager.checkAllianceVo.clan, &join_); };
  back_.leadsBack = true;
  back_.onClick = [this] { lookAt(false); };
  page_.setVisible(false);
  hearWhileShown(AllianceMsg::ALLIANCE_CHECK, {this, &AllianceListPanel::showAlliance});
}

void AllianceListPanel::lookAt(bool alliance) {
  listPage_.setVisible(!alliance);
  page_.setVisible(alliance);
  heads_.setVisible(!alliances().empty());
  showNone(!alliance && alliances().empty(), none_, "alliance/tattoo_bg");
}

void AllianceListPanel::update() {
  list_.setDataSource(alliances());
  if (listPage_.visible()) lookAt(false);
}

void AllianceListPanel::showAlliance() {
  const U10830& alliance = AllianceFacade::listDataManager.checkAllianceVo;
  std::vector<AllianceMemberVo> members;
  for (const U10830Members& is : alliance.members)
    members.push_back({is.player, is.name, is.post, is.lev, is.honor, is.donate, is.donated});
  head_.show(alliance.name, members.size(), AllianceRule::countHonor(members),
             {static_cast<int>(alliance.applyType), static_cast<int>(alliance.condHonor), alliance.desc});
  members_.setDataSource(rowsOf(members, false));
  members_.setSelectedIndex(-1);
  join_.setVisible(!GameManager::alliance);
  lookAt(true);
}

AllianceJoinPanel::AllianceJoinPanel() : AllianceListPanel(116, "暂时没有可以加入的联盟") {
  hearWhileShown(AllianceMsg::ALLIANCELIST_UPDATE, {this, &AllianceJoinPanel::update});
}

void AllianceJoinPanel::panelRefresh() {
  AllianceListPanel::panelRefresh();
  AllianceRequest::askList();
}

AllianceSearchPanel::AllianceSearchPanel() : AllianceListPanel(176, "输入名称，寻找志同道合的联盟") {
  listPage_.add(UITools::createScale9Image("common/window/input_bg", {.x = 24, .y = 118, .w = 620, .h = 50}));
  name_ = &listPage_.add(UITools::createTxtInput("", {.x = 38, .y = 122, .w = 592, .h = 42}, Style::name));
  name_->on("enter", {this, &AllianceSearchPanel::search});
  listPage_.add(UITools::createBitmapButton("alliance/btn_search", {.x = 664, .y = 116})).onClick = [this] { search(); };
  hearWhileShown(AllianceMsg::SEARCHALLIANCE_UPDATE, {this, &AllianceSearchPanel::update});
}

void AllianceSearchPanel::search() {
  const std::string name = name_->text();
  if (name.empty()) return;
  if (!ShieldData::checkChat(name)) return Message::show(AllianceRule::shielded);
  AllianceRequest::search(name);
}
