/*
 * Finds a face for a character among the fonts that fontconfig knows. The sorted list is made
 * once, at the first call, and searched in order; a font file is opened only when its character
 * set claims the wanted character.
 */
#include "runtime/text/DeviceFonts.h"

#include <fontconfig/fontconfig.h>

#include <span>
#include <vector>

namespace {
struct Candidate {
  std::string path;
  int index = 0;
  FcCharSet* characters = nullptr;
  bool opened = false;
  std::unique_ptr<Face> face;
};

std::vector<Candidate> listFonts() {
  std::vector<Candidate> fonts;
  FcPattern* wanted = FcPatternCreate();
  FcPatternAddString(wanted, FC_FAMILY, reinterpret_cast<const FcChar8*>("sans-serif"));
  FcPatternAddString(wanted, FC_LANG, reinterpret_cast<const FcChar8*>("zh-cn"));
  FcPatternAddBool(wanted, FC_OUTLINE, FcTrue);
  FcConfigSubstitute(nullptr, wanted, FcMatchPattern);
  FcDefaultSubstitute(wanted);
  FcResult result = FcResultNoMatch;
  // The first FcTrue leaves out fonts that add no characters to those before them.
  if (FcFontSet* sorted = FcFontSort(nullptr, wanted, FcTrue, nullptr, &result)) {
    for (FcPattern* font : std::span(sorted->fonts, sorted->nfont)) {
      FcChar8* path = nullptr;
      FcCharSet* characters = nullptr;
      FcBool outline = FcFalse;
      int index = 0;
      FcPatternGetBool(font, FC_OUTLINE, 0, &outline);
      FcPatternGetInteger(font, FC_INDEX, 0, &index);
      if (!outline || FcPatternGetString(font, FC_FILE, 0, &path) || FcPatternGetCharSet(font, FC_CHARSET, 0, &characters))
        continue;
      // The path and the set belong to the pattern, which goes with `sorted`, so the candidate
      // needs its own string and its own reference.
      fonts.push_back({.path = reinterpret_cast<const char*>(path), .index = index, .characters = FcCharSetCopy(characters)});
    }
    FcFontSetDestroy(sorted);
  }
  FcPatternDestroy(wanted);
  return fonts;
}
}  // namespace

const Face* deviceFaceFor(char32_t code) {
  // The list is never freed, so a returned face stays valid until the process ends.
  static auto* fonts = new std::vector<Candidate>(listFonts());
  for (Candidate& font : *fonts) {
    if (!FcCharSetHasChar(font.characters, code)) continue;
    // Marked before the result is known, so a file that can't be opened is tried only once.
    if (!std::exchange(font.opened, true)) font.face = Face::open(font.path, font.index);
    if (font.face && font.face->glyph(code)) return font.face.get();
  }
  return nullptr;
}
