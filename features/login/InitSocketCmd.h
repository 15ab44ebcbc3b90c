#pragma once
#include <string>

// The exchange that leads from the connection into the game; afterwards the same handlers keep the player's record and the
// server's clock up to date.
namespace InitSocketCmd {
void registerCmd();  // before any feature's handlers: what they read is then up to date
void awaitAnswer();  // one that is missing or unreadable leads back to the login page
void answered();
void submit(const std::string& occasion);  // the player's data, for the publisher's SDK
}  // namespace InitSocketCmd
