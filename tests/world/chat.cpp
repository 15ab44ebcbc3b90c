#include "game/window/WindowName.h"
#include "tests/support/World.h"

static const World::Part chat{[](World& world) {
  world.tell("evening 6");
  world.tell("notice 14 服务器将于今晚维护，请主公提前下线。");
  world.tell("say 云中鹤 shows 10001");
  world.tell("say 白马银枪 speaks 12");
  world.tell("say 卧龙岗散人 加入联盟你买不了吃亏，加入联盟你买不了上当，快来吧！[呲牙]今晚八点攻城[鼓掌]");
  for (const int tab : {0, 1}) world.opens(WindowName::CHAT_PANEL, tab);
}};
