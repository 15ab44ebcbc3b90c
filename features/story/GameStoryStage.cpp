/*
 * Plays a scene as a queue of table rows. next takes one row, starts its effects on the bands,
 * portraits and talk box, and sets a timer for the following row; a skip cuts that wait short.
 * When the queue is empty the stage stops itself and then calls the end callback. In the rows a
 * positive code brings something on and its negative takes it away.
 */
#include "features/story/GameStoryStage.h"

#include <algorithm>

#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"
#include "game/core/GameManager.h"
#include "game/tables/Story.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr float talkWidth = 420;
constexpr float parted = 200, narrow = 170, lineHeight = 2;  // heights of the bands
enum Slot { LEFT, RIGHT, TOP, BOTTOM };

float screenWidth() { return GameManager::viewRect.w; }
float screenHeight() { return GameManager::viewRect.h; }

// Base 0 lets the text choose its notation: "0xFF" and "255" give the same value, and text that is
// no number gives 0, which is black.
uint32_t colourOf(const std::string& text) { return static_cast<uint32_t>(std::strtol(text.c_str(), nullptr, 0)); }

// Where a portrait of this size stands, and where it comes from.
struct Way {
  Point at, from;
};
Way wayOf(int slot, float w, float h) {
  const float width = screenWidth(), height = screenHeight(), middle = std::floor((width - w) / 2);
  // Two portraits 400 wide and a talk of 420 need 1220. On a screen 1136 wide each shifts out by
  // 42, and on one 640 wide the limit of a quarter holds the shift at 100.
  const float aside = std::floor(std::clamp((2 * w + talkWidth - width) / 2, 0.f, w / 4));  // it makes room for what is said
  switch (slot) {
    case LEFT: return {{-aside, height - h}, {-w, height - h}};
    case RIGHT: return {{width - w + aside, height - h}, {width, height - h}};
    case TOP: return {{middle, 0}, {middle, -h}};
    default: return {{middle, height - h}, {middle, height}};
  }
}
}  // namespace

StoryMask::StoryMask(Edge edge)
    : edge_(edge),
      dark_(add(make<Quad>(screenWidth(), 0.f, 0x000000))),
      line_(add(make<Quad>(screenWidth(), lineHeight, 0xFFAB03))) {
  setAlpha(0.9f);
}

void StoryMask::resize(float height) {
  dark_.setHeight(height);
  // The gold line lies on the side facing the middle of the screen: the foot of the top band, the
  // head of the bottom one.
  line_.setY(edge_ == Edge::TOP ? height - lineHeight : 0);
}

// The parts are added in the order the class declares them, so the dark sheet lies lowest and the
// talk box on top.
GameStoryStage::GameStoryStage(int storyEffect, Callback<> end)
    : end_(std::move(end)), dark_(add(make<Quad>(screenWidth(), screenHeight(), 0x000000))) {
  const std::vector<int32_t> actions = storyEff.row(storyEffect).actionList.list();
  actions_.assign(actions.begin(), actions.end());
  for (DisplayObject* part : std::initializer_list<DisplayObject*>{&dark_, &top_, &bottom_, &talk_}) part->setVisible(false);
  talk_.onSkip = [this] { skip(); };
  centreTalk();
}

std::string GameStoryStage::portraitUrl(const std::string& name) { return Asset::url + "card/" + name + Asset::SUFFIX; }

void GameStoryStage::start() {
  timer_.start();
  next();
}

// Empties end_, so whoever still needs the callback has to copy it beforehand, as next does.
void GameStoryStage::stop() {
  timer_.clearAllTimer();
  timer_.stop();
  end_ = {};
  removeFromParent();
}

void GameStoryStage::next() {
  if (actions_.empty()) {
    const Callback<> end = end_;
    stop();
    return end();
  }
  const StoryViewActionRow& action = storyViewAction.row(actions_.front());
  actions_.pop_front();
  const auto time = [](const std::string& text) { return Milliseconds(toNumber(text)); };
  // A group with too few fields is passed over: a scene group needs a code and a time, while card
  // and chat groups need three fields.
  for (const auto& group : braceGroups(action.sceneAction)) {
    if (group.size() > 1) playScene(toNumber(group[0]), Seconds(time(group[1])));
  }
  for (const auto& group : braceGroups(action.cardAction)) {
    if (group.size() > 2) playCard(toNumber(group[0]), group[1], Seconds(time(group[2])));
  }
  for (const auto& group : braceGroups(action.chatAction)) {
    if (group.size() > 2) playChat(toNumber(group[0]), toNumber(group[1]), time(group[2]));
  }
  // A delay of zero is raised to 1, so even then the next row comes through the timer and not by
  // recursion.
  timer_.doOnce(std::max(action.delay, 1), {this, &GameStoryStage::next});
}

void GameStoryStage::skip() {
  // The wait for the next row is dropped first, because that row begins right now.
  timer_.clearTimer({this, &GameStoryStage::next});
  next();
}

