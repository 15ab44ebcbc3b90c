#include "game/ui/Message.h"

#include "game/core/App.h"

void Message::show(std::string_view text, int ret) { App::gameBus.sendMsg("message_show", Value::List{text, ret}); }
