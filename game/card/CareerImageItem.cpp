/*
 * Turns a player's honor into the two pictures of a rank badge. The small badge computes medal and
 * step from the career's id, the large one asks AdministrativeUtil for both names. Each sets the
 * texture before it centres, because the offset needs the new picture's size.
 */
#include "game/card/CareerImageItem.h"

#include <algorithm>

#include "game/tables/Administrative.h"

void CareerImageItem::setHonor(int64_t honor) {
  constexpr int steps = 5, medals = 5;
  constexpr Point disc{26, 35};
  // Ids count from 1, rank from 0: id 8 gives rank 7, so medal 7 / 5 + 1 = 2 and step 7 % 5 + 1 =
  // 3.
  const int rank = std::max(0, administrative.getCareerByMedal(honor).id - 1);
  UITools::setTexture(medal_, folder_ + "/icon_Medal" + std::to_string(std::min(rank / steps + 1, medals)));
  UITools::setTexture(step_, folder_ + "/allianceLev" + std::to_string(rank % steps + 1));
  step_.moveTo(disc.x - step_.width() / 2, disc.y - step_.height() / 2);
}

void RankBadge::setHonor(int64_t honor) {
  const auto put = [this](Image& image, const std::string& name) {
    UITools::setTexture(image, folder_ + "/" + name);
    image.moveTo(-image.width() / 2, -image.height() / 2);
  };
  put(medal_, AdministrativeUtil::guanzhiType(honor)), put(digit_, AdministrativeUtil::guanzhiNum(honor));
}
