// Whatever moves under a finger and fills the screen is a map: the city, a battlefield, and what windows show of that kind. Each
// is dragged far past every edge and corner. Where it comes to rest is compared with tests/accepted/maps.
#include <set>

#include "features/city/CityTarget.h"
#include "game/ui/SpriteButton.h"
#include "runtime/display/Shapes.h"
#include "tests/support/Accepted.h"
#include "tests/support/Places.h"
#include "tests/support/ReadWorld.h"

namespace {
// The object's own area carried over to stage coordinates, as the box around it.
Rect boxOf(const DisplayObject& object) { return object.toStage().bounds(object.area()); }

struct Maps : ReadWorld {
  using ReadWorld::rest;
  static const Rect& view() { return GameManager::viewRect; }
  // Judged by the part that can be seen, not by the full size: in a view of 960 by 640 more than
  // 552960 square pixels must show.
  static bool isLarge(const DisplayObject& object) {
    const Rect seen = shownPart(object).intersect(view());
    return seen.w * seen.h > 0.9f * view().w * view().h;
  }

  // Within what holds it, which may shake.
  static std::string placeOf(const Sprite& map) {
    // The scale is added when it isn't 1, as in "-120,-40 150%". The same text serves to tell
    // whether a map still moves and goes into the accepted files.
    const Affine at = map.matrix();
    return Places::whole(at.tx) + "," + Places::whole(at.ty) + (at.a == 1 ? "" : " " + Places::whole(at.a * 100) + "%");
  }

  // Outermost first, with where they stand.
  using Large = std::vector<std::pair<WeakRef<const Sprite>, Affine>>;
  static void collect(const Sprite& in, Large& found) {
    for (size_t i = 0; in.visible() && i < in.count(); ++i) {
      const auto* group = dynamic_cast<const Sprite*>(&in.child(i));
      // A small or hidden group ends the branch, so a large one inside it isn't found.
      if (!group || !group->visible() || !isLarge(*group)) continue;
      // The reference is weak because a drag may dispose of the object, and the matrix is a copy
      // from before the drag, to compare with later.
      found.emplace_back(*group, group->matrix());
      collect(*group, found);
    }
  }

  // With a swing, or held in the end; then until it rests.
  static void drag(const Sprite& map, Point way, bool swings, const std::function<void()>& look = [] {}) {
    constexpr int steps = 14;
    const Point middle{view().w / 2, view().h / 2}, from = middle - way * 0.5f;
    // The start keeps 300 from the sides and 200 from top and bottom, so the view must be at least
    // 600 by 400. In a view 960 wide, a way of 700 would begin at 130 and is moved to 300; the
    // finger then ends at 1000, beyond the edge.
    const Point start{std::clamp(from.x, 300.f, view().w - 300), std::clamp(from.y, 200.f, view().h - 200)};
    finger(Touch::Began, start);
    for (int i = 1; i <= steps; ++i) finger(Touch::Moved, start + way * (static_cast<float>(i) / steps)), look();
    // Holding still before lifting takes the speed out of the drag, so the map doesn't run on.
    if (!swings) Loop::pass(0.3);
    finger(Touch::Ended, start + way);
    rest(map, look);
  }
  // Lets frames pass until the place has been the same 12 times running, or gives up after 300
  // frames, about five seconds. The look is taken at each frame, so a gap that shows for a moment
  // on the way is noticed too.
  static void rest(const Sprite& map, const std::function<void()>& look) {
    constexpr int longest = 300, pause = 12;
    std::string place;
    for (int still = 0, i = 0; still < pause && i < longest; ++i) {
      Loop::pass(1 / 60.0), look();
      // The exchange hands back the old place, while the right side refers to the variable and is
      // compared after it has been updated. The first round compares with an empty text and so
      // counts as movement.
      still = std::exchange(place, placeOf(map)) == place ? still + 1 : 0;
    }
  }
  static void pinch(float from, float to, const std::function<void()>& look) {
    constexpr int steps = 20;
    const Point middle{view().w / 2, view().h / 2};
    for (int i = 0; i <= steps + 1; ++i) {
      // Step 0 puts both fingers down, steps 1 to 20 move them and step 21 lifts them where they
      // are, as the fraction is capped at 1. From 100 to 600, each finger goes from 50 to 300 off
      // the middle.
      const auto phase = i == 0 ? Touch::Began : i > steps ? Touch::Ended : Touch::Moved;
      const float half = std::lerp(from, to, std::min(1.f, static_cast<float>(i) / steps)) / 2;
      finger(phase, middle - Point{half, 0}, 0), finger(phase, middle + Point{half, 0}, 1), look();
    }
  }

