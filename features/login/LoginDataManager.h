#pragma once
#include <optional>

#include "features/login/LoginInfoVo.h"
#include "features/login/RegionalVo.h"

// Ten servers, in the order of their ids.
struct LoginServerGroupVo {
  int32_t index = 0;
  std::string name() const;
};
inline auto identityOf(const LoginServerGroupVo& is) { return is.index; }

// The game servers, and which of them the player has chosen.
class LoginDataManager {
 public:
  static constexpr int ServerGroupLimit = 10;

  LoginInfoVo loginInfo;
  std::optional<RegionalVo> regionalVo;  // the current server; none until there is a list
  int32_t groupIndex = 0;                // of the group that was last looked at

  bool initRegionalList(const std::string& text);  // false when it lists no server: then all stays as it was
  const std::vector<RegionalVo>& regionalList() const { return regionalList_; }
  const RegionalVo* getRegionalVo(int32_t regionalId) const;

  std::vector<LoginServerGroupVo> serverGroupList() const;  // the newest first
  std::vector<RegionalVo> serversOf(int32_t index) const;
  std::vector<RegionalVo> latelyRegionalList() const;  // entered last, the latest first; at least the newest one

  // Makes the chosen server the one that the client connects to; the newest, when that is gone. False without a list.
  bool updateServer();

 private:
  std::vector<RegionalVo> regionalList_;  // that can be entered
};
