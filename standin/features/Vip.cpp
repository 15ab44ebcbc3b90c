#include "game/protocol/Vip.h"
#include "game/tables/Vip.h"
#include "standin/Features.h"

namespace standin {
namespace {

void tell(Player& player) {
  U11400 state;
  state.lev = player.lord.vipLev;
  player.send(state);
}
}  // namespace

void features::vip() {
  on<P11400>(tell);
  command("vip", "N: the VIP level", [](Player& player, std::istream& words) {
    int level = 0;
    if (!(words >> level)) throw std::invalid_argument("a level is needed");
    player.lord.vipLev = std::clamp(level, 0, vipData.vipMaxLevel());
    tell(player);
    bring(Moment::raised, player);
    return "VIP " + std::to_string(player.lord.vipLev);
  });
}
}  // namespace standin
