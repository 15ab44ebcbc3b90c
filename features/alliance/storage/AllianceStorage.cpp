/*
 * Holds the rules of the alliance's treasury: what may be given, what it earns, and the salary. A
 * donation is first tested against the player's purse, then against the treasury's room and his
 * daily limit; if it passes, he is asked to confirm and the request goes out. The day's earnings
 * and the state of the salary come from a server message that overwrites the held values and is
 * announced on the bus.
 */
#include "features/alliance/storage/AllianceStorage.h"

#include "features/alliance/discuss/Discuss.h"
#include "features/alliance/storage/AllianceStoragePanel.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/ui/TextUtils.h"
#include "game/window/Alert.h"
#include "game/window/Request.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

namespace {
using Facade = AllianceStorageFacade;
// Bound to the manager's own object and not to a copy, so the checks below see the current purse
// and level.
const PlayerVo& player = GameManager::playerVo;
Request<P10355, U10355> gift;
Request<P10356, U10356> salaryRequest;

std::string amountRefusal(const Donation& is) {
  if (!is.coin && !is.gold) return "请选择捐赠数量";
  if (is.coin > Donation::mostCoin) return "一次捐赠白银不能大于100万";
  // The lower bounds hold just when the other amount is zero, because a gift of diamonds has 0
  // silver, which must not count as too little.
  if (is.coin < Donation::coinGap && !is.gold) return "一次捐赠白银不能小于1万";
  if (player->coinNum < is.coin) return "您的白银不足";
  if (is.gold > Donation::mostGold) return "一次捐赠钻石不能大于1万";
  if (is.gold < Donation::goldGap && !is.coin) return "一次捐赠钻石不能小于10";
  if (player->goldNum < is.gold) return "您的钻石不足";
  return "";
}

Html question(const Donation& is) {
  const auto number = [](const char* colour, int value) { return TextUtils::getColorHtml(colour, std::to_string(value)); };
  return (is.coin ? "主公，您是否要捐赠白银" + number(ColorUtils::HTML_CYAN, is.coin)
                  : "主公，您是否要捐赠钻石" + number(ColorUtils::HTML_BLUE, is.gold)) +
         "，您将获得贡献" + number(ColorUtils::HTML_ORANGE, is.contribution()) + "，联盟将获得联盟物资" +
         number(ColorUtils::HTML_GREEN, is.total());
}
}  // namespace

// Reaching a limit exactly is allowed. A gift of 250000 silver makes 25 supplies and 500
// contribution: with 4500 earned of 5000 it passes, with 4501 it is refused.
std::string Donation::refusal() const {
  if (std::string wrong = amountRefusal(*this); !wrong.empty()) return wrong;
  const Amount stock = GameManager::alliance.coin, earned = Facade::dataManager.curVal;
  if (stock >= Facade::coinMax()) return "主公，联盟银库已满";
  if (stock + total() > Facade::coinMax()) return "主公，您本次捐献将超过银库上限，请减少数额后再尝试";
  if (earned >= Facade::contriMax()) return "主公，您今天的日获得贡献已满，请明天再捐";
  if (earned + contribution() > Facade::contriMax()) return "主公，您本次捐献将超过日获得贡献上限，请减少数额后再尝试";
  return "";
}

int Facade::levelOf(int building) {
  const DiscussBuildVo* is = DiscussFacade::dataManager.getBuildVo(building);
  return is ? is->lev : 0;
}
int Facade::coinMax() { return leagueVolume.row(AllianceBuildType::STORAGE, levelOf(AllianceBuildType::STORAGE)).limit; }
int Facade::contriMax() { return leagueDonate.row(player->level).limit; }
// Depends on the level of the meeting hall, not on that of the treasury.
std::vector<RewardTuple> Facade::salary() { return leagueSalary.row(levelOf(AllianceBuildType::DISCUSS)).salary.list(); }

void Facade::give(const Donation& donation, BitmapButton* button) {
  if (const std::string refusal = donation.refusal(); !refusal.empty()) return Message::show(refusal);
  constexpr uint32_t silver = 1, diamonds = 2;
  const P10355 ask{.type = donation.coin ? silver : diamonds,
                   .val = static_cast<uint32_t>(donation.coin ? donation.coin : donation.gold)};
  // The lambdas hold copies of the request and the donation, so the amount sent is the one he was
  // asked about, even if he edits the fields meanwhile. The button is held weakly, as the window
  // may be gone by then. goesBy works out the refusal anew at each call, against the stock and
  // purse of that moment.
  Alert::showMsg(question(donation),
                 {&dataManager, [ask, button = WeakRef<BitmapButton>(button)] { gift.send(ask, button.get()); }},
                 {.goesBy = [donation] { return std::pair(GameManager::alliance.clan, donation.refusal()); }});
}

void Facade::drawSalary(BitmapButton* button) {
  ClientTools::claim(salaryRequest, {}, button, salary(), [] { return GameManager::alliance.clan; });
}

void Facade::init() {
  App::socket.addCMD<U10354>([](const U10354& told) {
    dataManager.curVal = told.curVal, dataManager.salaryGet = told.ret != 0;
    App::gameBus.sendMsg(AllianceStorageMsg::ALLIANCE_STORAGE_LOADED);
  });
  WindowManager::bind<AllianceStoragePanel>(WindowName::ALLIANCE_STORAGE);
}
