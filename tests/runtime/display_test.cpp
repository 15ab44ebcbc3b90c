/*
 * Draws small scenes into an offscreen window and compares pixels, bounds, draw calls and the
 * touches that objects hear. The tests of the Display fixture share one 200 × 100 screen, made
 * once for the suite, and the stage is emptied after each of them. A test that resizes the window
 * therefore has to set it back, because later ones count on a stage unit being a pixel. Input goes
 * in either as SDL events, which takeEvents carries to the stage, or straight through the stage's
 * finger method.
 */
#include <gtest/gtest.h>
#include <numbers>

#include "runtime/Screen.h"
#include "runtime/display/Shapes.h"
#include "runtime/text/TextField.h"

namespace {
struct Display : testing::Test {
  static void SetUpTestSuite() {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    screen = new Screen("test", 200, 100);
    screen->stage().setSize({200, 100});
  }
  static void TearDownTestSuite() { delete screen; }
  void TearDown() override { stage().removeAll(); }
  Stage& stage() { return screen->stage(); }

  // Packs a pixel as 0xRRGGBB and drops its alpha. The rows lie one after the other at 4 bytes a
  // pixel: x 10, y 2 in a picture 200 wide starts at byte (2 * 200 + 10) * 4 = 1640. Nothing
  // checks the range, so x and y must lie inside the picture.
  static uint32_t at(const Pixels& picture, int x, int y) {
    const uint8_t* p = &picture.data[(y * picture.width + x) * 4];
    return p[0] << 16 | p[1] << 8 | p[2];
  }
  static inline Screen* screen = nullptr;
};

Ref<Texture> checker(uint32_t a, uint32_t b) {  // 20 × 20, left half a, right half b
  Pixels pixels(20, 20);
  for (int i = 0; i < 400; ++i) {
    // The remainder is the column: i = 25 is column 5 of the second row and gets a, i = 35 is
    // column 15 and gets b.
    const uint32_t rgb = i % 20 < 10 ? a : b;
    const uint8_t rgba[] = {static_cast<uint8_t>(rgb >> 16), static_cast<uint8_t>(rgb >> 8), static_cast<uint8_t>(rgb), 255};
    std::copy_n(rgba, 4, &pixels.data[i * 4]);
  }
  // The function hands out a copy of the same pixels whenever it is called, so the page can be
  // filled again after the screen has lost its context.
  return make<Texture>(make<TexturePage>(pixels, [pixels] { return pixels; }));
}
}  // namespace

TEST_F(Display, DrawsPicturesOfAnySizeTogether) {
  // The colour is written as a whole number, whose lowest byte comes first in memory on a
  // little-endian machine: 0xFFFF0000 becomes the bytes 00 00 FF FF, an opaque blue. That is why
  // these constants read the other way round than the expected ones below.
  const auto coloured = [](int side, uint32_t rgba) {
    Pixels pixels(side, side);
    std::fill_n(reinterpret_cast<uint32_t*>(pixels.data.data()), side * side, rgba);
    return make<Texture>(make<TexturePage>(pixels));
  };
  // The second makes the shared texture grow, the last one doesn't fit into it; one between has gone and left its place.
  std::vector<Ref<Texture>> all{coloured(1500, 0xFF0000FF), coloured(1500, 0xFF00FF00)};
  coloured(900, 0xFFFFFFFF);
  for (const auto& texture : {coloured(500, 0xFFFF0000), coloured(3, 0xFF00FFFF), coloured(2100, 0xFFFF00FF)})
    all.push_back(texture);
  for (size_t i = 0; i < all.size(); ++i) {
    Image& image = stage().add(make<Image>(all[i]));
    image.setSize(20, 20), image.moveTo(20.f * static_cast<float>(i), 0);
  }
  screen->draw();
  // Four of the five pictures share one texture and go out in a single call; the one of 2100
  // pixels needs the second.
  EXPECT_EQ(screen->painter().stats().drawCalls, 2);
  const Pixels shot = screen->capture();
  const uint32_t expected[] = {0xFF0000, 0x00FF00, 0x0000FF, 0xFFFF00, 0xFF00FF};
  // Columns 1 and 18 lie close to the edges, where a neighbour in the shared texture would shine
  // through if a picture were read beyond its border.
  for (int i = 0; i < 5; ++i)
    for (const int x : {1, 10, 18}) EXPECT_EQ(at(shot, 20 * i + x, 10), expected[i]) << i;
}

