#pragma once
#include "game/core/GameBus.h"
#include "game/ui/SpriteButton.h"
#include "game/ui/TanIcon.h"

// The tabs under a window's title. None is chosen until the window or the player chooses one.
//   tabs.onChange = [this](int index) { showPage(index); };
//   tabs.setIndex(0);
class GameTab : public Sprite {
 public:
  static constexpr Msg<int> TAB_EVENT{"tab_event"};  // on the bus too, for the guide
  struct Entry {
    std::string title;      // the picture of its name
    std::string tips = {};  // why it can't be chosen yet
  };
  GameTab(const std::vector<Entry>& entries, const std::string& skin);

  Action<int> onChange;
  Action<> onAgain;  // the chosen one was tapped
  int index() const { return index_; }
  int tabs() const { return static_cast<int>(tabs_.size()); }
  void setIndex(int index);  // nothing happens when it is chosen already

  void setTips(int index, std::string tips);  // empty: it can be chosen
  void setId(int index, std::string id);      // for the guide
  void showTan(int index, bool show);         // the mark that something waits there
  const char* kind() const override { return "GameTab"; }

 protected:
  void addedToStage() override;

 private:
  struct Tab;
  bool has(int index) const { return index >= 0 && index < static_cast<int>(tabs_.size()); }
  const std::string skin_;
  std::vector<Ref<Tab>> tabs_;
  int index_ = -1;
};

namespace UITools {
// skin: its pictures, up to "_up" and "_down".
Ref<GameTab> createTab(const std::vector<GameTab::Entry>& entries, const std::string& skin = "common/window/tabBtn");
}  // namespace UITools
