#pragma once
#include <map>
#include <string>

// Writes the texts into a folder, and compares it with the one in tests/accepted, which somebody has read.
void expectAccepted(const std::string& folder, const std::map<std::string, std::string>& texts);
