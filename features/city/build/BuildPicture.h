#pragma once
#include "features/city/CityBuildVo.h"
#include "game/ui/UITools.h"

// Shows the building's picture in the middle of its room, smaller if it has to be, but never larger.
inline void showBuildPicture(Image& picture, const CityBuildVo& building, const Rect& room) {
  picture.setTexture(UITools::getTexture(building.buildConfig().resUrl()));
  picture.readjustSize();
  const float w = std::max(1.f, picture.width()), h = std::max(1.f, picture.height()),
              fit = std::min({1.f, room.w / w, room.h / h});
  picture.setSize(w * fit, h * fit);
  picture.moveTo(room.x + (room.w - w * fit) / 2, room.y + (room.h - h * fit) / 2);
}
