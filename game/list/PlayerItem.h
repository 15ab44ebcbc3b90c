#pragma once
#include "game/list/Columns.h"
#include "game/ui/Accent.h"
#include "game/ui/ListRender.h"
#include "game/ui/Menu.h"
#include "game/ui/UITools.h"

// A row about a player or an alliance, for friends, members, rivals and rankings: the place, the name, and whether it is the
// player's own, chosen or away. A tap opens a menu. Each list adds its own columns.
//   struct RivalItem : PlayerItem {
//     static constexpr Point size{690, 72};
//     static constexpr Column columns[] = {{"玩家", 84, 220, Style::name}, {"战力", 320, 120, Style::body.brush()}};
//     RivalItem() : PlayerItem(size, {.accent = Accent::ranks, .name = columnOf(columns, "玩家")}) {}
//     void update() override {
//       const auto& rival = data<U13010RankList>();
//       show({.id = rival.player, .name = rival.name, .place = rival.rank});
//       fight_.setText(std::to_string(rival.fight));
//     }
//     GameText& fight_ = cell(columnOf(columns, "战力"));
//   };
class PlayerItem : public ListRender {
 protected:
  struct Options {
    uint32_t accent = ColorUtils::WHITE;  // of the usual mark of the chosen row
    // Its pictures. Those of the window that it stands in have its folder's name.
    const char *chosen = "common/list/chosen", *own = "common/list/own";
    const char* laurel = "";  // of the first three places
    Column name = {.x = 84, .w = 220};
    float nameHeight = 0;       // at the top of the row, where something stands below it; 0: in its middle
    float place = 12;           // where the laurel stands
    bool choosesFirst = false;  // only a tap on the chosen row opens the menu
  };
  struct Who {
    PlayerId id = {};  // or the alliance's
    ClanId clan = {};
    std::string name;
    int place = 0;  // 0: none
    bool online = true;
    uint32_t colour = ColorUtils::WHITE;              // of the name
    std::string menu = "查看信息,添加好友,发送邮件";  // empty: none. The player himself never has one
    std::string backWindow = {};                      // MenuVo
    Value data = {};
  };
  PlayerItem(Point size, const Options& options);

  GameText& cell(const Column& column);  // as high as the row
  void show(const Who& who);             // once the columns are filled
  void select(bool selected) override;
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
