#include "sample/Catalogue.h"

std::vector<FilePicture> catalogue() {
  FilePictures all;
#define SUBJECT(pictures) std::ranges::copy(inFiles(pictures()), std::back_inserter(all));
#include "Subjects.h"  // a line for each in Catalogue.h
  for (const UiPictures& list :
       {windowPictures(), loginPictures(), creationRolePictures(), launcherPictures(), cardPictures(), cityPictures(),
        hudPictures(), cityWindowPictures(), heroWindowPictures(), equipPromotePictures(),
        battlePictures(), battleSignPictures(), battleResultPictures(),
        lineUpPictures(), dialoguePictures(), storePictures(), vipPictures(), campaignPictures(), startAnimationPictures()})
    std::ranges::copy(inFiles(list), std::back_inserter(all));
  for (const FilePictures& list :
       {figurePictures(), equipPictures(), effectPictures(), loadingPictures(), fieldPictures(), skillShapes(), battleClips(),
        cardRollPictures(), bagPictures(), troopPictures(), campaignEffects(), equipPromoteEffects()})
    all.insert(all.end(), list.begin(), list.end());
  return all;
}
