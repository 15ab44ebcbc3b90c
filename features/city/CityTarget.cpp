/*
 * Swells a map target to 1.15 times its size and back to 1, within 0.3 seconds.
 */
#include "features/city/CityTarget.h"

#include "runtime/motion/Tween.h"

void CityTarget::bounce() { Tween::sequence({Tween::to(*this, 0.15, {.scale = 1.15f}), Tween::to(*this, 0.15, {.scale = 1})}); }
