/*
 * Checks a lord's name and handles the server's answer to it. The view sends the request, but the
 * reply comes to onNamed through the command registered in init(). Success fills in the player's
 * data, starts the game and closes the window; a refusal leaves the window open for another try.
 */
#include "features/login/creationRole/CreationRole.h"

#include "features/login/InitSocketCmd.h"
#include "features/login/creationRole/CreationRoleView.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/protocol/Player.h"
#include "game/report/GameHttpRequest.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/Words.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"

namespace {
constexpr size_t longestName = 14;

void onNamed(const U10005& reply) {
  Message::show(Html::markup(reply.msg));
  if (reply.ret != 1) return;
  GameHttpRequest::gameCount(CountType::CREATE_PLAYER_SUCCESS);
  // Taken over before the messages below, so that their hearers find the new lord's data.
  GameManager::playerVo.concat(reply);
  App::gameBus.sendMsg(GameEvent::GAME_START);
  App::gameBus.sendMsg(PlayerMsg::MAINUI_PLAYERVO_UPDATE);
  InitSocketCmd::submit("createRole");
  WindowManager::closeWindow(WindowName::CREATION_ROLE_VIEW);
}
}  // namespace

std::string CreationRoleRule::fault(const std::string& name) {
  if (name.empty()) return "游戏名字不能为空";
  // A measure of 14 still passes, 15 doesn't.
  if (StringTool::getStringBytesLength(name) > longestName) return "主公，您输入的字数超过上限，请重新尝试！";
  if (!ShieldData::checkChat(name)) return "主公，您输入的文字含有非法字符哦";
  return {};
}

void CreationRoleFacade::init() {
  WindowManager::bind<CreationRoleView>(WindowName::CREATION_ROLE_VIEW);
  App::socket.addCMD<U10005>(onNamed);
}
