#include "features/battle/reports/BattleStatsPanel.h"

#include "game/card/StarRow.h"
#include "game/window/WindowManager.h"

namespace {
constexpr uint32_t fewest = 10;  // battles that make a rate

void showRate(ProgressBar& bar, const std::string& caption, int64_t won, int64_t of, bool isKnown) {
  bar.set(isKnown ? won : 0, of);
  bar.setLabel(caption + (isKnown ? std::to_string(won * 100 / of) + "%" : "暂无"));
}
}  // namespace

Ref<ProgressBar> BattleStatsPanelUi::bar(float x, float y) {
  return UITools::createBar(UITools::createScale9Image("battleStats/bar_bg", {.w = 280, .h = 32}),
                            UITools::createScale9Image("battleStats/rate_bar", {.w = 270, .h = 22}), {.x = x, .y = y},
                            {.left = 5, .top = 5, .right = 5, .labelSize = 17});
}

GameText& BattleStatsPanelUi::box(int index, float y, int stars) {
  constexpr float step = 205;
  const float x = left + step * static_cast<float>(index);
  at.add(UITools::createScale9Image("common/window/input_bg", {.x = x, .y = y, .w = step - 10, .h = 66}));
  if (stars) at.add(UITools::createStars("battleStats/star", "battleStats/star_bg", {x + 48, y + 3}, {.pitch = 33})).show(stars);
  else at.add(UITools::createTxt("防 守 成 功", {.x = x, .y = y + 5, .w = step - 10, .h = 28}, Style::body.middle()));
  return at.add(UITools::createTxt("", {.x = x, .y = y + 34, .w = step - 10, .h = 30}, Style::body.middle().brush()));
}

GameText& BattleStatsPanelUi::loot(const char* caption, float x, float y) {
  at.add(UITools::createTxt(caption, {.x = x, .y = y, .w = 130, .h = 30}, Style::body));
  at.add(UITools::createImage("common/goods/small_coin", {.x = x + 136, .y = y - 2}));
  return at.add(UITools::createTxt("", {.x = x + 172, .y = y, .w = 118, .h = 30}, Style::body.brush()));
}

BattleStatsPanel::BattleStatsPanel()
    : BaseWindow({.close = true, .type = WindowType::BASIC_SECOND_SMALL, .w = BattleStatsPanelUi::width, .h = 605}) {
  setTitleImage("battleStats/title_battle");
  addSection("battleStats/total_Image", 64);
  addSection("battleStats/attack_Image", 186);
  addSection("battleStats/defend_Imge", 392);
  hearWhileShown(BattleStatsMsg::LOADED, {this, &BattleStatsPanel::showData});
}

void BattleStatsPanel::addSection(const char* picture, float y) {
  content().add(UITools::createImage(picture, {.x = (BattleStatsPanelUi::width - 130) / 2, .y = y}));
}

void BattleStatsPanel::showData() {
  const U10019& record = battleStats.record;
  const int64_t battles = int64_t{record.atkCnt} + record.defCnt;
  const int64_t attackWins = int64_t{record.atkStar1Cnt} + record.atkStar2Cnt + record.atkStar3Cnt;
  const int64_t held = int64_t{record.defCnt} - record.defStar1Cnt - record.defStar2Cnt - record.defStar3Cnt;
  const bool hasAttacks = record.atkCnt >= fewest, hasDefences = record.defCnt >= fewest;

  ui_.total.setText("总战斗次数： " + std::to_string(battles));
  ui_.streak.setText("最 高 连 胜：  " + std::to_string(record.winningMax));
  ui_.killed.setText("击杀敌将： " + std::to_string(record.killHeroCnt));
  showRate(ui_.totalRate, "总胜率： ", attackWins + held, battles, hasAttacks && hasDefences);

  ui_.attacks.setText("进攻次数： " + std::to_string(record.atkCnt));
  showRate(ui_.attackRate, "进攻胜率： ", attackWins, record.atkCnt, hasAttacks);
  const uint32_t byStars[] = {record.atkStar3Cnt, record.atkStar2Cnt, record.atkStar1Cnt};
  for (int i = 0; i < 3; ++i) ui_.attackStars[i]->setText(std::to_string(byStars[i]));
  ui_.robbed.setText(std::to_string(record.allRobCoin));
  ui_.mostRobbed.setText(std::to_string(record.maxRobCoin));

  ui_.defences.setText("防守次数： " + std::to_string(record.defCnt));
  showRate(ui_.defenceRate, "防守胜率： ", held, record.defCnt, hasDefences);
  const int64_t defended[] = {held, record.defStar1Cnt, record.defStar2Cnt};
  for (int i = 0; i < 3; ++i) ui_.defenceStars[i]->setText(std::to_string(defended[i]));
}

void BattleStatsPanel::onCloseHandler() {
  const std::string back = backWindow();
  BaseWindow::onCloseHandler();
  WindowManager::openBackWindow(back);
}
