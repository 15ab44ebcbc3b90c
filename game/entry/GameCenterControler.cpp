/*
 * Fills the connection settings and test switches from the parsed host document, taking the
 * address from the entry that the server number selects.
 */
#include "game/entry/GameCenterControler.h"

#include "game/debug/LogWindow.h"
#include "game/entry/Game.h"
#include "game/platform/GameEntry.h"
#include "game/report/GameHttpRequest.h"
#include "game/report/ShowLog.h"

void GameCenterControler::decodeHost() {
  const pugi::xml_node host = GameEntry::HOST_XML.document_element();
  const auto number = [&](const char* element) { return host.child(element).text().as_int(); };
  const int server = number("server");
  // Searches at any depth and takes the first match. Without the attribute check, an item lacking
  // an id would count as 0.
  const pugi::xml_node item = host.find_node([&](pugi::xml_node node) {
    return std::string_view(node.name()) == "item" && node.attribute("id") && node.attribute("id").as_int() == server;
  });
  ip = item.attribute("ip").value();
  port = item.attribute("port").value();
  debug = number("debug");
  GameHttpRequest::webSev = host.child("webSev").text().get();
  Game::isTest = number("showLog") != 0;
  if (Game::isTest) Message::log = LogWindow::keep;
}
