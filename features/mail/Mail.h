#pragma once
#include <map>
#include <vector>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/BattleEnd.h"
#include "game/protocol/Mail.h"
#include "game/window/Request.h"

namespace MailType {
enum { PLAYER = 1, SYSTEM };
}
namespace MailTabIndex {
enum { BATTLE_LOG, SYSTEM_MESSAGE, PLAYER_MESSAGE };
}
namespace MailMsg {
inline constexpr Msg<> PANEL_UPDATE{"mailpanel_update"};
}
using MailVo = U10900MailList;

// To whom a mail is written.
struct SendMailVo {
  PlayerId player;
  std::string title = {};
};

class MailDataManager : public DataManager<MailDataManager> {
 public:
  std::vector<MailVo> mails(uint32_t type) const;  // the newest first
  std::vector<U10546List> battleLogList() const;
  void setMailData(const std::vector<MailVo>& list);
  void setBattleLogData(const U10546& reports);
  void deleteMail(uint32_t id);

  int currentInTabIndex = MailTabIndex::BATTLE_LOG;
  bool comesBack = false;            // from a battle, to the tab that he left
  bool isRead = false;               // the server knows that the player has seen his mails
  std::map<uint32_t, float> readTo;  // how far the player has scrolled a letter
  std::vector<RewardTuple> claimed;  // what the mail holds that is being emptied

 private:
  std::map<uint32_t, MailVo> mails_;
  std::map<uint32_t, U10546List> logs_;
};

struct MailFacade {
  static void init();
  static inline MailDataManager dataManager;
  static Request<P10910, U10910> write;
  static Request<P10911, U10911> remove;
  static Request<P10913, U10913> claim;
  static void tellRead();  // once for all that has come
};
