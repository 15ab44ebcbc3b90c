/*
 * Builds random names by cutting characters out of long UTF-8 strings. A surname comes first, from
 * the single or the two-character list, then one or two given characters from the list of the
 * wanted sex. The strings have no separators, so every cut relies on a fixed number of bytes per
 * entry.
 */
#include "game/tables/PlayerNameData.h"

#include <string_view>

#include "runtime/core/Random.h"

namespace {
constexpr std::string_view surnames =
    "赵钱孙李周吴郑王冯陈褚卫蒋沈韩杨朱秦尤许何吕施张孔曹严华金魏陶姜戚谢邹荀典水窦章"
    "云苏潘葛甘范彭郎鲁韦昌马苗凤花方俞任袁柳刘鲍史唐费廉岑薛雷贺倪汤滕殷罗毕郝关安常"
    "乐于时傅皮沮齐康伍余元卜顾孟平黄和穆萧尹姚邵陆汪祁毛禹狄米贝明臧计伏成戴谈宋茅庞"
    "熊纪舒屈项祝董梁杜阮蓝闵席季麻强贾路娄危江童颜郭梅盛林刁钟徐邱骆高夏蔡田樊胡凌霍"
    "虞万支";
// The pair that stands twice is drawn twice as often as the others here.
constexpr std::string_view longSurnames =  // two characters each
    "诸葛司马夏侯皇甫欧阳上官东方尉迟公孙令狐慕容宇文长孙轩辕独孤南宫西门端木百里呼延"
    "东郭司徒司空太史淳于钟离闻人公羊濮阳澹台申屠拓跋赫连鲜于诸葛";  // 诸葛 twice
constexpr std::string_view male =
    "文伟刚勇毅华俊峰强明军健世玉广志兴云山波贵晓福生龙清元全国雨胜学才林发武新思利彬"
    "富青顺子杰安涛昌成宁康翰天乐达岩中平茂进坚和彪博先欣敬震振然壮群豪怡心邦承嘉绍功"
    "厚佳磊民友瑞裕哲超祥浩亮政吉谦亨奇庆固之轮雅朗伯宏静言朋斌慧梁栋维敏启克伦颖旭鹏"
    "士聪建家致灵树炎德秀行时泰美盛雄琛善钧冠策良腾榕风真弘峻嵩诚岳峦崇信巍巅屹义峥嵘"
    "岱仁岐崧峤钊礼钦钢铁智铭锋锐书锦镇铠琴钟鑫鉴画锡镛铎诗钰铮烈韵焰煜炜音烨炯焕歌煌"
    "煊熙月燃耀曜星昊昂昆辰昶晋晖阳晟晏晔光景暄暠辉曙旻昱灿昕旷凯晨凡凛冲曦决冶准晴力"
    "励劲朝勋勤勉夏劭勖匡秋卓卫厉江原双叔河仲季孟湖圣圭坤海垣城培泉基堂堃溪墨壹夫涵夷"
    "奋奔润奕威孔泽孝宇守霜宗定宙雪宜宣宪冰宾密寅凌寒寿尊松尚尧展竹岗川州枫巨帅帆桐干"
    "年幸柏庄序应庚杉庭廉廷柳延开异梓弈张弛楠彦彤彰若征律徐希循微徽悦忠怀恩意恭悟悌念"
    "惟惠慎忆慕慨懿恒战戎扬永抒拓挥久捷揆掌远搏摩操航攀放效飞敖敦斐翔斗斯方凤施旋日鸣"
    "旺易昭鹤显普曾鸿朔望期羽权极柱翎标格桓素桥检森朴楚榜模纯横正步洁殿毓毕白汉汝池丹"
    "沅沐沛碧沧泓洋金洛津洪宝洲浚浦琳涌渊温瑾湛源溢瑜滔滨漠璞潜潮澄珺澎澜激琪濂瀚瀛琦"
    "灏焱照瑛牧犀狄";
constexpr std::string_view female =
    "文娟华英明巧玉娜云淑晓珠清翠雨芝林萍思红青娥安玲宁芬乐芳平燕和彩欣春然菊怡兰嘉梅"
    "佳莲瑞爱祥霞吉香庆莺雅媛静艳慧琼敏珍颖贞聪莉灵桂秀娣美叶善璧良璐真娅诚晶信妍义茜"
    "仁珊礼莎智黛书倩琴婷画姣诗婉韵娴音露歌瑶月婵星雁辰蓓阳纨光仪辉荷灿蓉晨眉曦君晴蕊"
    "朝薇夏菁秋梦江岚河苑湖婕海馨泉瑗溪琰涵融润园泽艺霜咏雪卿冰爽凌琬松茗竹飘枫育桐滢"
    "柏馥杉筠柳柔梓霭楠凝若欢希霄悦芸意菲念伊忆亚恒姬永舒久影远荔航枝飞丽翔娇凤娉鸣娆"
    "鹤嫣鸿嫦羽嫱翎姝素姗朴姿纯娓洁娈白婧丹媚碧妙金妤宝妮琳妩瑾姮瑜绮璞绣珺绢琪绫琦绡"
    "瑛";

// A character of another UTF-8 length in a list would shift all cuts behind it and yield broken
// text.
constexpr size_t character = 3;  // bytes, for all of these

std::string draw(std::string_view list, size_t entry = character) {
  // The index counts entries, and multiplying by the entry size keeps the cut on a boundary: index
  // 2 with 6-byte entries copies bytes 12 to 17.
  return std::string(list.substr(Random::below(static_cast<int>(list.size() / entry)) * entry, entry));
}

std::string surname() {
  // Both lists are counted in surnames, not bytes, so each list is chosen in proportion to how
  // many entries it has.
  constexpr size_t single = surnames.size() / character, all = single + longSurnames.size() / (2 * character);
  const bool isSingle = Random::below(all) < static_cast<int>(single);
  return isSingle ? draw(surnames) : draw(longSurnames, 2 * character);
}
}  // namespace

std::string PlayerNameData::getRandomName(bool isMan) {
  const std::string_view given = isMan ? male : female;
  std::string name = surname();
  const int length = Random::unit() < 0.6 ? 1 : 2;
  // The draws are independent, so a name can have the same character twice.
  for (int i = 0; i < length; ++i) name += draw(given);
  return name;
}

std::string PlayerNameData::getRandomName2() { return getRandomName(Random::below(2) == 1); }
