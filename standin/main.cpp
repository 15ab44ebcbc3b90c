#include <unistd.h>
#include <charconv>
#include <csignal>
#include <iostream>

#include "sample/tables/SampleTables.h"
#include "standin/Server.h"

namespace {
volatile std::sig_atomic_t ended = false;

constexpr const char* usage =
    "standin [--http PORT] [--game PORT] [--state FILE] [--web FOLDER] [--salt TEXT] [--pace N] [--console]\n"
    "  --http, --game  ports on loopback, 0 for free ones; they are told in one line: ready http=PORT game=PORT\n"
    "  --state         keeps accounts and players in this file\n"
    "  --web           hands out the files of this folder: updates and their descriptions\n"
    "  --salt          the login salt of the client's settings\n"
    "  --pace          how many of the other lords do something in a minute\n"
    "  --console       answers commands from standard input, each in one line, and ends with it\n";

struct Options {
  standin::Settings settings;
  bool console = false;
};

uint16_t number(const std::string& text) {  // a port, or a pace
  uint16_t number = 0;
  const char* end = text.data() + text.size();
  const auto read = std::from_chars(text.data(), end, number);
  if (read.ec != std::errc() || read.ptr != end) throw std::invalid_argument("can't be: " + text);
  return number;
}

Options read(const std::vector<std::string>& words) {
  Options options;
  standin::Settings& settings = options.settings;
  const std::map<std::string, uint16_t*> ports{{"--http", &settings.web}, {"--game", &settings.game}};
  const std::map<std::string, std::string*> texts{
      {"--state", &settings.state}, {"--web", &settings.folder}, {"--salt", &settings.salt}};
  for (auto word = words.begin(); word != words.end(); ++word) {
    const std::string& name = *word;
    if (name == "--console") {
      options.console = true;
      continue;
    }
    if (!ports.contains(name) && !texts.contains(name) && name != "--pace") throw std::invalid_argument("unknown option " + name);
    if (++word == words.end()) throw std::invalid_argument(name + " needs a value");
    if (name == "--pace") settings.pace = number(*word);
    else if (ports.contains(name)) *ports.at(name) = number(*word);
    else *texts.at(name) = *word;
  }
  return options;
}

// Lines as they come; the end of them ends the server.
void answerConsole(standin::Server& server) {
  static std::string typed;
  char bytes[4096];
  const ssize_t size = ::read(STDIN_FILENO, bytes, sizeof bytes);
  if (size <= 0) ended = true;
  typed.append(bytes, std::max<ssize_t>(0, size));
  for (size_t end; (end = typed.find('\n')) != std::string::npos; typed.erase(0, end + 1))
    std::cout << server.command(typed.substr(0, end)) << std::endl;
}
}  // namespace

int main(int count, char** words) try {
  Options options = read({words + 1, words + count});
  for (const int signal : {SIGTERM, SIGINT}) std::signal(signal, [](int) { ended = true; });
  fillTables();
  standin::Server server(std::move(options.settings));
  if (options.console) server.watch(STDIN_FILENO, [&] { answerConsole(server); });
  std::cout << "ready http=" << server.webPort() << " game=" << server.gamePort() << std::endl;
  while (!ended) server.turn(250);
  if (!server.save()) throw std::runtime_error("the last of it couldn't be saved");
} catch (const std::logic_error& error) {
  std::cerr << "standin: " << error.what() << "\n" << usage;
  return 2;
} catch (const std::exception& error) {
  std::cerr << "standin: " << error.what() << "\n";
  return 1;
}
