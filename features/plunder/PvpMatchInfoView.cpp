/*
 * Shows one rival and starts the attack on him. The rival comes as the window's open data, from
 * which update fills the texts and the list of defenders. The button leads through requestPlunder,
 * which checks troops, food and truce, to plunder, which hands the rival to BattleFacade and
 * closes the window. On closing, a message lets the map window show its cities and controls again.
 */
#include "features/plunder/PvpMatchInfoView.h"

#include "features/battle/BattleFacade.h"
#include "features/battle/arming/Arming.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/window/Alert.h"
#include "game/window/names/Contests.h"

namespace {
// With 9 defences the rate reads 暂无, from 10 on it is a percentage.
constexpr uint32_t enoughToJudge = 10;  // attacks
std::string number(int64_t value) { return std::to_string(value); }
}  // namespace

PvpMatchInfoView::PvpMatchInfoView()
    : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = PvpMatchInfoViewUi::width, .h = PvpMatchInfoViewUi::height}) {
  setTitleImage("pvpMatchInfo/info_title");
  ui_.foodText.setText(number(BattleUtils::attackFood));
  ui_.plunderBtn.setGuideId("zr01");
  ui_.plunderBtn.onClick = [this] { requestPlunder(); };
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &PvpMatchInfoView::showTroops});
}

void PvpMatchInfoView::showTroops() {
  ui_.troopsText.setText(number(GameManager::playerVo->barrackNum) + "/" + number(GameManager::playerVo->barrackMax));
}

void PvpMatchInfoView::update() {
  if (openData().isNothing()) return;
  const auto rival = openData().to<PvpMatchInfoVo>();
  const U10021& is = rival.is;
  ui_.dropScroll.setDataSource(rival.heroList());
  // There are pictures for 1 to 4 here; portrait 0 becomes 1 and 7 becomes 4.
  UITools::setTexture(ui_.head, "common/portrait/icon_head" + number(std::clamp(is.portrait, 1u, 4u)));
  ui_.nameText.setText("Lv. " + number(is.lev) + "  " + is.name);
  ui_.allianceText.setText("联盟: " + (is.clanName.empty() ? "无" : is.clanName));
  ui_.defendRateText.setText("防守胜率: " + (is.defCnt < enoughToJudge ? "暂无" : number(rival.defendWinRate()) + "%"));
  ui_.tipsText.setText("概率掉落:" + rival.dropNames());
  ui_.fightText.setText(number(is.fight));
  ui_.medalText.setText(number(is.honor));
  ui_.coinText.setText(number(is.robCoin));
  ui_.winMedalText.setText(number(is.honorWin));
  // A rival who has already fallen can still be looked at, but not attacked again from here.
  ui_.plunderBtn.setVisible(!PvpMatchFacade::dataManager.isFail(is.player));
  showTroops();
}

// Each check ends the request by itself, and the question about the truce comes last, when nothing
// else stands in the way.
void PvpMatchInfoView::requestPlunder() {
  if (!BattleUtils::getByBarrackNum(WindowName::PVPMATCH_VIEW)) return;
  if (!ClientTools::canBuy(BattleUtils::attackFood, GoodsType::FOOD)) return;
  if (!GameManager::playerVo.isTruce) return plunder();
  // plunder runs from the alert's callback, so it reads the rival from the open data anew.
  Alert::showMsg("继续匹配将清除免战时间，这样您将可能被人攻击，确定继续吗？", {this, &PvpMatchInfoView::plunder},
                 {.goesBy = [] { return GameManager::playerVo.isTruce; }});
}

void PvpMatchInfoView::plunder() {
  BattleFacade::plunder(openData().to<PvpMatchInfoVo>().is.player);
  closeThis();
}

void PvpMatchInfoView::close() {
  BaseWindow::close();
  App::gameBus.sendMsg(PvpMatchMsg::ENTER_PVP_MATCH);
}
