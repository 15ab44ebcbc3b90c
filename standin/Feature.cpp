#include "standin/Feature.h"

void standin::bring(Moment moment, Player& player) {
  for (const auto& step : registry::all<registry::Steps>()[moment]) step(player);
}

std::string standin::command(Realm& realm, const std::string& line) try {
  std::istringstream words(line);
  std::string name;
  words >> name;
  const auto& commands = registry::all<registry::Commands>();
  const auto found = commands.find(name);
  if (found == commands.end()) return "unknown command, try help";
  std::string answer = found->second.run(realm, words >> std::ws);
  realm.turn();
  return answer;
} catch (const std::exception& error) {
  return std::string("refused: ") + error.what();
}

namespace standin::registry {

Player* inGame(GameLink& link, uint16_t command) {
  if (!link.player) Log::once("P" + std::to_string(command) + " came before its player had entered the game");
  return link.player;
}

std::string forPlayers(Realm& realm, std::istream& words, const std::function<std::string(Player&, std::istream&)>& run) {
  const std::string given(std::istreambuf_iterator<char>(words), {});
  std::string answers;
  for (Player* player : realm.playing()) {
    std::istringstream again(given);
    answers.append(answers.empty() ? "" : "; ").append(run(*player, again));
  }
  return answers.empty() ? "nobody is in the game" : answers;
}

}  // namespace standin::registry
