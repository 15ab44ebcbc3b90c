/*
 * Holds the player's alliance members, the entries of its board and the figures of calls for
 * support. Each change of the member list ends in changed(), which sorts it and writes the
 * alliance's honour and the player's own post to GameManager::alliance. Board entries are merged
 * by id, sorted by time and cut to the newest, while the figures of calls lie in a map of their
 * own that the cut does not touch. Nothing here announces a change; that is left to the caller.
 */
#include <algorithm>

#include "features/alliance/Alliance.h"
#include "features/alliance/AllianceRule.h"
#include "game/core/GameManager.h"

namespace {
template <class List>
auto memberIn(List& members, const PlayerId& player) {
  return std::ranges::find(members, player, &AllianceMemberVo::player);
}
}  // namespace

const AllianceMemberVo* AllianceDataManager::find(const PlayerId& player) const {
  const auto found = memberIn(members_, player);
  // Points into the vector, so it holds only until the members next change.
  return found == members_.end() ? nullptr : &*found;
}

void AllianceDataManager::setMembers(std::vector<AllianceMemberVo> members) {
  members_ = std::move(members);
  changed();
}

void AllianceDataManager::store(const std::vector<AllianceMemberVo>& members) {
  for (const AllianceMemberVo& member : members) {
    const auto known = memberIn(members_, member.player);
    // Both branches are cast to void because the conditional operator needs one common type.
    known == members_.end() ? void(members_.push_back(member)) : void(*known = member);
  }
  changed();
}

void AllianceDataManager::remove(const PlayerId& player) {
  std::erase_if(members_, [&](const AllianceMemberVo& member) { return member.player == player; });
  changed();
}

// Members of equal honour keep their order. With honours of 300 and 500 the second moves to the
// front and the alliance counts 400. If the player is not in the list, his post stays as it was.
void AllianceDataManager::changed() {
  std::ranges::stable_sort(members_, std::greater(), &AllianceMemberVo::honor);
  GameManager::alliance.honor = AllianceRule::countHonor(members_);
  if (const AllianceMemberVo* self = find(GameManager::self())) GameManager::alliance.post = static_cast<int32_t>(self->post);
}

const AllianceMsgVo* AllianceChatDataManager::find(uint32_t id) const {
  const auto found = std::ranges::find(messages_, id, &AllianceMsgVo::id);
  return found == messages_.end() ? nullptr : &*found;
}

std::vector<U10805Mq> AllianceChatDataManager::store(const std::vector<U10805Mq>& entries) {
  std::vector<U10805Mq> news;
  for (const U10805Mq& entry : entries) {
    // Read before the check for sameness, so a repeated text also sets the figures back to what it
    // says.
    if (const auto support = AllianceRule::supportOf(entry.msg)) supports_[entry.id] = *support;
    const auto known = std::ranges::find(messages_, entry.id, &AllianceMsgVo::id);
    if (known != messages_.end() && known->msg == entry.msg) continue;
    news.push_back(entry);
    AllianceMsgVo& place = known == messages_.end() ? messages_.emplace_back() : *known;
    // One counter serves all entries, so a replaced entry never gets a version that was used
    // before.
    place = {entry, ++version_};
  }
  std::ranges::stable_sort(messages_, {}, [](const AllianceMsgVo& message) { return std::pair(message.ts.seconds, message.id); });
  if (messages_.size() > most) messages_.erase(messages_.begin(), messages_.end() - most);
  // An entry too old to survive the cut is not reported as news.
  std::erase_if(news, [this](const U10805Mq& entry) { return !find(entry.id); });
  return news;
}

void AllianceChatDataManager::remove(const std::vector<U10806DelList>& entries) {
  for (const auto& [id] : entries) std::erase_if(messages_, [id](const AllianceMsgVo& message) { return message.id == id; });
}

const SupportVo* AllianceChatDataManager::support(uint32_t id) const {
  const auto found = supports_.find(id);
  return found == supports_.end() ? nullptr : &found->second;
}

void AllianceChatDataManager::setSupport(uint32_t id, const SupportVo& support) {
  supports_[id] = support;
  const auto entry = std::ranges::find(messages_, id, &AllianceMsgVo::id);
  // The text is unchanged here, so only the version shows that the entry differs.
  if (entry != messages_.end()) entry->version = ++version_;
}

bool AllianceChatDataManager::isOnLine(const PlayerId& player) const {
  const auto known = online.find(player);
  return known != online.end() && known->second;
}
