/*
 * Shows the six deputy places at the sides and, between them, either the army's heroes with the
 * number of their bonds or the text of those bonds. panelUpdate() refreshes everything and goes
 * back to the heroes. updateHeroItem() redraws only the six places, so news about deputies leaves
 * an open bond list and its scroll position alone. The data is read anew from the two managers of
 * MilitaryFacade, and a tap on an open place goes out through onChange.
 */
#include "features/heroes/military/MilitaryVicePanel.h"

#include "features/heroes/HeroEquipItem.h"
#include "features/heroes/military/Military.h"
#include "game/core/StringTool.h"
#include "game/ui/Message.h"
#include "game/ui/TextUtils.h"

using StringTool::changeTxt;

namespace {
constexpr float side = 96;

Ref<Sprite> emptyPlace() {  // that can be tapped everywhere
  auto place = make<Sprite>();
  place->add(make<Quad>(side, 124.f)).setAlpha(0);
  return place;
}

// The bonds of one hero below his name.
Ref<Sprite> skillItem(const std::vector<MilitarySkillVo>& bonds) {
  Html text;
  for (const MilitarySkillVo& bond : bonds) {
    text += bond.skillName;
    text += TextUtils::getColorHtml(bond.ishaveSkill ? ColorUtils::HTML_GREEN : ColorUtils::HTML_RED,
                                    bond.ishaveSkill ? " (已激活)" : " (未激活)");
    text += "\n" + Html::markup(bond.skillContent) + "\n";
  }
  auto item = make<Sprite>();
  item->add(UITools::createImage("common/window/line_2", {.x = 4, .y = 15, .w = 180}));
  item->add(UITools::createImage("common/window/line_2", {.x = 320, .y = 15, .w = 180}));
  // The name is taken from the first bond, so the list must not be empty; fillSkills() sees to
  // that.
  item->add(
      UITools::createTxt(bonds.front().heroName, {.x = 184, .w = 136, .h = 32}, Style::body.middle().in(ColorUtils::YELLOW)));
  item->add(UITools::createAutoTxt(text, {.x = 9, .y = 34, .w = 490, .h = 20}, Style::body, Grow::Down));
  return item;
}

std::vector<MilitaryHeroVo> ownPlaces() {
  std::vector<MilitaryHeroVo> places = MilitaryFacade::dataManager.heroList();
  // The roster also holds places for allies' heroes and the entry that leads to the deputies;
  // neither belongs in the list or in the count of bonds.
  std::erase_if(places, [](const MilitaryHeroVo& place) { return place.alliance || place.isVice; });
  return places;
}
}  // namespace

// Goes through the private constructor because the base and the children need the same sprite, and
// as a parameter it has a name that both can use.
MilitaryViceChooseItem::MilitaryViceChooseItem() : MilitaryViceChooseItem(emptyPlace()) {}

MilitaryViceChooseItem::MilitaryViceChooseItem(const Ref<Sprite>& face)
    : BitmapButton(face),
      ground_(face->add(UITools::createImage("military/headBg", {.w = side, .h = side}))),
      head_(face->add(UITools::createHead({.w = side}, {.showName = true}))),
      add_(face->add(UITools::createImage("military/icon_HeadAdd", {.x = 23, .y = 23}))),
      lock_(face->add(UITools::createImage("military/icon_Lock", {.x = 26, .y = 22}))),
      text_(face->add(UITools::createTxt("", {.w = side, .h = side}, Style::note.middle().level()))) {
  lock_.setAlpha(0.35f);
  text_.setEdge(onPictures);
}

// Three cases: an open place with a hero shows his head, an open one without shows the ground and
// the plus, and a closed one shows the ground, the lock and the level that opens it. A hero in a
// closed place isn't shown.
void MilitaryViceChooseItem::update(const MilitaryViceHeroVo& place) {
  const bool has = place.isOpen && place.goodsVo;
  ground_.setVisible(!has);
  head_.setVisible(has);
  if (has) head_.setItemVo(place.goodsVo);
  add_.setVisible(place.isOpen && !has);
  lock_.setVisible(!place.isOpen);
  text_.setText(place.isOpen ? "" : place.character());
}

MilitaryViceHeroItem::MilitaryViceHeroItem() {
  itemText_.setEdge(onPictures);
  lock_.setAlpha(0.35f);
  name_.setWrap(false);
  name_.setShrink(true);
}

