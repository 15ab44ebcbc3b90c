/*
 * Lists the stages where an item drops, one entry for each drop, in a view that scrolls when there
 * are many. An entry finds its stage and then the chapter for its label; a click on it runs goTo,
 * which leaves the tip and the scene for the match window. The back button only calls onBack,
 * which the owner sets.
 */
#include "game/tips/TipsQuickGetPanel.h"

#include "game/tables/Campaign.h"
#include "game/tips/TipsManager.h"
#include "game/tips/TipsPanel.h"
#include "game/ui/Message.h"
#include "game/ui/ScrollView.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Match.h"

namespace {
constexpr float panelWidth = TipsPanel::panelWidth, entryHeight = 75, entryGap = 8, mostEntries = 6;

void goTo(int32_t stageId) {
  // A stage that is not open yet gives a message and leaves the tip as it is.
  if (!TipsManager::isStageOpen(stageId)) return Message::show("此关卡尚未开启");
  TipsManager::closeTips();
  TipsManager::leaveScene();
  WindowManager::openWindow(WindowName::MATCH_VIEW, Value::List{stageId});
}

Ref<Sprite> entry(const GoodsDropVo& drop) {
  auto entry = make<Sprite>();
  BitmapButton& button = entry->add(UITools::createBitmapButton("common/tips/bg_TipsLabel", {.x = 20}));
  button.setName("tips_quickGet");
  const LevelRow* stage = levelData.find(drop.customsId);
  // Without a stage there is no chapter to look for. If either is missing, the entry stays as a
  // grey label whose button does nothing.
  const ChapterRow* chapter = stage ? chapterData.find(stage->chapterId, stage->type) : nullptr;
  if (chapter) {
    button.setLabel(chapter->chapterStr() + " : " + stage->stepName, 20, ColorUtils::WHITE);
    button.onClick = [id = stage->stepId] { goTo(id); };
  } else {
    button.setLabel("未知关卡", 20, ColorUtils::GREY);
  }
  if (const BaseGoodsItem* item = goodsData.find(drop.goodsBaseId)) {
    entry->add(UITools::createTxt("(" + item->name + ")", {.y = 45, .w = panelWidth, .h = 22},
                                  Style::note.middle().in(ColorUtils::getQualityColor(item->quality))));
  }
  return entry;
}
}  // namespace

TipsQuickGetPanel::TipsQuickGetPanel(const BaseGoodsItem& item) {
  Scale9Image& ground = add(UITools::createScale9Image("common/tips/bg_Tips", {.w = panelWidth}));
  add(UITools::createTxt("获取途径", {.y = 20, .w = panelWidth, .h = 30}, Style::name.middle().in(ColorUtils::YELLOW)));
  const auto drops = item.dropList();
  // The view grows with the drops up to six entries: 4 drops make it 300 high, 9 make it 450 and
  // the rest is scrolled to.
  const float shown = std::min(static_cast<float>(drops.size()), mostEntries);
  ScrollView& stages =
      add(UITools::createScroll({.y = 72, .w = panelWidth, .h = shown * entryHeight}, {.gap = entryGap, .stillIfFits = true}));
  for (const GoodsDropVo& drop : drops) stages.content().add(entry(drop));
  stages.stack();
  BitmapButton& back =
      add(UITools::createBitmapButton("common/tips/back", {.x = (panelWidth - 120) / 2, .y = stages.bounds().bottom() + 10}));
  back.setName("tips_BackBtn");
  back.onClick = [this] { onBack(); };
  ground.setHeight(back.bounds().bottom() + 12);
}
