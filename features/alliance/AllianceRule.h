#pragma once
#include <optional>

#include "features/alliance/Alliance.h"
#include "game/ui/UITools.h"

namespace AllianceRule {
const char* getApplyStr(int applyType);   // of an alliance
const char* getApplyStr2(int applyType);  // in a list of them
const char* getPostStr(int post);         // "成员"
const char* getPicUrl(int post);
Amount countHonor(const std::vector<AllianceMemberVo>& members);  // the alliance's own: half of what they have together
Amount countHonor(Amount honor);

std::string memberMenu(int ownPost, int post);  // what the player can do with another member
std::string listMenu();                         // and with an alliance in a list
void bindMenus();

std::optional<SupportVo> supportOf(std::string_view msg);  // nothing when it is no call for support
std::string wordsOf(std::string msg);                      // without the figures of a call for support
void bindReaders();

uint32_t asHonor(int64_t honor);  // as large as a request can name
inline constexpr const char* shielded = "主公，您输入的文字含有非法字符哦";
}  // namespace AllianceRule
