/*
 * Runs the treasury window, where the player gives silver or diamonds and draws his salary. The
 * two input fields are the sole store of the amounts: donation() reads them and set() writes them,
 * and the arrows go through both. Typing one amount clears the other. Opening zeroes the fields,
 * asks the server for the day's figures and draws what is already known; later messages redraw the
 * rest of the window through update(), which leaves the input alone.
 */
#include "features/alliance/storage/AllianceStoragePanel.h"

#include <cstdlib>

#include "features/alliance/Alliance.h"
#include "features/alliance/discuss/Discuss.h"
#include "game/core/GameManager.h"
#include "game/protocol/Building.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/TextUtils.h"

namespace {
// An empty field reads as 0. The length limits set in the constructor keep the value well within
// an int.
int number(const TextInput& input) { return std::atoi(input.text().c_str()); }
}  // namespace

AllianceStoragePanel::AllianceStoragePanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("allianceStorage/title_storage");
  ui_.purse.moveTo(40, 572);
  addLegend();
  // Just enough digits for the largest gifts, 1000000 and 10000. A larger number such as 9999999
  // can still be typed and is turned down by refusal().
  ui_.coin.amount.setMaxChars(7), ui_.gold.amount.setMaxChars(5);
  for (TextInput* input : {&ui_.coin.amount, &ui_.gold.amount}) {
    input->setRestrict("0-9");
    // Nobody has to type around the nought.
    input->onFocus = [input] {
      if (!number(*input)) input->setText("");
    };
    input->onBlur = [input] {
      if (!number(*input)) input->setText("0");
    };
  }
  ui_.coin.amount.onChange = [this] { typed(ui_.coin.amount, ui_.gold.amount); };
  ui_.gold.amount.onChange = [this] { typed(ui_.gold.amount, ui_.coin.amount); };
  // The amount that isn't named defaults to 0, so an arrow for silver also clears the diamonds,
  // and the other way round.
  ui_.coin.less.onClick = [this] { set({.coin = Donation::lowered(donation().coin, Donation::coinGap)}); };
  ui_.gold.less.onClick = [this] { set({.gold = Donation::lowered(donation().gold, Donation::goldGap)}); };
  // The last step is cut to the limit: 995000 goes to 1000000, not to 1005000.
  ui_.coin.more.onClick = [this] { set({.coin = Donation::raised(donation().coin, Donation::coinGap, Donation::mostCoin)}); };
  ui_.gold.more.onClick = [this] { set({.gold = Donation::raised(donation().gold, Donation::goldGap, Donation::mostGold)}); };
  ui_.exchange.onClick = [this] { AllianceStorageFacade::give(donation(), &ui_.exchange); };
  ui_.salary.onClick = [this] {
    if (!AllianceStorageFacade::dataManager.salaryGet) AllianceStorageFacade::drawSalary(&ui_.salary);
  };
  hearWhileShown(AllianceStorageMsg::ALLIANCE_STORAGE_LOADED, {this, &AllianceStoragePanel::update});
  hearWhileShown(AllianceMsg::ALLIANCE_ASSETS_UPDATE, {this, &AllianceStoragePanel::update});
  hearWhileShown(DiscussMsg::BUILD_UPDATE, {this, &AllianceStoragePanel::update});
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &AllianceStoragePanel::update});
  hearWhileShown(AllianceMsg::ALLIANCE_QUIT_SUCCESS, {this, &AllianceStoragePanel::closeThis});
}

// What a gift is worth.
void AllianceStoragePanel::addLegend() {
  // These rates repeat those in Donation as plain text: 10000 silver or 1 diamond for 1 supply and
  // 20 contribution. A change there must be made here too.
  const struct {
    float x;
    const char *icon, *words;
  } parts[] = {{338, "coin", "x10000 ="}, {456, "gold", "x1     ="}, {566, "contri", "x20    ="}, {676, "materials", "x1      "}};
  for (const auto& [x, icon, words] : parts) {
    ui_.at.add(UITools::createImage(std::string("common/goods/medium_") + icon, {.x = x, .y = 286, .scale = 0.8f}));
    ui_.at.add(UITools::createTxt(words, {.x = x + 36, .y = 290, .w = 86, .h = 26}, Style::note));
  }
}

void AllianceStoragePanel::open() {
  set({});
  App::socket.send(P10354());
  update();
}

void AllianceStoragePanel::update() {
  const Amount stock = GameManager::alliance.coin, most = AllianceStorageFacade::coinMax();
  ui_.purse.refresh();
  ui_.level.setText("建筑等级: " + std::to_string(AllianceStorageFacade::levelOf(AllianceBuildType::STORAGE)));
  ui_.stock.setText("库存: " + std::to_string(stock) + "/" + std::to_string(most));
  // The text gives the true stock, while the bar is capped: 1200 of 1000 fills it and doesn't
  // overrun.
  ui_.bar.set(std::min(stock, most), most);
  ui_.limit.setText(std::to_string(AllianceStorageFacade::dataManager.curVal) + "/" +
                    std::to_string(AllianceStorageFacade::contriMax()));
  showSalary();
}

void AllianceStoragePanel::showSalary() {
  ui_.rewards.show(AllianceStorageFacade::salary());
  const char* state = AllianceStorageFacade::dataManager.salaryGet ? "allianceStorage/btn_geted" : "allianceStorage/btn_get";
  ui_.salary.setImageTexture(state);
  ui_.salary.setName(state);
}

Donation AllianceStoragePanel::donation() const { return {number(ui_.coin.amount), number(ui_.gold.amount)}; }

void AllianceStoragePanel::set(const Donation& donation) {
  ui_.coin.amount.setText(std::to_string(donation.coin)), ui_.gold.amount.setText(std::to_string(donation.gold));
}

// He gives the one or the other; what he has typed stays as it is.
void AllianceStoragePanel::typed(const TextInput& edited, TextInput& other) {
  // Must come before the count. With 5 diamonds in place and 20000 silver typed, the diamonds go
  // to 0 and the count is 2; counted first, it would be 7.
  if (number(edited) && number(other)) other.setText("0");
  ui_.count.setHtml("可捐献 " + TextUtils::getColorHtml(ColorUtils::HTML_GREEN, std::to_string(donation().total())));
}
