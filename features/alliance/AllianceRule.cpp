/*
 * Holds the alliance's rules and wordings: texts and icons for posts and terms, the honour sum,
 * and the reading of support figures out of a board text. supportOf() runs the general text parser
 * and collects what the "donate" reader finds, so bindReaders() must have run first.
 */
#include "features/alliance/AllianceRule.h"

#include <algorithm>
#include <numeric>

#include "game/core/GameManager.h"
#include "game/tables/Texts.h"
#include "game/ui/TextUtils.h"

namespace {
// Set only while supportOf() runs. At other times the reader finds null and leaves such groups
// alone.
std::optional<SupportVo>* reading = nullptr;  // whoever wants to know what a text says of support
constexpr std::string_view supportGroup = "{donate";
}  // namespace

const char* AllianceRule::getApplyStr(int applyType) {
  return applyType == 1 ? "需要同意" : applyType == 2 ? "拒绝所有" : "直接加入";
}
const char* AllianceRule::getApplyStr2(int applyType) {
  return applyType == 1 ? "需批准加入" : applyType == 2 ? "拒绝加入" : "任何人可加入";
}
const char* AllianceRule::getPostStr(int post) {
  return post == AlliancePost::LEADER ? "盟主" : post == AlliancePost::DEPUTY ? "副盟主" : "成员";
}
const char* AllianceRule::getPicUrl(int post) {
  return post == AlliancePost::LEADER   ? "alliance/leaderIcon"
         : post == AlliancePost::DEPUTY ? "alliance/leader2Icon"
                                        : "alliance/peopleIcon";
}

Amount AllianceRule::countHonor(Amount honor) { return honor / 2; }
Amount AllianceRule::countHonor(const std::vector<AllianceMemberVo>& members) {
  // Sums in 64 bits before halving, so many large honours do not overflow on the way.
  return countHonor(std::accumulate(members.begin(), members.end(), int64_t{0},
                                    [](int64_t sum, const AllianceMemberVo& member) { return sum + member.honor; }));
}

std::optional<SupportVo> AllianceRule::supportOf(std::string_view msg) {
  std::optional<SupportVo> found;
  reading = &found;
  TextUtils::changeSystemStr(msg);
  // Must be cleared before returning, as it points to a local variable.
  reading = nullptr;
  return found;
}

std::string AllianceRule::wordsOf(std::string msg) {
  const size_t from = msg.find(supportGroup), end = msg.find('}', from);
  // Removes only the first group. If its closing brace is missing, everything from its start is
  // cut.
  if (from != msg.npos) msg.erase(from, end == msg.npos ? end : end + 1 - from);
  return msg;
}

void AllianceRule::bindReaders() {
  TextUtils::setReader("donate", [](const TextUtils::Group& group) {
    // Indices 1 to 4 are read below, so a shorter group is skipped and the text counts as no call.
    if (!reading || group.size() < 5) return;
    // Negative figures become 0.
    const auto number = [&](size_t index) { return std::max(0, toNumber(group[index])); };
    *reading = SupportVo{number(1), number(2), number(3), number(4)};
  });
}

uint32_t AllianceRule::asHonor(int64_t honor) { return static_cast<uint32_t>(std::clamp<int64_t>(honor, 0, 65535)); }
