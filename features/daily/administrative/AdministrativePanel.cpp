#include "features/daily/administrative/AdministrativePanel.h"

#include "game/core/GameManager.h"

AdministrativeItem::AdministrativeItem() {
  ui_.badge.setScale(0.7f);
  ui_.badge.moveTo(54, 50);
}

void AdministrativeItem::update() {
  const auto& rank = data<AdministrativeConfig>();
  ui_.badge.setHonor(rank.medalDown);
  ui_.name.setText(rank.careerName);
  ui_.salary.show(rank.reward.list());
  ui_.need.setText("所需声望:" + std::to_string(rank.medalDown));
}

AdministrativePanel::AdministrativePanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("position/positionTitle");
  ui_.badge.moveTo(104, 130);
  ui_.gained.setTouchable(false);
  ui_.get.onClick = [this] { AdministrativeFacade::claim(&ui_.get); };
  hearWhileShown(AdministrativeMsg::CAREER_UPDATE, {this, &AdministrativePanel::onCareerUpdateHandler});
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &AdministrativePanel::open});
}

void AdministrativePanel::open() {
  const Amount prestige = GameManager::playerVo->cup;
  const AdministrativeConfig& rank = AdministrativeDataManager::career();
  ui_.badge.setHonor(prestige);
  ui_.name.setText(rank.careerName);
  ui_.prestige.setText("当前声望: " + std::to_string(prestige));
  ui_.salary.show(rank.reward.list());
  const auto above = AdministrativeFacade::dataManager.getAdministrativeDataSource();
  ui_.ranks.setDataSource(above);
  onCareerUpdateHandler();
}

void AdministrativePanel::onCareerUpdateHandler() {
  const bool taken = AdministrativeFacade::dataManager.isTaken();
  ui_.get.setVisible(!taken);
  ui_.gained.setVisible(taken);
}
