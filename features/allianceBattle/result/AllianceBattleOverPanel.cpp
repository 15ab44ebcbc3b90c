/*
 * Shows the end of an alliance war and counts up what the player earns. The constructor builds the
 * fixed parts and three reward rows; open() then reads the outcome from the window's data, chooses
 * sound, title and text by it, and starts the rows. The amounts don't come with that data but are
 * worked out from the player's own record in the war's data manager.
 */
#include "features/allianceBattle/result/AllianceBattleOverPanel.h"

#include <cmath>

#include "features/allianceBattle/AllianceBattle.h"
#include "features/allianceBattle/AllianceBattleOverType.h"
#include "game/core/GameManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"
#include "game/window/names/AllianceWar.h"

// The panel, its ground, title and text exist before this body runs, as member initialisers come
// first. The three reward pointers are set only here, and showRewards() relies on them.
AllianceBattleOverPanel::AllianceBattleOverPanel()
    : BaseWindow({.close = false, .type = WindowType::NON, .w = size.x, .h = size.y}) {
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
  back.setName("close"), back.leadsBack = true;
  back.onClick = [this] { closeThis(); };
}

// Nothing of the war is left to go back to but its lobby.
void AllianceBattleOverPanel::onCloseHandler() {
  // Everything closes before the lobby opens; the other way round it would be closed with the
  // rest.
  WindowManager::closeAllWindows();
  WindowManager::openWindow(WindowName::ALLIANCE_BATTLE_PANEL);
}

// The number becomes a child of the panel and the constructor keeps its address, so the row has to
// stay there as long as the window does. It spans 282 to 416, inside the ground that ends at 422.
RollNumEffect& AllianceBattleOverPanel::addReward(int goodsType, float y) {
  panel_.add(UITools::createScale9Image("common/window/resources_bg_1", {.x = 246, .y = y, .w = 176, .h = 36}));
  panel_.add(UITools::createImage(GoodsType::getGoodsIconUrl(goodsType, SizeType::MEDIUM), {.x = 238, .y = y - 4}));
  RollNumEffect& number = panel_.add(make<RollNumEffect>(134.f, 36.f, "0", Style::body.middle().level().in(ColorUtils::ORANGE)));
  number.moveTo(282, y);
  return number;
}

void AllianceBattleOverPanel::open() {
  // Data that isn't a number counts as NONE, so the window can also open without any.
  const int type = openData().isNumber() ? openData().to<int>() : AllianceBattleOverType::NONE;
  GameSoundManager::getInstance().playTempSound(AllianceBattleOverType::isWon(type) ? SoundType::battle_win
                                                                                    : SoundType::battle_lose);
  UITools::setTexture(title_, AllianceBattleOverType::titleOf(type));
  // The pivot needs the size of the texture, so it follows setTexture(). Being in the middle, it
  // lets the title shrink towards its centre, which lies on the panel's upper edge.
  title_.setPivot(title_.width() / 2, title_.height() / 2);
  title_.moveTo(size.x / 2, 0);
  Tween::from(title_, 0.25, {.scale = 2, .alpha = 0}).ease(Ease::inQuad);  // like a seal
  text_.setText(AllianceBattleOverType::getOverTips(type));
  showRewards();
}

// Lower by half the title, which stands out above.
void AllianceBattleOverPanel::onResize() {
  // Zero until open() has set a texture. With a view 640 high and a title of 80, y is (640 - 460 +
  // 40) / 2 = 110: the title then begins at 70, and 70 are left below the panel too.
  const float above = title_.texture() ? title_.texture()->height() / 2 : 0;
  moveTo(std::trunc((GameManager::viewRect.w - size.x) / 2), std::trunc((GameManager::viewRect.h - size.y + above) / 2));
}

void AllianceBattleOverPanel::showRewards() {
  constexpr Milliseconds count = 1000;
  const auto& own = AllianceBattleFacade::proceedDataManager.myJoinRoleVo;
  // Without an own record all three rows roll to 0.
  const double credits = own ? own->credits : 0;
  const bool stayed = own && own->clan == GameManager::alliance.clan;  // his contribution is to the alliance he fought for
  contribution_->play({.from = 0, .to = stayed ? credits * 2 : 0, .time = count});
  coin_->play({.from = 0, .to = credits * 200, .time = count});
  // The level raises the jewels slowly: 50 credits give 50 at level 1, and 50 * 2.236 rounded
  // down, 111, at level 10.
  jewels_->play({.from = 0, .to = std::floor(credits * std::pow(GameManager::playerVo->level, 0.3495)), .time = count});
}
