/*
 * Puts the common widgets on a test screen, works them by finger or by direct calls and checks
 * what is seen and told. The pictures come from a small atlas written in SetUpTestSuite, and
 * expected numbers follow from its sizes: tabs 138 wide, digits 20 by 30. Callbacks and bus
 * messages write into heard, so one string shows what was told, how often and in which order. The
 * tests move time themselves and can look at an animation halfway.
 */
#include "game/assets/ModuleAssetManager.h"
#include "game/core/GameEvent.h"
#include "game/ui/ChooseButton.h"
#include "game/ui/GameTab.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/MapDragGestures.h"
#include "game/ui/NumberLabel.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/RollNumEffect.h"
#include "game/ui/Scale9Grid.h"
#include "game/ui/ToggleButton.h"
#include "tests/support/Finger.h"
#include "tests/support/TestFiles.h"

namespace {
struct Widgets : Finger {
  // The common pictures that the widgets measure themselves by.
  static void SetUpTestSuite() {
    Finger::SetUpTestSuite();
    const TestFiles files;
    // The atlas entries give sizes but no place in the sheet, as the tests ask how large a picture
    // is and which one is used, not what is painted on it.
    files.picture("assets/ui/widgets.atf", 200, 60);
    std::string pictures;
    for (const char* tab : {"tabBtn_up", "tabBtn_down"})
      pictures += "<picture name='common/window/" + std::string(tab) + "' w='138' h='54'/>";
    for (int i = 0; i < 10; ++i) pictures += "<picture name='common/number/large_" + std::to_string(i) + "' w='20' h='30'/>";
    files.write("assets/ui/widgets.xml", "<atlas>" + pictures + "</atlas>");
    ModuleAssetManager::instance().loadAssets("assets/ui/widgets.atf");
    while (!ModuleAssetManager::instance().hasAsset("assets/ui/widgets.atf")) Loop::pass(frame);
  }
  std::string heard;
};

struct Bar {
  // Members are built in the order they are declared, and the initializer of bar already uses
  // fill.
  Ref<Quad> fill = make<Quad>(180.f, 10.f);
  Ref<ProgressBar> bar;
  explicit Bar(const ProgressBar::Options& options) : bar(UITools::createBar(make<Quad>(190.f, 20.f), fill, {}, options)) {}
  // What can be seen of the fill, from the bar's corner.
  std::string seen() const {
    // The fill may be narrow itself or be cut off by its parent's clip. What both leave is written
    // as left edge + width, so "5+117" starts at 5 and is 117 wide.
    const DisplayObject& room = *fill->parent();
    const Rect box = room.clip() ? fill->bounds().intersect(*room.clip()) : fill->bounds();
    if (!fill->visible() || box.empty()) return "none";
    return std::to_string(static_cast<int>(box.x + room.x())) + "+" + std::to_string(static_cast<int>(box.w));
  }
};
}  // namespace

TEST_F(Widgets, BarsShowTheShareOfAnyValue) {
  const ProgressBar::Options stretched{.left = 5, .right = 5}, left{.left = 5, .right = 5, .fromRight = true},
      slides{.left = 5, .slides = true}, slidesLeft{.left = 5, .slides = true, .fromRight = true};
  const struct {
    const ProgressBar::Options& options;
    int value, max;
    const char* seen;
  } cases[] = {{stretched, 65, 100, "5+117"},  {stretched, 0, 100, "none"},  {stretched, 1, 90, "none"},
               {stretched, 150, 100, "5+180"}, {stretched, -5, 100, "none"}, {stretched, 7, 0, "none"},
               {left, 50, 100, "95+90"},       {slides, 50, 100, "5+90"},    {slides, 100, 100, "5+180"},
               {slides, 0, 100, "none"},       {slides, 7, 0, "none"},       {slidesLeft, 50, 100, "95+90"},
               {slides, 1, 900, "5+1"}};
  // The fill is 180 wide and starts at 5: 65 of 100 gives 117, and half from the right starts at 5
  // + 180 - 90 = 95. Values past the end are capped, and a max of 0 shows nothing. 1 of 90 would
  // be 2 wide, which a stretched bar leaves out, while a sliding one shows even 1 of 900 as 1.
  for (const auto& c : cases) {
    const Bar bar(c.options);
    bar.bar->set(c.value, c.max);
    EXPECT_EQ(bar.seen(), c.seen) << &c - cases;
  }
}

