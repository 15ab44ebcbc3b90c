#include "tests/support/Accepted.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

namespace {
std::string outputOf(const std::string& command) {
  std::string output;
  FILE* pipe = popen(command.c_str(), "r");
  char part[4096];
  for (size_t size; (size = fread(part, 1, sizeof part, pipe)) > 0;) output.append(part, size);
  pclose(pipe);
  return output;
}
}  // namespace

void expectAccepted(const std::string& folder, const std::map<std::string, std::string>& texts) {
  const std::string now = "accepted/" + folder;
  std::filesystem::remove_all(now);
  for (const auto& [name, text] : texts) {
    const std::filesystem::path file = now + "/" + name + ".txt";
    create_directories(file.parent_path());
    std::ofstream(file) << text;
  }
  const std::string difference = outputOf("diff -rNU1 '" SOURCE_FOLDER "/tests/" + now + "' '" + now + "' 2>&1");
  EXPECT_TRUE(difference.empty()) << "If this is right, run scripts/accept.\n" << difference.substr(0, 20000);
}
