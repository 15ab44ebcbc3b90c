#pragma once
#include "sample/Catalogue.h"

// Resource and reward icons, by the word that ends their name; drawn for any size.
Draw icon(const std::string& word);
std::vector<std::string> iconWords();
