#include "game/card/CareerImageItem.h"

#include "game/tables/Administrative.h"

void CareerImageItem::setHonor(int64_t honor) {
  UITools::setTexture(medal_, "common/career/" + AdministrativeUtil::guanzhiType(honor));
  UITools::setTexture(step_, "common/career/" + AdministrativeUtil::guanzhiNum(honor));
  step_.moveTo((medal_.width() - step_.width()) / 2, medal_.height() * 0.62f - step_.height() / 2);
}
