#pragma once
#include "runtime/text/Face.h"

// The first of the device's outline fonts that has the character, those for Chinese before all others; null when none has it.
const Face* deviceFaceFor(char32_t code);
