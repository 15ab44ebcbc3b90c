#include "standin/Features.h"

void standin::enlistFeatures() {
#define FEATURE(name) features::name();
#include "standin/Features.inc"
}
