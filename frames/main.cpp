#include <iostream>

#include "game/protocol/FramePrinter.h"

int main() { printFrames(std::cin, std::cout); }
