#pragma once
#include <string>

namespace standin {
class Realm;

// The service that keeps spoken messages.
bool isClip(Realm& realm, const std::string& voiceText);  // does the text name one that is here
std::string hummed(Realm& realm, int seconds);            // a new one, as a text for the chat
}  // namespace standin
