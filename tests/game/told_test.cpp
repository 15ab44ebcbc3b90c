// What the server tells reaches the player at once. Each message that it sends in the lived-in world comes again while a window
// is open, each time with one of its fields changed. Which of them the window shows is compared with tests/accepted/told, which
// has a file for each family of messages; tests/accepted/toldAtLogin is the same for windows that open afterwards.
#include <fstream>
#include <regex>
#include <set>

#include "game/assets/ModuleAssetManager.h"
#include "game/core/ServerClock.h"
#include "game/protocol/Login.h"
#include "game/protocol/Player.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/RegistWindow.h"
#include "runtime/core/Random.h"
#include "runtime/display/Shapes.h"
#include "runtime/motion/FrameClip.h"
#include "runtime/text/TextField.h"
#include "standin/Mischief.h"
#include "tests/support/Accepted.h"
#include "tests/support/ReadWorld.h"

namespace {
// Where a field stands: the third of a message, or the second of each record in its third.
using Place = std::vector<int>;

// Changes what stands at one place, in all records there; a list ends up empty. With `first` or `last` behind the place of a list
// it is all that this record has, but for what it is known by. Tells of all places.
class Change : public Fields {
 public:
  // Negative, so they cannot be mistaken for a field's number: {2, -2} is the first record of the
  // list in the third field, {2, -1} its last.
  static constexpr int first = -2, last = -1;
  // With no place given nothing is changed, since a visited place has at least one number; the
  // visit then serves to fill `all`.
  explicit Change(Place where = {}) : where_(std::move(where)) {}
  std::set<Place> all;

 private:
  // Notes each place passed, whether or not it is changed. The record's number is no part of a
  // place, so a match changes that field in all records.
  bool isHere() {
    const Place here(at_.begin(), at_.end());
    all.insert(here);
    return here == where_ || isInRecord(here);
  }
  bool isInRecord(const Place& here) const {
    // Field 0 is left alone, as it is what the record is known by. Sizes must agree, so fields of
    // a list nested in the record are not reached, though that list itself is emptied.
    if (where_.empty() || where_.back() >= 0 || here.size() != where_.size() || !here.back()) return false;
    // Records count from 1 here, since open() has already stepped on, so the last one is equal to
    // the size.
    const auto [record, size] = lists_.back();
    return std::equal(here.begin(), here.end() - 1, where_.begin()) && record == (where_.back() == first ? 1 : size);
  }
  void number(uint32_t& value, int) override {
    constexpr uint32_t longAgo = 1'700'000'000, aDayAndMore = 90061;
    // 1 becomes 0, as for a flag, and 5 becomes 6. A time moves by 90061 seconds, which is a day,
    // an hour, a minute and a second, so that it differs in whichever unit is shown.
    if (isHere()) value = value > longAgo ? value + aDayAndMore : value == 1 ? 0 : value + 1;
    ++at_.back();
  }
  void number(int32_t& value, int) override {
    if (isHere()) ++value;
    ++at_.back();
  }
  void number(double& value) override {
    if (isHere()) ++value;
    ++at_.back();
  }
  void text(std::string& value) override {
    if (isHere()) value += "甲";
    ++at_.back();
  }
  // Runs before the records are walked, so a count of 0 leaves none to visit. An empty list has no
  // first or last to try, hence the condition.
  void count(size_t& records) override {
    if (isHere()) records = 0;
    if (records) all.insert(with(at_, first)), all.insert(with(at_, last));
    lists_.emplace_back(0, records);
  }
  // Lists and records open in turn: outside a list this is a list, inside one it is a record. For
  // a list in the third field the place goes {2}, then {2,0}, {2,1} and so on in each record, back
  // to {2}, and to {3} when the list closes.
  void open() override {
    if (isInList_.empty() || !isInList_.back()) return isInList_.push_back(true);
    isInList_.push_back(false), at_.push_back(0), ++lists_.back().first;
  }
  void close() override {
    const bool wasList = isInList_.back();
    isInList_.pop_back();
    // The list's own place is left only now; its records were walked beneath it.
    if (wasList) return lists_.pop_back(), void(++at_.back());
    at_.pop_back();
  }

  // Takes a copy, so the place of the walk itself is not touched.
  static Place with(Place place, int record) { return place.push_back(record), place; }

