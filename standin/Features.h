#pragma once
#include "standin/Feature.h"

// All that the server answers: a line for each file that does.
namespace standin::features {
void console();
void push();
void armoury();
void army();
void bag();
void barracks();
void battle();
void battleConsole();
void battleRecords();
void campaign();
void city();
void harvests();
void levels();
void login();
void mysteryShop();
void naming();
void mansion();
void promote();
void queues();
void quests();
void roster();
void starPoints();
void stars();
void supplies();
void store();
void switches();
void truce();
void upgrades();
void vip();
void advances();
void accounts();
void servers();
void reports();
void updates();
}  // namespace standin::features
