#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "features/hud/MainFacade.h"
#include "features/ladder/Ladder.h"
#include "features/ladder/LadderRankingPanel.h"
#include "features/ladder/LadderResults.h"
#include "features/ladder/LadderSelectPanel.h"
#include "features/ladder/climbTower/ClimbTowerPanel.h"
#include "features/ladder/through/ThroughPanel.h"
#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"
#include "game/goods/ClientTools.h"
#include "game/goods/GoodsUtils.h"
#include "game/tables/TypeCodes.h"
#include "game/window/LoadingWindow.h"
#include "game/window/Request.h"
#include "game/window/SystemOpen.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Contests.h"

namespace {
struct GateMessages {
  using AskState = P12200;
  using State = U12200;
  using AskLog = P12201;
  using Log = U12201;
  using AskLineUp = P12202;
  using LineUp = U12202;
  using Import = P12204;
  using Imported = U12204;
  using Save = P12205;
  using Saved = U12205;
  using Reset = P12206;
  using WasReset = U12206;
  using Step = P12207;
  using Stepped = U12207;
  using Collect = P12208;
  using Collected = U12208;
  using AskRanking = P11109;
  using Ranking = U11109;
  using Claim = P11120;
  using Claimed = U11120;
  using AskReward = P11121;
  using Reward = U11121;
};
struct TowerMessages {
  using AskState = P12500;
  using State = U12500;
  using AskLog = P12501;
  using Log = U12501;
  using AskLineUp = P12502;
  using LineUp = U12502;
  using Import = P12504;
  using Imported = U12504;
  using Save = P12505;
  using Saved = U12505;
  using Reset = P12506;
  using WasReset = U12506;
  using Step = P12507;
  using Stepped = U12507;
  using Collect = P12508;
  using Collected = U12508;
  using AskRanking = P11110;
  using Ranking = U11110;
  using Claim = P11122;
  using Claimed = U11122;
  using AskReward = P11123;
  using Reward = U11123;
};

template <class M>
class LadderOf final : public Ladder {
 public:
  explicit LadderOf(const LadderFigures& figures) : Ladder(figures) {}

  void hear() {
    App::socket.addCMD<typename M::State>({this, [this](const typename M::State& run) { take(run); }});
    App::socket.addCMD<typename M::Log>({this, [this](const typename M::Log& log) { take(log); }});
    App::socket.addCMD<typename M::LineUp>({this, [this](const typename M::LineUp& lineUp) { take(lineUp); }});
    App::socket.addCMD<typename M::Ranking>({this, [this](const typename M::Ranking& ranking) { take(ranking); }});
    App::socket.addCMD<typename M::Reward>({this, [this](const typename M::Reward& reward) { take(reward); }});
    App::socket.addCMD<typename M::Saved>({this, [this](const typename M::Saved& reply) {
                                             if (!reply.ret) refused();
                                           }});
    // Of the tower the server tells only who asks, also after a refusal.
    if (is.kind == LadderKind::CLIMBTOWER) App::socket.addCMD<typename M::Claimed>({this, [this] { askReward(); }});
    App::socket.addCMD<U10510>({this, [this] {
                                  if (isGoingToFight()) step_.end();  // accepted without another word
                                  battleBegins();
                                }});
  }

  void askLog() override { App::socket.send(typename M::AskLog()); }
  void askRanking() override { App::socket.send(typename M::AskRanking()); }
  void importTroops(BitmapButton* button) override { import_.send({}, button); }
  // A fight may follow at once: this army doesn't wait until the one before it is answered.
  void save(const std::vector<P12205ArmyList>& army) override {
    typename M::Save request;
    request.ArmyList = army;
    save_ ? App::socket.send(request) : void(save_.send(request));
  }
  void reset(BitmapButton* button) override { reset_.send({}, button); }
  void collect(BitmapButton* button) override {
    std::vector<RewardTuple> rewards;
    for (const auto& [kind, sum] : owed()) rewards.push_back({static_cast<uint32_t>(kind), static_cast<uint32_t>(sum)});
    ClientTools::claim(collect_, {}, button, rewards);
  }
  void claimRank(BitmapButton* button) override { ClientTools::claim(claim_, {}, button, reward().gain); }

 private:
  void askState() override { App::socket.send(typename M::AskState()); }
  void askLineUp() override { App::socket.send(typename M::AskLineUp()); }
  void askReward() override { App::socket.send(typename M::AskReward()); }
  bool step(int type, int gate) override {
    return step_.send({.type = static_cast<uint32_t>(type), .id = static_cast<uint32_t>(gate)});
  }

  // A refused line-up: the server's own shows again.
  void refused() { App::gameBus.sendMsg(LadderMsg::LINE_UP, is.kind); }

