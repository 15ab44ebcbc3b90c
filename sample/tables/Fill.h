#pragma once
#include <string>
#include <vector>

// Each fills the tables of one subject. Those of the items look at the campaign's, for where things drop.
void fillCampaign();
void fillItems();
void fillAttributes();
void fillCosts();
void fillReborn();
void fillTroopAdvances();
void fillStarPoints();
void fillLevelsAndStars();
void fillBattle();
void fillCity();
void fillRules();
void fillCityMap();  // after the city and the rules
void fillTasks();
void fillStory();
void fillHelp();

std::string joined(const std::vector<int>& ids);  // "101,102"
