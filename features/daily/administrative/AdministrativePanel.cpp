#include "features/daily/administrative/AdministrativePanel.h"

#include "game/core/GameManager.h"

void RankBadge::show(int prestige) {
  put(medal_, AdministrativeUtil::guanzhiType(prestige));
  put(digit_, AdministrativeUtil::guanzhiNum(prestige));
}

void RankBadge::put(Image& image, const std::string& name) {
  UITools::setTexture(image, "position/" + name);
  image.moveTo((side - image.width()) / 2, (side - image.height()) / 2);
}

AdministrativeItem::AdministrativeItem() {
  ui_.badge.setScale(0.7f);
  ui_.badge.moveTo(12, 8);
}

void AdministrativeItem::update() {
  const auto& rank = data<AdministrativeConfig>();
  ui_.badge.show(rank.medalDown);
  ui_.name.setText(rank.careerName);
  ui_.salary.show(rank.reward.list());
  ui_.need.setText("所需声望:" + std::to_string(rank.medalDown));
}

AdministrativePanel::AdministrativePanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("position/positionTitle");
  ui_.badge.moveTo(44, 70);
  ui_.gained.setTouchable(false);
  ui_.get.onClick = [this] { AdministrativeFacade::claim(&ui_.get); };
  hearWhileShown(AdministrativeMsg::CAREER_UPDATE, {this, &AdministrativePanel::onCareerUpdateHandler});
}

void AdministrativePanel::open() {
  const Amount prestige = GameManager::playerVo->cup;
  const AdministrativeConfig& rank = AdministrativeDataManager::career();
  ui_.badge.show(prestige);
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
