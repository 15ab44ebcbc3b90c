/*
 * Draws a list row about a player or an alliance and opens a menu from it. A derived row makes its
 * columns with cell() and passes a Who to show(), which keeps it because select() and clicked()
 * read it later. On a tap, touch() notes whether the row was already chosen, and clicked() needs
 * that note to decide about the menu.
 */
#include "game/list/PlayerItem.h"

#include "game/core/ServerLabel.h"
#include "game/core/StringTool.h"
#include "game/ui/GreyParts.h"

namespace {
constexpr Point laurel{64, 56};
constexpr float above = 6;  // a name with something below it
}  // namespace

PlayerItem::PlayerItem(Point size, const Options& options)
    : options_(options),
      ground_(add(UITools::createScale9Image("common/window/item_frame_4", {.w = size.x, .h = size.y}))),
      chosen_(add(UITools::createScale9Image(options.chosen, {.w = size.x, .h = size.y}))),
      own_(add(UITools::createScale9Image(options.own, {.w = size.x, .h = size.y}))),
      laurel_(add(UITools::createImage("", {.x = options.place, .y = (size.y - laurel.y) / 2}))),
      place_(add(UITools::createTxt("", {.x = options.place, .w = laurel.x, .h = size.y}, Style::name.middle().brush().level()))),
      name_(add(UITools::createTxt("",
                                   {.x = options.name.x,
                                    .y = options.nameHeight != 0 ? above : 0,
                                    .w = options.name.w,
                                    .h = options.nameHeight != 0 ? options.nameHeight : size.y},
                                   Style::name.level()))) {
  chosen_.setColour(options.accent);
  PlayerItem::select(false);
}

// A row without a menu gets no mark, as a tap on it has nothing to open.
void PlayerItem::select(bool selected) { chosen_.setVisible(selected && !who_.menu.empty()); }

GameText& PlayerItem::cell(const Column& column) {
  // An icon takes its 44 from the column's own width: a column at 320 with a width of 120 has its
  // text at 364, 76 wide.
  const float height = ground_.height(), inset = column.icon ? Column::iconWidth : 0;
  if (column.icon) {
    Image& icon = add(UITools::createImage(column.icon, {.x = column.x}));
    icon.setY(std::floor((height - icon.height()) / 2));
  }
  GameText& text = add(UITools::createTxt("", {.x = column.x + inset, .w = column.w - inset, .h = height}, column.style.level()));
  return text;
}

void PlayerItem::show(const Who& who) {
  who_ = who;
  // The server is the clan's if the row names one, else the player's.
  name_.setText(onServer(who.name, who.clan ? who.clan.srvId : who.id.srvId));
  name_.setColour(who.online ? who.colour : ColorUtils::GREY);
  showPlace(who.place);
  // Without the test for a clan, a player who has no alliance could match each row that names
  // none.
  own_.setVisible(GameManager::isSelf(who.id) || (who.clan && who.clan == GameManager::alliance.clan));
  greyParts(*this, !who.online, {&ground_, &chosen_, &own_});
}

void PlayerItem::showPlace(int place) {
  const bool first = place >= 1 && place <= 3;
  laurel_.setVisible(first);
  if (first) UITools::setTexture(laurel_, StringTool::changeTxt(options_.laurel, place));
  // Places 1 to 3 have the laurel instead of figures; 0 and below show neither.
  place_.setText(first || place <= 0 ? "" : std::to_string(place));
}

// The list marks the row before the click comes.
void PlayerItem::touch(Touch& touch) {
  if (touch.phase == Touch::Began) wasChosen_ = selected();
  ListRender::touch(touch);
}

void PlayerItem::clicked(const ButtonEvent& event) {
  const Who who = who_;  // the row may get another element
  // With choosesFirst the first tap only chooses the row, and a tap on the chosen row opens the
  // menu.
  const bool opens = !who.menu.empty() && !GameManager::isSelf(who.id) && (wasChosen_ || !options_.choosesFirst);
  ListRender::clicked(event);
  // Handling the click may have taken the row off the stage, and the menu is opened from it.
  if (!opens || !onStage()) return;
  Menu::show(who.menu, {.player = who.id, .backWindow = who.backWindow, .data = who.data, .from = this}, event.at);
}
