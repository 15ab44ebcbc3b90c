/*
 * Shows the outcome of a ladder fight in two windows built on the same sheet: one with the gate's
 * rewards, one with words of regret. On opening, each stops the running sounds and plays its own.
 * The won one finds ladder and gate through the battle's u10510 header, and its button leads on to
 * the embattle window, while the lost one's simply goes back.
 */
#include "features/ladder/LadderResults.h"

#include "features/battle/BattleFacade.h"
#include "features/ladder/Ladder.h"
#include "game/sound/GameSoundManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/names/Contests.h"

namespace {
constexpr float frameW = 440;

void addSheet(Sprite& to, const std::string& atlas, float height, const char* title, const Ref<GameText>& words) {
  to.add(UITools::createScale9Image(atlas + "/window_bg", {.w = frameW, .h = height}));
  const auto heading = UITools::createImage(atlas + "/" + title);
  // Centred on the sheet, with half its height above the upper edge.
  heading->moveTo((frameW - heading->width()) / 2, -heading->height() / 2);
  to.add(heading);
  to.add(words);
  // Lies 92 above the lower edge: for a height of 333 that is y 241, just over the button at 256.
  to.add(UITools::createImage("common/window/line_1", {.x = 40, .y = height - 92, .w = frameW - 80}));
}

void sound(const std::string& name) {
  GameSoundManager::getInstance().stopAll();
  GameSoundManager::getInstance().playTempSound(name);
}
}  // namespace

ThroughWinPanel::ThroughWinPanel() : BaseWindow({.close = false, .type = WindowType::NON, .w = frameW, .h = 333}) {
  addSheet(content(), "throughWin", 333, "title_win",
           UITools::createTxt("恭喜闯关成功，此次闯关您获得以下奖励", {.x = 20, .y = 44, .w = frameW - 40, .h = 32},
                              Style::body.middle()));
  // The rewards became a child in their member initialiser, before the sheet was there; they are
  // added again to come after its background.
  content().add(Ref<RewardRow>(&rewards_));
  content().add(UITools::createTxt("（闯关结束后统一领取）", {.x = 30, .y = 214, .w = frameW - 60, .h = 26},
                                   Style::note.middle().in(ColorUtils::GREY)));
  BitmapButton& next = content().add(UITools::createBitmapButton("throughWin/continue_btn", {.x = 145, .y = 256}));
  next.leadsBack = true;
  next.onClick = [] {  // to the next gate
    // Has to be set before goBack(), so that going back ends at this window.
    BattleFacade::dataManager.backWindow = WindowName::THROUGH_EMBATTLE_PANEL;
    BattleUtils::goBack();
  };
}

void ThroughWinPanel::open() {
  sound(SoundType::battle_win);
  const U10510 header = BattleFacade::dataManager.u10510.value_or(U10510());
  // Any type but CLIMB_TOWER counts as THROUGH.
  const LadderKind kind = header.type == BattleType::CLIMB_TOWER ? LadderKind::CLIMBTOWER : LadderKind::THROUGH;
  const GateRow& gate = LadderFacade::of(kind).is.gates.row(static_cast<int>(header.levelId));
  rewards_.show(gate.rewardStr.list());
}

ThroughFailPanel::ThroughFailPanel() : BaseWindow({.close = false, .type = WindowType::NON, .w = frameW, .h = 330}) {
  const auto sorry = UITools::createAutoTxt("很遗憾，敌人太强大了，此次闯关没有成功。",
                                            {.x = 50, .y = 50, .w = frameW - 100, .h = 180}, Style::title.middle().level());
  addSheet(content(), "throughFail", 330, "title_lose", sorry);
  BitmapButton& back = content().add(UITools::createBitmapButton("throughFail/back_btn", {.x = 145, .y = 254}));
  back.leadsBack = true;
  back.onClick = &BattleUtils::goBack;
}

void ThroughFailPanel::open() { sound(SoundType::battle_lose); }
