#pragma once
#include <string>

// Whether what has been fetched can be used: a table with all its rows, a picture to its last line. Takes a while, touches no
// Object, and answers what is wrong; nothing when it is whole.
std::string faultOf(const std::string& path, const std::string& bytes);
