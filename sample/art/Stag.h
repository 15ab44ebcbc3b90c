#pragma once
#include "sample/art/Canvas.h"

namespace emblem {
void stag(Canvas&);  // whom all hunt, running between laurels; on 100 × 100
}
