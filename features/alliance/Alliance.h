#pragma once
#include <map>
#include <optional>
#include <vector>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Alliance.h"
#include "game/protocol/AllianceSupport.h"
#include "game/ui/TapTooMany.h"
#include "game/window/Request.h"

namespace AllianceMsg {
inline constexpr Msg<> ALLIANCE_CREATE_SUCCESS{"allianceTestalliance_create_succese"};        // the player belongs to one now
inline constexpr Msg<> ALLIANCE_QUIT_SUCCESS{"allianceTestalliance_quit_succese"};            // no longer, however it came about
inline constexpr Msg<> ALLIANCE_MYALLIANCE_UPDATE{"allianceTestalliance_myAlliance_update"};  // its members or terms
inline constexpr Msg<> ALLIANCE_ASSETS_UPDATE{"allianceTestalliance_assets_update"};
inline constexpr Msg<> ALLIANCELIST_UPDATE{"allianceTestallianceListUpdate"};
inline constexpr Msg<> SEARCHALLIANCE_UPDATE{"allianceTestsearchAllianceUpdate"};
inline constexpr Msg<> ALLIANCE_CHECK{"allianceTestalliance_check"};  // the one that the player wants to look at has come
inline constexpr Msg<> ALLIANCE_CHAT_UPDATE{"allianceTestalliance_chat_update"};
inline constexpr Msg<> ONLINE_UPDATE{"allianceTestonlineUpdate"};
inline constexpr Msg<> CONTRI_RANK{"allianceTestcontri_rank"};
}  // namespace AllianceMsg

namespace AlliancePost {
inline constexpr int MEMBER = 0, DEPUTY = 10, LEADER = 20;
}

// The pages of the alliance window.
namespace AllianceTabType {
inline constexpr int NONE = -1, JOIN = 0, SEARCH = 1, CREATE = 2, MY = 3, CHAT = 4, POSSESSION = 5, CONTRIBUTE = 6;
}

using AllianceMemberVo = U10801Members;
using AllianceListItemVo = U10831ClanList;

// What the server tells of the player's alliance besides its name, its stores and his post, which GameManager has.
class AllianceDataManager : public DataManager<AllianceDataManager, IDataManager::withAlliance> {
 public:
  struct Terms {
    int applyType = 0, condHonor = 0;  // 0 open to all, 1 by approval, 2 closed
    std::string desc;
  } terms;
  std::vector<U10860RankList> contriRankArr;  // who has given most comes first
  int tabIndex = AllianceTabType::NONE;       // the page that the window shows; NONE: the first

  const std::vector<AllianceMemberVo>& members() const { return members_; }  // most honour first
  const AllianceMemberVo* find(const PlayerId& player) const;                // null: he is no member
  void setMembers(std::vector<AllianceMemberVo> members);
  void store(const std::vector<AllianceMemberVo>& members);  // new ones, or in the place of what was known of them
  void remove(const PlayerId& player);

 private:
  void changed();
  std::vector<AllianceMemberVo> members_;
};

// Alliances that the player may join or look at.
class AllianceListDataManager : public DataManager<AllianceListDataManager> {
 public:
  std::vector<AllianceListItemVo> searchAllianceList, pushAllianceList;  // found last, and recommended
  TapTooMany askedForList;
  ClanId wanted;  // he has asked to look at it
  U10830 checkAllianceVo;
};

// An entry of the alliance's board. Told anew it has another version.
struct AllianceMsgVo : U10805Mq {
  int version = 0;
};

// What allies may send in answer to a call for support, and what has come.
struct SupportVo {
  int maxHeroNum = 0, maxSupportNum = 0, nowHeroNum = 0, nowSupportNum = 0;  // heroes and troops
  bool isFull() const { return nowHeroNum >= maxHeroNum; }
  bool operator==(const SupportVo&) const = default;
};

class AllianceChatDataManager : public DataManager<AllianceChatDataManager, IDataManager::withAlliance> {
 public:
  static constexpr size_t most = 15;
  std::map<PlayerId, bool> online;
  bool hasNotice = false;  // an ally has asked for something since the board was last looked at

  const std::vector<AllianceMsgVo>& messages() const { return messages_; }  // the latest last
  const AllianceMsgVo* find(uint32_t id) const;
  std::vector<U10805Mq> store(const std::vector<U10805Mq>& entries);  // returns those that change the board
  void remove(const std::vector<U10806DelList>& entries);
  bool isOnLine(const PlayerId& player) const;

  const SupportVo* support(uint32_t id) const;  // of a call, even if other entries have pushed it off the board; null: it is none
  void setSupport(uint32_t id, const SupportVo& support);

 private:
  std::vector<AllianceMsgVo> messages_;
  std::map<uint32_t, SupportVo> supports_;
  static inline int version_ = 0;
};

struct AllianceFacade {
  static void init();
  static inline AllianceDataManager dataManager;
  static inline AllianceListDataManager listDataManager;
  static inline AllianceChatDataManager allianceChatDataManager;

  static std::string countOf(size_t members) { return std::to_string(members) + "/50"; }

  static void askList();                  // the recommended ones, at most once in three seconds
  static void look(const ClanId& clan);   // ALLIANCE_CHECK tells that it has come
  static Request<P10831, U10831> search;  // by name
  static Request<P10810, U10810> create;
  static Request<P10812, U10812> quit;
  static Request<P10813, U10813> setTerms;
  static Request<P10815, U10815> join;
  static Request<P10816, U10816> invite;

  static Request<P10820, U10820> makeLeader;
  static Request<P10821, U10821> makeDeputy;  // or, if he is one, a member again
  static Request<P10825, U10825> remove;
  static Request<P10809, U10809> answer;  // who asks to join

  static Request<P10836, U10836> askSupport;
  static void lend(uint32_t entry, int32_t heroId, BitmapButton* button);
};
