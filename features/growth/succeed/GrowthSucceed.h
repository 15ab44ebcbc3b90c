#pragma once

// The windows that celebrate an advance and a higher quality. They are opened with the hero before and after: Value::List{a, b}.
struct GrowthSucceedFacade {
  static void init();
};