  const Place where_;
  std::vector<std::pair<size_t, size_t>> lists_;  // which record it is, of how many
  Place at_{0};
  std::vector<bool> isInList_;
};

// As the headers call them.
struct Record {
  std::string header, text;
};
// Read from the headers' source once, when first asked for, because field names are not there at
// run time.
const std::map<std::string, Record>& records() {
  static const auto all = [] {
    static const std::regex begin(R"(\bstruct (\w+)[^;{]*\{)"), alias(R"(\nusing (\w+) = (?:Like<)?(\w+)[^;]*;)");
    std::map<std::string, Record> all;
    std::vector<std::pair<std::string, Record>> others;  // each with what it is the same as
    for (const auto& file : std::filesystem::directory_iterator(SOURCE_FOLDER "/game/protocol")) {
      if (file.path().extension() != ".h") continue;
      std::ifstream in(file.path());
      const std::string text(std::istreambuf_iterator<char>(in), {}), header = file.path().stem();
      for (std::sregex_iterator found(text.begin(), text.end(), begin), end; found != end; ++found) {
        const auto from = static_cast<size_t>(found->position());
        // The body ends at a closing brace that begins a line, so it includes the struct's wire(),
        // which nameFields() reads.
        all[(*found)[1]] = {header, text.substr(from, text.find("\n};", from) - from)};
      }
      for (std::sregex_iterator found(text.begin(), text.end(), alias), end; found != end; ++found)
        others.emplace_back((*found)[1], Record{header, (*found)[2]});
    }
    // An alias may name another alias that is still empty at this point. Each round carries the
    // text at least one link further, so chains of three are resolved whatever their order.
    for (int chained = 0; chained < 3; ++chained)
      for (const auto& [name, same] : others) all[name] = {same.header, all[same.text].text};
    return all;
  }();
  return all;
}

// Walks the text of wire() in step with how Change walks the message, so both number the places
// alike. A struct without wire() in its text gets no names.
void nameFields(const std::string& of, Place at, const std::string& before, std::map<Place, std::string>& names) {
  static const std::regex walked(R"(\b([a-z]+\d*)\(([^()]*)\))"), field(R"([\w.]+)");
  const auto found = records().find(of);
  const std::string text = found == records().end() ? "" : found->second.text;
  const std::string wire = text.substr(std::min(text.find("void wire("), text.size()));
  for (std::sregex_iterator call(wire.begin(), wire.end(), walked), end; call != end; ++call) {
    const std::string kind = (*call)[1], fields = (*call)[2];
    for (std::sregex_iterator one(fields.begin(), fields.end(), field); kind != "wire" && one != end; ++one, ++at.back()) {
      const std::string name = one->str();
      std::smatch type;
      // Finds the type written before the field's name, for example the Goods in
      // std::vector<Goods> goods; it is needed to name what the records of a list hold.
      std::regex_search(text, type, std::regex(R"((\w+)>? (?:[\w, ]+, )?)" + name + "[;,]"));
      names[at] = before + name;
      if (kind == "part") {
        // A part takes up three places on the wire. One step is taken back afterwards, because the
        // loop makes it as well.
        for (const char* part : {".id", ".platform", ".srvId"}) names[at] = before + name + part, ++at.back();
        --at.back();
      } else if (kind == "list" && !type.empty()) {
        // The place is copied, so the fields after the list go on from where the list stands: with
        // the list at {2}, its first field is {2,0} and the next field is {3}.
        Place inside = at;
        inside.push_back(0);
        nameFields(type[1], inside, before + name + ".", names);
      }
    }
  }
}

struct Told : ReadWorld {
  using Frames = std::map<uint16_t, std::string>;
  static inline Frames heard;  // of each message the last
  Frames onlyThen;             // at the login, and no more when windows open
  static void SetUpTestSuite() {
    // Set before World's set-up, so that what is sent during it is heard too.
    standin::overheard() = [](const std::string& frame) { heard[CommandCollector::idOf(frame)] = frame; };
    World::SetUpTestSuite();
  }
  void SetUp() override {
    ReadWorld::SetUp();
    for (const WindowConfig& config : RegistWindow::all())  // so that each picture stays the same
      for (const std::string& url : config.assetsList()) ModuleAssetManager::instance().loadAssets(url);
    settle();
    // Taken after settle(), when the pictures asked for above have had time to arrive.
    for (const WindowConfig& config : RegistWindow::all())
      for (const std::string& url : config.assetsList())
        for (const Ref<Texture>& picture : ModuleAssetManager::instance().getAtlas(std::filesystem::path(url).stem().string()))
          steady.insert(picture.get());
    // Empties `heard`, so that what comes with the second login can be told from what came before.
    const Frames before = std::exchange(heard, {});
    comeAgain();
    onlyThen = std::exchange(heard, {});
    eachOpening([&](const std::string& name, const Value& data, const std::string&) { open(name, data), leave(); });
    // What a window's opening brings again is not peculiar to the login.
    for (const auto& [id, frame] : heard) onlyThen.erase(id);
    // insert() keeps what is already there, so the frames from opening windows win over those of
    // the login, and these over the earliest.
    heard.insert(onlyThen.begin(), onlyThen.end());
    heard.insert(before.begin(), before.end());
  }

