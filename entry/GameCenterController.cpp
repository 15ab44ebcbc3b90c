/*
 * Copies the settings in host.xml into the places where the login, the reports and the test tools
 * look for them.
 */
#include "entry/GameCenterController.h"

#include "entry/Game.h"
#include "features/debug/LogWindow.h"
#include "features/login/GameCentre.h"
#include "game/platform/GameEntry.h"
#include "game/report/GameHttpRequest.h"
#include "game/report/ShowLog.h"

void GameCenterController::decodeHost() {
  const pugi::xml_node host = GameEntry::HOST_XML.document_element();
  const auto number = [&](const char* element) { return host.child(element).text().as_int(); };
  const int server = number("server");
  const pugi::xml_node item = host.find_node([&](pugi::xml_node node) {
    // The id must exist before it is compared: a missing attribute reads as 0 and would match
    // server 0. If no item matches, ip and port become empty.
    return std::string_view(node.name()) == "item" && node.attribute("id") && node.attribute("id").as_int() == server;
  });
  GameCentre::ip = item.attribute("ip").value();
  GameCentre::port = item.attribute("port").value();
  GameHttpRequest::webSev = host.child("webSev").text().get();
  Game::isTest = number("showLog") != 0;
  if (Game::isTest) Message::log = LogWindow::keep;
}
