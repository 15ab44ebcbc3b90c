#pragma once
#include <cstdint>

// The colour by which a player knows where he is: in ribbons and in the lines around a chosen row, never on buttons. The art
// takes it from here too.
namespace Accent {
inline constexpr uint32_t chat = 0x2F6F68, friends = 0x3F6690, alliance = 0x4A7A3A, war = 0xB0562A, plunder = 0x2C4A78,
                          gates = 0x9A4A34, tower = 0x4A4A8C, ranks = 0xB8862E, snatch = 0x6A3F8C, worldBoss = 0xA8401E,
                          festivalBoss = 0xC23B4A, tales = 0x7C8440, explore = 0x2E8088, beauties = 0xA85070,
                          activities = 0xD0522E, daily = 0x8A6238;
}