TEST_F(Display, DrawsInOrderWithColourClipMaskAndFilter) {
  stage().add(make<Quad>(200, 100, 0x102030));
  Image& picture = stage().add(make<Image>(checker(0xFF0000, 0x00FF00)));
  picture.moveTo(10, 10);
  Image& mirrored = stage().add(make<Image>(picture.texture()));
  // With its pivot at the left edge the mirrored picture reaches from 60 back to 40, so its red
  // half now lies on the right: 45 is green and 55 is red.
  mirrored.moveTo(60, 10), mirrored.setScaleX(-1);
  Quad& clipped = stage().add(make<Quad>(20, 20, 0x0000FF));
  clipped.moveTo(80, 10), clipped.setClip(Rect{0, 0, 10, 20});
  Quad& round = stage().add(make<Quad>(20, 20, 0xFFFFFF));
  round.moveTo(110, 10), round.setRoundMask(true);
  Quad& grey = stage().add(make<Quad>(20, 20, 0x00FF00));
  grey.moveTo(140, 10), grey.setFilter(Filter::grey());
  Quad& inverted = stage().add(make<Quad>(20, 20, 0x00FF00));
  inverted.moveTo(170, 10), inverted.setFilter(Filter::invert());
  Quad& faded = stage().add(make<Quad>(20, 20, 0xFFFFFF));
  // Half of white over 0x102030 gives 127.5 + 8 = 135.5 for red, 143.5 for green and 151.5 for
  // blue, which is 0x889098 when rounded up. Such halves are the reason why the comparison below
  // allows each channel to be off by 1.
  faded.moveTo(10, 50), faded.setAlpha(0.5f);
  const Pixels shot = screen->capture();
  const std::tuple<int, int, uint32_t> expected[] = {
      {5, 5, 0x102030},   {15, 20, 0xFF0000},  {25, 20, 0x00FF00},  {45, 20, 0x00FF00},  {55, 20, 0xFF0000},  {85, 20, 0x0000FF},
      {95, 20, 0x102030}, {120, 20, 0xFFFFFF}, {111, 11, 0x102030}, {150, 20, 0x969696}, {180, 20, 0xFF00FF}, {20, 60, 0x889098},
  };
  for (const auto& [x, y, rgb] : expected) {
    const uint32_t got = at(shot, x, y);
    for (int shift : {16, 8, 0})
      EXPECT_NEAR(got >> shift & 0xFF, rgb >> shift & 0xFF, 1) << x << "," << y << std::hex << " " << got;
  }
  EXPECT_LE(screen->painter().stats().drawCalls, 4);  // only the inverted one needs calls of its own
}

