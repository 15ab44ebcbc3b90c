/*
 * Plays one story scene at a time. play replaces the current stage, loads the portraits that the
 * new scene's actions name, and only then puts it on the story layer and starts it.
 */
#include "features/story/GameStoryManager.h"

#include "features/story/GameStoryStage.h"
#include "game/assets/HeadAssetManager.h"
#include "game/report/ShowLog.h"
#include "game/tables/Story.h"
#include "game/ui/LayerManager.h"

namespace {
Ref<GameStoryStage> stage;

std::vector<std::string> portraitsOf(const StoryEffRow& story) {
  std::vector<std::string> urls;
  for (const int32_t action : story.actionList.list()) {
    for (const auto& group : braceGroups(storyViewAction.row(action).cardAction)) {
      if (group.size() > 2) urls.push_back(GameStoryStage::portraitUrl(group[1]));
    }
  }
  return urls;
}
}  // namespace

void GameStoryManager::play(int storyEffect, Callback<> end) {
  Message::showLog("play story:{0}", storyEffect);
  clear();
  stage = make<GameStoryStage>(storyEffect, std::move(end));
  const auto start = [] {
    LayerManager::storyLayer->add(stage);
    // A scene without actions ends within start, and its callback may play another or clear this
    // one; the local reference keeps the stage alive until start returns.
    const Ref<GameStoryStage> playing = stage;
    playing->start();
  };
  HeadAssetManager::instance().loadAssetList(portraitsOf(storyEff.row(storyEffect)), {stage.get(), start});
}

void GameStoryManager::clear() {
  const Ref<GameStoryStage> gone = std::exchange(stage, nullptr);
  if (gone) gone->stop();
}
