/*
 * Shows a list of alliances and, in its place, the details of one of them. The base panel owns
 * both pages and lookAt() switches between them; the join and search panels supply the alliances
 * and subscribe to the message that tells of new ones. The details open when ALLIANCE_CHECK
 * arrives, not at the click itself.
 */
#include "features/alliance/join/AllianceLists.h"

#include "game/tables/Words.h"
#include "game/ui/Message.h"
#include "game/window/names/Alliance.h"

void AllianceListItem::update() {
  const auto& alliance = data<AllianceListItemVo>();
  leader_.setText(alliance.leaderName);
  members_.setText(AllianceFacade::countOf(alliance.memberNum));
  state_.setText(AllianceRule::getApplyStr2(static_cast<int>(alliance.applyType)));
  honor_.setText(std::to_string(AllianceRule::countHonor(int64_t{alliance.honor})));
  show({.clan = alliance.clan,
        .name = alliance.name,
        .menu = AllianceRule::listMenu(),
        .backWindow = WindowName::ALLIANCE_VIEW,
        .data = alliance});
}

// The bottom edge does not depend on listY: (listY + 44) + (580 - listY) = 624. So the list spans
// 160 to 624 when joining, and 220 to 624 below the search field.
AllianceListPanel::AllianceListPanel(float listY, const char* none)
    : list_(listPage_.add(UITools::createList<AllianceListItem>({.x = 24, .y = listY + 44, .w = 908, .h = 580 - listY},
                                                                {.gap = 4, .none = none, .sign = "alliance/tattoo_bg"}))) {
  listPage_.add(UITools::createHeads(AllianceListItem::columns, {.x = 24, .y = listY, .w = 908, .h = 38}, "alliance/banner_bg"));
  head_.moveTo(20, 116);
  // The clan is read at the click, so the request goes to the alliance checked last.
  join_.onClick = [this] { AllianceFacade::join.send({.clan = AllianceFacade::listDataManager.checkAllianceVo.clan}, &join_); };
  back_.leadsBack = true;
  back_.onClick = [this] { lookAt(false); };
  page_.setVisible(false);
  hearWhileShown(AllianceMsg::ALLIANCE_CHECK, {this, &AllianceListPanel::showAlliance});
}

void AllianceListPanel::lookAt(bool alliance) {
  listPage_.setVisible(!alliance);
  page_.setVisible(alliance);
}

void AllianceListPanel::update() { list_.setDataSource(alliances()); }

void AllianceListPanel::showAlliance() {
  const U10830& alliance = AllianceFacade::listDataManager.checkAllianceVo;
  std::vector<AllianceMemberVo> members;
  for (const U10830Members& is : alliance.members)
    members.push_back({is.player, is.name, is.post, is.lev, is.honor, is.donate, is.donated});
  const Amount honor = AllianceRule::countHonor(Amount{alliance.honor});  // ends at what its field holds
  // The larger of the two honours is shown: if the alliance's own comes to 500 and that of its
  // members to 700, the head says 700.
  head_.show(alliance.name, members.size(), std::max(honor, AllianceRule::countHonor(members)),
             {static_cast<int>(alliance.applyType), static_cast<int>(alliance.condHonor), alliance.desc});
  // false marks these as members of an alliance being looked at, so their menu offers information
  // only.
  members_.setDataSource(rowsOf(members, false));
  members_.setSelectedIndex(-1);
  // A player who already has an alliance can look but gets no join button.
  join_.setVisible(!GameManager::alliance);
  lookAt(true);
}

AllianceJoinPanel::AllianceJoinPanel() : AllianceListPanel(116, "暂时没有可以加入的联盟") {
  hearWhileShown(AllianceMsg::ALLIANCELIST_UPDATE, {this, &AllianceJoinPanel::update});
}

void AllianceJoinPanel::panelRefresh() {
  // The base goes back to the list page and draws what is held; the answer to askList() is drawn
  // later, through ALLIANCELIST_UPDATE.
  AllianceListPanel::panelRefresh();
  AllianceFacade::askList();
}

AllianceSearchPanel::AllianceSearchPanel() : AllianceListPanel(176, "输入名称，寻找志同道合的联盟") {
  listPage_.add(UITools::createScale9Image("common/window/input_bg", {.x = 24, .y = 118, .w = 620, .h = 50}));
  name_ = &listPage_.add(UITools::createTxtInput("", {.x = 38, .y = 122, .w = 592, .h = 42}, Style::name));
  name_->onEnter = [this] { search(); };
  search_ = &listPage_.add(UITools::createBitmapButton("alliance/btn_search", {.x = 664, .y = 116}));
  search_->onClick = [this] { search(); };
  hearWhileShown(AllianceMsg::SEARCHALLIANCE_UPDATE, {this, &AllianceSearchPanel::update});
}

void AllianceSearchPanel::search() {
  const std::string name = name_->text();
  // An empty name is dropped without a message, while a name that checkChat() refuses gets one.
  // Enter and the button both come through here, so neither skips the checks.
  if (name.empty()) return;
  if (!ShieldData::checkChat(name)) return Message::show(AllianceRule::shielded);
  AllianceFacade::search.send({.clanName = name}, search_);
}
