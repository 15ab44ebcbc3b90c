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

// A subject is a function "UiPictures cityPictures()" in a file of this folder: the build finds it by these words. Each is drawn
// by a program of its own, and so only when something has changed that it draws with.
FilePictures inFiles(const UiPictures& pictures);
inline FilePictures inFiles(FilePictures pictures) { return pictures; }

std::vector<FilePicture> catalogue();  // of all subjects
