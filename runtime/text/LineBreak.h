#pragma once
#include <cstdint>

// Whether a line may end between two neighbouring characters: Chinese breaks anywhere but before closing and after opening marks,
// words stay whole, and numbers with their unit; blanks stay at the end of their line.
bool mayBreakBetween(char32_t before, char32_t after);
