/*
 * Shows the ladder's rows, the player's remaining challenges and his reward for yesterday's rank.
 * Coming on stage sends three requests, and each answer's message redraws its own part from
 * StriveFacade::dataManager. The parts may therefore arrive in any order, and the two that rest on
 * optional data leave the screen as it is until that data is there. A row's button passes its
 * player on to StriveFacade::challenge.
 */
#include "features/strive/StriveRankPanel.h"

#include "game/goods/ClientTools.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/Administrative.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Heroes.h"

StriveRankItem::StriveRankItem()
    : PlayerItem(size,
                 {.own = "strive/bg_seleted", .laurel = "strive/num{0}Bg", .name = {.x = 144, .w = 210}, .nameHeight = 30}) {
  medal_.setScale(0.86f);
  medal_.moveTo(90, 4);
  // The row's data is read at the click, so the button challenges whoever the row shows by then.
  challenge_.onClick = [this] { StriveFacade::challenge(data<StriveRankVo>().player, challenge_); };
}

void StriveRankItem::update() {
  const auto& lord = data<StriveRankVo>();
  medal_.setHonor(lord.honor);
  career_.setText(AdministrativeUtil::careerOf(lord.honor));
  level_.setText("Lv." + std::to_string(lord.lev));
  clan_.setText(lord.clanName.empty() ? "" : "联盟:" + lord.clanName);
  fight_.setText(std::to_string(lord.fight));
  // The player's own row has no button, since he can't challenge himself.
  challenge_.setVisible(!GameManager::isSelf(lord.player));
  show({.id = lord.player, .name = lord.name, .place = static_cast<int>(lord.idx), .menu = ""});
}

StriveRankPanel::StriveRankPanel() {
  ui_.gainBtn.moveTo(474, 126);
  ui_.gainBtn.onClaim = [](BitmapButton& button) {
    // Without reward info a click does nothing. This matters because the button is shown as Ready
    // below, before the server has answered.
    if (const auto& reward = StriveFacade::dataManager.myRewardInfoVo)
      ClientTools::claim(StriveFacade::claim, {}, &button, reward->gain);
  };
  ui_.gainBtn.show(Claim::Ready);
  ui_.guardBtn.onClick = [] { WindowManager::openWindow(WindowName::ARMING_VIEW); };
  hearWhileShown(StriveMsg::ZHULU_RANK_LOADED, {this, &StriveRankPanel::showRanks});
  hearWhileShown(StriveMsg::MY_CHALLENGE_INFO_LOADED, {this, &StriveRankPanel::showChances});
  hearWhileShown(StriveMsg::MY_REWARD_INFO_LOADED, {this, &StriveRankPanel::showReward});
}

void StriveRankPanel::addedToStage() {
  TabPanel::addedToStage();
  App::socket.send(P11700()), App::socket.send(P11701()), App::socket.send(P11702());
}

void StriveRankPanel::panelRefresh() { showRanks(), showChances(), showReward(); }

// His own row comes into view, below those whom he may challenge.
void StriveRankPanel::showRanks() {
  ui_.scrollScreen.setDataSource(StriveFacade::dataManager.zhuluRankList);
  ui_.scrollScreen.scrollToFirst<StriveRankVo>([this](const StriveRankVo& lord) {
    // The exchange runs just for the player's own row and remembers his rank, so the list scrolls
    // only when that rank has changed. With ownRank_ at 0 and his row at 57 it scrolls and stores
    // 57; a refresh that still says 57 leaves the list where he put it; at 52 it scrolls again.
    return GameManager::isSelf(lord.player) && std::exchange(ownRank_, lord.idx) != lord.idx;
  });
}

void StriveRankPanel::showChances() {
  const auto& info = StriveFacade::dataManager.myChallengeInfo;
  if (!info) return;
  ui_.chanceText.setText("剩余挑战次数：" + std::to_string(info->cnt) + "/" + std::to_string(StriveFacade::challengesADay));
  // A time of 0 becomes 1 and a later one stays as it is. The literal takes the type of seconds
  // because std::max needs both arguments to be of one type.
  ui_.nextRecoverText.show({std::max(info->ts.seconds, decltype(info->ts.seconds){1})});  // also when nothing is to come
}

void StriveRankPanel::showReward() {
  const auto& reward = StriveFacade::dataManager.myRewardInfoVo;
  if (!reward) return;
  // An idx of 0 means that he was not on the ladder.
  ui_.rankYesterdayText.setText("昨日排名：" + (reward->idx ? std::to_string(reward->idx) : "未上榜"));
  ui_.gainBtn.show(reward->isGet == 1 ? Claim::Taken : Claim::Ready);
  ui_.gains.show(reward->gain);
  ui_.nothing.setVisible(reward->gain.empty());
}
