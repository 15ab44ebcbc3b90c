#pragma once
#include <sstream>

// A line on the connection in the device's log: the time, then the parts with blanks between them.
void traceSocketLine(const std::string& text);
template <class... Part>
void traceSocket(const Part&... parts) {
  std::ostringstream line;
  line << std::boolalpha;
  const char* gap = "";
  ((line << std::exchange(gap, " ") << parts), ...);
  traceSocketLine(line.str());
}
