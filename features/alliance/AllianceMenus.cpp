/*
 * Decides which menu a member or a listed alliance gets, and ties each label to a request or a
 * further menu. Menus are comma-separated labels, and a label must match the text given to
 * Menu::bind exactly. Requests that touch a member's standing pass through ask(), which first puts
 * a question; invitations, visits and joining go out directly.
 */
#include "features/alliance/AllianceRule.h"
#include "features/alliance/members/AllianceMemberItem.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/ui/Menu.h"
#include "game/window/Alert.h"

// What a tap on a member or on an alliance offers.
namespace {
constexpr const char* appoint = "查看信息,任命,踢出";

// Gives -1 for someone who is no member, which equals none of the posts, so a member who has left
// also counts as changed.
int postOf(const PlayerId& player) {
  const AllianceMemberVo* member = AllianceFacade::dataManager.find(player);
  return member ? static_cast<int>(member->post) : -1;
}

// Whoever is named in the question is meant, whatever is tapped before the answer; what it does goes by his post.
void ask(const char* question, const MenuVo& menu, auto& request) {
  const auto& member = menu.data.to<AllianceMemberVo>();
  if (postOf(member.player) != static_cast<int>(member.post)) return;  // the menu was older
  // The id is copied into the callbacks, while the request is held by reference and must outlive
  // the question; those passed below are static members.
  Alert::showMsg(StringTool::changeHtml(question, member.name),
                 {&AllianceFacade::dataManager, [&request, id = member.player] { request.send({.player = id}); }},
                 {.goesBy = [id = member.player] { return postOf(id); }});
}

void showPosts(const MenuVo& menu) {
  // A deputy is offered removal from his post where a plain member is offered the deputy's post.
  const bool serves = menu.data.to<AllianceMemberVo>().post >= AlliancePost::DEPUTY;
  Menu::show(serves ? "盟主,解除职位,返回" : "盟主,副盟主,返回", menu, AllianceMemberItem::touched);
}
}  // namespace

std::string AllianceRule::memberMenu(int ownPost, int post) {
  // A leader gets the full menu whatever the other's post. A deputy (10) may expel a member (0),
  // but can only view another deputy or the leader.
  if (ownPost >= AlliancePost::LEADER) return appoint;
  return ownPost >= AlliancePost::DEPUTY && post < AlliancePost::DEPUTY ? "查看信息,踢出" : "查看信息";
}

std::string AllianceRule::listMenu() { return GameManager::alliance ? "查看联盟" : "查看联盟,直接加入"; }

void AllianceRule::bindMenus() {
  Menu::bind("任命", showPosts);
  Menu::bind("返回", [](const MenuVo& menu) { Menu::show(appoint, menu, AllianceMemberItem::touched); });
  Menu::bind("盟主", [](const MenuVo& menu) { ask("是否设置[{0}]为盟主职位", menu, AllianceFacade::makeLeader); });
  Menu::bind("副盟主", [](const MenuVo& menu) { ask("是否设置[{0}]为副盟主职位", menu, AllianceFacade::makeDeputy); });
  // The same request as for appointing: sent for a deputy, it makes him a member again.
  Menu::bind("解除职位", [](const MenuVo& menu) { ask("是否解除[{0}]副盟主职位？", menu, AllianceFacade::makeDeputy); });
  Menu::bind("踢出", [](const MenuVo& menu) { ask("是否将[{0}]移出联盟", menu, AllianceFacade::remove); });
  Menu::bind("邀请入盟", [](const MenuVo& menu) { AllianceFacade::invite.send({.player = menu.player}); });
  Menu::bind("查看联盟", [](const MenuVo& menu) { AllianceFacade::look(menu.data.to<AllianceListItemVo>().clan); });
  Menu::bind("直接加入",
             [](const MenuVo& menu) { AllianceFacade::join.send({.clan = menu.data.to<AllianceListItemVo>().clan}); });
}
