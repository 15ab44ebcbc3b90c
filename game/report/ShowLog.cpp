#include "game/report/ShowLog.h"

#include "runtime/text/Markup.h"

void Message::showFault(const std::string& text) { showLog("<font color='#ff3636'>" + escapeMarkup(text) + "</font>"); }
