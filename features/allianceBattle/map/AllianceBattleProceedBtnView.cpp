/*
 * Shows the choices for the tapped city as buttons that spring from the middle of a ring. open()
 * decides whether the city is on the player's side, show() builds the buttons for that case, and
 * act() carries out the one pressed. The stratagems are a second ring, from which the middle leads
 * back to the first. All of it reads the city from the war's targetClickId, so that must be set
 * before open().
 */
#include "features/allianceBattle/map/AllianceBattleProceedBtnView.h"

#include "features/allianceBattle/AllianceBattle.h"
#include "game/ui/TextUtils.h"
#include "runtime/motion/Tween.h"

namespace {
AllianceBattleProceedDataManager& war() { return AllianceBattleFacade::proceedDataManager; }

constexpr int STICK = Stratagem::STICK, BRACE = Stratagem::BRACE, RECRUIT = Stratagem::RECRUIT, ATTK = 4, LOOK = 5, PLOT = 6,
              CALL = 7, MOVE = 8;
// An id is its picture's index here, so ids and pictures must keep the same order.
constexpr const char* pictures[] = {"", "buff_1", "buff_2", "buff_3", "attackBtn", "lookBtn", "plotBtn", "callBtn", "moveBtn"};
constexpr Point start{100, 180};
constexpr Milliseconds justOpened = 200;  // by the same tap

// Three stratagems take the first three of the four places. More than four buttons would need more
// places, as show() reads one for each.
std::vector<Point> placesOf(size_t buttons) {
  if (buttons == 2) return {{18, 20}, {116, 20}};
  return {{0, 47.5f}, {68, 0}, {137, 47.5f}, {119, 130.5f}};
}
}  // namespace

AllianceBattleProceedBtnView::AllianceBattleProceedBtnView() {
  circle_.setName("circleBg");
  // The ring fills the upper 206 of the view's 238; the plate with the armies takes the 32 below.
  circle_.moveTo((size.x - circle_.width()) / 2, (206 - circle_.height()) / 2);
  armies_.setShrink(true);
  close();
}

void AllianceBattleProceedBtnView::open() {
  const AllianceBattleBuildVo* city = war().targetClickVo();
  if (!city || !city->buildData || !war().myJoinRoleVo) return close();
  openedAt_ = Clock::now();
  setVisible(true);
  const bool isAttackers = city->realm() == WarRealm::ATTACK;
  // An attacker who taps a defended city compares false with true and gets ENEMYS; a defender
  // there gets OWN.
  show(first_ = isAttackers == (war().myJoinRoleVo->realm == WarRealm::ATTACK) ? OWN : ENEMYS);
}

void AllianceBattleProceedBtnView::show(Ring ring) {
  shown_ = ring;
  std::vector<int> ids{STICK, BRACE, RECRUIT};
  if (ring != PLOTS) {
    const AllianceBattleBuildVo* here = war().oneselfVo();
    ids = {ring == OWN ? MOVE : ATTK, CALL};
    // Only where the player stands himself can he look or plot: MOVE, CALL becomes MOVE, LOOK,
    // PLOT, CALL.
    if (here && here->is.id == war().targetClickId) ids.insert(ids.begin() + 1, {LOOK, PLOT});
  }
  buttons_.removeAll();
  const std::vector<Point> places = placesOf(ids.size());
  for (size_t i = 0; i < ids.size(); ++i) {
    BitmapButton& button = buttons_.add(
        UITools::createBitmapButton("allianceBattleProceed/btn/" + std::string(pictures[ids[i]]), {.x = start.x, .y = start.y}));
    button.onClick = [this, id = ids[i]] { act(id); };
    button.setScale(0);
    // The places are top left corners, while a button is moved by its pivot, so the pivot is
    // added.
    Tween::to(button, 0.2, {.x = places[i].x + button.pivotX(), .y = places[i].y + button.pivotY(), .scale = 1});
  }
  update();
}

void AllianceBattleProceedBtnView::update() {
  const AllianceBattleBuildVo* city = isOpen() ? war().targetClickVo() : nullptr;
  // The city's data may go while the ring is open, and then the ring closes.
  if (!city || !city->buildData) return close();
  const auto count = [](const auto& queue) { return std::to_string(queue.size()); };
  armies_.setHtml(TextUtils::getColorHtml("#f7c202", count(city->buildData->atkRole) + "  攻方") + "  VS  " +
                  TextUtils::getColorHtml("#84deff", "守方  " + count(city->buildData->defRole)));
}

void AllianceBattleProceedBtnView::act(int id) {
  switch (id) {
    case ATTK:
    case MOVE:
      // The ring closes before the march starts, because the map follows the army only while no
      // ring is open. An empty way leaves the ring as it is.
      if (const std::vector<int> way = AllianceBattleFacade::march(); !way.empty()) close(), onMarch(way);
      return;
    case LOOK: return close(), onLook();
    case PLOT: return show(PLOTS);
    case CALL: return AllianceBattleFacade::rally();
    default: return AllianceBattleFacade::useStratagem(id);
  }
}

void AllianceBattleProceedBtnView::tapped(DisplayObject* target) {
  if (!isOpen()) return;
  if (target == &circle_) return shown_ == PLOTS ? show(first_) : close();
  while (target && target != this) target = target->parent();
  // The climb through the parents ends at null if the target lies outside this view.
  if (!target && Clock::now() - openedAt_ > justOpened) close();
}