void GameStoryStage::playScene(int code, Seconds time) {
  enum { OPEN = 1, BANDS, SHAKE, DIM };
  const float half = std::floor(screenHeight() / 2);
  switch (code) {
    // The bands start by covering half the screen each, so they meet in the middle and draw apart
    // until 200 of each is left. The negative code runs this backwards.
    case OPEN: return bands(half, half, parted, time);
    case -OPEN: return bands(half, parted, half, time);
    case BANDS: return bands(narrow, 0, narrow, time);
    case -BANDS:
      bands(narrow, narrow, 0, time);
      // The talk box leaves downwards with the bands; centreTalk brings it back at the next chat.
      Tween::to(talk_, time, {.y = screenHeight()});
      return;
    case SHAKE: return shake(time);
    case DIM: return dim(0, 0.8f, time);
    case -DIM: return dim(0.8f, 0, time);
    default: return;
  }
}

void GameStoryStage::showBands(bool show) {
  top_.setVisible(show), bottom_.setVisible(show);
  dark_.setVisible(!show);
}

// So much of them is seen at first, and in the end.
void GameStoryStage::bands(float height, float from, float to, Seconds time) {
  showBands(true);
  top_.resize(height), bottom_.resize(height);
  // from and to say how much of each band shows. With height 170 and from 0 the top band starts at
  // y = -170, just out of sight, and with to 170 it ends at 0.
  top_.moveTo(0, from - height), bottom_.moveTo(0, screenHeight() - from);
  Tween::to(top_, time, {.y = to - height});
  Tween::to(bottom_, time, {.y = screenHeight() - to});
}

void GameStoryStage::dim(float from, float to, Seconds time) {
  showBands(false);
  dark_.setAlpha(from);
  Tween::to(dark_, time, {.alpha = to});
}

void GameStoryStage::shake(Seconds time) {
  constexpr double pass = 0.1;
  // The time is cut into passes of 0.1 s: 1 s gives 8 repeats, and less than 0.3 s gives none.
  // settle then puts the stage back at the origin wherever the last pass left it.
  const int more = std::max(0, static_cast<int>((time.count - 2 * pass) / pass));
  Tween::to(*this, pass, {.x = 0, .y = -30}).repeat(more).yoyo().onComplete({this, &GameStoryStage::settle});
}

void GameStoryStage::playCard(int code, const std::string& picture, Seconds time) {
  // Codes 1 to 4 fill slots 0 to 3 and -1 to -4 send them out, so code 3 is the top portrait.
  // Others, 0 included, do nothing.
  constexpr int slots = std::extent_v<decltype(portraits_)>;
  if (code > 0 && code <= slots) comeIn(code - 1, picture, time);
  if (code < 0 && -code <= slots) goOut(-code - 1, time);
}

void GameStoryStage::comeIn(int slot, const std::string& picture, Seconds time) {
  Ref<Image>& portrait = portraits_[slot];
  // A portrait still in the slot disappears at once, without sliding out.
  if (portrait) portrait->removeFromParent();
  portrait = make<Image>(HeadAssetManager::instance().getTexture(picture));
  const Way way = wayOf(slot, portrait->width(), portrait->height());
  portrait->moveTo(way.from.x, way.from.y);
  addBelow(portrait, talk_);
  Tween::to(*portrait, time, {.x = way.at.x, .y = way.at.y});
}

void GameStoryStage::goOut(int slot, Seconds time) {
  const Ref<Image>& portrait = portraits_[slot];
  // The slot may never have been filled. A portrait that slides out stays in its slot until comeIn
  // replaces it.
  if (!portrait) return;
  const Way way = wayOf(slot, portrait->width(), portrait->height());
  const Point out = slot == TOP ? Point{way.at.x, screenHeight() - portrait->height()} : way.from;  // it sinks
  Tween::to(*portrait, time, {.x = out.x, .y = out.y});
}

void GameStoryStage::centreTalk() {
  talk_.moveTo(std::floor((screenWidth() - talk_.width()) / 2), screenHeight() - talk_.height());
}

void GameStoryStage::playChat(int code, int talk, Milliseconds time) {
  enum { LEFT_SPEAKS = 1, RIGHT_SPEAKS };
  centreTalk();
  // An earlier hide may still be waiting, and would otherwise take the new words away.
  timer_.clearTimer({this, &GameStoryStage::hideTalk});
  if (code == LEFT_SPEAKS || code == RIGHT_SPEAKS) {
    const StoryTalkRow& said = storyTalk.row(talk);
    talk_.setMsg(said.roleName, colourOf(said.color), code == LEFT_SPEAKS, said.msg);
    talk_.setVisible(true);
  } else if (code == -LEFT_SPEAKS || code == -RIGHT_SPEAKS) {
    // A negative code hides the talk after the given time, or after 1 ms when the time is zero.
    timer_.doOnce(std::max(time, Milliseconds(1)), {this, &GameStoryStage::hideTalk});
  }
}
