#include "features/adventures/tales/HeroStoryPanel.h"

#include <ranges>

#include "game/window/WindowManager.h"
#include "game/window/names/Adventures.h"

HeroStoryItem::HeroStoryItem() {
  showEffect = true;
  shade_.moveTo(6, 6);
  shade_.setAlpha(0.6f);
  tips_.setWrap(true);
}

void HeroStoryItem::update() {
  const auto& chapter = data<HeroStoryChapterVo>();
  const std::string number = std::to_string(chapter.type);
  UITools::setTexture(card_, "heroStory/icon_" + number);
  UITools::setTexture(title_, "heroStory/text_" + number);
  title_.moveTo((size.x - title_.width()) / 2, 300);
  open_.setVisible(chapter.isActive()), closed_.setVisible(!chapter.isActive());
  completed_.setText(std::to_string(chapter.completeNum()) + "/" + std::to_string(chapter.totalNum()));
  tips_.setText(chapter.noneTips());
}

HeroStoryPanel::HeroStoryPanel() : BaseWindow({.close = true}) {
  setTitleImage("heroStory/title");
  ui_.chapters.onTap = [](const HeroStoryChapterVo& chapter) {
    if (!chapter.isActive()) return Message::show("主公 ，当前篇章还没达到开启条件喔");
    HeroStoryFacade::dataManager.target = chapter.type;
    WindowManager::openWindow(WindowName::HERO_STORY_CHAPTER_PANEL, {}, WindowName::HERO_STORY_PANEL);
  };
  ui_.add.onClick = [] { HeroStoryFacade::offerChallenges(); };
  hearWhileShown(HeroStoryMsg::PANEL_UPDATE, {this, &HeroStoryPanel::update});
}

void HeroStoryPanel::open() { update(); }

void HeroStoryPanel::update() {
  const HeroStoryDataManager& data = HeroStoryFacade::dataManager;
  ui_.chapters.setDataSource(std::views::values(data.chapters));
  ui_.count.setText(std::to_string(data.dayCnt) + "/" + std::to_string(HeroStoryDataManager::maxCnt));
  ui_.count.setColour(data.dayCnt > 0 ? ColorUtils::WHITE : ColorUtils::RED);
}
