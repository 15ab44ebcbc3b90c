#include "features/adventures/tales/Tales.h"

#include "features/adventures/tales/HeroStoryChapterPanel.h"
#include "features/adventures/tales/HeroStoryPanel.h"
#include "features/battle/BattleFacade.h"
#include "features/hud/MainFacade.h"
#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/Privileges.h"
#include "game/window/SystemOpen.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Adventures.h"

namespace {
constexpr int price = 100;
HeroStoryDataManager& data() { return HeroStoryFacade::dataManager; }
Request<P12701, U10510, U12701> challenge{{.succeeded = [] { challenge.end(); },  // another one isn't fought after it
                                           .refused = BattleFacade::notBegun,
                                           .unanswered = BattleFacade::notBegun}};
Request<P12704, U12704> purchase;

void askForState() { App::socket.send(P12700()); }
void changed() { App::gameBus.sendMsg(HeroStoryMsg::PANEL_UPDATE); }
void showCount() { App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::HERO_STORY, data().dayCnt); }

void stateCame(const U12700& state) {
  data().setInfoData(state);
  showCount();
  changed();
}

void bought(const U12704& reply) {
  if (reply.ret != 1) return;
  data().dayCnt = static_cast<int>(reply.dayCnt), data().dayBuyCnt = static_cast<int>(reply.dayBuyCnt);
  showCount();
  changed();
}

bool again(const U10510&) {
  if (data().dayCnt <= 0 || !data().targetChapterVo()) return Message::show("主公,您当前挑战次数不足, 无法再次挑战"), false;
  HeroStoryFacade::fightDungeon();
  return true;
}
}  // namespace

void HeroStoryFacade::fightDungeon(BitmapButton* button) {
  const HeroStoryChapterVo* chapter = dataManager.targetChapterVo();
  if (!chapter) return;
  challenge.send({.type = static_cast<uint32_t>(chapter->type), .levelId = static_cast<uint32_t>(chapter->levelId)}, button);
}

void HeroStoryFacade::offerChallenges() {
  if (dataManager.dayBuyCnt <= 0)
    return Alert::showMsg("主公,您当前已达每日购买挑战次数上限,是否升级VIP等级提高购买挑战次数上限", Privileges::show);
  const std::string text = StringTool::changeTxt("主公,是否花费{0}钻购买{1}次挑战次数。（还可以购买{2}轮）", price,
                                                 HeroStoryDataManager::maxCnt, dataManager.dayBuyCnt);
  Alert::showRes(text, GoodsType::GOLD, price, [] { purchase.send({}); }, {.goesBy = [] { return dataManager.dayBuyCnt; }});
}

void HeroStoryFacade::init() {
  systemOpen.whenOpen(SystemOpenType::HERO_STORY, &askForState);
  App::socket.addCMD<U12700>(&stateCame);
  App::socket.addCMD<U12702>([](const U12702& reply) { data().updateActive(reply.active), changed(); });
  App::socket.addCMD<U12703>([](const U12703& reply) {
    data().updateList(reply.level);
    App::gameBus.sendMsg(HeroStoryMsg::LEVEL_UPDATE);
  });
  App::socket.addCMD<U12704>(&bought);
  WindowManager::bind<HeroStoryPanel>(WindowName::HERO_STORY_PANEL);
  WindowManager::bind<HeroStoryChapterPanel>(WindowName::HERO_STORY_CHAPTER_PANEL);
  BattleKinds::bind(BattleType::HERO_STORY, {.again = again, .back = WindowName::HERO_STORY_CHAPTER_PANEL});
}
