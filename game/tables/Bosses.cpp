#include "game/tables/Bosses.h"

decltype(actBossData) actBossData{"actBoss_data", TableFile::OnFirstUse};
decltype(actBossReward) actBossReward{"actBoss_reward", TableFile::OnFirstUse};
