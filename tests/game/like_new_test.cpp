// Whatever can be used more than once is the second time as it was the first: after an hour, and when it was broken off.
#include <nlohmann/json.hpp>

#include "features/chat/input/ChatInput.h"
#include "game/assets/ParticleDataManager.h"
#include "game/assets/PreLoaderManager.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/core/Due.h"
#include "game/core/ServerClock.h"
#include "game/effects/AnimationPlayer.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/protocol/Task.h"
#include "game/sound/SoundNode.h"
#include "game/ui/Countdown.h"
#include "game/ui/MainText.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/RollNumEffect.h"
#include "game/ui/ScrollView.h"
#include "game/ui/TapTooMany.h"
#include "game/window/Request.h"
#include "runtime/core/Random.h"
#include "runtime/net/BinaryRetryLoader.h"
#include "runtime/net/TcpSocket.h"
#include "tests/runtime/net/LoopbackServer.h"
#include "tests/support/Client.h"
#include "tests/support/TestFiles.h"

namespace {
// One that is made, and how it is used: `look` tells what can be seen of it, or what it has said since it began.
struct Piece {
  // This has to work at any moment, also in the middle of an earlier run, so the pieces first stop
  // or reset what may still be going on.
  std::function<void()> begin;
  std::function<std::string()> look;
  // The length of the film in seconds; pieces that end late, or that are to be watched after their
  // end, set more.
  int seconds = 3;
};
// make is a plain function pointer, so the lambdas of the table capture nothing and no piece
// exists before the test asks for it. It is called twice in a test; what both pieces share is
// static inside it.
struct Kind {
  const char* name;
  Piece (*make)();
  friend void PrintTo(const Kind& kind, std::ostream* out) { *out << kind.name; }
};

// Writes each value with a space behind it, flags as 1 or 0: told(3, true) gives "3 1 ".
std::string told(auto... values) {
  std::ostringstream text;
  text.precision(4);
  return ((text << values << ' '), ..., text.str());
}
template <class T>
Ref<T> onStage(const Ref<T>& object) {
  return LayerManager::uiLayer->add(object), object;
}
Ref<Image> box() { return onStage(make<Image>()); }
// Places are rounded to whole units, alpha and scale to twentieths, so an alpha of 0.2 reads 4.
// Tiny differences of floating point thus do not make two films differ.
std::string placeOf(const DisplayObject& object) {
  return told(std::round(object.x()), std::round(object.y()), std::round(object.alpha() * 20), std::round(object.scaleX() * 20));
}

// Something that moves, put back to where it began.
Piece moving(const Ref<Image>& object, const std::function<Tween(Image&)>& make) {
  const auto count = std::make_shared<int>();
  // The tween is built once and stopped at once; each run restarts that same tween. The counter is
  // shared with its completion handler, so an end that is reported twice or not at all is seen
  // too.
  const auto tween = std::make_shared<Tween>(make(*object).onComplete({object.get(), [count] { ++*count; }}).stop());
  return {[=] {
            // Stopping comes first, or a tween in the middle of its way could move the object
            // again after the reset.
            tween->stop();
            object->moveTo(0, 0), object->setAlpha(1), object->setScale(1), *count = 0;
            tween->restart();
          },
          [=] { return placeOf(*object) + told(*count, tween->running()); }};
}

const Kind kinds[] = {
    {"Tween", [] { return moving(box(), [](Image& it) { return Tween::to(it, 0.5, {.x = 90, .alpha = 0.2f}).delay(0.3); }); }},
    {"TweenAndBack",
     [] { return moving(box(), [](Image& it) { return Tween::to(it, 0.4, {.y = 50, .scale = 2}).repeat(3).yoyo(); }); }},
    {"Sequence",
     [] {
       return moving(box(), [](Image& it) {
         // The second part takes x from 40 back to 10, so its start depends on the first part. A
         // restart that kept another start value would give another film.
         return Tween::sequence({Tween::to(it, 0.5, {.x = 40}), Tween::to(it, 0.7, {.x = 10, .y = 30}).delay(0.2)}).repeat(1);
       });
     }},
    {"Number",
     [] {
       return moving(box(), [](Image& it) {
         // Animates no property but hands the numbers from 5 to 80 to a function, which makes them
         // visible as x.
         return Tween::number(5, 80, 1, {&it, [&it](double value) { it.setX(static_cast<float>(value)); }});
       });
     }},
    {"Clip",
     [] {
       const auto clip = make<BmpMovieClip>();
       // Five empty textures are enough, since only the number of the frame is looked at.
       clip->setSource(std::vector<Ref<Texture>>(5));
       AnimationPlayer::add(*clip);
       const auto ends = std::make_shared<int>();
       return Piece{[=] {
                      *ends = 0;
                      clip->play({.startFrame = 2, .delay = 130, .repeat = 3, .endFun = {clip.get(), [ends] { ++*ends; }}});
                    },
                    [=] { return told(clip->frame(), clip->isPlaying(), *ends); }};
     }},
    {"Particles",
     [] {
       // Each setting in the particle data is an object with one entry called "value".
       const auto value = [](auto x) { return nlohmann::ordered_json{{"value", x}}; };
       ParticleDataManager::setParticleData({{"skill_twice",
                                              {{"particleEmitterConfig",
                                                {{"texture", value("spark")},
                                                 {"layerDelay", value(0.4)},
                                                 {"timeLength", value(0.7)},
                                                 {"layerDepth", value(1)},
                                                 {"maxParticles", value(60)},
                                                 {"particleLifeSpan", value(1)},
                                                 {"blendFuncSource", value(1)},
                                                 {"blendFuncDestination", value(771)}}},
                                               {"particleSetting", {{"particleType", value(1)}, {"particleNum", value(2)}}}}}});
       const auto effect = onStage(make<ParticleEffectNew>("skill_twice"));
       const auto ends = std::make_shared<int>();
       return Piece{[=] {
                      // What still flies from a run that was broken off is removed first, or it
                      // would be counted with the new particles.
                      effect->clear(), *ends = 0;
                      effect->createParticle({effect.get(), [ends] { ++*ends; }});
                    },
                    [=] {
                      // Adds up the particles of the systems inside the effect's first child.
                      // Their number can depend on chance, which film() seeds alike before each
                      // run.
                      size_t flying = 0;
                      const auto& player = dynamic_cast<const Sprite&>(effect->child(0));
                      for (size_t i = 0; i < player.count(); ++i)
                        flying += dynamic_cast<const ParticleSystemEnhance&>(player.child(i)).particles().size();
                      return told(flying, *ends);
                    },
                    5};
     }},
    {"RollingNumber",
     [] {
       const auto text = onStage(make<RollNumEffect>(100.f, 30.f));
       const auto ends = std::make_shared<int>();
       text->onEnd = [ends] { ++*ends; };
       return Piece{[=] { *ends = 0, text->play({.from = 10, .to = 500, .time = 800, .sign = "+"}); },
                    [=] { return text->text() + told(*ends); }};
     }},
    {"RisingNumber",
     [] {
       const auto text = onStage(make<MainText>());
       const auto ends = std::make_shared<int>();
       text->onEnd = [ends] { ++*ends; };
       // The count is cleared after the text is put to 0, so an end reported right away by that
       // step is not taken for the end of the rise to 900.
       return Piece{[=] { text->setMovieTextNum(0), *ends = 0, text->setMovieTextNum(900); },
                    [=] { return text->text() + told(*ends); }};
     }},
    {"Bar",
     [] {
       const auto fill = make<Quad>(200, 10);
       const auto bar = onStage(UITools::createBar(make<Quad>(200, 10), fill, {}, {.speed = 90}));
       // The first two calls bring the bar back to empty without a glide. Otherwise a second run
       // would start from the width that the first one had reached.
       return Piece{[=] { bar->set(0, 100), bar->jumpTo(0), bar->set(60, 80); },
                    [=] { return told(std::round(fill->width()), findShown(*bar, "60/80") != nullptr); }};
     }},
    {"Countdown",
     [] {
       const auto clock = onStage(UITools::createCountdown("还有{0}", {.w = 200, .h = 30}, Style::body));
       const auto ends = std::make_shared<int>();
       clock->onEnd = [ends] { ++*ends; };
       // It has 4 seconds to go but is watched for 70, so an end that came twice or a text that
       // changed later would show.
       return Piece{[=] { *ends = 0, clock->show({ServerClock::now.seconds + 4}); }, [=] { return clock->text() + told(*ends); },
                    70};
     }},
    {"Age",
     [] {
       const auto age = onStage(UITools::createAge({.w = 200, .h = 30}, Style::body));
       // It begins at 58 seconds. The server's clock moves on after 0.5 and 1.5 seconds of the
       // film, so it passes a full minute while being watched.
       return Piece{[=] { age->show({ServerClock::now.seconds - 58}); }, [=] { return age->text(); }, 5};
     }},
    {"Due",
     [] {
       struct Waiting : Object {
         int times = 0;
         void come() { ++times; }
       };
       const auto one = make<Waiting>();
       // Breaking off registers the same object and method again while the first appointment is
       // open. The film then has to show one call, not two.
       return Piece{[=] { one->times = 0, Due::at({ServerClock::now.seconds + 3}, {one.get(), &Waiting::come}); },
                    [=] { return told(one->times); }, 6};
     }},
    {"Timers",
     [] {
       struct Rung : Object {
         int once = 0, often = 0, frames = 0;
         void ring() { ++once; }
         void ringOften() { ++often; }
         void ringFrames() { ++frames; }
       };
       const auto one = make<Rung>();
       return Piece{[=] {
                      one->once = one->often = one->frames = 0;
                      // Three ways to wait, by time once, by time repeatedly and by frames; 20
                      // frames of 20 milliseconds are 0.4 seconds here. Begun anew, the same
                      // methods are registered again, and timers left from before would make the
                      // counts run ahead.
                      App::timer.doOnce(1250, {one.get(), &Rung::ring});
                      App::timer.doLoop(450, {one.get(), &Rung::ringOften});
                      App::timer.doFrameLoop(20, {one.get(), &Rung::ringFrames});
                    },
                    [=] { return told(one->once, one->often, one->frames); }};
     }},
    {"Scrolled",
     [] {
       const auto list = onStage(UITools::createScroll({.w = 100, .h = 100}));
       list->content().add(make<Quad>(100, 900)), list->stack();
       // The first call jumps to the top, the second glides to 500. A glide that was broken off
       // must not pull the list on after the jump.
       return Piece{[=] { list->scrollToPosition(0), list->scrollToPosition(500, 0.8); },
                    [=] { return told(std::round(list->scrollPosition()), list->scrolling()); }};
     }},
    {"Thrown",
     [] {
       const auto list = onStage(UITools::createScroll({.w = 100, .h = 400}));
       list->content().add(make<Quad>(100, 5000)), list->stack();
       static float x = 0;
       // Both lists of a test lie on the same layer. They are 100 wide and stand at steps of 150,
       // so the finger at 50 from the left edge touches its own list only.
       list->setX(x += 150);
       return Piece{[=] {
                      // A list still gliding from the last throw is let go and put to the top
                      // before the finger comes down, so that each throw begins at rest.
                      list->letGo(), list->scrollToPosition(0);
                      const float at = list->x() + 50;
                      Client::drag({at, 300}, {at, 100}), Client::finger(Touch::Ended, {at, 100});
                    },
                    [=] { return told(std::round(list->scrollPosition()), list->scrolling()); }};
     }},
    {"Toast",
     [] {
       // The layer belongs to both pieces, so it is emptied before the message is shown; the count
       // tells whether an older one is left.
       return Piece{[] { LayerManager::messageLayer->removeAll(), Message::show("又一次"); },
                    [] { return told(Client::shows("又一次"), LayerManager::messageLayer->count()); }};
     }},
    {"Notice",
     [] {
       return Piece{[] { Message::showSystem("城门已开"); },
                    [] {
                      const DisplayObject* notice = findShown(*LayerManager::messageLayer, "城门已开");
                      // The place shows how the notice moves, and "none" that it is gone.
                      return notice ? told(std::round(notice->x())) : "none";
                    },
                    60};
     }},
    {"Hasty",
     [] {
       const auto taps = std::make_shared<TapTooMany>();
       return Piece{[=] { taps->changed(); }, [=] { return told(static_cast<bool>(*taps)); }};
     }},
    {"Request",
     [] {
       struct Asked : Object {
         std::string said;
         Request<P11301, U11301> request{{.succeeded = [this] { said += "done "; }, .unanswered = [this] { said += "lost "; }}};
       };
       static const auto asked = make<Asked>();  // its handlers stay
       // Ending the old request comes before the clearing, so whatever that may report is wiped as
       // well. No answer is given here, and 12 seconds are more than the 11 after which the level
       // tests find a request given up.
       return Piece{[] { asked->request.end(), asked->said.clear(), asked->request.send({.id = 7}); },
                    [] { return asked->said + told(static_cast<bool>(asked->request)); }, 12};
     }},
    {"Sound",
     [] {
       static const TestFiles files;
       files.sound("assets/sound/again.mp3", 1);
       const auto node = make<SoundNode>("again");
       return Piece{
           [=] { node->stop(), node->play(false); },
           [] {
             // Loading is not bound to a frame of the film, so the look waits until the sound is
             // there. After that, its rounds can be compared.
             EXPECT_TRUE(turnUntil([] { return static_cast<bool>(ResidentAssetManager::instance().getSound("again")); }));
             return told(ResidentAssetManager::instance().getSound("again")->rounds());
           }};
     }},
    {"RetryingLoader",
     [] {
       const auto loader = make<BinaryRetryLoader>();
       const auto said = std::make_shared<std::string>();
       // Atomic because the server's handler counts while the test reads. The handler reads the
       // request and sends nothing, so each try fails and the loader comes to its error in the
       // end.
       static std::atomic<int> tries = 0;
       static LoopbackServer server([](int client) { LoopbackServer::readHttp(client), ++tries; });
       return Piece{[=] {
                      loader->dispose(), said->clear();
                      // A turn of the loop between giving up and counting anew lets what is left
                      // of the old load run out before the tries are set to 0.
                      Loop::turn();
                      tries = 0;
                      const std::string url = "http://127.0.0.1:" + std::to_string(server.port()) + "/";
                      loader->load(url, {loader.get(), [said] { *said = "loaded"; }},
                                   {loader.get(), [said](const std::string&, const std::string& type) { *said = type; }});
                    },
                    [=] {
                      // The first look waits for the outcome, so the retrying as a whole falls
                      // into the start of the film. The tries are compared with a bound and not
                      // told as a number, because a stray one would change it.
                      EXPECT_TRUE(turnUntil([&] { return !said->empty(); }));
                      return *said + told(tries > 8);  // one of a load that was broken off may be among them
                    }};
     }},
    {"Connection",
     [] {
       const auto socket = make<TcpSocket>();
       const auto said = std::make_shared<std::string>();
       socket->onConnect = {socket.get(), [said] { *said += "connected "; }};
       socket->onData = {socket.get(), [said](std::string_view data) { *said += data; }};
       socket->onClose = {socket.get(), [said] { *said += "closed"; }};
       // An error ends with the same word as a close, so the wait in the look is over in either
       // case, and the text tells which it was.
       socket->onError = {socket.get(), [said](int, const std::string& text) { *said += text + " closed"; }};
       static LoopbackServer server([](int client) { LoopbackServer::write(client, "welcome "); });
       // The text is cleared after the closing, so a report of that is not kept. An undisturbed
       // run reads "connected welcome closed".
       return Piece{[=] { socket->close(), said->clear(), socket->connect("127.0.0.1", server.port()); },
                    [=] {
                      EXPECT_TRUE(turnUntil([&] { return said->ends_with("closed"); }));
                      return *said;
                    }};
     }},
    {"ChatPause",
     [] {
       const auto pause = std::make_shared<ChatPause>(2000);
       // There is nothing to begin: taking is itself the use, so here each look changes the state.
       // The first take starts a pause of 2000, and an hour later the piece must answer as if it
       // had not been used.
       return Piece{[] {}, [=] { return told(pause->take()); }};
     }},
    {"Preloader",
     [] {
       static const TestFiles files;
       files.write("first.txt", "1"), files.write("second.txt", "2");
       struct Listener : Object {
         std::string heard;
         void item(const LoaderEvent& event) { heard += event.url + " "; }
         void end() { heard += "end"; }
       };
       const auto one = make<Listener>();
       PreLoaderManager& loader = PreLoaderManager::getInstance();
       // The loader is one for the whole program, so both pieces of a test listen to it. Each
       // clears its own text when it begins.
       loader.itemComplete.add({one.get(), &Listener::item}), loader.loadComplete.add({one.get(), &Listener::end});
       return Piece{[=, &loader] {
                      one->heard.clear();
                      for (const char* file : {"first.txt", "second.txt"}) loader.addItem(file);
                      loader.load();
                    },
                    [=, &loader] {
                      // Waits for the end of the loading, so the film holds the order in which the
                      // files were reported and the loader's number afterwards.
                      EXPECT_TRUE(turnUntil([&] { return one->heard.ends_with("end"); }));
                      return one->heard + told(loader.proNum());
                    }};
     }},
};

struct LikeNew : Client, testing::WithParamInterface<Kind> {
  // In whole times, so that all films have their frames at the same moments.
  static void pass(int tenths) {
    // Brings the clock to the next whole millisecond, from 12.4 to 13 for instance, before it adds
    // frames of 20. With 0 tenths it does nothing but this.
    Clock::pass(std::ceil(Clock::now().count) - Clock::now().count);
    for (int frame = 0; frame < 5 * tenths; ++frame) Clock::pass(20), Loop::turn();
  }
  // What is seen of it, whenever that is something else.
  static std::string film(const Piece& piece) {
    std::string all, before;
    pass(0);
    // The same seed and a clock on a whole millisecond before the beginning give each run the same
    // conditions; what then differs comes from the piece.
    Random::seed(1);
    piece.begin();
    for (int tenth = 0; tenth <= 10 * piece.seconds; ++tenth) {
      const std::string now = piece.look();
      // A line is the tenth and what was seen, such as "0: " and the place of a box, and is
      // written when the look has changed. Three seconds are 31 looks, since the beginning and the
      // end both count.
      if (now != before) all += std::to_string(tenth) + ": " + now + "\n";
      before = now;
      // The server's second changes in the middle of each second of the film, at 0.5, 1.5 and so
      // on, at the same tenths in each run.
      if (tenth % 10 == 5) ++ServerClock::now.seconds;
      pass(1);
    }
    return all;
  }
};
}  // namespace

