#pragma once

class Stage;

// The second tap of an impatient finger is meant for what the first one has hit. Whatever has come to lie there since hears
// nothing of it: no price is paid and no question answered unseen. Nor is one paid twice: what a button has just asked for may
// already be granted when the second tap comes.
namespace HastyTaps {
void swallow(Stage& stage);  // from now on
}
