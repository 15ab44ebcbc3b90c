/*
 * Turns a fight's record, told by attacker and defender, into the player's own view: who his rival
 * was, whether he won, and a sentence that says so with the rank it left him.
 */
#include "features/strive/StriveReport.h"

#include "game/core/StringTool.h"
#include "game/ui/ColorUtils.h"
#include "game/ui/TextUtils.h"

// A result other than 0 is a win for the attacker, so comparing it with challenged gives the
// player's own outcome: side 1 with result 0 is a lost challenge, any other side with result 0 a
// defence that held. The order of the members matters, as won and units read challenged.
StriveReport::StriveReport(const U10546List& log)
    : challenged(log.side == 1), won(challenged == (log.result != 0)), units(challenged ? log.defUnits : log.atkUnits) {
  const auto& side = challenged ? log.defender : log.attacker;
  // With no fighter on that side the rival keeps its default values.
  if (!side.empty()) rival = side.front();
  const auto rank = [&log](const char* colour) -> Html {
    return log.extra.empty() ? "" : TextUtils::getColorHtml(colour, std::to_string(log.extra.front().val1));
  };
  const char* words = challenged
                          ? won ? "您对{0}发起了挑战，一举击溃了{0}，排名升至 {1}" : "您对{0}发起了挑战，挑战失败了，排名不变"
                      : won ? "{0}趁您不在偷袭了您，却被您狠狠击败了，排名不变"
                            : "{0}趁您不在偷袭了您，您的部队不敌，排名降至 {1}";
  story = StringTool::changeHtml(words, rival.name, rank(challenged ? ColorUtils::HTML_GREEN : ColorUtils::HTML_BLUE));
}
