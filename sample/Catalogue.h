#pragma once
#include <functional>
#include <string>
#include <vector>

#include "sample/art/Canvas.h"

using Draw = std::function<void(Canvas&)>;

// A picture of the interface: the client asks for it by this name, whose first part names its atlas.
struct UiPicture {
  std::string name;
  int width, height;
  Draw draw;
};

// A picture with a file of its own, or one frame of several in a file.
struct FilePicture {
  std::string file;  // below "assets/"; without an ending it is a texture
  std::string name;
  int width, height;
  Draw draw;
};

using UiPictures = std::vector<UiPicture>;
using FilePictures = std::vector<FilePicture>;

// One list a subject; a new picture is a new line there. Each is drawn by a program of its own, made for the lines below, and
// so only when something has changed that it draws with.
UiPictures windowPictures();
UiPictures loginPictures();
UiPictures creationRolePictures();
UiPictures launcherPictures();
UiPictures cardPictures();
UiPictures storePictures();
UiPictures vipPictures();
UiPictures cityPictures();
UiPictures hudPictures();
UiPictures cityWindowPictures();
UiPictures heroWindowPictures();
UiPictures advancePictures();
UiPictures upQualityPictures();
UiPictures levelWindowPictures();
UiPictures starWindowPictures();
UiPictures armouryPictures();
UiPictures equipPromotePictures();
UiPictures battlePictures();
UiPictures battleSignPictures();
UiPictures battleResultPictures();
UiPictures lineUpPictures();
UiPictures dialoguePictures();
UiPictures campaignPictures();
UiPictures questPictures();
UiPictures startAnimationPictures();
FilePictures figurePictures();
FilePictures equipPictures();
FilePictures bagPictures();
FilePictures effectPictures();
FilePictures devouredPictures();
FilePictures loadingPictures();
FilePictures troopPictures();
FilePictures fieldPictures();
FilePictures skillShapes();
FilePictures battleClips();
FilePictures cardRollPictures();
FilePictures campaignEffects();
FilePictures equipPromoteEffects();

FilePictures inFiles(const UiPictures& pictures);
inline FilePictures inFiles(FilePictures pictures) { return pictures; }

std::vector<FilePicture> catalogue();  // of all subjects
