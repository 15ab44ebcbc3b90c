#pragma once
#include <map>

#include "game/protocol/Activity.h"
#include "runtime/text/Html.h"

// The two lines that say when something runs and what it is about.
namespace ActivityText {
Html time(const Html& words);
Html desc(const Html& words);
Html heading(const Html& words);  // in the second one's colour
}  // namespace ActivityText

// One reward, and how far the player has come with it.
struct ActivitySubItemVo {
  U12801Reward reward;
  uint32_t subId = 0, subType = 0;
  bool isMail = false;
  uint32_t canGetNum = 0, cnt = 0;  // claims earned and made

  enum State { MAIL, UNREACHED, CLAIMED, CLAIMABLE };
  State state() const;
  bool canGet() const { return canGetNum && cnt != canGetNum; }
};
inline auto identityOf(const ActivitySubItemVo& is) { return std::pair(is.subId, is.reward.id); }

// What a recharge brings beside its diamonds.
struct ActivityChargeDoubleItemVo {
  Amount buyGoldNum = 0, rebateGoldNum = 0;
  std::string ratioCentum = "0%";
};
inline auto identityOf(const ActivityChargeDoubleItemVo& is) { return is.buyGoldNum; }

// An activity as the server describes it.
struct ActivitySubVo {
  U12801ActSubList data;
  std::map<uint32_t, ActivitySubItemVo> items;  // by id

  void setData(const U12801ActSubList& next);  // rewards that it doesn't name stay
  Html timeDesc() const { return ActivityText::time(Html::markup(data.timeDesc)); }
  Html contDesc() const { return ActivityText::desc(Html::markup(data.contDesc)); }
  bool canGet() const;
  std::vector<ActivityChargeDoubleItemVo> chargeDoubleList() const;  // written into its first reward
};

// One offer of a shop for a short time.
struct ActivitySubStoreItemVo {
  int type = 0;  // the shop's
  U12810ShopList good;
  Amount buyNum = 0, roleBuyNum = 0;  // by all, by the player

  Amount left() const { return remaining(good.svrNum, buyNum); }
  Amount roleLeft() const { return remaining(good.roleNum, roleBuyNum); }
  bool isSpent() const { return good.roleNum && !roleLeft(); }
  bool isSoldOut() const { return good.svrNum && !left(); }
};
inline auto identityOf(const ActivitySubStoreItemVo& is) { return std::pair(is.good.id, is.good.price); }

struct ActivitySubStoreVo {
  std::map<uint32_t, ActivitySubStoreItemVo> items;  // by id

  void setData(uint32_t type, const std::vector<U12810ShopList>& goods);  // what the player has bought stays
  void setOwn(const std::vector<U12811ShopInfo>& bought);
  void updateData(const U12812& bought);
};
