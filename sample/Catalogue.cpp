#include "sample/Catalogue.h"

std::vector<FilePicture> catalogue() {
  FilePictures all;
  for (const UiPictures& list : {windowPictures(), loginPictures(), creationRolePictures(), launcherPictures()})
    for (const UiPicture& p : list)
      all.push_back({"ui/" + p.name.substr(0, p.name.find('/')), p.name, p.width, p.height, p.draw});
  for (const FilePictures& list : {figurePictures(), effectPictures(), loadingPictures()})
    all.insert(all.end(), list.begin(), list.end());
  return all;
}
