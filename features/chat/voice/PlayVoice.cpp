#include "features/chat/voice/PlayVoice.h"

#include "features/chat/voice/VoiceViews.h"

Ref<Sprite> UITools::createVoice(std::string_view msg) { return make<VoiceSystemPlayItem>(msg); }
