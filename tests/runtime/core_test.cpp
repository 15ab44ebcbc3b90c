#include <gtest/gtest.h>

#include "runtime/core/Listeners.h"
#include "runtime/core/Log.h"
#include "runtime/core/Value.h"

namespace {
struct Opened {
  int tab = 0;
};

struct Panel : Object {
  std::string heard;
  void refresh() { heard += "refresh "; }
  void level(int value) { heard += "level " + std::to_string(value) + " "; }
  void opened(const Opened& data) { heard += "tab " + std::to_string(data.tab) + " "; }
};
}  // namespace

TEST(Callback, GivesEachMethodWhatItsParametersAskFor) {
  Panel panel;
  using Listener = Callback<const Value&>;
  Listener{&panel, &Panel::refresh}(7);
  Listener{&panel, &Panel::level}(7);
  Listener{&panel, &Panel::level}(nullptr);
  Listener{&panel, &Panel::opened}(Opened{3});
  Listener{&panel, &Panel::opened}("another kind");
  EXPECT_EQ(panel.heard, "refresh level 7 level 0 tab 3 tab 0 ");
}

TEST(Callback, EqualWordsAreEqualAndObjectsStayApart) {
  Panel a, b;
  using Step = Callback<>;
  EXPECT_EQ((Step{&a, &Panel::refresh}), (Step{&a, &Panel::refresh}));
  EXPECT_NE((Step{&a, &Panel::refresh}), (Step{&b, &Panel::refresh}));
  EXPECT_NE((Step{&a, [] {}}), (Step{&a, [] {}}));
}

TEST(Callback, NeverCallsADeadObject) {
  auto panel = make<Panel>();
  Callback<int> level{panel.get(), &Panel::level};
  int calls = 0;
  Callback<> step{panel.get(), [&, panel = panel.get()] { ++calls, panel->refresh(); }};
  step();
  panel.reset();
  step();
  level(1);
  EXPECT_EQ(calls, 1);
  EXPECT_FALSE(level);
}

TEST(Callback, MayEndTheOwnerOfTheMemberThatCallsIt) {
  struct Loader : Object {
    Callback<> loaded;
    void finish() {
      const Callback<> call = loaded;
      call();
    }
  };
  struct Update : Object {
    Loader loader;
  };
  Object screen;
  Ref<Update> update = make<Update>();
  update->loader.loaded = {&screen, [&] { update.reset(); }};
  Callback<>{&update->loader, &Loader::finish}();
  EXPECT_FALSE(update);
}

// Windows dispose themselves from inside their own buttons.
TEST(Listeners, MayAddRemoveAndDestroyWhileTheyAreCalled) {
  struct Window : Object {
    Listeners<> clicked;
    Ref<Window>* holder = nullptr;
    std::string* log = nullptr;
    void first() { *log += "first ", clicked.remove({this, &Window::second}), clicked.add({this, &Window::added}); }
    void second() { *log += "second "; }
    void added() { *log += "added "; }
    void close() { *log += "close ", holder->reset(); }
    void last() { *log += "last "; }
  };
  std::string log;
  Ref<Window> window = make<Window>();
  window->holder = &window;
  window->log = &log;
  for (auto method : {&Window::first, &Window::second, &Window::first}) window->clicked.add({window.get(), method});
  window->clicked();
  window->clicked.add({window.get(), &Window::close});
  window->clicked.add({window.get(), &Window::last});
  window->clicked();
  EXPECT_EQ(log, "first first added close ");
  EXPECT_FALSE(window);
}

TEST(Value, ReadsSoftlyAndTellsZeroFromNothing) {
  EXPECT_TRUE(Value().isNothing());
  EXPECT_FALSE(Value(0).isNothing());
  EXPECT_FALSE(Value(0));
  EXPECT_EQ(Value("7").to<int>(), 0);
  EXPECT_EQ(Value(Opened{4}).as<Opened>()->tab, 4);
  EXPECT_EQ(Value(Opened{4}).as<std::string>(), nullptr);
  EXPECT_EQ(Value(-1).to<uint32_t>(), 4294967295u);
  auto panel = make<Panel>();
  EXPECT_EQ(Value(panel).to<Panel*>(), panel.get());
  EXPECT_EQ(Value(Value::List{1, 2}).at(5).to<int>(), 0);
}

TEST(Log, SaysARepeatedFaultOnce) {
  testing::internal::CaptureStderr();
  for (int i = 0; i < 3; ++i) Log::once("no texture a/b");
  EXPECT_EQ(testing::internal::GetCapturedStderr(), "warning: no texture a/b\n");
}
