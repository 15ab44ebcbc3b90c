#include "game/tables/TypeCodes.h"
#include "sample/tables/World.h"

namespace World {
namespace {
using namespace ItemType;
enum Quality { white = 1, green, blue, purple, orange };

constexpr Equip all[] = {
    {WEAPON, white, "短刀", "乡勇常用的短刀，聊胜于无。"},
    {WEAPON, white, "竹枪", "削竹为枪，只堪操练。"},
    {WEAPON, green, "环首刀", "汉军制式佩刀，刀环系红绸。"},
    {WEAPON, green, "铁脊矛", "铁脊木柄，军中长兵。"},
    {WEAPON, green, "角弓", "牛角为胎，开弓有力。"},
    {WEAPON, blue, "开山大斧", "斧重六十斤，劈山裂石。"},
    {WEAPON, blue, "点钢枪", "枪尖淬以精钢，寒光逼人。"},
    {WEAPON, blue, "宝雕弓", "雕花硬弓，箭出如流星。"},
    {WEAPON, purple, "古锭刀", "孙坚佩刀，刀身刻有古锭纹。", "孙策", "先父遗刃", "攻击提高10%"},
    {WEAPON, purple, "雌雄双股剑", "双剑合璧，攻守兼备。", "刘备", "双剑合璧", "攻击提高12%"},
    {WEAPON, purple, "铁戟", "双铁戟重八十斤，非猛士不能用。", "典韦", "古之恶来", "暴击提高12%"},
    {WEAPON, purple, "养由基弓", "楚国神射手遗下的强弓。", "黄忠", "神弓在手", "暴击提高12%"},
    {WEAPON, orange, "青龙偃月刀", "重八十二斤，又名冷艳锯，刀过之处血不沾刃。", "关羽", "冷艳锯", "攻击提高18%"},
    {WEAPON, orange, "丈八蛇矛", "镔铁点钢打造，矛尖蜿蜒如蛇。", "张飞", "燕人怒吼", "攻击提高18%"},
    {WEAPON, orange, "方天画戟", "戟上画龙，天下第一利器。", "吕布", "人中吕布", "攻击提高20%"},
    {WEAPON, orange, "倚天剑", "曹操所佩，锋利无匹，削铁如泥。", "曹操", "倚天镇威", "攻击提高15%"},
    {WEAPON, orange, "龙胆亮银枪", "枪身银白，舞动如瑞雪纷飞。", "赵云", "一身是胆", "格挡提高18%"},

    {ARMOR, white, "布衣", "粗布缝制，仅能蔽体。"},
    {ARMOR, white, "皮甲", "牛皮硝制的轻甲。"},
    {ARMOR, green, "札甲", "铁片串联，军中常备。"},
    {ARMOR, green, "藤甲", "油浸老藤编成，刀箭难入，唯惧火攻。"},
    {ARMOR, blue, "明光铠", "胸前护镜映日生辉。"},
    {ARMOR, blue, "两当铠", "前后两片，护胸护背。"},
    {ARMOR, purple, "锁子黄金甲", "金环相扣，轻便坚韧。", "马超", "锦马超", "穿戴锁子黄金甲时防御提高12%"},
    {ARMOR, purple, "八卦道袍", "绣有八卦之纹，趋吉避凶。", "诸葛亮", "运筹帷幄", "穿戴八卦道袍时防御提高12%"},
    {ARMOR, orange, "兽面吞头连环铠", "兽首吞肩，连环护体。", "吕布", "飞将雄姿", "穿戴兽面吞头连环铠时防御提高18%"},
    {ARMOR, orange, "白银狮子铠", "白银为甲，狮首为饰，一身正气。", "赵云", "白袍小将", "穿戴白银狮子铠时防御提高18%"},
    {ARMOR, orange, "玄武重铠", "玄铁铸就，据说曾受龟蛇之灵。", "曹仁", "铁壁之守", "穿戴玄武重铠时格挡提高18%"},

    {ARTS, green, "青玉佩", "温润青玉，佩之心静。"},
    {ARTS, green, "铜护符", "铜铸平安符，军中多有佩戴。"},
    {ARTS, blue, "狼牙坠", "塞外苍狼之牙，佩者勇悍。"},
    {ARTS, blue, "双鱼佩", "白玉双鱼，寓意吉庆有余。"},
    {ARTS, purple, "锦帆金铃", "铃声响处，江贼来也。", "甘宁", "锦帆铃响", "暴击提高12%"},
    {ARTS, purple, "凤尾步摇", "金丝凤尾，莲步轻摇。", "貂蝉", "闭月之容", "兵力提高12%"},
    {ARTS, orange, "和氏璧佩", "以和氏璧余料琢成，光彩夺目。", "孙权", "江东之主", "兵力提高15%"},
    {ARTS, orange, "夜明珠", "夜放毫光，照彻十步。", "小乔", "明珠生辉", "防御提高15%"},

    {BOOK, green, "六韬残卷", "太公兵法残篇，犹有可观。"},
    {BOOK, green, "司马法", "春秋治军之法。"},
    {BOOK, blue, "尉缭子", "论兵机、明赏罚之书。"},
    {BOOK, blue, "三略", "黄石公授张良之书。"},
    {BOOK, purple, "孟德新书", "曹操所著兵书十三篇。", "曹操", "新书注兵", "防御提高12%"},
    {BOOK, purple, "青囊书", "华佗毕生医术所聚。", "华佗", "青囊传世", "治疗提高15%"},
    {BOOK, orange, "孙子兵法", "兵者，国之大事。百世兵家之祖。", "周瑜", "兵圣之道", "策略伤害提高15%"},
    {BOOK, orange, "太平要术", "南华老仙所授天书，可呼风唤雨。", "张角", "呼风唤雨", "策略伤害提高18%"},

    {TREASURE, green, "行军铜鼎", "行军炊煮之器，亦可镇营。"},
    {TREASURE, green, "犀角号", "号声低沉，可传十里。"},
    {TREASURE, blue, "七星灯", "七盏明灯，应北斗之象。"},
    {TREASURE, blue, "虎符", "剖符为信，调兵遣将。"},
    {TREASURE, purple, "白羽扇", "羽扇轻摇，胸有成竹。", "诸葛亮", "羽扇纶巾", "策略伤害提高15%"},
    {TREASURE, purple, "焦尾琴", "蔡邕以焦桐所制，音色绝伦。", "蔡文姬", "焦尾遗音", "治疗提高15%"},
    {TREASURE, orange, "传国玉玺", "受命于天，既寿永昌。", "孙策", "得玺兴业", "兵力提高18%"},
    {TREASURE, orange, "指南车", "车上木人，恒指南方。", "马钧", "天下名巧", "攻击提高18%"},

    {RIDE, white, "驽马", "拉车的老马，脚力平平。"},
    {RIDE, green, "黄骠马", "毛色淡黄，性情温顺。"},
    {RIDE, green, "青鬃马", "青鬃黑尾，善走山路。"},
    {RIDE, blue, "乌骓", "通体乌黑，四蹄踏雪。"},
    {RIDE, blue, "大宛马", "西域良驹，日行五百里。"},
    {RIDE, purple, "绝影", "其行如风，影不能及。", "曹操", "绝影救主", "格挡提高12%"},
    {RIDE, purple, "爪黄飞电", "白身黄蹄，气势非凡。"},
    {RIDE, orange, "赤兔马", "浑身火炭般赤，日行千里，渡水登山如履平地。", "关羽", "千里单骑", "攻击提高15%"},
    {RIDE, orange, "的卢", "眼下有泪槽，一跃三丈过檀溪。", "刘备", "马跃檀溪", "格挡提高15%"},
    {RIDE, orange, "照夜玉狮子", "通体雪白，夜中犹见其光。", "赵云", "白马银枪", "攻击提高15%"},
};

constexpr int firstIds[] = {31000, 32000, 33000, 34000, 35000, 37000};  // of each type, from weapons on
}  // namespace

std::span<const Equip> equips() { return all; }

int equipId(const Equip& equip) {
  const Equip* first = &equip;
  while (first != all && first[-1].type == equip.type) --first;
  return firstIds[equip.type - WEAPON] + 10 * static_cast<int>(&equip - first);
}
}  // namespace World
