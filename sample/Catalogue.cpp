#include "sample/Catalogue.h"

#define SUBJECT(Kind, pictures) Kind pictures();
#include "Subjects.h"
#undef SUBJECT

std::vector<FilePicture> catalogue() {
  FilePictures all;
#define SUBJECT(Kind, pictures) std::ranges::copy(inFiles(pictures()), std::back_inserter(all));
#include "Subjects.h"
  return all;
}