// A frame takes over what it can from the one before.
TEST_F(Display, AFrameLooksTheSameWhateverWasDrawnBefore) {
  const Ref<Texture> textures[] = {checker(0xFF0000, 0x00FF00), checker(0x0000FF, 0xFFFFFF), checker(0x00FFFF, 0xFF00FF)};
  for (const auto& texture : textures)
    stage().add(make<Image>(texture)).moveTo(180, 80);  // a page's first picture is always drawn anew
  Sprite& group = stage().add(make<Sprite>());
  Image& first = group.add(make<Image>(textures[0]));
  Image& second = group.add(make<Image>(textures[1]));
  Image& third = stage().add(make<Image>(textures[0]));
  first.moveTo(10, 10), second.moveTo(20, 15), second.setPivot(5, 5), third.moveTo(100, 40);
  Scale9Image& panel = stage().add(make<Scale9Image>(textures[1], Rect{5, 5, 10, 10}));
  panel.setSize(33, 27), panel.moveTo(130, 5);
  TextField& text = stage().add(make<TextField>(60, 20, "三国 1", TextFormat{.rgb = 0xFFFFFF}));
  text.moveTo(130, 60);
  const auto elsewhere = make<Quad>(10, 10);
  // The changes pile up, each acting on the scene that the ones before have left, so their order
  // matters: the clip can only move once it is set, and the text is moved again with the pivot it
  // was given a step earlier.
  const std::pair<const char*, std::function<void()>> changes[] = {
      {"nothing", [] {}},
      {"moved", [&] { first.setX(25), third.setY(60); }},
      {"many quads moved", [&] { panel.moveTo(131.3f, 7.8f), text.moveTo(128.7f, 61.4f); }},
      {"a text pivoted", [&] { text.setPivot(3.3f, 2), text.moveTo(133.4f, 62); }},
      {"a pivoted text moved", [&] { text.moveTo(133.6f, 62.6f); }},
      {"its group moved", [&] { group.moveTo(15, 5); }},
      {"its group scaled", [&] { group.setScale(2); }},
      {"its group faded", [&] { group.setAlpha(0.5f); }},
      {"turned", [&] { third.setRotation(1); }},
      {"another colour", [&] { first.setColour(0xFF8000); }},
      {"another picture", [&] { second.setTexture(textures[2]); }},
      {"another order", [&] { group.add(Ref<Image>(&first)); }},
      {"one more beneath", [&] { stage().addAt(make<Image>(second.texture()), 0); }},
      {"clipped", [&] { group.setClip(Rect{0, 0, 45, 20}); }},
      {"clip moved", [&] { group.setClip(Rect{20, 0, 45, 20}); }},
      {"clip gone", [&] { group.setClip({}); }},
      {"filtered", [&] { group.setFilter(Filter::invert()); }},
      {"hidden", [&] { first.setVisible(false); }},
      {"gone", [&] { second.removeFromParent(); }},
  };
  Pixels last;
  for (const auto& [what, change] : changes) {
    // Draws the scene as it stands, so that the frame after the change has one to take over from.
    screen->capture();
    change();
    const Pixels shot = screen->capture();
    screen->picture(*elsewhere);  // nothing to take over from this one
    // The same scene, now drawn after an unrelated picture, must match the frame that could reuse
    // the previous one. A part that was wrongly kept would make the two differ.
    EXPECT_EQ(shot.data, screen->capture().data) << what;
    // Guards against a change that does nothing, which would pass the comparison above without
    // testing anything. The first entry changes nothing, but gets through because last is still
    // empty.
    EXPECT_NE(shot.data, last.data) << what;
    last = shot;
  }
}

TEST_F(Display, ComesBackAfterALostContext) {
  Image& picture = stage().add(make<Image>(checker(0xFF0000, 0x00FF00)));
  // After this the red can only come from the function that checker gave its page.
  screen->loseContext();
  EXPECT_EQ(at(screen->capture(), 5, 5), 0xFF0000u);
  picture.removeFromParent();
}

TEST_F(Display, AWindowOfAnotherShapeShowsTheStageWhole) {
  struct Ear : Quad {
    using Quad::Quad;
    Point heard;
    void touch(Touch& touch) override { heard = touch.at; }
  };
  Ear& ear = stage().add(make<Ear>(200, 100));
  // The stage fits twice into the window, as the smaller of 400 / 200 and 400 / 100 counts. It
  // covers 400 × 200 pixels and leaves a bar of 100 above and below, so the point (150, 50) lands
  // at (300, 50 * 2 + 100) = (300, 200), and the click there has to find its way back.
  screen->resize(400, 400);
  EXPECT_EQ(screen->capture().height, 200);
  const SDL_Rect corner = screen->toWindow(Rect{150, 50, 50, 50});
  EXPECT_EQ(std::tuple(corner.x, corner.y, corner.w, corner.h), std::tuple(300, 200, 100, 100));
  SDL_Event event{.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 300, .y = 200}};
  SDL_PushEvent(&event);
  screen->takeEvents();
  EXPECT_EQ(ear.heard, Point(150, 50));
  // The screen belongs to the whole suite, so it gets its old size back.
  screen->resize(200, 100);
}

