#include "features/ladder/LadderInfoView.h"

#include "game/tables/TypeCodes.h"

namespace {
constexpr float edge = 20, rowHeight = 38;

std::string nameOf(int gate) { return "第 " + std::to_string(gate) + " 关"; }
}  // namespace

LadderNumber::LadderNumber(std::string_view picture, float numberX)
    : picture_(add(UITools::createImage(picture))),
      ground_(add(UITools::createScale9Image("common/window/input_bg", {.x = numberX, .w = 130, .h = 30}))),
      number_(add(make<RollNumEffect>(130.f, 30.f, "0", Style::body.middle().level().brush()))) {
  number_.moveTo(numberX, 0);
}

LadderInfoView::LadderInfoView(Ladder& ladder, std::string atlas)
    : rewardBox((add(UITools::createScale9Image("common/window/panel_frame_1", {.w = width, .h = height})),
                 add(UITools::createBitmapButton(atlas + "/not_reward", {.x = 206, .y = 360})))),
      ladder_(ladder),
      atlas_(std::move(atlas)),
      best_(addRecord("highestText", 16)),
      now_(addRecord("currect_step", 166)) {
  add(UITools::createImage(atlas_ + "/rewardText", {.x = edge, .y = 314}));
  float y = 350;
  for (const int kind : ladder_.counted()) {
    LadderNumber& sum = add(make<LadderNumber>(GoodsType::getGoodsIconUrl(kind), 44));
    sum.moveTo(edge, std::exchange(y, y + rowHeight));
    rewards_.emplace_back(kind, &sum);
  }
  rewardBox.setName("rewardBox");
  rewardBox.onClick = [this] {
    if (ladder_.takesOrders()) ladder_.collect(&rewardBox);
  };
}

LadderInfoView::Record LadderInfoView::addRecord(const char* heading, float y) {
  add(UITools::createImage(atlas_ + "/" + heading, {.x = edge, .y = y}));
  GameText& gate = add(UITools::createTxt("", {.x = 160, .y = y, .w = width - 160 - edge, .h = 34}, Style::title.end().brush()));
  const auto row = [&](const char* label, int index) -> LadderNumber& {
    LadderNumber& number = add(make<LadderNumber>(atlas_ + "/" + label, 150));
    number.moveTo(edge, y + 46 + rowHeight * static_cast<float>(index));
    return number;
  };
  LadderNumber &troops = row("troops_image", 0), &round = row("round_image", 1);
  return {gate, troops, round};
}

void LadderInfoView::update() {
  const U12200& run = ladder_.run();
  best_.gate.setText(nameOf(ladder_.best()));
  best_.troops.show(run.minTroops), best_.round.show(run.minRound);
  now_.gate.setText(nameOf(ladder_.last()));
  now_.troops.show(run.nowUseTroops), now_.round.show(run.nowRound);
  std::map<int, int64_t> owed = ladder_.owed();
  for (const auto& [kind, sum] : rewards_) sum->show(owed[kind]);
  const bool waits = ladder_.hasReward();
  rewardBox.setImageTexture(atlas_ + (waits ? "/has_reward" : "/not_reward"));
  rewardBox.setTouchable(waits);
}
