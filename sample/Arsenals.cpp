/*
 * Joins the sets that the shared arsenal and barracks builders return for city and alliance, which
 * differ in folder, caption or colour, then adds two pictures for the alliance folders alone.
 */
#include "sample/art/Frames.h"
#include "sample/art/Smithy.h"

// Arsenals and barracks, those of the city and those of the alliance.
UiPictures troopBuildingPictures() {
  constexpr Colour green = Accent::alliance;
  UiPictures all = arsenalPictures("arsenal", "兵工院", 0x8E2718);
  const auto take = [&all](const UiPictures& more) { all.insert(all.end(), more.begin(), more.end()); };
  take(arsenalPictures("allianceArsenal", "军备所", green));
  take(barracksPictures("barracks", "兵 营", lacquer::red));
  take(barracksPictures("allianceBarrack", "兵 营", green));
  // The braces make a temporary list, which lives until take has copied it.
  take({{"allianceArsenal/top_banner", 900, 44, ribbon(mix(green, ink::black, 0.5), 0.95)},
        {"allianceBarrack/btn_up", 180, 52, button("提升兵营", Look::jade, 24)}});
  return all;
}
