#pragma once
#include <filesystem>
#include <string>
#include <vector>

// The sample world as static tables: small, but whole. Numbers grow sensibly, and every id leads somewhere.
void fillTables();                                      // puts it into the game's own table objects
void writeTables(const std::filesystem::path& folder);  // makes <folder>/<table>.dat of it

std::vector<std::string> brokenReferences();  // what the tables name and nobody has, as they now are
