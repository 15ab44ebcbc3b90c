/*
 * Plays sounds through SDL_mixer in two ways: short ones as decoded chunks on a free channel, long
 * ones as music that is decoded while it plays. decode() chooses by length, while decodeWhole()
 * insists on a chunk. The mixer has a single music stream, so `streaming` notes which music was
 * started last, and stop() and setVolume() touch the stream only if it is their own. The mixer
 * isn't asked when a sound ends: play() notes the time, and endRounds() reports it from the loop.
 */
#include "runtime/sound/Sound.h"

#include <SDL.h>
#include <SDL_mixer.h>
#include <stdexcept>

#include "runtime/Loop.h"
#include "runtime/core/Log.h"
#include "runtime/sound/SoundFile.h"

namespace {
constexpr double longest = 20;       // seconds kept decoded: 10 MB a minute is too much for music
constexpr double mostDecoded = 240;  // seconds that a file may really hold when it is decoded whole
constexpr int channels = 32;

const Mix_Music* streaming = nullptr;

bool open() { return Mix_OpenAudio(44100, AUDIO_S16SYS, 2, 1024) == 0; }

Milliseconds lengthOf(const Mix_Chunk& chunk) {
  int rate = 0, lanes = 0;
  Uint16 format = 0;
  Mix_QuerySpec(&rate, &format, &lanes);
  // The chunk is already in the device's format, so that format gives the length: with 44100 Hz, 2
  // lanes and 16 bits a second takes 176400 bytes, and 88200 bytes last 500 ms.
  return 1000. * chunk.alen / (rate * lanes * SDL_AUDIO_BITSIZE(format) / 8);
}
}  // namespace

struct Sound::Data {
  std::string file;  // what music is decoded from while it plays
  SDL_RWops* reader =
      SDL_RWFromConstMem(file.data(), static_cast<int>(file.size()));  // the mixer forgets to close it after a failure
  Mix_Music* music = nullptr;
  Mix_Chunk* chunk = nullptr;
  Milliseconds length;

  explicit Data(std::string bytes) : file(std::move(bytes)) {}
  // The reader points into `file` of this same object, so a copy would share it and close it
  // twice. `file` must also stay declared before `reader`, which is initialised from it.
  Data(const Data&) = delete;
  ~Data() {  // what plays falls silent
    if (music) Mix_FreeMusic(music);
    if (chunk) Mix_FreeChunk(chunk);
    if (reader) SDL_RWclose(reader);
  }
};

static void decodeChunk(Sound::Data& data) {
  // Measured before the decoder allocates anything: 240 seconds at 44100 Hz, 2 lanes and 16 bits
  // are about 42 MB.
  if (SoundFile::longest(data.file) > mostDecoded) throw std::runtime_error("no sound: it holds more than it says");
  data.chunk = Mix_LoadWAV_RW(data.reader, 0);
  if (!data.chunk) throw std::runtime_error(std::string("no sound: ") + Mix_GetError());
  data.length = lengthOf(*data.chunk);
  // The chunk holds samples of its own, so the source can go: first the reader, then the bytes it
  // points into.
  SDL_RWclose(std::exchange(data.reader, nullptr));
  data.file = {};
}

void Sound::openDevice() {
  static const int ready = [] {
    SDL_InitSubSystem(SDL_INIT_AUDIO);
    if (SDL_GetNumAudioDevices(0) == 0 || !open()) {  // then it plays to nobody
      Log::warn("the game is silent: there is no sound device");
      SDL_QuitSubSystem(SDL_INIT_AUDIO);
      // SDL looks at the hint when the audio subsystem starts, so the subsystem is shut down
      // first, and open() starts it again.
      SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");
      open();
    }
    return Mix_AllocateChannels(channels);
  }();
  (void)ready;
}

std::shared_ptr<Sound::Data> Sound::decode(std::string file) {
  SoundFile::longest(file);  // throws before anything reads more of it
  auto data = std::make_shared<Data>(std::move(file));
  data->music = Mix_LoadMUS_RW(data->reader, 0);
  const double seconds = data->music ? Mix_MusicDuration(data->music) : 0;
  // Music that couldn't be opened counts as 0 seconds and takes the chunk's way too, as does a
  // sound of exactly 20 seconds.
  if (seconds > longest) {
    data->length = Milliseconds(Seconds(seconds));
    return data;
  }
  if (data->music) Mix_FreeMusic(std::exchange(data->music, nullptr));
  // Opening it as music has moved the reader, and the chunk must be read from the start.
  SDL_RWseek(data->reader, 0, RW_SEEK_SET);
  decodeChunk(*data);
  return data;
}

std::shared_ptr<Sound::Data> Sound::decodeWhole(std::string file) {
  auto data = std::make_shared<Data>(std::move(file));
  decodeChunk(*data);
  return data;
}

void Sound::play(Callback<> ended) {
  // Must come before setVolume(), which sets the stream's volume only when isStreaming() already
  // holds.
  if (data_->music) streaming = data_->music;
  setVolume(1);
  if (data_->music) {
    Mix_PlayMusic(data_->music, 0);
  } else {
    // -1 takes a free channel. When all 32 are busy nothing is heard, but the round still counts
    // and ends in its time.
    Mix_PlayChannel(-1, data_->chunk, 0);
  }
  rounds_.push_back({Clock::now() + data_->length, std::move(ended)});
  Loop::arrivals().add({this, &Sound::endRounds});
}

void Sound::stop() {
  rounds_.clear();
  if (isStreaming()) Mix_HaltMusic();
  for (int channel = 0; data_->chunk && channel < channels; ++channel) {
    if (Mix_GetChunk(channel) == data_->chunk) Mix_HaltChannel(channel);
  }
}

void Sound::setVolume(double volume) {
  const int level = static_cast<int>(std::clamp(volume, 0., 1.) * MIX_MAX_VOLUME);
  if (data_->chunk) Mix_VolumeChunk(data_->chunk, level);
  if (isStreaming()) Mix_VolumeMusic(level);
}

bool Sound::isStreaming() const { return data_->music && data_->music == streaming; }

void Sound::endRounds() {
  const auto due = std::ranges::stable_partition(rounds_, [now = Clock::now()](const Round& round) { return round.end > now; });
  // The ended rounds are moved out of rounds_ before anyone is told, and the last loop uses only
  // this local copy, so a listener may call play() or stop() on the same sound.
  const std::vector<Round> ended(due.begin(), due.end());
  rounds_.erase(due.begin(), due.end());
  if (rounds_.empty()) Loop::arrivals().remove({this, &Sound::endRounds});
  for (const Round& round : ended) round.ended();
}
