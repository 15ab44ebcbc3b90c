#include "game/tables/Growth.h"
#include "sample/tables/Curves.h"
#include "sample/tables/Fill.h"

void tables::fillLevelsAndStars() {
  constexpr Curves::Curve coin{80, 30, 1.2};
  std::vector<CardUpRow> ups;
  for (int quality = 1; quality <= Curves::qualities; ++quality) {
    for (int level = 1; level <= Curves::levels; ++level) {
      const double exp = Curves::heroExp(quality, level + 1) - Curves::heroExp(quality, level);
      ups.push_back({quality, level, static_cast<int>(exp), static_cast<int>(coin.at(level) * (0.6 + 0.2 * quality)),
                     Curves::devoured(quality, level)});
    }
  }
  cardUp.fill(std::move(ups));

  std::vector<CardUpstarRow> stars;
  for (int quality = 4; quality <= Curves::qualities; ++quality) {
    for (int star = 0; star <= Curves::stars; ++star)
      stars.push_back({quality, star, 20 + 10 * star, Curves::starCopies(star), Curves::starSouls(quality, star)});
  }
  cardUpstar.fill(std::move(stars));
}
