#pragma once
#include "game/ui/Accent.h"
#include "game/ui/ListRender.h"
#include "game/ui/Menu.h"
#include "game/ui/UITools.h"

// A row about a player, for friends, members, rivals and rankings: his place, his name, and whether he is the player himself,
// chosen or away. A tap opens his menu. Each list adds its own columns.
//   struct RivalItem : PlayerItem {
//     static constexpr Point size{690, 72};
//     RivalItem() : PlayerItem(size, {.accent = Accent::ranks}) {}
//     void update() override {
//       const auto& rival = data<U13010RankList>();
//       show({.id = rival.player, .name = rival.name, .place = rival.rank});
//       fight_.setText(std::to_string(rival.fight));
//     }
//   };
class PlayerItem : public ListRender {
 protected:
  struct Options {
    uint32_t accent = ColorUtils::WHITE;  // of the usual mark of the chosen row
    // Its pictures, where the window has its own.
    const char *chosen = "common/list/chosen", *own = "common/list/own", *laurel = "common/list/laurel_{0}";
    Box name = {.x = 84, .w = 220};  // without a height: in the middle of the row
    float place = 12;                // where the laurel stands
    bool choosesFirst = false;       // only a tap on the chosen row opens the menu
  };
  struct Who {
    PlayerId id;
    std::string name;
    int place = 0;  // 0: none
    bool online = true;
    uint32_t colour = ColorUtils::WHITE;              // of the name
    std::string menu = "查看信息,添加好友,发送邮件";  // empty: none. The player himself never has one
    std::string backWindow = {};                      // MenuVo
    Value data = {};
  };
  PlayerItem(Point size, const Options& options);

  GameText& column(float x, float width, const LabelStyle& style);  // as high as the row
  void show(const Who& who);                                        // once the columns are filled
  void select(bool selected) override { chosen_.setVisible(selected); }
  void touch(Touch& touch) override;
  void clicked(const ButtonEvent& event) override;

 private:
  void showPlace(int place);

  const Options options_;
  Scale9Image& ground_;
  Scale9Image& chosen_;
  Scale9Image& own_;
  Image& laurel_;
  GameText& place_;
  GameText& name_;
  Who who_;
  bool wasChosen_ = false;
};
