#pragma once
#include <string>

#include "game/core/App.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Message.h"
#include "runtime/core/Geometry.h"

namespace PlayerMsg {
inline constexpr Msg<> MAINUI_PLAYERVO_UPDATE{"PlayerMsgmainUI_playerVo_update"};
inline constexpr Msg<> PLAYERVO_WILL_UPDATE{"PlayerMsgplayervo_will_update"};
inline constexpr Msg<> PLAYER_NAME_CHANGED{"PlayerMsgplayer_name_changed"};
inline constexpr Msg<int32_t> PLAYER_PORTRAIT_CHANGED{"PlayerMsgplayer_portrait_changed"};  // data: the new portrait
inline constexpr Msg<int> PLAYER_LEVEL_UP{"PlayerMsgplayer_level_up"};  // the level before: he may gain several
}  // namespace PlayerMsg

// The player's own numbers as the server last told them. Only concat() changes them.
class PlayerVo : public IDataManager {
 public:
  struct Values {
    int32_t playerID = 0, playerPortrait = 0, level = 0, vipLev = 0;
    std::string playerName;
    Amount goldNum = 0, chargeMoGold = 0;                       // diamonds: held, ever recharged
    Amount coinNum = 0, coinMax = 0, foodNum = 0, foodMax = 0;  // silver and provisions with what the stores hold
    Amount mate = 0, barrackNum = 0, barrackMax = 0;            // materials, troops
    Amount cup = 0, honorMax = 0;                               // prestige
    Amount will = 0, fToken = 0, jToken = 0, cToken = 0;        // tokens: summon, refresh, advance, challenge
    Amount feat = 0, seal = 0, fight = 0;                       // merit, seals, combat power
    Amount pStone = 0, mStone = 0, jewelry = 0;                 // polishing essence, god souls, jewels
  };
  const Values& operator*() const { return values_; }
  const Values* operator->() const { return &values_; }

  bool isTruce = false;  // the city's data keeps it

  // Takes every field that the message has under a name of its own here, then tells those who show them.
  template <class Message>
  void concat(const Message& message);
  void dispose() override { values_ = {}, isTruce = false; }

 private:
  Values values_;
};

// The player's alliance.
struct AllianceVo : DataManager<AllianceVo, IDataManager::withAlliance> {
  ClanId clan;
  std::string name;
  int32_t post = 0;  // his own: 0 member, 10 deputy, 20 leader
  Amount honor = 0;
  Amount coin = 0, feat = 0, troops = 0;                              // its supplies, merit and barracks
  Amount mate = 0;                                                    // refined steel for its forge
  Amount contribute = 0;                                              // what he has earned there and can spend
  int32_t nowHeroNum = 0;                                             // heroes that allies have sent him,
  Amount nowSupportNum = 0;                                           // and troops
  explicit operator bool() const { return static_cast<bool>(clan); }  // is he in one
};

// The device and the login.
struct SystemVo : IDataManager {
  SystemVo() : IDataManager(withAccount) {}
  std::string clientVersion, innerModuleVersion = "1.3.1.001", assetsVersion = "v1_3_1";
  std::string hardwareAddress, osVersion;
  std::string account, accPlatBind, extraPlat, sessionId, nickName;
  std::string verifyIp, serverIp, regionalName, notifyUrl;
  int32_t verifyPort = 0, serverPort = 0, ts = 0, zoneId = 1;
  bool isMerge = false;
  static constexpr int32_t clientType = 2;

  const std::string& platform() const;  // store channels read as the channel that publishes them
  void setPlatform(std::string platform) { platform_ = std::move(platform); }
  void dispose() override { account.clear(), sessionId.clear(); }

 private:
  std::string platform_ = "dev";
};

struct GameManager {
  static inline Rect viewRect{0, 0, 1138, 640};  // the logical screen
  static inline SystemVo systemVo;
  static inline PlayerVo playerVo;
  static inline AllianceVo alliance;
  static PlayerId self() {
    return {static_cast<uint32_t>(playerVo->playerID), systemVo.platform(), static_cast<uint32_t>(systemVo.zoneId)};
  }
  static bool isSelf(const PlayerId& player) { return player && player == self(); }
};

template <class Message>
void PlayerVo::concat(const Message& message) {
  if constexpr (requires { message.lev; }) {
    const int32_t before = std::exchange(values_.level, static_cast<int32_t>(message.lev));
    if (before > 0 && before < values_.level) App::gameBus.sendMsg(PlayerMsg::PLAYER_LEVEL_UP, before);
  }
#define TAKE(own, theirs) \
  if constexpr (requires { message.theirs; }) values_.own = message.theirs
  TAKE(playerID, player.id);
  TAKE(playerName, name);
  TAKE(playerPortrait, portrait);
  TAKE(vipLev, vipLev);
  TAKE(goldNum, gold);
  TAKE(chargeMoGold, chargeMoGold);
  TAKE(coinNum, coin);
  TAKE(coinMax, coinMax);
  TAKE(foodNum, food);
  TAKE(foodMax, foodMax);
  TAKE(mate, mate);
  TAKE(barrackNum, troops);
  TAKE(barrackMax, troopsMax);
  TAKE(cup, honor);
  TAKE(honorMax, honorMax);
  TAKE(will, will);
  TAKE(fToken, fToken);
  TAKE(jToken, jToken);
  TAKE(cToken, cToken);
  TAKE(feat, feat);
  TAKE(seal, seal);
  TAKE(fight, fight);
  TAKE(pStone, pStone);
  TAKE(mStone, mStone);
  TAKE(jewelry, jewelry);
#undef TAKE
  App::gameBus.sendMsg(PlayerMsg::MAINUI_PLAYERVO_UPDATE);
  if constexpr (requires { message.name; }) App::gameBus.sendMsg(PlayerMsg::PLAYER_NAME_CHANGED);
  if constexpr (requires { message.portrait; }) App::gameBus.sendMsg(PlayerMsg::PLAYER_PORTRAIT_CHANGED, message.portrait);
  if constexpr (requires { message.will; }) App::gameBus.sendMsg(PlayerMsg::PLAYERVO_WILL_UPDATE);
}