// Sets every part whether there is a hero or not, so an item that gets another place keeps no name
// or number from the one before.
void MilitaryViceHeroItem::update() {
  const MilitaryHeroVo& place = data<MilitaryHeroVo>();
  const Ref<GoodsItemVo> hero = place.goodsVo();
  const auto bonds = place.army().unionCardIdx.size();
  ground_.setVisible(!hero);
  head_.setVisible(static_cast<bool>(hero));
  head_.setItemVo(hero);
  lock_.setVisible(!place.isOpen());
  none_.setVisible(place.isOpen() && !hero);
  itemText_.setText(place.character);
  nameBg_.setVisible(static_cast<bool>(hero));
  name_.setText(hero ? fullName(*hero) : "");
  name_.setColour(ColorUtils::getQualityColor(hero ? hero->quality : 0));
  // No bonds give no text rather than a zero; three give "3联携".
  skills_.setText(hero && bonds ? std::to_string(bonds) + "联携" : "");
}

MilitaryVicePanel::MilitaryVicePanel() {
  for (int i = 0; i < 6; ++i) {
    places_[i] = &add(make<MilitaryViceChooseItem>());
    // Three places on each side: the right column stands at 800 - 96 - 17 = 687, and the rows at
    // 78, 236 and 394. Place 4 is thus at 687, 236.
    places_[i]->placeAt(i < 3 ? 17 : MilitaryVicePanelUi::width - side - 17, 78 + 158 * static_cast<float>(i % 3));
    places_[i]->onClick = [this, i] { tapPlace(i); };
  }
  ui_.lookBtn.onClick = [this] { showLayer(true); };
  ui_.backBtn.leadsBack = true;
  ui_.backBtn.onClick = [this] { showLayer(false); };
}

void MilitaryVicePanel::showLayer(bool skills) {
  ui_.inHeroLayer.setVisible(!skills);
  ui_.skillLayer.setVisible(skills);
  UITools::setTexture(ui_.contentTitle, skills ? "military/vice/title2" : "military/vice/title1");
  // Must follow the change of texture, since the two titles may differ in width. A picture 220
  // wide lands at (800 - 220) / 2 = 290, and rounding keeps it on a whole pixel.
  ui_.contentTitle.setX(std::round((MilitaryVicePanelUi::width - ui_.contentTitle.width()) / 2));
}

void MilitaryVicePanel::panelUpdate() {
  const std::vector<MilitaryHeroVo> places = ownPlaces();
  size_t bonds = 0;
  // Adds up the bonds of each hero, so one that two heroes share counts twice.
  for (const MilitaryHeroVo& place : places) bonds += place.army().unionCardIdx.size();
  showLayer(false);
  ui_.heroes.setDataSource(places);
  ui_.skillNum.setText(changeTxt("上阵武将激活总联携数量：{0}个", bonds));
  fillSkills();
  updateHeroItem();
}

void MilitaryVicePanel::fillSkills() {
  // Without this each refresh would add the same heroes again below the old ones.
  ui_.skills.content().removeAll();
  for (const MilitaryHeroVo& place : ownPlaces()) {
    // The bonds are asked for only where a hero stands. An empty place and a hero without bonds
    // both end with an empty list and get no item.
    const auto bonds = place.goodsVo() ? HeroInfoVo::unionCardSkillList(place) : std::vector<MilitarySkillVo>();
    if (!bonds.empty()) ui_.skills.content().add(skillItem(bonds));
  }
  // Stacked once all items are in; then the view returns to the top, as the old position belonged
  // to the former content.
  ui_.skills.stack();
  ui_.skills.scrollToPosition(0);
}

void MilitaryVicePanel::updateHeroItem() {
  const auto places = MilitaryFacade::viceDataManager.heroList();
  for (size_t i = 0; i < places.size(); ++i) places_[i]->update(places[i]);
}

void MilitaryVicePanel::tapPlace(int index) {
  // Read at the moment of the tap, so a place that has opened since the last redraw already counts
  // as open. The index runs from 0, but onChange gets idx: a tap on index 2 passes 3.
  const MilitaryViceHeroVo place = MilitaryFacade::viceDataManager.heroList()[index];
  place.isOpen ? onChange(place.idx) : Message::show(changeTxt("主公，需要主城等级{0}级才能上阵副将喔", place.minLevel));
}
