#include "game/tables/Alliance.h"

decltype(leagueBuild) leagueBuild{"league_build"};
