/*
 * Lets a lord without a name choose one, together with a portrait. faultOf stops at the first
 * fault and returns its text, and an empty Refusal lets the record be written and Moment::entering
 * follow. The reply repeats what the record holds in either case, so a refused client sees what
 * still stands.
 */
#include "game/protocol/Player.h"
#include "game/tables/Words.h"
#include "standin/Features.h"
#include "standin/features/Typed.h"

namespace standin {
namespace {

// As in GB2312: a Chinese character takes two, any of ASCII one.
size_t width(const std::string& text) {
  size_t width = 0;
  // The first byte of a longer UTF-8 character counts two and its following bytes, 10xxxxxx,
  // nothing: "刘a" has four bytes and width 3.
  for (const unsigned char byte : text) width += byte < 0x80 ? 1 : (byte & 0xC0) != 0x80 ? 2 : 0;
  return width;
}

// The chat gives the game master's badge by the name.
bool claimsToRule(std::string name) {
  // Works on its own copy, so the name itself keeps its case. The letters count anywhere in it:
  // "Sigma" is refused too.
  std::ranges::transform(name, name.begin(), [](unsigned char c) { return std::toupper(c); });
  return name.find("GM") != name.npos;
}

bool isDecent(const std::string& name) {
  return canBeName(name) && std::ranges::none_of(stopwords.rows(), [&](const StopwordRow& row) {
           // Every name contains the empty string, so an empty row would forbid them all.
           return !row.word.empty() && name.find(row.word) != std::string::npos;
         });
}

Refusal faultOf(Player& player, const P10005& ask) {
  if (!player.record.name.empty()) return "主公已有名号";
  if (ask.portrait < 1 || ask.portrait > 2) return "请选择主公形象";
  if (ask.name.find_first_not_of(' ') == std::string::npos) return "游戏名字不能为空";
  if (width(ask.name) > 14) return "主公，您输入的字数超过上限，请重新尝试！";
  if (!isDecent(ask.name) || claimsToRule(ask.name)) return "主公，您输入的文字含有非法字符哦";
  const auto same = [&](const Player* other) {
    // Names must differ only within one srvId.
    return other->record.name == ask.name && other->record.player.srvId == player.record.player.srvId;
  };
  return std::ranges::any_of(player.realm.everybody(), same) ? "主公，该名字已被使用，请换一个吧！" : "";
}
}  // namespace

void features::naming() {
  on<P10005>([](Player& player, const P10005& ask) {
    const Refusal fault = faultOf(player, ask);
    U10005 reply;
    reply.msg = fault.text();
    reply.ret = !fault;
    if (!fault) {
      player.record.name = ask.name;
      player.record.portrait = ask.portrait;
      bring(Moment::entering, player);
    }
    reply.name = player.record.name;
    reply.portrait = player.record.portrait;
    player.send(reply);
  });
}
}  // namespace standin
