/*
 * Writes faults in red to the on-screen log if someone listens, and plain lines to the device's
 * log as well.
 */
#include "game/report/ShowLog.h"

#include "game/platform/AneFace.h"

void Message::showFault(const std::string& text) {
  if (log) log(("<font color='#ff3636'>" + Html(text) + "</font>").markup());
}

void Message::logEverywhere(const std::string& text) {
  AneFace::logcat(text);
  showLog(text);
}