  static const Sprite* find(const Sprite& root, std::string& opensAt) {
    Large before;
    collect(root, before);
    // Two opposite ways, since a map that opens in a corner can't follow the first. Both are
    // measured against the places noted before any drag.
    for (const Point way : {Point{-60, -60}, {60, 60}}) {
      constexpr float least = 20;  // a battle shakes by less
      drag(root, way, false);
      for (const auto& [object, at] : before) {
        const Sprite* map = object.get();
        if (!map || !map->onStage() || std::hypot(map->matrix().tx - at.tx, map->matrix().ty - at.ty) < least) continue;
        // The place from before the drag is reported, as by now the map has moved.
        opensAt = Places::whole(at.tx) + "," + Places::whole(at.ty);
        return map;
      }
    }
    return nullptr;
  }

  // Where nothing of its ground is seen.
  static std::string bare(const Sprite& map) {
    std::vector<Rect> ground;
    const std::function<void(const Sprite&)> gather = [&](const Sprite& in) {
      for (size_t i = 0; i < in.count(); ++i) {
        const DisplayObject& child = in.child(i);
        if (!child.visible()) continue;
        const Rect box = boxOf(child);
        // Ground is a textured image of more than 200000 square pixels on the stage. Its box is
        // what counts, not its transparent parts, and the half pixel added around it closes the
        // seams between tiles.
        if (const auto* image = dynamic_cast<const Image*>(&child); image && image->texture() && box.w * box.h > 200'000)
          ground.push_back(box.grown(0.5f));
        if (const auto* group = dynamic_cast<const Sprite*>(&child)) gather(*group);
      }
    };
    gather(map);
    constexpr int parts = 12;
    for (int i = 0; i <= parts * parts; ++i) {
      const Point at{1 + (view().w - 2) * static_cast<float>(i % (parts + 1)) / parts,
                     1 + (view().h - 2) * static_cast<float>(i / (parts + 1)) / parts};
      if (std::ranges::none_of(ground, [at](const Rect& box) { return box.contains(at); }))
        return std::to_string(at.x) + "," + std::to_string(at.y);
    }
    return {};
  }

  // All that can be tapped on it, and what of that a finger reaches as it stands now. People come and go.
  struct Targets {
    // These two gather names over the whole tour, so a target needs to be within reach in just one
    // of the places where the map rests. The text below is emptied before each look and tells
    // whether anybody came or went.
    std::set<std::string> all, reached;
    std::string now;
    void look(const Sprite& in) {
      for (size_t i = 0; i < in.count(); ++i) {
        const auto* group = dynamic_cast<const Sprite*>(&in.child(i));
        if (!group || !group->visible() || !group->touchable()) continue;
        const bool isButton = dynamic_cast<const SpriteButton*>(group);
        if (isButton || (dynamic_cast<const CityTarget*>(group) && !group->name().empty())) {
          std::string name = group->name();
          // A button without a name is told apart by its kind and its place within its parent.
          if (name.empty()) name = std::string(group->kind()) + " " + Places::whole(group->x()) + "," + Places::whole(group->y());
          const Rect box = boxOf(*group);
          // What lies under the middle of the box is followed up through its parents. If that
          // doesn't lead to the target, something covers it or it is outside the screen, and it
          // isn't reached from here.
          const DisplayObject* under = screen->stage().hit({box.x + box.w / 2, box.y + box.h / 2});
          while (under && under != group) under = under->parent();
          all.insert(name), now += name;
          if (under) reached.insert(name);
        }
        look(*group);
      }
    }
  };

  struct Way {
    const char* name;
    Point finger;
    bool swings;  // else in steps that show all there is
  };
  // The name is the side that comes into view, and the finger goes the opposite way: {1, 1} pulls
  // the map right and down, which shows its left top.
  static constexpr Way ways[] = {
      {"left top", {1, 1}, true},       {"top", {0, 1}, true},     {"right top", {-1, 1}, false},  {"right", {-1, 0}, true},
      {"right bottom", {-1, -1}, true}, {"bottom", {0, -1}, true}, {"left bottom", {1, -1}, true}, {"left", {1, 0}, true}};

  std::map<std::string, std::string> files;
  // Finds the map in the layer, drags it to each edge and corner, pinches it both ways and writes
  // down where it rests. A layer where nothing large moves gets no entry in the files.
  void tour(const std::string& title, const Sprite& layer, bool isStill = true) {
    std::string opensAt, uncovered;
    const Sprite* map = find(layer, opensAt);
    if (!map) return;
    SCOPED_TRACE(title);
    const std::string window = WindowManager::targetWindow();
    std::string& told = files[title] = "it opens at " + opensAt + "\n";
    const auto look = [&] {
      // The first gap is kept until the next rest reports it and empties the text again.
      if (uncovered.empty()) uncovered = bare(*map);
    };
    const auto rests = [&](const std::string& name) {
      EXPECT_EQ(std::exchange(uncovered, ""), "") << name << ": nothing is there";
      const std::string place = placeOf(*map);
      Loop::pass(0.5);
      EXPECT_EQ(placeOf(*map), place) << name << ": it doesn't rest";
      told += name + ": " + place + "\n";
    };
    Targets targets;
    for (const Way& way : ways) {
      // The different starting values let the loop begin. It ends when a drag changes neither the
      // place nor the targets, so at least two drags are made each way; the limit of 100 is for
      // people who keep coming and going.
      std::string before, now = "?";
      for (int i = 0; i < 100 && before != now; ++i) {  // until nothing else comes
        drag(*map, way.finger * 700, way.swings, look);
        targets.now.clear(), targets.look(*map);
        before = std::exchange(now, placeOf(*map) + targets.now);
      }
      rests(way.name);
      // Listed once per map, at the right bottom. The battle passes false and has no such list.
      if (isStill && way.finger == Point{-1, -1}) told += placesOn(*map);
    }
    pinch(100, 600, look), rest(*map, look), rests("two fingers apart");
    pinch(600, 60, look), rest(*map, look), rests("two fingers together");
    EXPECT_EQ(WindowManager::targetWindow(), window) << "a drag is no tap";
    for (const std::string& name : targets.all) EXPECT_TRUE(targets.reached.contains(name)) << name << " can't be reached";
  }
  static std::string placesOn(const Sprite& map) {
    Places places;
    // Three looks, after 0, 0.37 and 1.27 seconds in total, so that what moves is met at different
    // moments.
    for (const double pause : {0., 0.37, 0.9}) Loop::pass(pause), places.look(map);
    std::string told;
    for (const std::string& line : places.lines()) told += "  " + line + "\n";
    return told;
  }

  // The city comes first, then whatever can be opened, and the battle last. The results are
  // compared together at the end, in a set named after the screen, such as maps/960x640.
  void tourAll() {
    tour("city", *LayerManager::cityLayer);
    eachOpening([this](const std::string& name, const Value& data, const std::string& title) {
      tell("war full");  // it would end while he looks at the others
      if (open(name, data)) tour(title, *LayerManager::windowLayer);
      leave();
    });
    tell("battle 1 60 5 4");
    await("embattle/btn_OpenFight");
    rest();
    tap("embattle/btn_OpenFight");
    await("battle/btn_Skip");
    tour("battle", *LayerManager::windowLayer, false);
    leave();
    expectAccepted("maps/" + std::to_string(width) + "x" + std::to_string(height), files);
  }
};

template <int w, int h>
struct OnScreen : Maps {
  // The size is set before the world is, as the commas run from left to right. Each size makes a
  // fixture class of its own and so a separate suite.
  static void SetUpTestSuite() { width = w, height = h, World::SetUpTestSuite(); }
};
using MapsOnATablet = OnScreen<960, 640>;
using MapsOnALongPhone = OnScreen<2340, 1080>;
}  // namespace

TEST_F(MapsOnATablet, EndWhereTheirGroundDoes) { tourAll(); }
TEST_F(MapsOnALongPhone, EndWhereTheirGroundDoes) { tourAll(); }
