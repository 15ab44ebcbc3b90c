#include "game/tables/Campaign.h"

decltype(levelData) levelData{"level_data"};
decltype(chapterData) chapterData{"chapter_data", TableFile::OnFirstUse};
decltype(chapterReward) chapterReward{"chapter_reward", TableFile::OnFirstUse};