TEST_F(Widgets, AnAnimatedBarArrivesAtAnyFrameRate) {
  for (const double hertz : {30.0, 60.0, 240.0, 1000.0}) {
    const Bar bar({.left = 5, .right = 5, .speed = 90});
    bar.bar->setValue(50);
    for (double time = 0; time < 0.5; time += 1 / hertz) Clock::pass(Milliseconds(1000 / hertz)), Loop::turn();
    // At a speed of 90 half a second makes 45. The 4 to spare covers a frame at 30 hertz, which
    // moves the fill by 3.
    EXPECT_NEAR(bar.fill->width(), 45, 4) << hertz;
    for (double time = 0; time < 0.6; time += 1 / hertz) Clock::pass(Milliseconds(1000 / hertz)), Loop::turn();
    EXPECT_EQ(bar.seen(), "5+90") << hertz;
    bar.bar->jumpTo(100);
    EXPECT_EQ(bar.seen(), "5+180") << hertz;
  }
}

TEST(Scale9Grid, LeavesAFrameItsEdgesHoweverSmallItsPictureIs) {
  for (const char* name : {"common/window/item_frame_5", "common/window/bg_Window", "common/window/resources_bg",
                           "common/btn/btn_checkBG", "common/window/dragBg", "common/card/bg_Line", "any/other"})
    for (const Point size : {Point{3, 3}, {10, 10}, {18, 18}, {18, 64}, {68, 100}}) {
      // The grid has to lie strictly inside, so that all four edges keep some width. Of 3 by 3
      // that leaves room for a middle of one pixel.
      const Rect grid = scale9Grid(name, size);
      EXPECT_TRUE(grid.x > 0 && grid.y > 0 && grid.x + grid.w < size.x && grid.y + grid.h < size.y) << name << " " << size.y;
    }
}

TEST_F(Widgets, OneToggleOfAPoolIsOn) {
  ToggleButton* toggles[3];
  for (int i = 0; i < 3; ++i) toggles[i] = &layer->add(UITools::createToggle({"", ""}, {.x = 100.f * i, .w = 80, .h = 40}));
  TogglePool pool{*toggles[0], *toggles[1], *toggles[2]};
  pool.onChange = [&](int index) { heard += std::to_string(index); };
  toggles[2]->id = "jy01";
  App::gameBus.registerMsg(GameEvent::BUTTON_CLICK, {toggles[2], [&](const std::string& click) { heard += "[" + click + "] "; }});
  const auto on = [&] {
    std::string all;
    for (const ToggleButton* toggle : toggles) all += toggle->selected() ? "1" : "0";
    return all;
  };
  EXPECT_EQ(on(), "100");
  tap({240, 20});
  EXPECT_EQ(on(), "001");
  // The toggle that is on stays on when tapped, but onChange and the click are told again.
  tap({240, 20});
  EXPECT_EQ(on(), "001");
  pool.setIndex(1);
  EXPECT_EQ(on(), "010");
  EXPECT_EQ(heard, "2[jy01] 2[jy01] 1") << "the guide hears of it when it has changed";
}

TEST_F(Widgets, APressedButtonComesBackAsItWas) {
  const Ref<Image> down = UITools::createImage("common/number/large_1");
  const auto button = UITools::createBitmapButton(make<Quad>(100.f, 40.f), {.x = 10, .y = 20, .w = 50, .h = 20}, {.down = down});
  layer->add(button);
  finger(Touch::Began, {30, 30});
  Loop::pass(0.3);
  EXPECT_TRUE(down->onStage());
  EXPECT_NEAR(button->width(), 40, 0.01);
  finger(Touch::Ended, {30, 30});
  Loop::pass(0.3);
  EXPECT_EQ(button->bounds(), (Rect{10, 20, 50, 20}));
  finger(Touch::Began, {30, 30});
  layer->removeAll();  // the screen closes under the finger
  // The button is gone by now and can't be told of the end of the touch, yet it must come back in
  // full size and without its pressed picture.
  finger(Touch::Ended, {30, 30});
  layer->add(button);
  EXPECT_FALSE(down->onStage());
  EXPECT_EQ(button->bounds(), (Rect{10, 20, 50, 20}));
}

