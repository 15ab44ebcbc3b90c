/*
 * Declares the exploration window and the parts it is built of. The Ui struct creates all controls
 * as it is constructed and hangs them under the window's content, while the panel holds the two
 * pop-ups, the scout's tween and the state of the current round. Messages and clicks come in
 * through the private methods; goOn is where they meet again to choose the next step.
 */
#pragma once
#include "features/adventures/exploration/ExplorationPopUps.h"
#include "game/effects/EffectMark.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/ToggleButton.h"
#include "game/window/BaseWindow.h"

// The members are initialised in the order they are declared, so a parent such as sand or log must
// stand above the children added to it.
struct ExplorationViewUi {
  Sprite& at;
  Image& gorge = at.add(UITools::createImage("explore/gorge", {.x = 61, .y = 62}));
  Sprite& sand = at.add(make<Sprite>());
  EffectMark& scout = sand.add(make<EffectMark>("explore_scout", 70));
  ScrollScreen& finds = at.add(UITools::createList<ExplorationItem>(
      {.x = 61, .y = 62, .w = 835, .h = 400}, {.layout = ScrollType::HORIZONTAL, .gap = {2.6f, 0}, .stillIfFits = true}));
  Scale9Image& logFrame = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 20, .y = 472, .w = 574, .h = 148}));
  ScrollView& log = at.add(UITools::createScroll({.x = 32, .y = 480, .w = 550, .h = 132}));
  GameText& records = log.content().add(UITools::createAutoTxt("", {.w = 512, .h = 24}, Style::body, Grow::Down));
  GameText& noRecords = at.add(UITools::createTxt("探险的见闻会记在这里", {.x = 32, .y = 480, .w = 550, .h = 132},
                                                  Style::body.middle().in(ColorUtils::GREY).level()));
  GameText& label = at.add(UITools::createTxt("今日探险次数", {.x = 612, .y = 482, .w = 130, .h = 30}, Style::body));
  GameText& count = at.add(UITools::createTxt("", {.x = 744, .y = 480, .w = 84, .h = 34}, Style::name.middle()));
  BitmapButton& buy = at.add(UITools::createBitmapButton("explore/btn_buy", {.x = 832, .y = 474}));
  ToggleButton& alone = at.add(UITools::createCheckBox({.x = 606, .y = 548, .w = 52, .h = 52}));
  GameText& aloneLabel = at.add(UITools::createAutoTxt("自动探险<br>VIP3可以使用", {.x = 662, .y = 549, .w = 120, .h = 54},
                                                       Style::note.in(ColorUtils::ORANGE)));
  BitmapButton& explore = at.add(UITools::createBitmapButton("explore/btn_explore", {.x = 786, .y = 542}));
};

// The player explores by hand, or lets his men go on alone until something needs him.
class ExplorationPanel : public BaseWindow {
 public:
  ExplorationPanel();

 protected:
  void open() override;
  void clear() override;

 private:
  void update();
  void showFinds();
  void showRecords();
  void showFound();
  void resultCame();
  void ride();
  // Called at the end of the ride, or straight from resultCame when the ride is already over.
  void scoutGone();
  void refused();

  void startExplore();
  // Waits, shows a find or starts the next exploration, in this order of precedence.
  void goOn();
  // Takes away the waiting step as well as the tick.
  void stopAlone();
  void letAlone(bool alone);
  void buyExplorationNum();
  void enter(const ExplorationSlot& slot);

  ExplorationViewUi ui_{content()};
  Ref<ExplorationFindView> findView_ = make<ExplorationFindView>();
  Ref<ExplorationEquipView> equipView_ = make<ExplorationEquipView>();
  Tween ride_;
  // Points at a row of the table and owns nothing; null means there is no news.
  const ExplorationInfo* news_ = nullptr;  // is announced once the scout has gone
  bool found_ = false;                     // it is announced, but not yet in the list
  bool due_ = false;                       // the next step waits for the state
};
