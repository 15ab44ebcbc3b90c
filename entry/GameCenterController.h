#pragma once

namespace GameCenterController {
void decodeHost();  // host.xml: where the game centre and the report service are, and whether this is a test build
}
