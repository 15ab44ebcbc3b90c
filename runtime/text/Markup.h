#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "runtime/text/TextLayout.h"

// Plain text, one character for every way to end a line.
void layPlain(std::string_view text, const TextStyle& style, TextLayout& into);

// <font color size>, <b>, <u>, <a href>, <br> and the entities. What it doesn't know it passes over; what isn't closed lasts to
// the end; a "<" that begins no tag is a "<". Gives the addresses that the styles' links count.
std::vector<std::string> layMarkup(std::string_view html, const TextStyle& style, TextLayout& into);
