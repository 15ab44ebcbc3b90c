/*
 * Defines the task and guide-step tables, read at start, and systemGuide, read on first use.
 */
#include "game/tables/Tasks.h"

decltype(taskData) taskData{"task"};
decltype(taskAction) taskAction{"task_action"};
decltype(systemGuide) systemGuide{"systemGuide_data", TableFile::OnFirstUse};
