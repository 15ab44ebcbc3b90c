#include "features/ladder/LadderInfoView.h"

#include "game/tables/TypeCodes.h"

namespace {
constexpr float edge = 20, rowHeight = 38;

std::string nameOf(int gate) { return "第 " + std::to_string(gate) + " 关"; }
}  // namespace

LadderNumber::LadderNumber(std::string_view picture, float numberX, std::string_view ground)
    : picture_(add(UITools::createImage(picture))),
      ground_(add(UITools::createScale9Image(ground, {.x = numberX, .w = 130, .h = 30}))),
      number_(add(make<RollNumEffect>(130.f, 30.f, "0", Style::body.middle().level().brush()))) {
  number_.moveTo(numberX, 0);
}

LadderInfoView::LadderInfoView(Ladder& ladder, const LadderLook& look)
    : ground_(add(UITools::createScale9Image(look.atlas + "/" + look.ground, {.w = width, .h = height}))),
      upper_(add(UITools::createScale9Image(look.atlas + "/" + look.box, {.x = 6, .y = 6, .w = width - 12, .h = 296}))),
      lower_(add(UITools::createScale9Image(look.atlas + "/" + look.box, {.x = 6, .y = 306, .w = width - 12, .h = 158}))),
      line_(add(UITools::createImage(look.atlas + "/line", {.x = edge, .y = 154, .w = width - 2 * edge}))),
      rewardBox(add(UITools::createBitmapButton(look.atlas + "/not_reward", {.x = 206, .y = 360}))),
      ladder_(ladder),
      look_(look),
      best_(addRecord(look.best, 16)),
      now_(addRecord(look.now, 166)) {
  add(UITools::createImage(picture(look.owed), {.x = edge, .y = 314}));
  float y = 350;
  for (const int kind : ladder_.counted()) {
    LadderNumber& sum = add(make<LadderNumber>(GoodsType::getGoodsIconUrl(kind), 44, look.sum));
    sum.moveTo(edge, std::exchange(y, y + rowHeight));
    rewards_.emplace_back(kind, &sum);
  }
  if (*look.plate) {
    const Image& plate = add(UITools::createImage(picture(look.plate), {.x = 160, .y = 10}));
    digits_ = UITools::createNumber(picture("num/num_"), {.x = plate.x() + std::floor(plate.width() / 2), .y = 10},
                                    {.align = Align::Middle, .interval = -10});
    add(digits_);
  }
  rewardBox.setName("rewardBox");
  rewardBox.onClick = [this] {
    if (ladder_.takesOrders()) ladder_.collect(&rewardBox);
  };
}

LadderInfoView::Record LadderInfoView::addRecord(const char* heading, float y) {
  add(UITools::createImage(picture(heading), {.x = edge, .y = y}));
  GameText& gate = add(UITools::createTxt("", {.x = 160, .y = y, .w = width - 160 - edge, .h = 34}, Style::title.end().brush()));
  const auto row = [&](const char* label, int index) -> LadderNumber& {
    LadderNumber& number = add(make<LadderNumber>(picture(label), 150));
    number.moveTo(edge, y + 46 + rowHeight * static_cast<float>(index));
    return number;
  };
  LadderNumber &troops = row(look_.troops, 0), &round = row(look_.rounds, 1);
  return {gate, troops, round};
}

void LadderInfoView::update() {
  const U12200& run = ladder_.run();
  best_.gate.setText(digits_ ? "" : nameOf(ladder_.best()));
  if (digits_) digits_->setNumber(ladder_.best());
  best_.troops.show(run.minTroops), best_.round.show(run.minRound);
  now_.gate.setText(digits_ ? std::to_string(ladder_.last()) : nameOf(ladder_.last()));
  now_.troops.show(run.nowUseTroops), now_.round.show(run.nowRound);
  std::map<int, int64_t> owed = ladder_.owed();
  for (const auto& [kind, sum] : rewards_) sum->show(owed[kind]);
  const bool waits = ladder_.hasReward();
  rewardBox.setImageTexture(picture(waits ? "has_reward" : "not_reward"));
  rewardBox.setTouchable(waits);
}
