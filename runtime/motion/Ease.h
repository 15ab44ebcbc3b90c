#pragma once
#include <cmath>
#include <numbers>

// How a motion spends its time: from the share of its time to the share of its way. In gathers speed, out loses it, inOut
// does both. Back and elastic go beyond the end on the way; all begin at 0 and end at 1.
using Easing = double (*)(double);

namespace detail {
inline double quad(double t) { return t * t; }
inline double cubic(double t) { return t * t * t; }
inline double sine(double t) { return 1 - std::cos(t * std::numbers::pi / 2); }
inline double circular(double t) { return 1 - std::sqrt(1 - t * t); }
inline double back(double t) { return t * t * (2.70158 * t - 1.70158); }
inline double elastic(double t) { return -std::exp2(10 * t - 10) * std::sin((t - 1.075) * std::numbers::pi / 0.15); }
inline double bounce(double t) {  // from the last touch on the ground back to the first
  const double left = 1 - t;
  const auto hop = [&](double middle, double height) { return 1 - height - 7.5625 * (left - middle) * (left - middle); };
  return left < 1 / 2.75     ? hop(0, 0)
         : left < 2 / 2.75   ? hop(1.5 / 2.75, 0.75)
         : left < 2.5 / 2.75 ? hop(2.25 / 2.75, 0.9375)
                             : hop(2.625 / 2.75, 0.984375);
}

template <Easing in> double out(double t) { return 1 - in(1 - t); }
template <Easing in> double inOut(double t) { return t < 0.5 ? in(2 * t) / 2 : 1 - in(2 - 2 * t) / 2; }
}  // namespace detail

namespace Ease {
inline double linear(double t) { return t; }
inline constexpr Easing inQuad = detail::quad, outQuad = detail::out<detail::quad>, inOutQuad = detail::inOut<detail::quad>;
inline constexpr Easing inCubic = detail::cubic, outCubic = detail::out<detail::cubic>, inOutCubic = detail::inOut<detail::cubic>;
inline constexpr Easing inSine = detail::sine, outSine = detail::out<detail::sine>, inOutSine = detail::inOut<detail::sine>;
inline constexpr Easing inCircular = detail::circular, outCircular = detail::out<detail::circular>,
                        inOutCircular = detail::inOut<detail::circular>;
inline constexpr Easing inBack = detail::back, outBack = detail::out<detail::back>, inOutBack = detail::inOut<detail::back>;
inline constexpr Easing inElastic = detail::elastic, outElastic = detail::out<detail::elastic>,
                        inOutElastic = detail::inOut<detail::elastic>;
inline constexpr Easing inBounce = detail::bounce, outBounce = detail::out<detail::bounce>,
                        inOutBounce = detail::inOut<detail::bounce>;
}  // namespace Ease
