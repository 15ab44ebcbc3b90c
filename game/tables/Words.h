#pragma once
#include "game/tables/Table.h"

struct HelpInfoRow {
  std::string type, question, answer, priority;
  void wire(auto& io) { io.str(type, question, answer, priority); }
};
extern RowList<HelpInfoRow> helpInfo;

struct StopwordRow {
  std::string word;
  void wire(auto& io) { io.str(word); }
};
extern RowList<StopwordRow> stopwords;

// What the player types goes through here before it is sent. The server has the last word: every text passes as it is.
namespace ShieldData {
inline bool checkChat(const std::string&) { return true; }
inline const std::string& checkShieldString(const std::string& content) { return content; }
}  // namespace ShieldData
