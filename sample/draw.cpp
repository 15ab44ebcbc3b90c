// Draws the pictures of one subject, whose function is SUBJECT and answers with KIND.
#include <cstdio>
#include <exception>

#include "sample/Drawn.h"

KIND SUBJECT();

int main(int, char** words) try { writeDrawings(words[1], drawAll(inFiles(SUBJECT()))); } catch (const std::exception& error) {
  return std::fprintf(stderr, "error: %s\n", error.what()), 1;
}
