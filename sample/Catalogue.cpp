#include "sample/Catalogue.h"

namespace {
// One texture can't hold all that is always there, so the city lies in the second shared atlas.
std::string atlasOf(const std::string& picture) {
  return "ui/" + (picture.starts_with("common/city") ? "activityResource" : picture.substr(0, picture.find('/')));
}
}  // namespace

std::vector<FilePicture> catalogue() {
  FilePictures all;
  for (const UiPictures& list :
       {windowPictures(), loginPictures(), creationRolePictures(), launcherPictures(), cardPictures(), cityPictures(),
        hudPictures(), cityWindowPictures(), battlePictures(), battleSignPictures(), battleResultPictures(), lineUpPictures(), dialoguePictures()})
    for (const UiPicture& p : list) all.push_back({atlasOf(p.name), p.name, p.width, p.height, p.draw});
  for (const FilePictures& list : {figurePictures(), equipPictures(), effectPictures(), loadingPictures(), fieldPictures(),
                                   skillShapes(), battleClips(), cardRollPictures(), troopPictures()})
    all.insert(all.end(), list.begin(), list.end());
  return all;
}