TEST_F(Widgets, TabsAreChosenOnceAndLockedOnesSayWhy) {
  GameTab& tabs = layer->add(UITools::createTab({{"a"}, {"b"}, {"c", "主公等级不够"}}));
  tabs.moveTo(0, 100);
  tabs.setId(1, "zc11");
  tabs.onChange = [&](int index) { heard += "tab" + std::to_string(index) + " "; };
  App::gameBus.registerMsg(GameTab::TAB_EVENT, {&tabs, [&](int index) { heard += "bus" + std::to_string(index) + " "; }});
  App::gameBus.registerMsg(GameEvent::BUTTON_CLICK, {&tabs, [&](const std::string& click) { heard += "[" + click + "] "; }});
  tabs.setIndex(0);
  // The tabs begin at y 100, so this is 15 above them and still chooses b. The next tap finds b
  // chosen already: its click is told again, but no change.
  tap({210, 85});  // a little above its picture
  tap({210, 120});
  tap({350, 120});
  EXPECT_EQ(tabs.index(), 1);
  tabs.setTips(2, "");
  tap({350, 120});
  EXPECT_EQ(heard, "tab0 bus0 [zc11] tab1 bus1 [zc11] [] tab2 bus2 ");

  const auto chosen = [&] {
    std::string names;
    for (const char* tab : {"a", "b", "c"}) {
      const auto& face = dynamic_cast<Image&>(dynamic_cast<Sprite&>(*tabs.find(tab)).child(0));
      if (face.texture() == UITools::getTexture("common/window/tabBtn_down")) names += tab;
    }
    return names;
  };
  EXPECT_EQ(chosen(), "c");
  tabs.setIndex(7);
  EXPECT_EQ(chosen(), "c") << "a page without a tab";
  tabs.showTan(0, true);
  tabs.showTan(7, true);
  // Children are drawn in order, so the last one lies on top. Tab 7 doesn't exist, and its mark
  // adds nothing after the first.
  EXPECT_STREQ(tabs.child(tabs.count() - 1).kind(), "TanIcon") << "it reaches over the next tab";
}

TEST_F(Widgets, TheGuidePointsAtWhatIsSeen) {
  layer->setScale(0.5f);
  Sprite& button = layer->add(make<Sprite>());
  button.add(make<Quad>(100.f, 40.f));
  button.setPivot(50, 20);
  button.moveTo(250, 120);
  GuideButtonManager::savePoint("gg00", button);
  // In the layer the button's corner is at 250 - 50 = 200 and 120 - 20 = 100; the scale of a half
  // makes that 100, 50 on the screen. The id follows the button as it moves: at y 20 its top is at
  // 0, at y 10 it is at -5 and no longer counts as seen.
  EXPECT_EQ(GuideButtonManager::getMainUIButtonPtById("gg00"), (Rect{100, 50, 50, 20}));
  EXPECT_TRUE(GuideButtonManager::hadId("gg00"));
  button.setY(20);
  EXPECT_TRUE(GuideButtonManager::hadId("gg00")) << "at the very edge";
  button.setY(10);
  EXPECT_FALSE(GuideButtonManager::hadId("gg00")) << "it comes in from above";
  button.removeFromParent();
  EXPECT_FALSE(GuideButtonManager::hadId("gg00"));
}

