/*
 * Lets the player tick pieces that nobody wears and smelt them together for silver and polishing
 * essence. The ticks are a set of ids in ForgingDataManager: the tick bar changes it, the cards
 * draw it, and this panel adds up its worth. refine() turns the set into a request and an alert,
 * and the request is sent only from the alert's callback.
 */
#include "features/forging/armoury/ForgingRefiningPanel.h"

#include <algorithm>

#include "features/forging/armoury/Armoury.h"
#include "features/heroes/smeltAlert/SmeltAlert.h"
#include "game/core/StringTool.h"
#include "game/protocol/Growth.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Forging.h"

namespace {
using namespace QualityType;
const std::vector qualities = {BLUE_QUALITY, PURPLE_QUALITY, ORANGE_QUALITY, 0};

// A reference to the one shared set, not a copy. It belongs to the static data manager and so
// outlives the panel and its tick bar.
std::set<int32_t>& chosenPieces() { return ForgingFacade::dataManager.needRefiningList; }
}  // namespace

void ForgingRefiningItem::update() {
  const ForgingEquipVo& entry = data<ForgingEquipVo>();
  show(entry, chosenPieces().contains(entry.id()));
  price_.setText(std::to_string(entry.sellPrice()));
}

ForgingRefiningPanel::ForgingRefiningPanel()
    : ticks_(add(make<TickBar>(equips_, &ForgingTickItem::piece, chosenPieces(), qualities, "装备"))) {
  ticks_.moveTo(20, 570);
  ticks_.onChange = [this] { bottomRefresh(); };
  refiningBtn_.onClick = [this] { refine(); };
}

// What is worth least comes first.
void ForgingRefiningPanel::panelRefresh() {
  // The filter is on by default and leaves out what a hero wears, so worn equipment cannot be
  // ticked here.
  ForgingDataManager::List equips = ForgingFacade::dataManager.getAllEquipList(ForgingEquipType::ALLEQUIP);
  std::ranges::reverse(equips);
  // Clearing also brings the total back to 0, through onChange and bottomRefresh(). It comes
  // before the new data so that the cards are drawn without ticks.
  ticks_.clear();
  equips_.setDataSource(equips);
}

void ForgingRefiningPanel::bottomRefresh() {
  int coin = 0;
  // Added up anew from the ids each time, so no running total can drift from the ticks: pieces
  // worth 300 and 450 give 750.
  for (const int32_t id : chosenPieces()) coin += ForgingFacade::dataManager.getForgingEquipVo(id).sellPrice();
  bottomTxt_.setText(StringTool::changeTxt("总计可获得 {0} 白银", coin));
}

void ForgingRefiningPanel::refine() {
  if (chosenPieces().empty()) return Message::show("请选择要炼化的装备");
  SmeltAlert yield{
      .extraIcon = "common/goods/medium_append",
      .note = StringTool::changeHtml("(只有<font color='{0}'>紫</font>、<font color='{1}'>橙</font>色装备炼化\n才能获得洗练精魂)",
                                     ColorUtils::HTML_PURPLE, ColorUtils::HTML_ORANGE)};
  P10117 request;
  for (const int32_t id : chosenPieces()) {
    const ForgingEquipVo entry = ForgingFacade::dataManager.getForgingEquipVo(id);
    // A ticked piece may have left the bag by now. It is skipped before anything is added, so that
    // the alert promises just what the request contains.
    if (!entry.equipVo) continue;
    request.EqmList1.push_back({static_cast<uint32_t>(id)});
    yield.coin += entry.sellPrice();
    yield.extra += entry.sellAppend();
    // One such piece is enough to have the question asked: nine blue ones and a purple one set it,
    // ten blue ones do not. The comparison relies on orange being numbered above purple.
    if (entry.equipVo->quality >= QualityType::PURPLE_QUALITY) yield.question = "当前选择的有紫色橙色装备,是否炼化";
  }
  // The request is captured by value, so ticks that change while the alert is open do not alter
  // what is sent. The button is held weakly because the panel may be gone by then, and the
  // callback is tied to the data manager, which is not.
  yield.callback = {&ForgingFacade::dataManager,
                    [request, button = WeakRef<BitmapButton>(refiningBtn_)] { ArmouryFacade::smelt(request, button.get()); }};
  WindowManager::openWindow(WindowName::FORGING_REFINING_ALERT_VIEW, yield);
}
