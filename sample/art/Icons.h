#pragma once
#include "sample/Catalogue.h"

// Resource and reward icons, by the word that ends their name; drawn for any size.
Draw icon(const std::string& word);
Draw iconSign(const std::string& word);  // the same as a thing on 100 × 100, for medallions and titles
std::vector<std::string> iconWords();
