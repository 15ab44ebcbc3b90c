#include "features/boss/worldBoss/WorldBossHelpText.h"

#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "game/window/SystemOpen.h"

namespace {
constexpr const char* html =
    "<font color='#fdcb00'>活动背景</font><br>"
    "汉室衰微，内有权臣乱政，外有强敌叩关。天下群雄暂弃前嫌，结成联盟，共守大汉江山。<br><br>"
    "<font color='#fdcb00'>活动时间</font><br>"
    "每周一、三、五 <font color='#3eed24'>21:00-21:30</font><br>迎战董卓联军<br>"
    "每周二、四 <font color='#3eed24'>21:00-21:30</font><br>迎战南蛮势力<br><br>"
    "<font color='#fdcb00'>参与条件</font><br>"
    "主公等级达到{0}级，声望达到{1}<br><br>"
    "<font color='#fdcb00'>活动奖励</font><br>"
    "大量<font color='#bcf0ff'>{2}</font>、<font color='#ffa820'>{3}</font>、<font color='#ff8af5'>{4}</font>和"
    "<font color='#49f5ff'>{5}</font>。伤害前十名、单次伤害最高以及给予最后一击的主公另有重赏。";
}

Ref<GameText> worldBossHelpText(float width) {
  using GoodsType::getRewardName;
  const SystemOpenConfig& entry = systemOpen.row(SystemOpenType::WORLD_BOSS);
  const auto text = UITools::createAutoTxt(
      StringTool::changeHtml(html, entry.minLevel, entry.cup, getRewardName(GoodsType::COIN), getRewardName(GoodsType::FEAT),
                             getRewardName(GoodsType::GOLD), getRewardName(GoodsType::PSTONE)),
      {.w = width}, Style::note, Grow::Down);
  text->setLeading(3);
  return text;
}
