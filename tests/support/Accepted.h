#pragma once
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <map>

inline std::string outputOf(const std::string& command) {
  std::string output;
  FILE* pipe = popen(command.c_str(), "r");
  char part[4096];
  for (size_t size; (size = fread(part, 1, sizeof part, pipe)) > 0;) output.append(part, size);
  pclose(pipe);
  return output;
}

// Writes the texts into a folder, and compares it with the one in tests/, which somebody has read.
inline void expectAccepted(const std::filesystem::path& folder, const std::map<std::string, std::string>& texts) {
  std::filesystem::remove_all(folder);
  for (const auto& [name, text] : texts) {
    const std::filesystem::path file = folder / (name + ".txt");
    create_directories(file.parent_path());
    std::ofstream(file) << text;
  }
  const std::string difference =
      outputOf("diff -rNU1 '" SOURCE_FOLDER "/tests/" + folder.string() + "' '" + folder.string() + "' 2>&1");
  EXPECT_TRUE(difference.empty()) << "If this is right, run scripts/accept.\n" << difference.substr(0, 20000);
}
