#pragma once
#include <filesystem>
#include <string>
#include <vector>

// What the launcher was called with.
struct Options {
  std::filesystem::path assets, storage;  // the application folder, and the one it writes to
  std::string host;                       // a folder with host.xml and settings.xml, or the address of all services
  std::string pilot;                      // a road to fly; "-" for standard input
  std::string log;                        // a file for the device log; "-" for standard error
  int width = 1138, height = 640;
  bool help = false;

  static Options read(const std::vector<std::string>& words);  // throws std::invalid_argument
  static const char* usage();
};
