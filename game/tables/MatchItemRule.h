#pragma once
#include "runtime/core/Geometry.h"

// A chapter's map: where its ten stages stand, and between them the bends of the road.
namespace MatchItemRule {
inline constexpr Point mapSize{1536, 768};
inline constexpr Point items[] = {{103, 208}, {229, 403}, {435, 460}, {459, 257},  {645, 197},
                                  {720, 367}, {860, 474}, {986, 308}, {1184, 232}, {1356, 405}};
struct Line {
  Point middle;
  float degrees;
};
inline constexpr Line lines[] = {{{110, 355}, -123}, {{317, 461}, -168}, {{517, 375}, 101},  {{527, 166}, -18},  {{740, 248}, 78},
                                 {{746, 510}, -146}, {{974, 460}, 148},  {{1060, 219}, -25}, {{1243, 357}, -150}};
}  // namespace MatchItemRule
