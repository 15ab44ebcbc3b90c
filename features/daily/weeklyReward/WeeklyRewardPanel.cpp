#include "features/daily/weeklyReward/WeeklyRewardPanel.h"

#include "game/effects/ParticleType.h"

void WeeklyRewardRender::update() {
  const auto& day = data<WeeklyRewardVo>();
  UITools::setTexture(day_, "weeklyReward/num_" + std::to_string(day.date + 1));
  rewards_.show(day.rewardArr);
  show(day.isGet ? Claim::Taken : day.isSign ? Claim::Ready : Claim::Far);
  WeeklyRewardFacade::request.mark(button(), {.day = day.day});
}

WeeklyRewardPanel::WeeklyRewardPanel() : BaseWindow({.close = true, .w = 775, .h = 600}) {
  setTitleImage("weeklyReward/title_weekly");
  ui_.excellentButton.setName("draw_1"), ui_.legendButton.setName("draw_2");
  ui_.excellentButton.onClick = [this] { WeeklyRewardFacade::draw(WeeklyRewardFacade::PICKED, &ui_.excellentButton); };
  ui_.legendButton.onClick = [this] { WeeklyRewardFacade::draw(WeeklyRewardFacade::GOD, &ui_.legendButton); };
  hearWhileShown(WeeklyRewardMsg::WEEKLY_REWARD_LOADED, {this, &WeeklyRewardPanel::showData});
}

void WeeklyRewardPanel::open() {
  if (WeeklyRewardFacade::dataManager.weeklyData.empty()) App::socket.send(P11205());
  showData();
  glow_ = make<ParticleEffectNew>(ParticleType::WEEKLY_20053);
  glow_->moveTo(mw() / 2, mh() - 20);
  glow_->setTouchable(false);
  content().add(glow_);
  for (BitmapButton* button : {&ui_.excellentButton, &ui_.legendButton}) content().add(Ref(button));  // above the light
  glow_->createParticle();
}

void WeeklyRewardPanel::showData() { ui_.days.setDataSource(WeeklyRewardFacade::dataManager.weeklyData); }

void WeeklyRewardPanel::clear() {
  if (glow_) glow_->dispose();
  glow_.reset();
}
