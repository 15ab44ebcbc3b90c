/*
 * Holds the shared player messages as compile-time constants, grouped by prefix, and does no
 * formatting itself. Callers put the values in by the numbers in the braces, so a changed text
 * must keep the same numbers with the same meaning.
 */
#pragma once

// Texts for the player that several features show. Where values belong stands {0}, {1}…; such a text has the name of its first
// piece. What only one feature says is written where it says it.
namespace MessageUtils {
inline constexpr const char* CLIENT_TOOLS_1 = "您的钻石不足";
inline constexpr const char* CLIENT_TOOLS_2 = "您的白银不足";
inline constexpr const char* CLIENT_TOOLS_3 = "主公，当前需要白银已超过当前仓库上限，是否前往升级仓库？";
inline constexpr const char* CLIENT_TOOLS_4 = "您的粮草不足";
inline constexpr const char* CLIENT_TOOLS_5 = "您的点将令不足";
inline constexpr const char* CLIENT_TOOLS_6 = "您的功勋不足";
inline constexpr const char* CLIENT_TOOLS_7 = "您的联盟物资不足";
inline constexpr const char* CLIENT_TOOLS_8 = "钻石不足，您想获得更多钻石吗？";
inline constexpr const char* CLIENT_TOOLS_9 = "点击充值";
inline constexpr const char* CLIENT_TOOLS_10 = "要购买所缺的{0}白银吗？";
// {0} is the silver that fills the store to its limit, whereas in CLIENT_TOOLS_10 it is only the
// amount lacking.
inline constexpr const char* CLIENT_TOOLS_12 = "购买{0}白银补满白银库存";
inline constexpr const char* CLIENT_TOOLS_14 = "购买金额超过上限, 请升级银库";
inline constexpr const char* CLIENT_TOOLS_15 = "粮草不足，当前已达每日购买次数上限,是否升级VIP等级提高购买次数上限";
// {0} takes what is being collected, not an amount.
inline constexpr const char* CLIENT_TOOLS_16 = "领取后{0}将超出仓库上限，是否确定领取？";
// In order: the price in diamonds, the food bought, which purchase of today this is, and how many
// the VIP level allows per day.
inline constexpr const char* CLIENT_TOOLS_17 =
    "粮草不足，确定花费{0}钻石立即购买{1}粮草吗？这是今日第{2}次购买，当前VIP每日可购买次数为{3}次。";

inline constexpr const char* CREATE_ROLE_1 = "游戏名字不能为空";
inline constexpr const char* CREATE_ROLE_2 = "主公，您输入的字数超过上限，请重新尝试！";
inline constexpr const char* CREATE_ROLE_3 = "主公，您输入的文字含有非法字符哦";

inline constexpr const char* SYSTEM_OPEN_1 = "主城等级达到{0}级开放";

inline constexpr const char* LOGIN_1 = "名字或密码不能为空";
inline constexpr const char* LOGIN_2 = "名字只能输入字母或者数字";
// LOGIN_3 to LOGIN_6 spell out their limits: 4 to 50 for a name, 6 to 50 for a password. The
// numbers are plain text, so they don't follow a check that changes.
inline constexpr const char* LOGIN_3 = "名字长度少于4位，请重新尝试";
inline constexpr const char* LOGIN_4 = "名字长度超过50位，请重新尝试";
inline constexpr const char* LOGIN_5 = "密码长度少于6位，请重新尝试";
inline constexpr const char* LOGIN_6 = "密码长度超过50位，请重新尝试";
inline constexpr const char* LOGIN_7 = "登录失败，请检查您的网络是否正常连接";
inline constexpr const char* LOGIN_8 = "请稍候，正在加载平台信息！！！";
inline constexpr const char* LOGIN_9 = "密码不一致";

inline constexpr const char* TIPS_1 = "此关卡尚未开启";
inline constexpr const char* TIPS_2 = "您已经把物品展示到世界频道";
inline constexpr const char* TIPS_3 = "请先加入联盟";
inline constexpr const char* TIPS_4 = "您已经把物品展示到联盟频道";
}  // namespace MessageUtils
