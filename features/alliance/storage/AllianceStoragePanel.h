/*
 * Describes the treasury window and builds its parts. The Ui structs are aggregates that receive
 * the parent sprite and create their children in default initialisers, so the order of the fields
 * is the order of creation, and later fields may use earlier ones. The panel makes this struct
 * from its content() before its constructor body runs, which then finds the parts ready for
 * listeners. Giving, building and salary each have a frame of their own.
 */
#pragma once
#include "features/alliance/storage/AllianceStorage.h"
#include "game/list/RewardRow.h"
#include "game/shop/Purse.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ProgressBar.h"
#include "game/window/BaseWindow.h"

// An amount between two arrows.
struct AmountUi {
  // Must stay the first field, as the initialisers below add to it. The two after it are given by
  // whoever builds the struct.
  Sprite& at;
  const char* picture;
  // The whole row hangs from this one number. With 130 the bed runs from 128 to 172 and the input
  // from 132 to 168, which leaves 4 above and below.
  float y;
  Image& icon = at.add(UITools::createImage(picture, {.x = 338, .y = y}));
  BitmapButton& less = at.add(UITools::createBitmapButton("allianceStorage/btn_less", {.x = 388, .y = y}));
  Scale9Image& bed = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 434, .y = y - 2, .w = 150, .h = 44}));
  TextInput& amount = at.add(UITools::createTxtInput("0", {.x = 444, .y = y + 2, .w = 130, .h = 36}, Style::name.middle()));
  BitmapButton& more = at.add(UITools::createBitmapButton("allianceStorage/btn_more", {.x = 590, .y = y}));
};

struct AllianceStoragePanelUi {
  Sprite& at;
  // The building
  Scale9Image& left = at.add(UITools::createScale9Image("common/window/item_frame_3", {.x = 20, .y = 70, .w = 290, .h = 486}));
  Image& building = at.add(UITools::createImage("allianceStorage/alliance_build", {.x = 28, .y = 78}));
  GameText& level = at.add(UITools::createTxt("建筑等级:", {.x = 36, .y = 290, .w = 260, .h = 30}, Style::body));
  GameText& stock = at.add(UITools::createTxt("库存:", {.x = 36, .y = 322, .w = 260, .h = 30}, Style::body));
  // Without a label of its own, since the stock line above gives the figures.
  ProgressBar& bar = at.add(UITools::createBar({.x = 36, .y = 358, .w = 258}, {.label = false}));
  GameText& about =
      at.add(UITools::createAutoTxt("联盟银库: 用来存储联盟物资,等级越高,上限越高，并可通过捐献获得联盟物资和个人贡献.",
                                    {.x = 36, .y = 398, .w = 258}, Style::note.in(ColorUtils::GREY), Grow::Down));
  // Giving
  Scale9Image& top = at.add(UITools::createScale9Image("common/window/item_frame_3", {.x = 318, .y = 70, .w = 618, .h = 280}));
  Image& given = at.add(UITools::createImage("allianceStorage/alliance_given", {.x = 327, .y = 78}));
  AmountUi coin{at, "common/goods/medium_coin", 130};
  // 56 below the silver row: that bed ends at 172 and this one begins at 184.
  AmountUi gold{at, "common/goods/medium_gold", 186};
  // The same wording and markup that typed() writes later, so the line reads the same before the
  // first input.
  GameText& count = at.add(
      UITools::createAutoTxt("可捐献 <font color='#3feb23'>0</font>", {.x = 704, .y = 134, .w = 180}, Style::body, Grow::Down));
  Image& countIcon = at.add(UITools::createImage("common/goods/medium_materials", {.x = 656, .y = 126}));
  GameText& limitLabel = at.add(UITools::createTxt("日获贡献上限:", {.x = 660, .y = 190, .w = 140, .h = 30}, Style::body));
  GameText& limit = at.add(UITools::createTxt("0/0", {.x = 800, .y = 190, .w = 130, .h = 30}, Style::body));
  BitmapButton& exchange = at.add(UITools::createBitmapButton("allianceStorage/btn_exchange", {.x = 744, .y = 278}));
  // The salary
  Scale9Image& bottom =
      at.add(UITools::createScale9Image("common/window/item_frame_3", {.x = 318, .y = 358, .w = 618, .h = 198}));
  Image& paid = at.add(UITools::createImage("allianceStorage/alliance_salary", {.x = 327, .y = 366}));
  GameText& rule =
      at.add(UITools::createTxt("联盟议事厅等级越高，俸禄奖励越好", {.x = 640, .y = 372, .w = 284, .h = 28}, Style::note.end()));
  RewardRow& rewards = at.add(UITools::createRewards({.x = 338, .y = 408, .w = 394}, {.side = 96, .gap = 22, .middle = false}));
  // Starts with the picture for a salary not yet drawn; showSalary() swaps it by salaryGet.
  BitmapButton& salary = at.add(UITools::createBitmapButton("allianceStorage/btn_get", {.x = 744, .y = 462}));

  Scale9Image& strip = at.add(UITools::createScale9Image("common/window/resources_bg", {.x = 20, .y = 566, .w = 916, .h = 52}));
  // Placed by the panel's constructor at 40, 572, on the strip that runs from 566 to 618.
  Purse& purse = at.add(make<Purse>(std::vector{GoodsType::COIN, GoodsType::GOLD, GoodsType::CONTRIBUTE}));
};

class AllianceStoragePanel : public BaseWindow {
 public:
  AllianceStoragePanel();
  const char* kind() const override { return "AllianceStoragePanel"; }

 protected:
  void open() override;

 private:
  void update();
  void addLegend();
  void showSalary();
  // Called with the field just edited first; the second is the one that gives way.
  void typed(const TextInput& edited, TextInput& other);
  void set(const Donation& donation);
  Donation donation() const;

  AllianceStoragePanelUi ui_{content()};
};