TEST_F(Widgets, NumbersAreWrittenInPictures) {
  const auto width = [](int64_t number, const NumberLabel::Options& options) {
    const auto label = UITools::createNumber("common/number/large_", {}, options);
    label->setNumber(number);
    return std::pair{static_cast<int>(label->width()), static_cast<int>(label->bounds().x)};
  };
  // Three digits of 20 with two gaps of -2 make 56. Middle moves them back by half their width and
  // End by all of it, digits pads 7 to two places, and nothing is drawn for the sign of -5.
  EXPECT_EQ(width(305, {.interval = -2}), std::pair(56, 0));
  EXPECT_EQ(width(305, {.align = Align::Middle, .interval = -2}), std::pair(56, -28));
  EXPECT_EQ(width(1234567, {.align = Align::End}), std::pair(140, -140));
  EXPECT_EQ(width(7, {.digits = 2}), std::pair(40, 0));
  EXPECT_EQ(width(-5, {}), std::pair(20, 0));

  RollNumEffect roll(80, 30);
  roll.onEnd = [&] { heard += "end"; };
  roll.play({.from = 0, .to = 100, .sign = "+"});
  Loop::pass(0.25);
  EXPECT_NEAR(roll.number(), 50, 4);
  // Without a from it goes on from the number it has reached, and the roll it replaces doesn't
  // tell of an end, so heard has one and not two. The text cuts -7.5 to -7 instead of rounding it.
  roll.play({.to = -7.5});
  Loop::pass(0.6);
  EXPECT_EQ(roll.text(), "-7");
  EXPECT_EQ(heard, "end");
  roll.play({.to = -7.5, .time = 2000});
  Loop::pass(frame);
  EXPECT_EQ(heard, "endend") << "there already";
}

TEST_F(Widgets, AChooserStopsAtItsEnds) {
  const auto arrow = [&](ChooseButton& chooser, int which) {
    for (size_t i = 0, found = 0; i < chooser.count(); ++i) {
      auto* button = dynamic_cast<SpriteButton*>(&chooser.child(i));
      // found counts buttons alone, because && skips the increment for other children. Button 0
      // steps back and button 1 forward.
      if (button && static_cast<int>(found++) == which) button->click({});
    }
    return chooser.index();
  };
  ChooseButton& labels = layer->add(UITools::createChooser({"直接加入", "需要同意"}, {}));
  EXPECT_EQ(arrow(labels, 0), 0);
  EXPECT_EQ(arrow(labels, 1), 1);
  EXPECT_EQ(arrow(labels, 1), 1);
  ChooseButton& number = layer->add(UITools::createNumberChooser({}));
  EXPECT_EQ(arrow(number, 1), 100);
  number.setIndex(50);
  // A step is 100, but 50 stops at 0 instead of going to -50. The last step below counts from this
  // 0 and so arrives at 100, not 1100.
  EXPECT_EQ(arrow(number, 0), 0);
  for (size_t i = 0; i < number.count(); ++i)
    if (auto* input = dynamic_cast<TextInput*>(&number.child(i))) input->setText("1000");
  EXPECT_EQ(number.index(), 1000);
  EXPECT_EQ(arrow(number, 1), 100) << "what was typed doesn't count";
}

TEST_F(Widgets, AMapCoversItsRoomAndItsTapsAreNoDrags) {
  Sprite& map = layer->add(make<Sprite>());
  SpriteButton& house = map.add(make<SpriteButton>());
  house.add(make<Quad>(2000.f, 900.f));
  house.onClick = [&] { heard += "house "; };
  MapDragGestures gestures(map, {2000, 900}, {0, 0, 960, 640});
  gestures.onEnd = [&] { heard += "end "; };
  drag({500, 300}, {100, 250});
  finger(Touch::Ended, {100, 250});
  Loop::pass(2 * frame);
  // To cover the room the map may move between 0 and 960 - 2000 = -1040 across, and between 0 and
  // 640 - 900 = -260 down. This drag stays within that; the second would lead to 400, 390 and is
  // held at 0, 0.
  EXPECT_EQ((Point{map.x(), map.y()}), (Point{-400, -50}));
  screen->stage().wheel({500, 300}, {0, -60});
  EXPECT_EQ((Point{map.x(), map.y()}), (Point{-400, -110}));
  drag({100, 100}, {900, 600});
  finger(Touch::Ended, {900, 600});
  EXPECT_EQ((Point{map.x(), map.y()}), (Point{0, 0}));
  tap({500, 300});
  // Two drags and the wheel each tell an end. The drags began on the house too, but only the tap
  // counts as its click.
  EXPECT_EQ(heard, "end end end house ");
}
