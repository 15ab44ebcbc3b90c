/*
 * Turns the words of the command line into Options, in one pass from left to right, and then fills
 * in the folders that weren't named. A wrong word throws std::invalid_argument, while a folder
 * that SDL can't tell throws std::runtime_error; main() answers the two differently.
 */
#include "launcher/Options.h"

#include <SDL.h>

#include <charconv>
#include <stdexcept>

namespace {
// As SDL names a folder: its text is ours to release. The current one would be another at the next start.
std::filesystem::path folder(char* text) {
  if (!text) throw std::runtime_error(SDL_GetError());
  const std::filesystem::path path = text;
  SDL_free(text);
  return path;
}

int size(const std::string& text) {
  int number = 0;
  const char* end = text.data() + text.size();
  // The whole text has to be the number: "640px" stops before the end. Empty text and a number too
  // big for int leave 0, which the range refuses.
  if (std::from_chars(text.data(), end, number).ptr != end || number < 100 || number > 8192)
    throw std::invalid_argument("no window has the size " + text);
  return number;
}
}  // namespace

const char* Options::usage() {
  // The size given here repeats the defaults in Options, so the two have to change together.
  return "launcher [OPTION...]\n"
         "  --assets FOLDER   the application folder (the folder \"assets\" beside the program)\n"
         "  --storage FOLDER  what the client remembers (the user's own; for a pilot an empty one that goes with it)\n"
         "  --host WHERE      a folder with host.xml and settings.xml, or the one address of all services: "
         "http://127.0.0.1:7080\n"
         "  --pilot FILE      flies this road, - for standard input, and ends; fails with the first line that does\n"
         "  --log FILE        takes the device log, - for standard error (device.log in the storage)\n"
         "  --size W H        of the window, in pixels (1138 640)\n";
}

Options Options::read(const std::vector<std::string>& words) {
  Options options;
  for (auto word = words.begin(); word != words.end(); ++word) {
    const std::string& name = *word;
    // Moves the loop's own iterator on, so the value isn't read as an option afterwards. The name
    // refers to the word itself, not to the iterator, and still tells the right option in the
    // message.
    const auto value = [&]() -> const std::string& {
      if (++word == words.end()) throw std::invalid_argument(name + " needs a value");
      return *word;
    };
    if (name == "--assets") options.assets = value();
    else if (name == "--storage") options.storage = value();
    else if (name == "--host") options.host = value();
    else if (name == "--pilot") options.pilot = value();
    else if (name == "--log") options.log = value();
    else if (name == "--size") options.width = size(value()), options.height = size(value());
    else if (name == "--help") options.help = true;
    else throw std::invalid_argument("unknown option " + name);
  }
  if (options.assets.empty()) options.assets = folder(SDL_GetBasePath()) / "assets";
  // A pilot without a folder keeps this empty, which tells main() to make a temporary one.
  if (options.storage.empty() && options.pilot.empty()) options.storage = folder(SDL_GetPrefPath("", "client"));
  return options;
}
