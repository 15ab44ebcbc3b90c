#pragma once
#include "game/protocol/Message.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

enum class ActivitySettlementTitle { BOSS_BATTLE_END = 1, BOSS_WIN_END, BOSS_LOSE_END };

// What the windows below are opened with.
struct BossResultVo {
  ActivitySettlementTitle title = ActivitySettlementTitle::BOSS_BATTLE_END;
  Html text;
  std::vector<RewardTuple> gains;
  Callback<> confirmed = {};
};

class BossResultPanel : public BaseWindow {
 protected:
  BossResultPanel(const char* atlas, float height);
  void show(const std::string& title);  // and all that it is opened with
  void confirm();
  BossResultVo result() const;

 private:
  static constexpr float frameW = 474;
  const std::string atlas_;
  const float height_;
  Sprite& body_ = content().add(make<Sprite>());
};

// A fight against the world boss, over the field.
class ActivitySettlementPanel : public BossResultPanel {
 public:
  ActivitySettlementPanel();

 protected:
  void open() override;
};

// The event, for who has been on its map.
class WorldBossEndPanel : public BossResultPanel {
 public:
  WorldBossEndPanel();

 protected:
  void open() override;
};
