#pragma once

// The player's options. The server keeps them: there is no music and no sound until it has told them, nor after log-off.
namespace SettingFacade {
void init();
}
