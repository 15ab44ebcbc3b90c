#include "game/protocol/Chat.h"

#include "game/core/StringTool.h"
#include "game/tables/Goods.h"
#include "standin/Features.h"
#include "standin/features/Alliances.h"
#include "standin/features/Bag.h"
#include "standin/features/People.h"
#include "standin/features/Voices.h"

namespace standin {
namespace {
constexpr uint32_t world = 1, alliance = 2, rumour = 10;
constexpr size_t longest = 100, mostShown = 200;       // bytes of GB2312; items
constexpr uint32_t talkEvery = 25, rumourEvery = 110;  // seconds

constexpr const char* talk[] = {
    "有没有人一起打虎牢关？[可怜]",
    "刚抽到赵云！[呲牙]",
    "求个大佬带带新人",
    "粮草又不够了[哭]",
    "今天的奇货铺有吕布碎片",
    "谁家的桃园结义，算我一个！[鼓掌]",
    "这一关到底怎么过啊[抓狂]",
    "骑兵克弓兵，弓兵克枪兵",
    "睡了睡了，明天再战[困]",
    "主公们晚上好[微笑]",
    "许褚和典韦先练哪个？[疑问]",
    "昨晚又被人掠夺了[怒]",
    "太守府升到二十级要多久？",
    "刷了一晚上精英关[汗]",
};

// Items that somebody has shown, the latest last.
struct Shown {
  static constexpr const char* part = "shown";
  struct Piece {
    std::string id;
    U10107 details;
  };
  std::vector<Piece> pieces;
  uint32_t last = 0;
};

// The same line to all who play on the speaker's server.
void say(Realm& realm, const Person& speaker, uint32_t channel, const std::string& text) {
  const U9901 line{.channel = channel, .player = speaker.player, .name = speaker.name, .vipLev = speaker.vipLev, .msg = text};
  for (const Player* player : realm.playing()) player->send(line);
}

Person asSpeaker(const Player& player) {
  return {.player = player.record.player, .name = player.record.name, .vipLev = static_cast<uint32_t>(player.lord.vipLev)};
}

Refusal faultOf(uint32_t channel, const std::string& text) {
  if (channel == 2) return "主公，请先加入联盟。";
  if (channel != world) return "主公，您不在联盟战中。";
  if (text.empty() || StringTool::getStringBytesLength(text) / 2 > longest / 2) return "主公，您输入的字数超过上限，请重新尝试！";
  return {};
}

void talkTo(Player& player, const P9901& ask) {
  if (ask.channel == alliance) {
    if (const Refusal fault = writeOnBoard(player, ask.msg, true)) player.answer<U9903>(fault);
    return;
  }
  if (const Refusal fault = faultOf(ask.channel, ask.msg)) return player.answer<U9903>(fault);
  say(player.realm, asSpeaker(player), ask.channel, ask.msg);
}

Refusal speak(Player& player, const P9905& ask) {
  if (const Refusal fault = faultOf(ask.channel, "…")) return fault;
  if (!isClip(player.realm, ask.msg)) return "语音上传失败";
  if (const Refusal poor = player.pay({{1, 1}})) return poor;
  say(player.realm, asSpeaker(player), ask.channel, ask.msg);
  return {};
}

std::string put(Realm& realm, U10107 details) {
  Shown& shown = realm.state<Shown>();
  if (shown.pieces.size() >= mostShown) shown.pieces.erase(shown.pieces.begin());
  details.showId = std::to_string(++shown.last);
  shown.pieces.push_back({details.showId, details});
  return StringTool::changeTxt("{show,{0},{1}}", details.showId, details.baseId);
}

bool show(Player& player, const P10106& ask) {
  if (ask.channel != world || ask.packageType < 1 || ask.packageType > 4) return false;
  const Item* item = player.state<Bag>().find(static_cast<Package>(ask.packageType), ask.id);
  if (!item) return false;
  const U10107 details{.baseId = item->baseId,
                       .name = item->name.empty() ? kindOf(*item).name : item->name,
                       .lev = item->lev,
                       .extLev = item->extLev,
                       .starLev = item->starLev,
                       .quality = item->quality,
                       .subTroop = item->subTroop,
                       .hpMax = item->hpMax,
                       .atk = item->atk,
                       .def = item->def,
                       .critpoint = item->critpoint,
                       .blockpoint = item->blockpoint,
                       .polishAttr = item->polishAttr};
  say(player.realm, asSpeaker(player), world, put(player.realm, details));
  return true;
}

void describe(Player& player, const P10107& ask) {
  const auto& pieces = player.realm.state<Shown>().pieces;
  const auto found = std::ranges::find(pieces, ask.showId, &Shown::Piece::id);
  if (found != pieces.end()) player.send(found->details);
}

std::vector<Person> talkers(const Player& listener) {
  std::vector<Person> all = people(listener);
  std::erase_if(all, [](const Person& person) { return person.real || !person.online; });
  return all;
}

// The town is never quite still.
void second(Player& player) {
  const uint32_t now = player.realm.now().seconds;
  const auto all = talkers(player);
  if (all.empty() || player.record.name.empty()) return;
  const Person& one = all[now / talkEvery % all.size()];
  if (now % talkEvery == 0)
    player.send(U9901{.channel = world,
                      .player = one.player,
                      .name = one.name,
                      .vipLev = one.vipLev,
                      .msg = talk[now / talkEvery % std::size(talk)]});
  if (now % rumourEvery == 7)
    player.send(
        U9902{.channel = rumour,
              .msg = StringTool::changeTxt("恭喜{role,#ffffff,{0},{1},{2},{3}}在点将台招募到了{item,{4}}！", one.player.id,
                                           one.player.platform, one.player.srvId, one.name, 10001 + now / rumourEvery % 8)});
}

std::string order(Player& player, std::istream& words) {
  std::string name, text;
  words >> name;
  std::getline(words >> std::ws, text);
  const auto all = people(player);
  const auto who = std::ranges::find(all, name, &Person::name);
  if (who == all.end()) throw std::invalid_argument("there is no " + name);
  std::istringstream rest(text);
  std::string word;
  int value = 0;
  rest >> word >> value;
  if (word == "shows") {
    const BaseGoodsItem* kind = goodsData.find(value);
    if (!kind) throw std::invalid_argument("no such item");
    text = put(player.realm, {.baseId = static_cast<uint32_t>(value),
                              .name = kind->name,
                              .lev = 30,
                              .starLev = 2,
                              .hpMax = 5200,
                              .atk = 1300,
                              .def = 800});
  } else if (word == "speaks") {
    text = hummed(player.realm, std::max(3, value));
  }
  say(player.realm, *who, world, text);
  return name + ": " + text;
}
}  // namespace

void features::chat() {
  on<P9901>(talkTo);
  on<P9905>([](Player& player, const P9905& ask) { player.answer<U9905>(speak(player, ask)); });
  on<P9900>([](Player& player, const P9900& ask) {
    std::string answer = command(player.realm, ask.cmd);
    for (size_t at = answer.find(" | "); at != answer.npos; at = answer.find(" | ", at)) answer.replace(at, 3, ">");
    player.send(U9900{.msg = answer});
  });
  on<P10106>([](Player& player, const P10106& ask) { player.send(U10106{.ret = show(player, ask)}); });
  on<P10107>(describe);
  at(Moment::second, second);
  command("say", "NAME TEXT|shows ITEM|speaks SECONDS: another lord, to the world", order);
  command("notice", "CHANNEL TEXT: 10 rumour, 11 announcement, 14 system", [](Player& player, std::istream& words) {
    U9902 notice;
    words >> notice.channel;
    std::getline(words >> std::ws, notice.msg);
    player.send(notice);
    return "told";
  });
  command("evening", "N: so many lines of others at once", [](Player& player, std::istream& words) {
    int lines = 0;
    words >> lines;
    const auto all = talkers(player);
    for (int i = 0; i < lines && !all.empty(); ++i)
      say(player.realm, all[static_cast<size_t>(i) % all.size()], world, talk[static_cast<size_t>(i) % std::size(talk)]);
    return std::to_string(lines) + " lines";
  });
}
}  // namespace standin
