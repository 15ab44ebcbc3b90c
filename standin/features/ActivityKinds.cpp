/*
 * Keeps a fixed table of activities, with their texts, their length and the reward tiers that some
 * of them have, and finds one by its subType. The table is built on the first call of
 * activityKinds() and only read after that, since both functions hand it out as const.
 * activityKind() searches that same table, so a pointer it returns stays good until the program
 * ends and must not be freed.
 */
#include "standin/features/ActivityKinds.h"

#include <algorithm>

#include "game/tables/Activity.h"

namespace standin {

// Both ratio kinds carry a single tier whose need stays 0 and whose desc holds groups of numbers
// instead of a sentence, so whoever reads desc has to tell these kinds from the others.
const std::vector<ActivityKind>& activityKinds() {
  using namespace ActivityType;
  // Fields that an entry leaves out keep the defaults of ActivityKind: DAILY_FIRST_CHARGE names
  // neither days nor rest and so gets 7 and 2. Named fields must stand in the order of their
  // declaration, or the table won't compile. Most tiers go by position instead: need, desc, gain,
  // gift, most. The 980 tier of SINGLE_CHARGE thus has an empty gift and 3 claims, while its 3280
  // tier leaves gain empty and fills gift. In FIGHT_RANK need is the last rank of a tier: ranks 4
  // to 10 share the one with 10.
  static const std::vector<ActivityKind> kinds{
      {.subType = SHOW,
       .group = OPENTYPE,
       .days = 20,
       .desc = "天下三分，群雄并起！<br/><br/>"
               "本服自开服之日起，凡入城的主公皆可在福利中领取每日签到奖励；好友相邀、礼包兑换、VIP豪礼，一样都不少。"
               "<br/><br/><font color='#ffdf8c'>一、</font>每日签到，月末还有神秘武将。<br/><font color='#ffdf8c'>二、</font>"
               "冲级有礼，等级越高奖励越厚。<br/><font color='#ffdf8c'>三、</font>“活动”里的幸运转盘，每日免费一次。"},
      {.subType = CHARGE_RATIO_FIRST,
       .group = OPENTYPE,
       .days = 9,
       .desc = "首次充值指定档位，即可获得等额返利钻石，每位主公限一次。",
       .tiers = {{.desc = "{300,300,100}, {980,980,100}, {1980,1980,100}, {3280,3280,100}, {6480,6480,100}"}}},
      {.subType = UPLEV,
       .group = OPENTYPE,
       .days = 12,
       .desc = "活动期间主公等级达到指定级别，即可领取冲级豪礼。",
       .tiers = {{5, "主公等级达到5级", "{2,5000,0,0},{3,5000,0,0}"},
                 {10, "主公等级达到10级", "{1,100,0,0},{2,10000,0,0},{8,5,0,0}"},
                 {20, "主公等级达到20级", "{1,200,0,0},{8,10,0,0},{10,15702,1,1}"},
                 {35, "主公等级达到35级", "{1,300,0,0},{12,10,0,0},{10,10021,1,1},{15,200,0,0}"},
                 {50, "主公等级达到50级", "{1,500,0,0},{8,20,0,0},{10,10010,1,1}"}}},
      {.subType = CHARGE_RATIO,
       .group = NORMALTYPE,
       .days = 5,
       .rest = 3,
       .desc = "活动期间充值指定档位，额外获得等额返利钻石，次数不限。",
       .tiers = {{.desc = "{300,300,100}, {980,980,100}, {1980,1980,100}, {3280,3280,100}, {6480,6480,100}"}}},
      {.subType = DAILY_FIRST_CHARGE,
       .group = NORMALTYPE,
       .desc = "活动期间，每日首次充值达到指定额度，即可领取对应奖励。",
       .tiers = {{60, "当日首充60钻石", "{2,10000,0,0},{3,10000,0,0}"},
                 {300, "当日首充300钻石", "{1,50,0,0},{8,5,0,0},{2,20000,0,0}"},
                 {980, "当日首充980钻石", "{1,200,0,0},{8,10,0,0},{10,15702,1,2}"}}},
      {.subType = SINGLE_CHARGE,
       .group = NORMALTYPE,
       .days = 4,
       .desc = "活动期间，单笔充值达到指定额度即可领取奖励，每档可多次领取。",
       .tiers = {{300, "单笔充值300钻石", "{8,5,0,0},{2,30000,0,0}", "", 3},
                 {980, "单笔充值980钻石", "{8,15,0,0},{12,5,0,0},{11,5,0,0}", "", 3},
                 {3280, "单笔充值3280钻石", "", "{10,10003,1,1},{10,10005,1,1},{10,31140,1,1},{1,1000,0,0},{10,37050,1,1}", 2}}},
      {.subType = TOTAL_CHARGE,
       .group = NORMALTYPE,
       .desc = "活动期间，累积充值达到指定额度，即可领取丰厚奖励。",
       .tiers = {{100, "累积充值100钻石", "{2,20000,0,0}"},
                 {1000, "累积充值1000钻石", "{8,10,0,0},{15,300,0,0}"},
                 {5000, "累积充值5000钻石", "{10,10012,1,1},{8,20,0,0},{12,20,0,0}"},
                 {20000, "累积充值20000钻石", "{10,10004,1,1},{10,31130,1,1},{8,50,0,0}"}}},
      {.subType = TOTAL_LOSS,
       .group = NORMALTYPE,
       .days = 6,
       .desc = "活动期间，累计消费钻石达到指定额度，即可领取奖励。",
       .tiers = {{50, "累计消费50钻石", "{3,20000,0,0}"},
                 {500, "累计消费500钻石", "{8,5,0,0},{11,5,0,0}"},
                 {3000, "累计消费3000钻石", "{10,10015,1,1},{8,15,0,0}"}}},
      {.subType = FIGHT_RANK,
       .group = NORMALTYPE,
       .days = 8,
       .desc = "活动结束时，按战力排行发放奖励。奖励将通过邮件送达。",
       .isMail = true,
       .tiers = {{1, "战力排行第1名", "{10,10001,1,1},{1,5000,0,0}"},
                 {3, "战力排行第2至3名", "{10,10006,1,1},{1,3000,0,0}"},
                 {10, "战力排行第4至10名", "{1,1000,0,0},{8,20,0,0}"},
                 {50, "战力排行第11至50名", "{1,300,0,0},{8,10,0,0}"}}},
      {.subType = ALLIANCE,
       .group = NORMALTYPE,
       .days = 8,
       .desc = "活动结束时，联盟等级排行靠前的联盟，盟主与成员都可获得礼包。",
       .isMail = true,
       .tiers = {{1, "联盟排行第1名", "{1,3000,0,0},{10,10002,1,1},{8,30,0,0}", "{1,800,0,0},{8,10,0,0},{2,50000,0,0}"},
                 {2, "联盟排行第2名", "{1,2000,0,0},{8,20,0,0}", "{1,500,0,0},{2,30000,0,0}"},
                 {3, "联盟排行第3名", "{1,1000,0,0},{8,15,0,0}", "{1,300,0,0},{2,20000,0,0}"}}},
      {.subType = SHOP_LIMIT_NUM, .group = NORMALTYPE, .days = 4, .desc = "数量有限，先到先得，售完即止！"},
      {.subType = SHOP_LIMIT_TIME, .group = NORMALTYPE, .days = 3, .desc = "限时特卖，过时不候！"},
      {.subType = TURNPLATE, .group = NORMALTYPE, .days = 10, .rest = 1, .desc = "每日可免费转动一次，十连更优惠，神将等你来！"},
  };
  return kinds;
}

// A linear search in which the first match wins, so a second entry with the same subType would not
// be found here. An unknown subType gives nullptr, which the caller has to check.
const ActivityKind* activityKind(uint32_t subType) {
  const auto found = std::ranges::find(activityKinds(), subType, &ActivityKind::subType);
  return found == activityKinds().end() ? nullptr : &*found;
}

}  // namespace standin