TEST_P(LikeNew, TheSecondTime) {
  ServerClock::now = {1'772'416'800};
  // Both are made before the first film. One is used to its end and then again, the other is
  // broken off, so the two checks do not disturb each other's piece.
  const Piece first = GetParam().make(), second = GetParam().make();
  const std::string once = film(first);
  // An empty film would equal another empty one and prove nothing.
  EXPECT_NE(std::ranges::count(once, '\n'), 0);
  // The hour passes in one leap on both clocks, and a second of ordinary frames follows so that
  // whatever fell due can happen before the next run.
  Clock::pass(3'600'000);
  ServerClock::now.seconds += 3600;
  pass(10);
  EXPECT_EQ(film(first), once) << "an hour later";
  // After 0.7 seconds the film begins the piece again. By then the 450 timer has fallen due and
  // the 1250 one has not, so something is really cut off in the middle.
  second.begin();
  pass(7);
  EXPECT_EQ(film(second), once) << "begun anew before its end";
  // The layers outlive the test, so what the pieces put there is taken away for the next one.
  LayerManager::uiLayer->removeAll(), LayerManager::messageLayer->removeAll();
}
// The names become part of the tests' names, so they must be unique and consist of letters, digits
// and underscores.
INSTANTIATE_TEST_SUITE_P(Pieces, LikeNew, testing::ValuesIn(kinds), [](const auto& kind) { return kind.param.name; });
