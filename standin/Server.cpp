/*
 * Joins one realm to the sockets that feed it: the links of both ports refer to the same realm,
 * and each turn moves bytes first, then lets the realm act.
 */
#include "standin/Server.h"

#include <system_error>

#include "standin/Feature.h"

namespace standin {

Server::Server(Settings settings) : realm_(std::move(settings)) {
  // Initialised once per process, so a second server doesn't enlist the features again.
  [[maybe_unused]] static const bool enlisted = (enlistFeatures(), true);
  realm_.webPort = listen(realm_.settings.web, [this] { return std::make_unique<WebLink>(realm_); });
  realm_.gamePort = listen(realm_.settings.game, [this] { return std::make_unique<GameLink>(realm_); });
}

// The members go afterwards, sockets before realm, so no link outlives what it refers to.
Server::~Server() { realm_.save(); }

uint16_t Server::listen(uint16_t port, Sockets::Welcome welcome) {
  try {
    return sockets_.listen(port, std::move(welcome));
  } catch (const std::system_error& error) {
    throw std::runtime_error("port " + std::to_string(port) + ": " + error.code().message());
  }
}

void Server::turn(int patience) {
  sockets_.turn(patience);
  realm_.turn();
}

std::string Server::command(const std::string& line) { return standin::command(realm_, line); }

}  // namespace standin
