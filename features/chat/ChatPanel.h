#pragma once
#include "features/chat/window/ChatWindow.h"

// The public chat: all that is said and announced, then only what players say. Both write to the world.
struct ChatPanel : ChatWindow {
  ChatPanel();
};
