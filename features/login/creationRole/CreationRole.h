#pragma once
#include <array>
#include <string>

// A lord that a new player can be.
struct CreationRoleVo {
  int32_t roleType;    // as the server knows the portrait
  const char* tabUrl;  // the small picture
  int32_t roleId;      // the big card
  bool isMan;
};

namespace CreationRoleRule {
inline constexpr std::array<CreationRoleVo, 2> tabVos{
    {{1, "creationRole/role1", 19100, true}, {2, "creationRole/role2", 19200, false}}};
std::string fault(const std::string& name);  // what is wrong with a lord's name, for the player; empty when nothing is
}  // namespace CreationRoleRule

// Names a new lord; that is when his game starts.
namespace CreationRoleFacade {
void init();
}