TEST_F(Display, TheMouseIsAFingerByItsLeftButton) {
  struct Ear : Quad {
    using Quad::Quad;
    std::string heard;
    // Notes the phase as a number and, except when hovering, the distance since the touch before.
    // A press at 20 that is drawn to 50 reads "0:0,0 1:30,0 ".
    void touch(Touch& touch) override {
      const Point way = touch.at - touch.before;
      heard += std::to_string(touch.phase);
      if (touch.phase != Touch::Hover)
        heard += ":" + std::to_string(std::lround(way.x)) + "," + std::to_string(std::lround(way.y));
      heard += " ";
    }
  };
  const auto button = [](Uint32 type, Uint8 button) {
    return SDL_Event{.button = {.type = type, .button = button, .x = 20, .y = 20}};
  };
  const auto move = [](Uint32 held) { return SDL_Event{.motion = {.type = SDL_MOUSEMOTION, .state = held, .x = 50, .y = 20}}; };
  const SDL_Event wheel{.wheel = {.type = SDL_MOUSEWHEEL, .preciseX = 1, .preciseY = -2, .mouseX = 20, .mouseY = 20}};
  // The cases run in this order on one screen and lean on each other: "drawn" leaves the button
  // down at 50, so the release at 20 in "passing" is heard as an end 30 to the left. A button that
  // was already held when the mouse came in is not a finger and stays unheard. A wheel step counts
  // 60, with the sign of x turned round.
  const std::tuple<const char*, std::vector<SDL_Event>, const char*> cases[] = {
      {"a click", {button(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_LEFT), button(SDL_MOUSEBUTTONUP, SDL_BUTTON_LEFT)}, "0:0,0 2:0,0 "},
      {"the other button", {button(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_RIGHT), button(SDL_MOUSEBUTTONUP, SDL_BUTTON_RIGHT)}, ""},
      {"drawn", {button(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_LEFT), move(SDL_BUTTON_LMASK)}, "0:0,0 1:30,0 "},
      {"passing", {button(SDL_MOUSEBUTTONUP, SDL_BUTTON_LEFT), move(0)}, "2:-30,0 3 "},
      {"let go of elsewhere", {move(SDL_BUTTON_LMASK), button(SDL_MOUSEBUTTONUP, SDL_BUTTON_LEFT)}, ""},
      {"the wheel", {wheel}, "4:-60,-120 "},
  };
  Ear& ear = stage().add(make<Ear>(200, 100));
  for (const auto& [what, events, heard] : cases) {
    ear.heard.clear();
    // SDL_PushEvent wants an event it may write to, hence the copy.
    for (SDL_Event event : events) SDL_PushEvent(&event);
    screen->takeEvents();
    EXPECT_EQ(ear.heard, heard) << what;
  }
}

TEST_F(Display, TurnsGrowsAndMirrorsAroundItsPivot) {
  // The pivot (5, 8) stays at (50, 50) whatever happens, so the plain box begins at (45, 42).
  // Twice the width puts the pivot 10 from the left edge, and the box begins at 40. Setting a size
  // keeps a mirroring: with a scale of -2 the 15 units right of the pivot become 30 on its left,
  // and the box begins at 20.
  const std::tuple<const char*, std::function<void(Image&)>, Rect> cases[] = {
      {"as it is", [](Image&) {}, {45, 42, 20, 20}},
      {"turned", [](Image& it) { it.setRotation(std::numbers::pi_v<float> / 2); }, {38, 45, 20, 20}},
      {"grown", [](Image& it) { it.setWidth(40), it.setHeight(30); }, {40, 38, 40, 30}},
      {"mirrored, then grown",
       [](Image& it) { it.setScaleX(-1), it.setWidth(40), it.setScaleY(-1), it.setHeight(40); },
       {20, 26, 40, 40}},
  };
  const Ref<Texture> texture = checker(0, 0);
  for (const auto& [what, change, expected] : cases) {
    Image& picture = stage().add(make<Image>(texture));
    picture.setPivot(5, 8), picture.moveTo(50, 50);
    change(picture);
    const Rect box = picture.bounds();
    EXPECT_NEAR(box.x, expected.x, 1e-3) << what;
    EXPECT_NEAR(box.y, expected.y, 1e-3) << what;
    EXPECT_NEAR(box.w, expected.w, 1e-3) << what;
    EXPECT_NEAR(box.h, expected.h, 1e-3) << what;
  }
}

TEST_F(Display, AStillScreenIsNotDrawnAgain) {
  Quad& quad = stage().add(make<Quad>(20, 20));
  screen->draw();
  // Asking also clears the mark, so each expectation speaks only of what came since the last one.
  // Setting the value that is already there leaves no mark, nor does a quad that isn't on the
  // stage.
  EXPECT_FALSE(DisplayObject::takeChange());
  quad.setX(0);
  EXPECT_FALSE(DisplayObject::takeChange());
  quad.setX(1);
  EXPECT_TRUE(DisplayObject::takeChange());
  make<Quad>(5, 5)->setX(3);
  EXPECT_FALSE(DisplayObject::takeChange());
}

