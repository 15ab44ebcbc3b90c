#include "features/allianceBattle/result/AllianceBattleOverPanel.h"

#include <cmath>

#include "features/allianceBattle/AllianceBattle.h"
#include "features/allianceBattle/AllianceBattleOverType.h"
#include "game/core/GameManager.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/UITools.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

AllianceBattleOverPanel::AllianceBattleOverPanel()
    : BaseWindow({.close = false, .type = WindowType::NON, .w = size.x, .h = size.y}),
      title_((panel_.add(UITools::createImage("allianceBattleOver/bg")), panel_.add(UITools::createImage("")))),
      text_(panel_.add(UITools::createAutoTxt("", {.x = 50, .y = 70, .w = size.x - 100, .h = 130}, Style::body))) {
  text_.setLeading(5);
  Image& ornament = panel_.add(UITools::createImage("allianceBattleOver/bg_1"));
  ornament.moveTo((size.x - ornament.width()) / 2, size.y - ornament.height());
  Image& line = panel_.add(UITools::createImage("allianceBattleOver/line"));
  line.moveTo((size.x - line.width()) / 2, 204);
  panel_.add(UITools::createTxt("总共获得：", {.x = 50, .y = 216, .w = 180, .h = 40}, Style::title.in(ColorUtils::ORANGE)));
  contribution_ = &addReward(GoodsType::CONTRI, 222);
  coin_ = &addReward(GoodsType::COIN, 266);
  jewels_ = &addReward(GoodsType::JEWEL, 310);
  BitmapButton& back = panel_.add(UITools::createBitmapButton("allianceBattleOver/back"));
  back.placeAt((size.x - back.width()) / 2, 374);
  back.onClick = [] {
    WindowManager::closeAllWindows();
    WindowManager::openWindow(WindowName::ALLIANCE_BATTLE_PANEL);
  };
}

GameText& AllianceBattleOverPanel::addReward(int goodsType, float y) {
  panel_.add(UITools::createScale9Image("common/window/resources_bg_1", {.x = 246, .y = y, .w = 176, .h = 36}));
  panel_.add(UITools::createImage(GoodsType::getGoodsIconUrl(goodsType, SizeType::MEDIUM), {.x = 238, .y = y - 4}));
  GameText& number =
      panel_.add(UITools::createTxt("", {.x = 282, .y = y, .w = 134, .h = 36}, Style::body.middle().in(ColorUtils::ORANGE)));
  number.setVerticalAlign(Align::Middle);
  return number;
}

void AllianceBattleOverPanel::open() {
  const int type = openData().isNumber() ? openData().to<int>() : AllianceBattleOverType::NONE;
  UITools::setTexture(title_, AllianceBattleOverType::titleOf(type));
  title_.moveTo((size.x - title_.width()) / 2, -title_.height() / 2);
  panel_.setY(title_.height() / 2);  // a long phone has no room for more
  text_.setText(AllianceBattleOverType::getOverTips(type));
  const auto& own = AllianceBattleFacade::proceedDataManager.myJoinRoleVo;
  const uint64_t credits = own ? own->credits : 0;
  const bool stayed = own && own->clan == GameManager::alliance.clan;  // his contribution is to the alliance he fought for
  contribution_->setText(std::to_string(stayed ? credits * 2 : 0));
  coin_->setText(std::to_string(credits * 200));
  jewels_->setText(
      std::to_string(static_cast<uint64_t>(static_cast<double>(credits) * std::pow(GameManager::playerVo->level, 0.3495))));
}
