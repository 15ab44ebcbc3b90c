#pragma once
#include "features/alliance/AllianceRule.h"
#include "game/card/CareerImageItem.h"
#include "game/list/PlayerItem.h"

// A member of the player's alliance, or of one that he looks at.
struct AllianceMemberRow {
  AllianceMemberVo member;
  int place = 0;
  bool isMine = false;  // the player's own alliance: his post decides what he can do with him
};
inline auto identityOf(const AllianceMemberRow& is) { return is.member.player; }

class AllianceMemberItem : public PlayerItem {
 public:
  static constexpr Point size{906, 66};
  AllianceMemberItem();
  void update() override;
  void clicked(const ButtonEvent& event) override;
  static inline Point touched;  // where the menus of the last one stand

 private:
  CareerImageItem& badge_ = add(make<CareerImageItem>("alliance/icon"));
  GameText& level_ = add(UITools::createTxt("", {.x = 146, .y = 36, .w = 250, .h = 24}, Style::note.in(ColorUtils::YELLOW)));
  GameText& post_ =
      add(UITools::createTxt("", {.x = 400, .w = 130, .h = size.y}, Style::body.middle().in(ColorUtils::ORANGE).level()));
  GameText& given_ = add(UITools::createTxt("", {.x = 546, .y = 10, .w = 190, .h = 24}, Style::note.in(ColorUtils::GREY)));
  GameText& received_ = add(UITools::createTxt("", {.x = 546, .y = 35, .w = 190, .h = 24}, Style::note.in(ColorUtils::GREY)));
  Image& medal_ = add(UITools::createImage("alliance/medalImage", {.x = 750, .y = 13}));
  GameText& honor_ = add(UITools::createTxt("", {.x = 796, .w = 100, .h = size.y}, Style::name.brush().level()));
};

using AllianceMembers = std::vector<AllianceMemberRow>;
AllianceMembers rowsOf(const std::vector<AllianceMemberVo>& members, bool isMine);

// What heads the page about an alliance.
class AllianceHead : public Sprite {
 public:
  static constexpr float height = 124;
  AllianceHead();
  void show(const std::string& name, size_t members, Amount honor, const AllianceDataManager::Terms& terms);

 private:
  GameText& value(const char* caption, Point at, float width);
  Scale9Image& ground_ = add(UITools::createScale9Image("alliance/allianceTitleBg", {.w = 916, .h = height}));
  GameText &name_, &members_, &honor_, &type_, &needed_, &words_;
};