TEST_F(Display, TouchesTravelUpAndSurviveAScreenThatClosesOnTheWay) {
  struct Log : Sprite {
    std::string* heard;
    Log(std::string* heard) : heard(heard) {}
    // Writes its line before it leaves its parent. That parent holds the reference that keeps it,
    // and still has to hear the end of the touch afterwards.
    void touch(Touch& touch) override {
      *heard += name() + std::to_string(touch.phase) + " ";
      if (name() == "closing" && touch.phase == Touch::Ended) removeFromParent();
    }
  };
  std::string heard;
  Log& outer = stage().add(make<Log>(&heard));
  outer.setName("outer");
  outer.moveTo(10, 10), outer.setScale(2);
  Log& inner = outer.add(make<Log>(&heard));
  inner.setName("closing");
  Quad& area = inner.add(make<Quad>(10, 10));
  area.setAlpha(0);
  // The outer group begins at 10 and doubles its content, so 28 is (28 - 10) / 2 = 9 inside the
  // area of 10. The area is invisible but still hit. The later points lie far outside and go to
  // the same target, because a finger keeps the one it began on.
  stage().finger(0, Touch::Began, {28, 28});
  stage().finger(0, Touch::Moved, {100, 90});
  stage().finger(0, Touch::Ended, {100, 90});
  EXPECT_EQ(heard, "closing0 outer0 closing1 outer1 closing2 outer2 ");
  EXPECT_EQ(outer.count(), 0u);
  // The closing group has taken the area with it, so the same point now hits nothing.
  stage().finger(0, Touch::Began, {28, 28});
  EXPECT_EQ(heard, "closing0 outer0 closing1 outer1 closing2 outer2 ");
}

TEST_F(Display, AFingerThatHasLostItsTargetTapsNothing) {
  struct Ear : Quad {
    std::string* heard;
    Ear(std::string* heard) : Quad(20, 20), heard(heard) {}
    void touch(Touch& touch) override { *heard += name() + (touch.dragged ? "- " : " "); }
  };
  struct Group : Sprite {
    std::string* heard = nullptr;
    void touch(Touch& touch) override { *heard += touch.dragged ? "group- " : "group "; }
  };
  std::string heard;
  Group& group = stage().add(make<Group>());
  group.heard = &heard;
  for (const char* name : {"below", "above"}) group.add(make<Ear>(&heard)).setName(name);
  stage().finger(0, Touch::Began, {10, 10});
  group.find("above")->removeFromParent();
  // With its target gone the finger is still heard by the group, as undragged for a move of 1.
  // Only its end is marked as dragged, so that nobody takes it for a tap.
  stage().finger(0, Touch::Moved, {11, 10});
  stage().finger(0, Touch::Ended, {11, 10});
  EXPECT_EQ(heard, "above group group group- ");

  heard.clear();
  // SDL gives finger positions as parts of the window: 0.05 of 200 and 0.1 of 100 make the point
  // (10, 10).
  const auto finger = [](uint32_t type, int id) {
    return SDL_Event{.tfinger = {.type = type, .fingerId = id, .x = 0.05f, .y = 0.1f}};
  };
  // When the window loses its focus both fingers end at once, marked as dragged. The release of
  // finger 0 that follows finds no finger and adds nothing.
  for (SDL_Event event :
       {finger(SDL_FINGERDOWN, 0), finger(SDL_FINGERDOWN, 1),
        SDL_Event{.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_FOCUS_LOST}}, finger(SDL_FINGERUP, 0)})
    SDL_PushEvent(&event);
  screen->takeEvents();
  EXPECT_EQ(heard, "below group below group below- group- below- group- ") << "the system has taken them";
  group.removeFromParent();
}

TEST_F(Display, KeepsChildrenInOrderAndLetsThemGo) {
  // The group lives in a scope of its own, so that it and its children are gone when the objects
  // are counted again. A reference cycle would leave the count higher.
  const size_t before = Object::live();
  {
    auto group = make<Sprite>();
    Quad &a = group->add(make<Quad>(1, 1)), &b = group->add(make<Quad>(1, 1)), &c = group->add(make<Quad>(1, 1));
    // Adding a child that is already there moves it to the end: a, b, c becomes b, c, a. Putting
    // it below c then gives b, a, c. A group that is added to itself is ignored and the count
    // stays 3.
    group->add(Ref<Quad>(&a));
    EXPECT_EQ(group->indexOf(a), 2u);
    group->addBelow(Ref<Quad>(&a), c);
    EXPECT_EQ(group->indexOf(a), 1u);
    group->add(group);
    EXPECT_EQ(group->count(), 3u);
    EXPECT_EQ(b.parent(), group.get());
  }
  EXPECT_EQ(Object::live(), before);
}
