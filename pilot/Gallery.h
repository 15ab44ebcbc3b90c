#pragma once
#include "game/window/BaseWindow.h"

// Windows for the eyes of those who build the client: what can be drawn, and every widget in all its states. They are opened by
// name like any other: "gallery_camp", "gallery_widgets", "gallery_pictures", "gallery_heads", "gallery_cards", "gallery_tips",
// "gallery_rows"; and what the client has but never shows: "gallery_troops", "gallery_rebate", "gallery_slot".
namespace Gallery {
void regist();

Ref<BaseWindow> camp();
Ref<BaseWindow> widgets();
Ref<BaseWindow> pictures();
Ref<BaseWindow> heads();
Ref<BaseWindow> cards();
Ref<BaseWindow> tips();
Ref<BaseWindow> rows();
Ref<BaseWindow> troops();
Ref<BaseWindow> rebate();
Ref<BaseWindow> slot();
}  // namespace Gallery
