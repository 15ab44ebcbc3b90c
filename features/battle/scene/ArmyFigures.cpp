#include "features/battle/scene/ArmyFigures.h"

#include "game/assets/ArmyAssetManager.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr float frameSize = 260;
constexpr Milliseconds rest = 220;  // after the last picture
constexpr Point squad[] = {{0, -17}, {-34, 0}, {34, 0}, {0, 17}};

bool isAlone(const ArmyVo& unit) {
  return unit.petConfig().unitType == UnitType::ALLIANCE || unit.petConfig().baseArmyType == ArmyType::MACHINE;
}

DirectionType directionTo(TileVo from, TileVo to, DirectionType otherwise) {
  using enum DirectionType;
  constexpr DirectionType ways[3][3] = {{LEFT_DOWN, DOWN, RIGHT_DOWN}, {LEFT, LEFT, RIGHT}, {LEFT_UP, UP, RIGHT_UP}};
  const auto sign = [](int way) { return way < 0 ? 0 : way > 0 ? 2 : 1; };
  return from == to ? otherwise : ways[sign(to.ix - from.ix)][sign(to.iy - from.iy)];
}
}  // namespace

ArmyFigures::ArmyFigures(const ArmyVo& unit)
    : slowness_(ActionRule::getAttackSpeed(unit.petConfig().baseArmyType)),
      turns_(!isAlone(unit)),
      direction_(unit.belongType == ATTACK_SIDE ? DirectionType::UP : DirectionType::DOWN),
      action_(ActionRule::getActionVo(state_, direction_)) {
  for (const Point at : isAlone(unit) ? std::vector<Point>{{0, 0}} : std::vector<Point>(std::begin(squad), std::end(squad))) {
    const Ref<BmpMovieClip> clip = make<BmpMovieClip>();
    clip->moveTo(at.x, at.y);
    figures_.push_back({clip, at});
    add(clip);
  }
  setTouchable(false);
  const std::string& pictures = unit.atkConfig().assetsId;
  if (!pictures.empty())
    ArmyAssetManager::instance().loadAssetList({unit.assetsUrl()}, {this, [this, pictures] { dress(pictures); }});
}

// At once, but for those whom a story brings: nobody has loaded theirs.
void ArmyFigures::dress(const std::string& pictures) {
  const std::vector<Ref<Texture>> frames = ArmyAssetManager::instance().getAtlas(pictures);
  for (const Figure& figure : figures_) {
    figure.clip->setSource(frames);
    figure.clip->gotoAndStop(1);
    figure.clip->setPivot(frameSize / 2, frameSize / 2);
  }
  changed_ = true;
}

void ArmyFigures::choose() {
  action_ = ActionRule::getActionVo(state_, direction_);
  changed_ = true;
}

void ArmyFigures::dirTo(TileVo from, TileVo to) {
  if (!turns_) return;
  direction_ = directionTo(from, to, direction_);
  choose();
}

void ArmyFigures::setState(StateType state, Milliseconds length) {
  state_ = state;
  standIn_ = length > 0 ? (length + rest).count : 0;
  choose();
}

void ArmyFigures::play() {
  changed_ = false;
  const Milliseconds delay = std::floor(action_.delay.count * slowness_);
  for (const Figure& figure : figures_) {
    figure.clip->setScaleX(action_.mirrored ? -1 : 1);
    figure.clip->play({.startFrame = action_.startFrame,
                       .endFrame = action_.endFrame,
                       .delay = delay,
                       .repeat = state_ == StateType::STAND ? 0 : 1});
  }
  if (state_ != StateType::STAND && state_ != StateType::RUN) standIn_ = (delay + rest).count;
}

// Twice a frame: the pictures' times are meant so.
void ArmyFigures::step(Milliseconds passed) {
  for (const Figure& figure : figures_) figure.clip->step(passed);
  if (changed_) play();
  for (const Figure& figure : figures_) figure.clip->step(passed);
  if (standIn_ > 0 && (standIn_ -= passed.count) <= 0) setState(StateType::STAND);
}

void ArmyFigures::showMcNum(double ratio) {
  const size_t count =
      std::clamp<size_t>(static_cast<size_t>(std::ceil(std::max(0.0, ratio) * figures_.size())), 1, figures_.size());
  for (size_t i = 0; i < figures_.size(); ++i) {
    Figure& figure = figures_[i];
    if (figure.stands == (i < count)) continue;
    if (figure.stands) {
      fade(figure);
      continue;
    }
    figure.stands = true;
    Tween::stopAll(*figure.clip);
    figure.clip->setAlpha(1), figure.clip->setScaleY(1);
    figure.clip->moveTo(figure.at.x, figure.at.y);
  }
}

void ArmyFigures::fade(Figure& figure, Callback<> gone) {
  figure.stands = false;
  Tween::sequence({Tween::to(*figure.clip, 0.1, {.scaleY = 1.5, .alpha = 0.5}),
                   Tween::to(*figure.clip, 0.3, {.y = figure.at.y - 100, .alpha = 0})})
      .onComplete(std::move(gone));
}

void ArmyFigures::fadeAway(Callback<> gone) {
  for (Figure& figure : figures_) {
    if (figure.stands) fade(figure, gone);
  }
}
