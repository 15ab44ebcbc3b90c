/*
 * Fills a hero's card and turns it over when its picture is there. setItemVo() shows the back,
 * sets the texts and frames by quality, has the rank and skill rows built, and asks for the
 * picture last; the picture's onLoad then shows the face. Positions that depend on a text or
 * texture are worked out after that has been set.
 */
#include "game/card/CardCommon.h"

#include "game/goods/GoodsUtils.h"
#include "runtime/text/Utf8.h"

namespace {
constexpr float skillHeight = 28;
constexpr float shortPennant = 169, pennantTip = 18;

// A character a line; of names that only letters make so long, two.
std::string downwards(std::string_view text) {
  constexpr size_t lines = 7;
  const std::u32string name = Utf8::decode(text);
  // Rounded up so that seven lines are enough: 7 characters stand one to a line, 8 stand two to a
  // line in four lines. An empty name gives 0, but then the loop with the modulo doesn't run.
  const size_t aLine = (name.size() + lines - 1) / lines;
  std::string column;
  for (size_t i = 0; i < name.size(); ++i) {
    if (i && i % aLine == 0) column += '\n';
    Utf8::append(column, name[i]);
  }
  return column;
}
}  // namespace

CardCommon::CardCommon() {
  // onLoad runs only when there is a texture, so a missing file leaves the back showing.
  ui_.cardImage.onLoad = [this] { showCard(true); };
  ui_.cardImage.moveTo(CardCommonUi::inset, CardCommonUi::inset);
  // Rows are counted from the card's full height; this lifts the lowest one to end at 344 of 348,
  // inside the frame.
  ui_.skills.moveTo(CardCommonUi::inset, -CardCommonUi::inset);
  for (GameText* text : {&ui_.nameText, &ui_.extLevText}) text->setEdge(onPictures);
  showCard(false);
}

void CardCommon::setItemVo(const Ref<GoodsItemVo>& item) {
  if (!item) return;
  item_ = item;
  // Back to the reverse first, or the new hero's texts would stand on the previous picture.
  showCard(false);
  const std::string quality = std::to_string(item->quality);
  const uint32_t color = ColorUtils::getQualityColor(item->quality);
  UITools::setTexture(ui_.cardBg, "common/card/bg_Pannel" + quality);
  UITools::setTexture(ui_.cardLine, "common/card/bg_Line" + quality);
  UITools::setTexture(ui_.devArmy, "common/icon/heroType" + std::to_string(item->baseArmyType));
  ui_.fightNum.setNumber(item->fight());
  ui_.levText.setText(std::to_string(item->lev()));
  ui_.nameText.setText(downwards(item->name));
  ui_.nameText.setColour(color);
  ui_.extLevText.setText(item->extLev > 0 ? "+" + std::to_string(item->extLev) : "");
  ui_.extLevText.setColour(color);
  ui_.extLevText.setY(ui_.nameText.y() + ui_.nameText.textHeight() + 2);
  const GameText& last = item->extLev > 0 ? ui_.extLevText : ui_.nameText;
  // The pennant grows with the last text on it: one that starts at 230 and is 30 high makes it 230
  // + 30 + 18 = 278. It never gets shorter than 169.
  ui_.pennant.setHeight(std::max(shortPennant, last.y() + last.textHeight() + pennantTip));
  showRank(*item);
  showSkills(*item);
  // Also drops a picture still on its way, which matters when the new hero has no cardSrcID and
  // nothing else is asked for.
  ui_.cardImage.clean();
  if (item->cardSrcID) ui_.cardImage.resImage(item->cardSrcID);
  centre();
}

void CardCommon::showRank(const GoodsItemVo& hero) {
  ui_.stars.setVisible(hero.starLev > 0);
  ui_.starLevNum.setNumber(hero.starLev);
  const bool lineup = hero.inMilitary();
  // A hero who is in both gets the lineup icon.
  ui_.iconLineup.setVisible(lineup || hero.inVice());
  UITools::setTexture(ui_.iconLineup, lineup ? "common/card/icon_Lineup" : "common/card/icon_vice");
  ui_.iconLineup.moveTo((CardCommonUi::width - ui_.iconLineup.width()) / 2 + 10, 200);
}

// Row by row down to the card's foot.
void CardCommon::showSkills(const GoodsItemVo& hero) {
  ui_.skills.removeAll();
  const auto skills = GoodsUtils::getHeroSkillList(hero);
  // Three skills start at 348 - 3 * 28 = 264 and follow at 292 and 320.
  float y = CardCommonUi::height - skillHeight * static_cast<float>(skills.size());
  for (const SkillRow* skill : skills) {
    ui_.skills.add(UITools::createImage("common/card/bg_Skill" + std::to_string(hero.quality), {.y = y}));
    ui_.skills.add(UITools::createTxt(skill->name, {.x = 9, .y = y + 3, .w = 84, .h = 22},
                                      Style::note.middle().sized(CardCommonUi::smallest)));
    y += skillHeight;
  }
}

void CardCommon::showCard(bool face) {
  face_.setVisible(face);
  cardReverse_.setVisible(!face);
}

// item_ and the texts stay, and the face isn't turned. Only another setItemVo() brings a picture
// back, even for the same hero.
void CardCommon::clear() {
  ui_.cardImage.clean();
  ui_.skills.removeAll();
}

Ref<CardCommon> UITools::createCard(const Box& box) {
  // Of the box only x, y and scale are used.
  auto card = make<CardCommon>();
  card->moveTo(box.x, box.y);
  card->setScale(box.scale);
  return card;
}
