#include "sample/Catalogue.h"

std::vector<FilePicture> catalogue() {
  FilePictures all;
  for (const UiPictures& list :
       {windowPictures(), loginPictures(), creationRolePictures(), launcherPictures(), cardPictures(), cityPictures(),
        hudPictures(), cityWindowPictures(), heroWindowPictures(), battlePictures(), battleSignPictures(), battleResultPictures(),
        lineUpPictures(), dialoguePictures(), storePictures(), vipPictures(), campaignPictures(), startAnimationPictures()})
    std::ranges::copy(inFiles(list), std::back_inserter(all));
  for (const FilePictures& list :
       {figurePictures(), equipPictures(), effectPictures(), loadingPictures(), fieldPictures(), skillShapes(), battleClips(),
        cardRollPictures(), bagPictures(), troopPictures(), campaignEffects()})
    all.insert(all.end(), list.begin(), list.end());
  return all;
}
