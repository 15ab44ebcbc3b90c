#include "features/boss/worldBoss/WorldBossResults.h"

#include "features/boss/worldBoss/WorldBoss.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"

namespace {
constexpr size_t shownGains = 3;
constexpr float rowHigh = 42, edge = 40, gainsX = 182;
}  // namespace

BossResultPanel::BossResultPanel(const char* atlas, float height)
    : BaseWindow({.close = false, .type = WindowType::NON, .w = frameW, .h = height}), atlas_(atlas), height_(height) {
  content().addAt(UITools::createScale9Image(atlas_ + "/window_bg", {.w = frameW, .h = height}), 0);
}

BossResultVo BossResultPanel::result() const {
  const auto* given = openData().as<BossResultVo>();
  return given ? *given : BossResultVo();
}

void BossResultPanel::show(const std::string& title) {
  const BossResultVo vo = result();
  body_.removeAll();
  const auto heading = UITools::createImage(atlas_ + "/" + title);
  heading->moveTo((frameW - heading->width()) / 2, -heading->height() / 2);
  body_.add(heading);

  const float gainsAt = height_ - 92 - rowHigh * shownGains;
  const auto words = UITools::createAutoTxt(vo.text, {.x = edge, .y = 48, .w = frameW - 2 * edge, .h = gainsAt - 56},
                                            Style::body.middle().level());
  words->setLeading(4);
  body_.add(words);
  const auto gained =
      UITools::createTxt("获得：", {.x = gainsX - 76, .y = gainsAt + 6, .w = 80, .h = 30}, Style::body.in(ColorUtils::YELLOW));
  gained->setVisible(!vo.gains.empty());
  body_.add(gained);
  for (size_t i = 0; i < std::min(shownGains, vo.gains.size()); ++i) {
    const RewardTuple& gain = vo.gains[i];
    const float y = gainsAt + rowHigh * static_cast<float>(i);
    body_.add(UITools::createImage("common/window/resources_bg_2", {.x = gainsX, .y = y}));
    body_.add(UITools::createImage(GoodsType::getGoodsIconUrl(static_cast<int>(gain.type), SizeType::MEDIUM),
                                   {.x = gainsX + 4, .y = y - 1}));
    const auto amount = UITools::createTxt("+" + std::to_string(gain.val1), {.x = gainsX + 46, .y = y, .w = 118, .h = 38},
                                           Style::body.middle().brush().level());
    body_.add(amount);
  }
}

void BossResultPanel::confirm() {
  const Callback<> confirmed = result().confirmed;
  WindowManager::closeWindow(windowName());
  confirmed();
}

ActivitySettlementPanel::ActivitySettlementPanel() : BossResultPanel("activitieSettlement", 410) {
  BitmapButton& sure = content().add(UITools::createBitmapButton("activitieSettlement/confirmBtn", {.x = 162, .y = 334}));
  sure.leadsBack = true;
  sure.onClick = [this] { confirm(); };
}

void ActivitySettlementPanel::open() {
  show(result().title == ActivitySettlementTitle::BOSS_BATTLE_END ? "bossBattleEndTitle" : "bossEndTitle");
}

WorldBossEndPanel::WorldBossEndPanel() : BossResultPanel("worldBossEnd", 440) {
  BitmapButton& ranking = content().add(UITools::createBitmapButton("worldBossEnd/rankingBtn", {.x = 70, .y = 364}));
  BitmapButton& sure = content().add(UITools::createBitmapButton("worldBossEnd/confirmBtn", {.x = 254, .y = 364}));
  sure.leadsBack = true;
  sure.onClick = [this] { confirm(); };
  ranking.onClick = [this] {
    confirm();
    WorldBossFacade::openRanking();
  };
}

void WorldBossEndPanel::open() {
  show(result().title == ActivitySettlementTitle::BOSS_LOSE_END ? "bossEndLoseTitle" : "bossEndWinTitle");
}
