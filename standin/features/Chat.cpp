#include "standin/features/Chat.h"

#include "game/core/StringTool.h"
#include "game/protocol/Chat.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Alliances.h"
#include "standin/features/Bag.h"
#include "standin/features/People.h"
#include "standin/features/Quests.h"
#include "standin/features/Typed.h"
#include "standin/features/Voices.h"
#include "standin/features/War.h"

namespace standin {
namespace {
constexpr uint32_t world = 1, alliance = 2, allianceWar = 5, rumour = 10;
constexpr size_t mostShown = 200;  // items

constexpr const char* talk[] = {
    "有没有人一起打虎牢关？[可怜]",
    "刚抽到赵云！[呲牙]",
    "求个大佬带带新人",
    "粮草又不够了[哭]",
    "今天的奇货铺有吕布碎片",
    "谁家的桃园结义，算我一个！[鼓掌]",
    "这一关到底怎么过啊[抓狂]",
    "骑兵克刀兵，刀兵克弓兵",
    "睡了睡了，明天再战[困]",
    "主公们晚上好[微笑]",
    "许褚和典韦先练哪个？[疑问]",
    "昨晚又被人掠夺了[怒]",
    "主城升到二十级要多久？",
    "刷了一晚上精英关[汗]",
};

// Items that somebody has shown, the latest last. An alliance's board still names them the next day.
struct Shown {
  static constexpr const char* part = "shown";
  std::vector<U10107> pieces;
  uint32_t last = 0;
  void wire(auto& io) { io.list(pieces).u32(last); }
};

Refusal faultOf(Player& player, uint32_t channel) {
  if (channel == alliance) return clanOf(player) ? "" : "主公，请先加入联盟。";
  return channel == world || (channel == allianceWar && isAtWar(player)) ? "" : "主公，您不在联盟战中。";
}

void deliver(Player& lord, uint32_t channel, const std::string& text) {
  if (channel == alliance) return void(writeOnBoard(lord, text, false));
  channel == allianceWar ? sayAtWar(lord, text) : say(lord, text);
}

Refusal talkTo(Player& player, const P9901& ask) {
  if (const Refusal fault = faultOf(player, ask.channel)) return fault;
  if (ask.channel == alliance) return writeOnBoard(player, ask.msg, true);
  if (ask.msg.empty() || isTooLong(ask.msg, longestLine)) return tooLong;
  deliver(player, ask.channel, ask.msg);
  did(player, Deed::talk);
  return {};
}

Refusal speak(Player& player, const P9905& ask) {
  if (const Refusal fault = faultOf(player, ask.channel)) return fault;
  if (!isClip(player.realm, ask.msg)) return "语音上传失败";
  if (const Refusal poor = player.pay({{GoodsType::GOLD, 1}})) return poor;
  deliver(player, ask.channel, ask.msg);
  did(player, Deed::talk);
  return {};
}

void show(Player& lord, const Item& item, uint32_t channel = world) {
  Shown& shown = lord.realm.state<Shown>();
  if (shown.pieces.size() >= mostShown) shown.pieces.erase(shown.pieces.begin());
  shown.pieces.push_back({.showId = std::to_string(++shown.last),
                          .baseId = item.baseId,
                          .name = item.name.empty() ? kindOf(item).name : item.name,
                          .lev = item.lev,
                          .extLev = item.extLev,
                          .starLev = item.starLev,
                          .quality = item.quality,
                          .subTroop = item.subTroop,
                          .hpMax = item.hpMax,
                          .atk = item.atk,
                          .def = item.def,
                          .critpoint = item.critpoint,
                          .blockpoint = item.blockpoint,
                          .polishAttr = item.polishAttr});
  deliver(lord, channel, StringTool::changeTxt("{show,{0},{1}}", shown.last, item.baseId));
}

bool showOwn(Player& player, const P10106& ask) {
  if (faultOf(player, ask.channel) || ask.packageType < 1 || ask.packageType > 4) return false;
  const Item* item = player.state<Bag>().find(static_cast<Package>(ask.packageType), ask.id);
  if (item) show(player, *item, ask.channel);
  return item;
}

void describe(Player& player, const P10107& ask) {
  const auto& pieces = player.realm.state<Shown>().pieces;
  const auto found = std::ranges::find(pieces, ask.showId, &U10107::showId);
  if (found != pieces.end()) player.send(*found);
}

void live(Player& lord) {
  Realm& realm = lord.realm;
  if (!realm.roll(8)) setOnline(lord, !isOnline(lord));
  if (!isOnline(lord)) return;
  const std::vector<Item>& heroes = lord.state<Bag>().items(Package::heroes);
  const U10000& is = lord.record;
  if (!realm.roll(6)) say(lord, talk[realm.roll(std::size(talk))]);
  if (!realm.roll(30)) show(lord, heroes[realm.roll(static_cast<uint32_t>(heroes.size()))]);
  if (!realm.roll(30))
    spread(realm, StringTool::changeTxt("恭喜{role,#ffffff,{0},{1},{2},{3}}在商城招募到了{item,{4}}！", is.player.id,
                                        is.player.platform, is.player.srvId, is.name, heroes.back().baseId));
}

std::string order(Realm& realm, std::istream& words) {
  std::string name, text, word;
  words >> name;
  std::getline(words >> std::ws, text);
  Player& lord = lordNamed(realm, name);
  std::istringstream rest(text);
  int value = 0;
  rest >> word >> value;
  if (word == "shows") {
    show(lord, lord.state<Bag>().items(Package::heroes).back());
  } else {
    say(lord, word == "speaks" ? hummed(realm, std::max(3, value)) : text);
  }
  return name + " has said it";
}
}  // namespace

void say(Player& lord, const std::string& text) {
  const U9901 line{.channel = world,
                   .player = lord.record.player,
                   .name = lord.record.name,
                   .vipLev = static_cast<uint32_t>(lord.lord.vipLev),
                   .msg = text};
  for (const Player* player : lord.realm.playing()) player->send(line);
}

void spread(Realm& realm, const std::string& text) {
  for (const Player* player : realm.playing()) player->send(U9902{.channel = rumour, .msg = text});
}

void features::chat() {
  on<P9900>([](Player& player, const P9900& ask) {
    std::string answer = command(player.realm, ask.cmd);
    for (size_t at = answer.find(" | "); at != answer.npos; at = answer.find(" | ", at)) answer.replace(at, 3, ">");
    player.send(U9900{.msg = answer});
  });
  on<P9901>([](Player& player, const P9901& ask) {
    if (const Refusal refusal = talkTo(player, ask)) player.answer<U9903>(refusal);
  });
  on<P9905>([](Player& player, const P9905& ask) { player.answer<U9905>(speak(player, ask)); });
  on<P10106>([](Player& player, const P10106& ask) { player.send(U10106{.ret = showOwn(player, ask)}); });
  on<P10107>(describe);
  at(Moment::lives, live);
  command("say", "NAME TEXT|shows|speaks SECONDS: a lord, to the world", order);
  command("notice", "CHANNEL TEXT: 10 rumour, 11 announcement, 14 system", [](Player& player, std::istream& words) {
    U9902 notice;
    words >> notice.channel;
    std::getline(words >> std::ws, notice.msg);
    player.send(notice);
    return "told";
  });
  command("evening", "N: so many lines of others at once", [](Realm& realm, std::istream& words) {
    size_t lines = 0;
    words >> lines;
    const std::vector<Player*> all = realm.everybody();
    for (size_t i = 0; i < lines; ++i) say(*all[all.size() - 1 - i % 90], talk[i % std::size(talk)]);
    return std::to_string(lines) + " lines";
  });
}
}  // namespace standin