  static inline std::set<const Texture*> steady;  // others come from the disk again and again, whenever they do
  // The address serves as the picture's identity. It holds within one run, which is enough, as the
  // sums are only compared with each other and never written to a file.
  static void look(const Ref<Texture>& picture, size_t& sum) {
    if (steady.contains(picture.get())) mix(sum, reinterpret_cast<size_t>(picture.get()));
  }
  // Depends on the order of what is mixed in, so two things that change places give another sum.
  static void mix(size_t& sum, size_t more) { sum = (sum ^ more) * 0x9E3779B97F4A7C15 + (sum >> 29); }
  static void see(const DisplayObject& object, size_t& sum) {
    // Animations are left out because they would look different with each frame, whatever the
    // server said.
    if (!object.visible() || object.alpha() <= 0 || dynamic_cast<const FrameClip*>(&object)) return;
    // Scales are multiplied before the fraction is cut off: 0.95 and 0.5 become 95 and 50 instead
    // of both being 0.
    for (const float value : {object.x(), object.y(), object.scaleX() * 100, object.scaleY() * 100})
      mix(sum, static_cast<size_t>(static_cast<int64_t>(value)));
    mix(sum, static_cast<size_t>(object.filter().kind));
    if (const auto* text = dynamic_cast<const TextField*>(&object)) {
      for (const TextLayout::Char& one : text->layout().chars()) mix(sum, one.code), mix(sum, text->layout().styleOf(one).rgb);
    } else if (const auto* image = dynamic_cast<const Image*>(&object)) {
      look(image->texture(), sum);
    } else if (const auto* stretched = dynamic_cast<const Scale9Image*>(&object)) {
      look(stretched->texture(), sum);
    } else if (const auto* group = dynamic_cast<const Sprite*>(&object)) {
      for (size_t i = 0; i < group->count(); ++i) see(group->child(i), sum);
    }
  }
  // Of the window, or the city.
  static size_t sight(const std::string& window) {
    size_t sum = 0;
    // A window that has closed falls through to the city, so callers that must know whether it
    // closed ask for that separately.
    if (const BaseWindow* shown = WindowManager::getWindowView(window)) return see(*shown, sum), sum;
    return see(*LayerManager::cityLayer, sum), see(*LayerManager::mainUILayer, sum), sum;
  }
  // Decodes the frame afresh each time, so a change does not add up with earlier ones, and saying
  // it without a place puts the original values back.
  static void say(const std::string& frame, const Place& changed = {}) {
    const auto message = CommandCollector::decode('U', frame).message;
    Change change(changed);
    message->visit(change);
    App::socket.dispatch(*message);
    Loop::turn();
  }
  // Only a list that has records in this frame yields places inside it.
  static std::set<Place> placesIn(const std::string& frame) {
    Change change;
    CommandCollector::decode('U', frame).message->visit(change);
    return change.all;
  }

