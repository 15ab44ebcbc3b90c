/*
 * Switches the window between its three pages. show() closes and removes the old page, makes the
 * new one when it is first wanted, and then refreshes it; a page asks for another through onGoTo.
 * UPDATE_PANEL redraws just the page in view, and the others catch up when they are shown next.
 */
#include "features/adventures/beauties/BronzeStageView.h"

#include "features/adventures/beauties/Beauties.h"
#include "features/adventures/beauties/BronzeStageBeautyPalacePanel.h"
#include "features/adventures/beauties/BronzeStageBeautyTrainPanel.h"
#include "features/adventures/beauties/BronzeStagePanel.h"

namespace {
Ref<BronzeStageContent> contentOf(BronzeStageContent::Type type) {
  switch (type) {
    case BronzeStageContent::PALACE: return make<BronzeStageBeautyPalacePanel>();
    case BronzeStageContent::TRAINING: return make<BronzeStageBeautyTrainPanel>();
    default: return make<BronzeStagePanel>();
  }
}
// Indexed by BronzeStageContent::Type, so the order must be TERRACE, PALACE, TRAINING.
constexpr const char* titles[] = {"bronzeStage/title/bronzeStage", "bronzeStage/title/beautyPalace",
                                  "bronzeStage/title/beautyTrain"};
}  // namespace

BronzeStageView::BronzeStageView() : BaseWindow({.close = true, .back = true}) {
  hearWhileShown(BronzeStageMsg::UPDATE_PANEL, {this, &BronzeStageView::update});
}

void BronzeStageView::open() {
  show(openData().isNumber() ? openData().to<BronzeStageContent::Type>() : BronzeStageContent::TERRACE);
}

void BronzeStageView::show(BronzeStageContent::Type type) {
  // Empty when the window is first opened, as no page has been made yet.
  if (contents_[shown_]) contents_[shown_]->closed(), contents_[shown_]->removeFromParent();
  shown_ = type;
  setTitleImage(titles[type]);
  backBtn()->setVisible(type != BronzeStageContent::TERRACE);
  if (!contents_[type]) {
    contents_[type] = contentOf(type);
    contents_[type]->onGoTo = [this](BronzeStageContent::Type next) { show(next); };
  }
  // Put in at the index of the back button, so that the button stays above the page.
  content().addAt(contents_[type], content().indexOf(*backBtn()));
  update();
}

void BronzeStageView::update() { contents_[shown_]->panelRefresh(); }

// Reaches the pages out of view as well, since made pages are kept.
void BronzeStageView::clear() {
  for (const auto& part : contents_)
    if (part) part->closed();
}
