#include "game/window/SystemOpen.h"

#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/tables/MessageUtils.h"
#include "game/ui/Message.h"

decltype(systemOpen) systemOpen{"systemOpen_data"};

bool SystemOpenConfigManager::isOpen(int code, bool isTip) {
  const int needed = iconOpenLev(code);
  const bool open = needed <= GameManager::playerVo->level;
  if (!open && isTip) Message::show(StringTool::changeTxt(MessageUtils::SYSTEM_OPEN_1, needed));
  return open;
}
