/*
 * Keeps the servers that can be entered and turns the player's choice into the address to connect
 * to. initRegionalList fills the list, and the group and lookup methods read it. updateServer
 * looks up the id from loginInfo there and copies the server into the system record. The last
 * entry of the list counts as the newest.
 */
#include "features/login/LoginDataManager.h"

#include "features/login/LoginFacade.h"
#include "game/core/GameManager.h"

// Index 2 gives 21--30, even if the list ends at 23; the numbers are places in the list, not
// server ids.
std::string LoginServerGroupVo::name() const {
  constexpr int size = LoginDataManager::ServerGroupLimit;
  return std::to_string(index * size + 1) + "--" + std::to_string((index + 1) * size) + "服";
}

bool LoginDataManager::initRegionalList(const std::string& text) {
  std::vector<RegionalVo> servers = readRegionalList(text);
  // Filtered before the test for empty, so a list without a server to enter also leaves the old
  // state alone.
  std::erase_if(servers, [](const RegionalVo& server) { return !server.canConnect(); });
  if (servers.empty()) return false;
  regionalList_ = std::move(servers);
  regionalVo = regionalList_.back();
  // The group that holds the newest server: with 23 servers, 22 / 10 is 2.
  groupIndex = static_cast<int32_t>(regionalList_.size() - 1) / ServerGroupLimit;
  return true;
}

const RegionalVo* LoginDataManager::getRegionalVo(int32_t regionalId) const {
  // Searches from the back, so the later of two equal ids wins. The pointer holds only until the
  // list is replaced.
  const auto found = std::ranges::find(regionalList_.rbegin(), regionalList_.rend(), regionalId, &RegionalVo::regionalId);
  return found == regionalList_.rend() ? nullptr : &*found;
}

std::vector<LoginServerGroupVo> LoginDataManager::serverGroupList() const {
  std::vector<LoginServerGroupVo> groups;
  for (size_t first = 0; first < regionalList_.size(); first += ServerGroupLimit) {
    groups.insert(groups.begin(), {static_cast<int32_t>(first / ServerGroupLimit)});
  }
  return groups;
}

std::vector<RegionalVo> LoginDataManager::serversOf(int32_t index) const {
  // Clamped, so 23 servers and index 2 give the last three, and an index past the end gives none.
  const size_t first = std::min<size_t>(index * ServerGroupLimit, regionalList_.size());
  const size_t end = std::min(first + ServerGroupLimit, regionalList_.size());
  return {regionalList_.begin() + first, regionalList_.begin() + end};
}

std::vector<RegionalVo> LoginDataManager::latelyRegionalList() const {
  std::vector<RegionalVo> servers;
  for (const int32_t id : LoginFacade::sharedObject.getLatelyAccount()) {
    if (const RegionalVo* server = getRegionalVo(id)) servers.insert(servers.begin(), *server);
  }
  if (servers.empty() && !regionalList_.empty()) servers.push_back(regionalList_.back());
  return servers;
}

bool LoginDataManager::updateServer() {
  const int32_t chosen = loginInfo.serverId();
  if (const RegionalVo* server = getRegionalVo(chosen)) {
    regionalVo = *server;
  } else if (!regionalVo) {
    // Without a list the chosen id stays as it is, for a later call to find.
    return false;
  } else {
    loginInfo.setServerId(regionalVo->regionalId);
  }
  SystemVo& system = GameManager::systemVo;
  system.serverIp = regionalVo->host;
  system.serverPort = regionalVo->port;
  system.zoneId = regionalVo->regionalId;
  system.regionalName = loginInfo.serverName = regionalVo->regionalName;
  return true;
}
