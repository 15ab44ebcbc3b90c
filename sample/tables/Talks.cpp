#include "sample/tables/Talks.h"

#include <set>

#include "sample/tables/World.h"

using enum Mood;
using World::left, World::right;

namespace {
// Each is told when its stage is fought for the first time, and has its id.
const World::Scene all[] = {
    {101,
     {{"刘备", left, grieved, "黄巾作乱，生灵涂炭。备欲安天下，只恨力有不逮。"},
      {"张飞", right, angry, "大丈夫不与国家出力，何故长叹！俺颇有家资，愿与你同举大事！"},
      {"关羽", left, calm, "关某愿同往。今日桃园之中，你我三人结为兄弟。"},
      {"刘备", left, glad, "不求同年同月同日生，只愿同年同月同日死！"}}},
    {201,
     {{"曹操", left, angry, "董贼废帝弑后，人神共愤！诸公随我西进洛阳！"},
      {"刘备", right, calm, "备虽兵微将寡，愿附骥尾。"},
      {"张飞", right, glad, "俺的丈八蛇矛，早想尝尝西凉兵的滋味！"}}},
    {203,
     {{"曹操", left, angry, "华雄连斩我军数将，何人敢再出战？"},
      {"关羽", right, angry, "关某愿往斩华雄头，献于帐下。"},
      {"曹操", left, glad, "壮哉！饮了这杯热酒再去。"},
      {"关羽", right, calm, "酒且斟下，某去便来。"}}},
    {301,
     {{"刘备", left, grieved, "诸侯各怀异心，讨贼之盟，竟成逐鹿之局。"},
      {"关羽", right, calm, "兄长勿忧。百姓归心之处，便是立足之地。"}}},
    {401,
     {{"曹操", left, calm, "吕布骁勇，却反复无常。养他如养虎，饱则噬人。"},
      {"刘备", right, calm, "明公不见丁建阳、董卓之事乎？"},
      {"曹操", left, glad, "哈哈哈，知我者玄德也！"}}},
    {501,
     {{"关羽", left, grieved, "身在曹营，心念兄长。今日立功，便是辞行之时。"},
      {"曹操", right, grieved, "云长忠义，天下无双。孤留不住，也舍不得。"},
      {"关羽", left, calm, "青山不改，他日相见，必有以报。"}}},
    {601,
     {{"刘备", left, glad, "水镜先生说：卧龙、凤雏，得一人可安天下。"},
      {"张飞", right, angry, "量一村夫，何必哥哥亲往！俺一条麻绳缚来便是！"},
      {"刘备", left, angry, "三弟休得无礼！求贤当以诚。"}}},
    {610,
     {{"刘备", left, grieved, "汉室倾颓，备不量力，欲伸大义于天下，愿先生赐教。"},
      {"诸葛亮", right, calm, "北让曹操占天时，南让孙权占地利，将军可占人和。"},
      {"刘备", left, glad, "先生一言，如拨云见日！"}}},
    {701,
     {{"关羽", left, calm, "我等皆出迎敌，军师却在何处？"},
      {"诸葛亮", right, calm, "坐守县城。剑印在此，违令者斩。"},
      {"诸葛亮", right, glad, "博望坡窄，草木正盛。将军且看今日之火。"}}},
    {705,
     {{"刘备", left, grieved, "百姓何辜，随我遭此大难……家小也失散了。"},
      {"赵云", right, angry, "云纵死乱军之中，也要寻回幼主！"}}},
    {801,
     {{"周瑜", left, calm, "曹操水陆并进，号称百万。先生何以教我？"},
      {"诸葛亮", right, glad, "三日之内，亮当为都督取箭十万。"},
      {"周瑜", left, angry, "军中无戏言！"}}},
    {808,
     {{"周瑜", left, grieved, "万事俱备，只欠东风。"},
      {"诸葛亮", right, glad, "都督勿忧。甲子之日，东风自起。"},
      {"黄盖", right, angry, "末将愿为先锋，以火船破曹！"}}},
    {901,
     {{"周瑜", left, angry, "我军血战换来的南郡，竟被孔明捡了便宜！"},
      {"诸葛亮", right, glad, "都督息怒。荆州诸郡，暂借安身而已。"}}},
    {1001,
     {{"刘备", left, grieved, "刘璋与备同宗，取之不义，备实不忍。"},
      {"诸葛亮", right, calm, "益州沃野千里，主公不取，必为他人所有。"},
      {"刘备", left, calm, "为天下百姓，只得如此。"}}},
    {1101,
     {{"诸葛亮", left, calm, "定军山乃汉中咽喉，非翼德不可破。"},
      {"黄忠", right, angry, "军师何故轻视老夫？我尚能开二石之弓！"},
      {"诸葛亮", left, glad, "老将军既然要去，亮在此静候捷报。"}}},
    {1201,
     {{"诸葛亮", left, grieved, "先帝创业未半，而中道崩殂。亮敢不竭尽驽钝！"},
      {"赵云", right, calm, "末将虽老，愿为先锋。"},
      {"诸葛亮", left, calm, "出师！兴复汉室，还于旧都！"}}},
};
}  // namespace

std::span<const World::Scene> World::scenes() { return all; }

std::vector<int> World::speakers() {
  std::set<int> ids;
  for (const Scene& scene : all)
    for (const Line& line : scene.lines) ids.insert(heroId(line.hero));
  return {ids.begin(), ids.end()};
}