  static constexpr const char* city = "city";
  // By message, then window. The empty place stands for the message itself, when even repeating it
  // unchanged alters the look.
  std::map<uint16_t, std::map<std::string, std::set<Place>>> shown;
  std::map<uint16_t, std::string> leads;  // to a window of its own
  // True if it has closed, and is there again.
  bool comesBack(const std::string& window, const Value& data) {
    return window != city && !WindowManager::isOpen(window) && open(window, data);
  }
  void probe(const std::string& window, const Value& data = {}) {
    // A copy, because a message may make the client ask for more, and the answers are written into
    // `heard` during the loop.
    const Frames now = heard;
    for (const auto& [id, frame] : now) {
      if (id <= U10000::commandId || id == U10005::commandId || leads.contains(id)) continue;  // those of the login
      say(frame);
      // In the city nothing should be open, so a window now on top was opened by this message. It
      // is noted in `leads` and not probed field by field.
      if (const std::string top = WindowManager::targetWindow(); window == city && !top.empty()) {
        leads[id] = top;
        Loop::pass(10);
        EXPECT_EQ(WindowManager::targetWindow(), top) << id << " opens it, for as long as he reads";
        WindowManager::disposeAllWindow();
        continue;
      }
      // The first telling may alter the window by itself. The look is taken after it, so that the
      // second telling shows whether mere repetition makes a difference.
      comesBack(window, data);
      size_t look = sight(window);
      say(frame);
      std::set<Place>& seen = shown[id][window];
      // If repeating it changes the look, there is nothing steady to compare a changed field with,
      // so its fields are not tried.
      if (comesBack(window, data) || sight(window) != look) {
        seen.insert(Place());
        continue;
      }
      // No need to restore between places: each telling carries one change, and the rest of the
      // message has its original values.
      for (const Place& place : placesIn(frame)) {
        say(frame, place);
        const bool closes = window != city && !WindowManager::isOpen(window);
        if (closes || sight(window) != look) seen.insert(place);
        if (!closes) continue;
        // Restored before the window is opened again, so that the new look to compare with comes
        // from unchanged values. If it will not open, probing this window ends.
        say(frame);
        if (!comesBack(window, data)) return;
        look = sight(window);
      }
      // Takes back the last change, so that the next message is judged against unchanged data.
      say(frame);
    }
  }
  // What the window shows of it when it opens the next time.
  void probeLater(const std::string& window, const Value& data) {
    const ServerTime began = ServerClock::now;
    // Opens the window under the same conditions each time: the same random numbers, the same
    // clock, one frame later. What differs is then due to what was told.
    const auto looksNow = [&] {
      WindowManager::closeWindow(window);
      Random::seed(1);
      ServerClock::now = began;
      WindowManager::openWindow(window, data);
      Loop::pass(1 / 60.0);
      return sight(window);
    };
    size_t look = looksNow();
    // A different look proves nothing until it goes away again with the original message. On the
    // way out with false the change may still stand; the next telling or the one after the loop
    // replaces it.
    const auto shows = [&](const std::string& frame, const Place& place) {
      say(frame, place);
      if (looksNow() == look) return false;
      say(frame);
      // `look` takes the new value and `before` the old one. If they agree, the change alone made
      // the difference.
      const size_t before = std::exchange(look, looksNow());
      if (look == before) return true;
      say(frame, place);  // something else has changed as well
      const bool differs = looksNow() != look;
      say(frame);
      // Second attempt against the new look: it must differ with the change and return without it,
      // or the field is not counted.
      return looksNow() == look && differs;
    };
    for (const auto& [id, frame] : onlyThen) {
      if (id <= U10000::commandId || id == U10005::commandId) continue;
      const std::set<Place> all = placesIn(frame);
      std::set<Place>& seen = shown[id][window];
      for (const Place& whole : all) {
        // A field inside a list is tried only if emptying the whole list shows, which spares many
        // openings of the window.
        if (whole.size() > 1 || !shows(frame, whole)) continue;
        seen.insert(whole);
        for (const Place& part : all)
          if (part.size() > 1 && part[0] == whole[0] && shows(frame, part)) seen.insert(part);
      }
      say(frame);
    }
  }
  std::map<std::string, std::string> files() const {
    std::map<std::string, std::string> files;
    for (const auto& [id, windows] : shown) {
      const std::string message = "U" + std::to_string(id);
      std::map<Place, std::string> names;
      // Starts at {0}, as Change does, so that the places match.
      nameFields(message, {0}, "", names);
      std::string lines = leads.contains(id) ? "  opens " + leads.at(id) + "\n" : "";
      for (const auto& [window, places] : windows) {
        // Windows that show nothing of the message are left out, and a message without any lines
        // gets no entry.
        if (places.empty()) continue;
        lines += "  " + window + ":";
        for (const Place& place : places) lines += " " + nameOf(place, names);
        lines += "\n";
      }
      // Grouped by the header that declares the message. at() throws for one that no header
      // declares.
      if (!lines.empty()) files[records().at(message).header] += message + "\n" + lines;
    }
    // Messages that open a window and were not probed in any have no entry in `shown`, so they are
    // listed here.
    for (const auto& [id, window] : leads)
      if (!shown.contains(id)) files["leads"] += "U" + std::to_string(id) + " opens " + window + "\n";
    return files;
  }
  // Falls back step by step: a known name, then the list's name with [first] or [last], then bare
  // numbers counted from 1, so that an unnamed {2,0} reads 3.1.
  static std::string nameOf(const Place& place, const std::map<Place, std::string>& names) {
    if (place.empty()) return "(itself)";
    if (const auto name = names.find(place); name != names.end()) return name->second;
    if (place.back() < 0)
      return nameOf(Place(place.begin(), place.end() - 1), names) + (place.back() == Change::first ? "[first]" : "[last]");
    std::string number;
    for (const int at : place) number += (number.empty() ? "" : ".") + std::to_string(at + 1);
    return number;
  }
};
struct ToldAtLogin : Told {};  // a process of its own
}  // namespace

TEST_F(Told, IsShownAtOnce) {
  // The city goes first, because it finds the messages that open windows of their own, and the
  // later probes skip those.
  probe(city);
  eachOpening([&](const std::string& name, const Value& data, const std::string&) {
    if (open(name, data)) probe(name, data);
    leave();
  });
  expectAccepted("told", files());
}

TEST_F(ToldAtLogin, IsShownLater) {
  eachOpening([&](const std::string& name, const Value& data, const std::string&) {
    if (open(name, data)) probeLater(name, data);
    leave();
  });
  expectAccepted("toldAtLogin", files());
}
