#include "sample/Catalogue.h"

std::vector<FilePicture> catalogue() {
  FilePictures all;
#define SUBJECT(pictures) std::ranges::copy(inFiles(pictures()), std::back_inserter(all));
#include "Subjects.h"  // a line for each in Catalogue.h
  return all;
}
