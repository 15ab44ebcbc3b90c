#pragma once
#include "features/alliance/AllianceRule.h"
#include "features/chat/text/ChatText.h"
#include "game/ui/Shown.h"

// An entry of the board: what an ally says, shows or has spoken, a call for support, or somebody who wants to come in.
class AllianceChatItem : public Shown<Sprite> {
 public:
  static constexpr float width = 610;
  explicit AllianceChatItem(const AllianceMsgVo& entry);
  const char* kind() const override { return "AllianceChatItem"; }

 private:
  void addName();
  void tellAge();
  float addWords();  // these tell how far down they reach
  float addAnswers(float y);
  void addSupport(const SupportVo& support, float y);
  void showGoods(const std::string& showId);

  const AllianceMsgVo entry_;
  const bool isMine_;
  GameText *name_, *post_ = nullptr;
  std::string asked_;  // the shown item whose details are on their way
  Point tapped_;
};
