#pragma once
#include <map>
#include <vector>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Campaign.h"
#include "game/tables/Campaign.h"

// A stage as the player has it. One without data is the lock that stands for the next stage on a map.
struct MatchStepVo : Object {
  enum State { NOT_OPENED, HAS_OPEN, HAS_THROUGH };
  U10400LevelList data;
  int buyCount = 0;  // refills bought today

  int stepId() const { return static_cast<int>(data.id); }
  int state() const { return static_cast<int>(data.state); }
  int star() const { return static_cast<int>(data.star); }
  const LevelRow& config() const { return levelData.row(stepId()); }
  int dayAtkCnt() const;  // attempts left today
  int maxCanBuyCount() const;
  static bool skipsAll();  // the player may, wherever he fights
  bool isSkip() const;     // its fight needn't be watched
};

namespace MatchMsg {
inline constexpr Msg<> UPDATE_MATCH_STEP{"MatchMsgunpdate_match_step"};  // stages have changed
inline constexpr Msg<> UPDATE_MATCH_REWARD{"MatchMsgunpdate_match_reward"};
inline constexpr Msg<Ref<MatchStepVo>> SELECT_MATCH_STEP{"MatchMsgselect_match_stpe"};
}  // namespace MatchMsg

// The stages that the server has told of, and which of them the screens act on.
class MatchDataManager : public DataManager<MatchDataManager> {
 public:
  static constexpr int MAX_STAR = 30;  // of a chapter

  void setMatchStepList(std::vector<U10400LevelList> list);  // adds, changes none
  void changeMatchStepList(std::vector<U10400LevelList> list);
  void setMatchBuyData(const std::vector<U10402List>& list);

  Ref<MatchStepVo> getMatchStepVo(int stepId) const;                       // null when nothing is known of it
  std::vector<Ref<MatchStepVo>> getMatchChapterList(int chapterId) const;  // with the lock
  int getChapterTotalStar(int chapterId) const;
  int getCurrentOpenChapterId() const;  // 0 when there is none
  int getLastChapterId() const;         // that the map reaches: it may hold no more than a lock

  // The stage to act on: the one that has just opened, else the last one chosen. Reading it ends the mark of the one that has
  // opened, a frame later.
  Ref<MatchStepVo> gotoVo();
  const Ref<MatchStepVo>& getGotoStepVo() { return sets_[chapterType].opened; }  // has just opened
  void select(const Ref<MatchStepVo>& step, bool insteadOfOpened = false);

  bool isOpenElite() const;  // tells the player what is missing

  int chapterType = MatchStepType::NORMAL;  // the set that the screens show
  int chapterId = 0;                        // on the map
  bool isNewSuccess = false;                // a chapter has all its stars, and nobody has cheered yet

 private:
  struct Set {
    Ref<MatchStepVo> opened, last;
    int openChapter = 0, openStep = 0;  // of the open stage that came last
  };
  void merge(std::vector<U10400LevelList> list, bool isUpdate);
  void add(const U10400LevelList& data, bool isUpdate);
  const Set& currentSet() const;
  Ref<MatchStepVo> farthest() const;  // known of the current set
  void forgetOpened() { sets_[chapterType].opened.reset(); }

  std::map<int, Ref<MatchStepVo>> matchSteps_;  // by id
  std::map<int, Set> sets_;                     // by MatchStepType
  Ref<MatchStepVo> lock_ = make<MatchStepVo>();
};