  Request<typename M::Import, typename M::Imported> import_;
  Request<typename M::Save, typename M::Saved> save_{{.unanswered = [this] { refused(); }, .anyButZero = true}};
  Request<typename M::Reset, typename M::WasReset> reset_{{.done = "重置成功", .anyButZero = true}};
  Request<typename M::Collect, typename M::Collected> collect_{{.anyButZero = true, .quiet = is.kind == LadderKind::THROUGH}};
  Request<typename M::Claim, typename M::Claimed> claim_{{.succeeded = [this] { claimed(); }, .anyButZero = true}};
  Request<typename M::Step, typename M::Stepped> step_{
      {.succeeded = [this](const typename M::Stepped&, const typename M::Step& asked) { stepped(static_cast<int>(asked.type)); },
       .refused = [this](const typename M::Stepped&, const typename M::Step& asked) { stepFailed(static_cast<int>(asked.type)); },
       .unanswered = [this](const typename M::Step& asked) { stepFailed(static_cast<int>(asked.type)); },
       .anyButZero = true,
       .quiet = true}};
};

LadderOf<GateMessages> gates{
    {.kind = LadderKind::THROUGH,
     .systemOpen = SystemOpenType::THROUGH,
     .icon = MainIconId::THROUGH,
     .battle = BattleType::THROUGH,
     .panel = WindowName::THROUGH_PANEL,
     .selectPanel = WindowName::THROUGH_SELECT_PANEL,
     .rankPanel = WindowName::THROUGH_RANKING_PANEL,
     .gates = towerData,
     .prizes = {GoodsType::COIN, GoodsType::ADVANCE, GoodsType::GOLD},
     .greeting =
         "主公，这是您首次参加过关斩将，系统将自动导入上阵武将作为过关斩将阵容。导入阵容后只能更换武将，不可以进行上阵或下阵"
         "操作。"}};
LadderOf<TowerMessages> tower{
    {.kind = LadderKind::CLIMBTOWER,
     .systemOpen = SystemOpenType::CLIMB_TOWER,
     .icon = MainIconId::CLIMB_TOWER,
     .battle = BattleType::CLIMB_TOWER,
     .panel = WindowName::CLIMBTOWER_PANEL,
     .selectPanel = WindowName::CLIMBTOWER_SELECT_PANEL,
     .rankPanel = WindowName::CLIMBTOWER_RANK_PANEL,
     .gates = tower2Data,
     .prizes = {GoodsType::WILL, GoodsType::PSTONE, GoodsType::GODSOUL},
     .greeting =
         "主公，这是您首次挑战千重塔，系统将自动导入上阵武将作为挑战阵容。导入阵容后只可更换武将，无法进行上阵或下阵操作。"}};

std::vector<std::string> headUrls(const Ladder& ladder) {
  std::vector<std::string> urls;
  const auto add = [&](const auto& army) {
    for (const auto& hero : army) {
      const Ref<GoodsItemVo> card = GoodsUtils::getItemVoByBaseId(unitData.row(static_cast<int>(hero.baseId)).goodsBaseID);
      if (card && card->cardSrcID) urls.push_back(Asset::url + "head/head_" + std::to_string(card->cardSrcID) + Asset::SUFFIX);
    }
  };
  add(ladder.lineUp().army), add(ladder.lineUp().defArmy);
  return urls;
}
}  // namespace

Ladder& LadderFacade::of(LadderKind kind) {
  return kind == LadderKind::CLIMBTOWER ? static_cast<Ladder&>(tower) : static_cast<Ladder&>(gates);
}

bool LadderFacade::serves(int32_t cardId) { return gates.serves(cardId) || tower.serves(cardId); }

void LadderFacade::openEmbattle(LadderKind kind) {
  embattleType = kind;
  LoadingWindow::open();
  HeadAssetManager::instance().loadAssetList(headUrls(of(kind)), [] {
    LoadingWindow::close();
    WindowManager::openWindow(WindowName::THROUGH_EMBATTLE_PANEL);
  });
}

void LadderFacade::init() {
  gates.hear(), tower.hear();
  for (Ladder* ladder : {static_cast<Ladder*>(&gates), static_cast<Ladder*>(&tower)}) {
    systemOpen.whenOpen(ladder->is.systemOpen, {ladder, &Ladder::opened});
    BattleKinds::bind(ladder->is.battle, {.result = WindowName::THROUGH_WIN_PANEL,
                                          .defeat = WindowName::THROUGH_FAIL_PANEL,
                                          .linesUp = false,
                                          .gate = ladder->is.kind == LadderKind::THROUGH ? "battle/throughEffect/through_bg"
                                                                                         : "battle/throughEffect/climbTower_bg",
                                          .back = ladder->is.panel});
  }
  WindowManager::bind<ThroughPanel>(WindowName::THROUGH_PANEL);
  WindowManager::bind<ClimbTowerPanel>(WindowName::CLIMBTOWER_PANEL);
  WindowManager::bind<ThroughSelectPanel>(WindowName::THROUGH_SELECT_PANEL);
  WindowManager::bind<ClimbTowerSelectPanel>(WindowName::CLIMBTOWER_SELECT_PANEL);
  WindowManager::bind<ThroughRankingPanel>(WindowName::THROUGH_RANKING_PANEL);
  WindowManager::bind<ClimbTowerRankPanel>(WindowName::CLIMBTOWER_RANK_PANEL);
  WindowManager::bind<ThroughWinPanel>(WindowName::THROUGH_WIN_PANEL);
  WindowManager::bind<ThroughFailPanel>(WindowName::THROUGH_FAIL_PANEL);
}
