#include <algorithm>
#include <stdexcept>

#include "game/core/StringTool.h"
#include "game/tables/Adventures.h"
#include "game/tables/Campaign.h"
#include "game/tables/TypeCodes.h"
#include "sample/tables/Fill.h"
#include "sample/tables/World.h"

using StringTool::changeTxt;

namespace {
constexpr int firstHidden = 9001, hour = 3600;

// Stages off the campaign's road: each as hard as the chapter that it borrows its enemies from.
struct Hidden {
  int chapter;
  const char *name, *leader, *treasure, *talk;
};
constexpr Hidden hidden[] = {
    {1, "黄巾余寨", "管亥", "角弓", "林深处炊烟袅袅，竟是一座黄巾旧寨。"},
    {2, "山贼密道", "周仓", "札甲", "拨开藤蔓，石壁后露出一条密道，隐有刀兵之声。"},
    {3, "废弃烽燧", "公孙瓒", "乌骓", "残破的烽燧上忽然亮起火光，有人抢先占了此地。"},
    {4, "陷阵旧营", "高顺", "点钢枪", "营门半掩，七百铁甲列阵而立，主将冷眼相望。"},
    {6, "卧牛山", "廖化", "明光铠", "卧牛山上鼓声骤起，一彪人马拦住去路。"},
    {8, "江心水寨", "甘宁", "古锭刀", "江雾中铃声大作，锦帆船已将您团团围住。"},
    {10, "落凤坡", "张任", "养由基弓", "道路狭窄，林中寒光一闪，弓弦声四起。"},
    {12, "无名古墓", "左慈", "青龙偃月刀", "墓门自开，白雾里走出一位独目道人，含笑而立。"},
};

// Things that lie on the way; the finer ones are presented with these words.
constexpr struct {
  const char *item, *talk;
} treasures[] = {
    {"铜护符", "路边石缝里卡着一枚旧护符。"},
    {"行军铜鼎", "溪畔有人遗下一只铜鼎，尚有余温。"},
    {"双鱼佩", "您救起落水的孩童，其母以玉佩相谢。"},
    {"三略", "桥头老翁三试其诚，终于取出怀中书卷。"},
    {"锦帆金铃", "一位船家拦住您：主公当年放我一条生路，这串金铃，是当年江上兄弟们的信物，请务必收下！"},
    {"焦尾琴", "竹林深处琴声戛然而止。抚琴人叹道：知音既至，此琴也该有个好归宿了。"},
    {"和氏璧佩", "枯井中霞光隐现，您命人打捞，竟得一块温润无瑕的古玉，四周军士无不惊叹。"},
    {"指南车", "山中迷雾七日不散，一架木车自雾中缓缓驶来，车上木人的手，始终指向南方。"},
};

constexpr const char* tales[] = {
    "",
    "",
    "",
    "樵夫指路，省下半日行程。",
    "途经荒村，您命人分粮救济，百姓夹道相送。",
    "山崖上刻着<font color='#ffc900'>“苍天已死”</font>四字，已被风雨磨平。",
    "夜宿破庙，听老兵讲起当年虎牢关前旧事。",
    "偶遇商队，以皮货换得不少粮草。",
    "一群野马奔过山谷，众人驻足良久。",
    "渡口的老艄公执意不收船钱。",
};

int equipNamed(std::string_view name) {
  const auto found = std::ranges::find(World::equips(), name, &World::Equip::name);
  if (found == World::equips().end()) throw std::invalid_argument("no piece " + std::string(name));
  return World::equipId(*found);
}

void addHiddenStages() {
  std::vector<LevelRow> levels = levelData.rows();
  for (int i = 0; i < static_cast<int>(std::size(hidden)); ++i) {
    const Hidden& stage = hidden[i];
    LevelRow row = levelData.row(stage.chapter * 100 + 10);
    row.stepId = firstHidden + i, row.stepName = stage.name;
    row.isHide = 1, row.dayCnt = 1, row.actStr.clear();
    row.coin *= 2;
    row.res = changeTxt("head:head_{0}", World::heroId(stage.leader));
    row.passRewards = changeTxt("{2,{0},0,0},{10,{1},1,1},{10,{2},1,2}", row.coin, equipNamed(stage.treasure),
                                World::soulOf(World::heroId(stage.leader)));
    levels.push_back(row);
  }
  levelData.fill(std::move(levels));
}
}  // namespace

void tables::fillExploration() {
  addHiddenStages();
  std::vector<ExplorationInfo> events;
  const auto add = [&](int type, int id, int seconds, const char* talk) {
    events.push_back({static_cast<int>(events.size()) + 1, type, id, id ? 1 : 0, id ? 1 : 0, seconds, talk});
  };
  add(GoodsType::SECRETSTORE, 0, 4 * hour, "岩洞前挂起一盏灯笼，行脚商人掀开布帘，里头尽是稀罕物件。");
  for (int i = 0; i < static_cast<int>(std::size(hidden)); ++i)
    add(GoodsType::CUSTOMS, firstHidden + i, hidden[i].chapter > 6 ? hour : 2 * hour, hidden[i].talk);
  for (const auto& treasure : treasures) add(GoodsType::ITEM, equipNamed(treasure.item), 0, treasure.talk);
  for (const char* tale : tales) add(0, 0, 0, tale);
  explorationData.fill(std::move(events));
}
