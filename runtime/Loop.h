#pragma once
#include "runtime/core/Listeners.h"
#include "runtime/core/Time.h"

// The one thread's round: what has arrived from outside, then the motions, then a picture if anything changed.
namespace Loop {
Listeners<>& arrivals();       // sockets, HTTP and loaders look for news here, every turn
Listeners<Seconds>& frames();  // the animation clock: the time since the frame before
Listeners<>& steps();          // 60 a second on any display, for motions counted in frames
Listeners<bool>& activity();   // true: to the foreground, false: to the background
void later(Callback<> step);   // once, in the next turn

void turn();
void run();  // until quit()
void quit();
bool ended();             // somebody has quit
void pass(Seconds time);  // with the clock held: turns, a sixtieth of a second each
bool active();
void setActive(bool active);
}  // namespace Loop
