/*
 * Draws the rows of an alliance's members and the head above them, both for the player's own
 * alliance and for one he looks at. rowsOf() numbers the members and marks each row with isMine,
 * which decides the row's menu. The head shows just what it is passed, so its callers settle which
 * honour counts.
 */
#include "features/alliance/members/AllianceMemberItem.h"

#include "game/tables/Administrative.h"
#include "game/window/names/Alliance.h"

AllianceMemberItem::AllianceMemberItem()
    : PlayerItem(size, {.chosen = "alliance/item_select",
                        .laurel = "alliance/num{0}Bg",
                        .name = {.x = 146, .w = 250},
                        .nameHeight = 30,
                        .choosesFirst = true}) {
  badge_.setScale(0.8f);
  badge_.moveTo(88, 5);
}

void AllianceMemberItem::update() {
  const auto& [member, place, isMine] = data<AllianceMemberRow>();
  badge_.setHonor(member.honor);
  level_.setText("Lv." + std::to_string(member.lev) + AdministrativeUtil::careerOf(member.honor));
  const std::string post = std::string("【") + AllianceRule::getPostStr(static_cast<int>(member.post)) + "】";
  // The player's own row gets a second line under his post.
  post_.setText(GameManager::isSelf(member.player) ? post + "\n【自身】" : post);
  given_.setText("近期捐兵 :" + std::to_string(member.donate));
  received_.setText("近期收兵 :" + std::to_string(member.donated));
  honor_.setText(std::to_string(member.honor));
  // In the player's own alliance the menu depends on his post and on the member's. For another
  // alliance his post carries no weight, and only the viewing of information is offered.
  show({.id = member.player,
        .name = member.name,
        .place = place,
        .menu = isMine ? AllianceRule::memberMenu(GameManager::alliance.post, static_cast<int>(member.post)) : "查看信息",
        .backWindow = WindowName::ALLIANCE_VIEW,
        .data = member});
}

void AllianceMemberItem::clicked(const ButtonEvent& event) {
  // Stored before the base handles the click, so that a menu opened by it finds the new position
  // and not that of the row touched before.
  touched = event.at;
  PlayerItem::clicked(event);
}

AllianceMembers rowsOf(const std::vector<AllianceMemberVo>& members, bool isMine) {
  AllianceMembers rows;
  // Places count from 1 in the order given; nothing is sorted here.
  for (const AllianceMemberVo& member : members) rows.push_back({member, static_cast<int>(rows.size() + 1), isMine});
  return rows;
}

// The texts are references, so they must be bound here, through value(). ground_ is declared
// before them and is therefore added first.
AllianceHead::AllianceHead()
    : name_(value("联盟名称：", {20, 12}, 180)),
      members_(value("联盟成员：", {320, 12}, 90)),
      honor_(value("联盟声望：", {530, 12}, 110)),
      type_(value("申请方式：", {20, 46}, 180)),
      needed_(value("声望要求：", {320, 46}, 90)),
      words_(value("联盟宣言：", {20, 78}, 636)) {
  // Replaces the 30 that value() gives. From 78 the words now reach to 122, within the head's
  // height of 124.
  words_.setHeight(44);  // two lines
  words_.setFontSize(18);
}

// Adds the caption as well, but returns only the text behind it, which starts 106 to the right: at
// x 20 the value stands at 126.
GameText& AllianceHead::value(const char* caption, Point at, float width) {
  add(UITools::createTxt(caption, {.x = at.x, .y = at.y, .w = 110, .h = 30}, Style::body.in(ColorUtils::ORANGE)));
  return add(UITools::createTxt("", {.x = at.x + 106, .y = at.y, .w = width, .h = 30}, Style::body));
}

void AllianceHead::show(const std::string& name, size_t members, Amount honor, const AllianceDataManager::Terms& terms) {
  name_.setText(name);
  members_.setText(std::to_string(members));
  honor_.setText(std::to_string(honor));
  type_.setText(AllianceRule::getApplyStr(terms.applyType));
  needed_.setText(std::to_string(terms.condHonor));
  words_.setText(terms.desc);
}
