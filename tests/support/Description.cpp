#include "tests/support/Description.h"

#include <climits>
#include <filesystem>
#include <pugixml.hpp>
#include <regex>
#include <set>

#include "game/assets/ArmyAssetManager.h"
#include "game/assets/HeadAssetManager.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/effects/ParticleEffectNew.h"
#include "runtime/display/Shapes.h"
#include "runtime/files/NaturalOrder.h"
#include "runtime/motion/FrameClip.h"
#include "runtime/text/TextField.h"
#include "runtime/text/Utf8.h"

namespace {
// The atlases' descriptions, and pictures that are alone in their file.
const std::map<std::string, std::vector<std::string>>& atlases() {
  static const auto all = [] {
    std::map<std::string, std::vector<std::string>> all;
    for (const auto& file : std::filesystem::recursive_directory_iterator("assets/assets")) {
      if (file.path().extension() != ".atf") continue;
      std::vector<std::string>& names = all[file.path().stem().string()];
      pugi::xml_document description;
      description.load_file(std::filesystem::path(file.path()).replace_extension(".xml").c_str());
      for (const pugi::xml_node picture : description.child("atlas").children("picture"))
        names.emplace_back(picture.attribute("name").value());
      std::ranges::sort(names, inNaturalOrder);
      if (names.empty()) names.push_back(file.path().stem().string());
    }
    return all;
  }();
  return all;
}

}  // namespace

PictureNames namesOfPictures() {
  PictureNames names;
  AssetStore* const stores[] = {&ArmyAssetManager::instance(), &HeadAssetManager::instance(), &ModuleAssetManager::instance(),
                                &ResidentAssetManager::instance()};
  for (AssetStore* store : stores) {
    for (const auto& [atlas, pictures] : atlases()) {
      const std::vector<Ref<Texture>> textures = store->getAtlas(atlas);
      for (size_t i = 0; i < textures.size(); ++i) names[textures[i].get()] = pictures.at(i);
    }
  }
  return names;
}

namespace {
constexpr uint32_t usual = 0xEEF4FF;  // goes without saying
std::string inColour(uint32_t rgb) {
  char text[8];
  std::snprintf(text, sizeof text, " %06X", rgb);
  return rgb == usual ? "" : text;
}

// Times run on while the test does.
std::string withoutClocks(const std::string& text) {
  static const std::regex ripe("(可收获[^:]*: )[0-9]+"), age("([0-9]+(天|小时|时|分钟|分|秒)|几秒钟)+前");
  static const std::regex clock("[0-9]+天[0-9]+时([0-9]+分)?|[0-9]+:[0-9]{2}(:[0-9]{2})?|[0-9]+(?=(秒|分钟|分))");
  return std::regex_replace(std::regex_replace(std::regex_replace(text, ripe, "$010"), age, "0秒前"), clock, "0");
}

std::string coloured(const TextField& text) {
  std::string shown;
  std::optional<uint32_t> colour;
  for (const TextLayout::Char& character : text.layout().chars()) {
    if (character.code < ' ') {
      shown += ' ';
      continue;
    }
    const uint32_t rgb = text.layout().styleOf(character).rgb;
    if (colour && rgb != *colour) shown += inColour(*colour) + " | ";
    colour = rgb;
    Utf8::append(shown, character.code);
  }
  return withoutClocks(shown) + inColour(colour.value_or(usual));
}

struct Describer {
  const PictureNames names = namesOfPictures();
  std::vector<std::string> lines;
  // Since the last text, as one reads: row by row. Which of them lies in front is no difference.
  std::multiset<std::tuple<int, int, std::string>> pictures;

  void text(const std::string& line) { flush(), lines.push_back(line); }
  void flush() {
    constexpr size_t width = 110;
    std::string line;
    for (const auto& [row, column, name] : std::exchange(pictures, {})) {
      if (!line.empty() && line.size() + name.size() > width) lines.push_back("[" + std::exchange(line, "") + "]");
      line += (line.empty() ? "" : " ") + name;
    }
    if (!line.empty()) lines.push_back("[" + line + "]");
  }
  void picture(const DisplayObject& object, const Ref<Texture>& texture, const std::string& look) {
    constexpr float row = 32;
    const auto found = names.find(texture.get());
    if (found == names.end() || found->second == "common/window/blackBg2") return;
    const Rect box = object.toStage().bounds(object.area());
    pictures.emplace(static_cast<int>(std::floor(box.y / row)), static_cast<int>(box.x), look + found->second);
  }
  // What moves comes last, wherever it is.
  void motion(const std::string& name) { pictures.emplace(INT_MAX, 0, name); }
  void clip(const FrameClip& clip, const std::string& look) {
    const auto found = names.find(clip.shown());
    if (found == names.end()) return;
    const std::string& name = found->second;
    motion(look + (clip.scaleX() < 0 ? "(mirrored)" : "") + name.substr(0, name.find_last_not_of("0123456789") + 1));
  }
  void visit(const DisplayObject& object, std::string look) {
    if (!object.visible() || object.alpha() <= 0) return;
    if (object.filter().kind == Filter::Kind::Grey) look = "(grey)";
    if (const auto* text = dynamic_cast<const TextField*>(&object)) {
      if (text->shownText().empty()) return;
      this->text(look + coloured(*text));
    } else if (const auto* image = dynamic_cast<const Image*>(&object)) {
      picture(object, image->texture(), look);
    } else if (const auto* stretched = dynamic_cast<const Scale9Image*>(&object)) {
      picture(object, stretched->texture(), look);
    } else if (const auto* moving = dynamic_cast<const FrameClip*>(&object)) {
      clip(*moving, look);
    } else if (const auto* effect = dynamic_cast<const ParticleEffectNew*>(&object)) {
      motion(look + effect->particleName());
    } else if (!object.shownText().empty()) {  // a number made of pictures
      this->text(look + object.shownText());
    } else if (const auto* group = dynamic_cast<const Sprite*>(&object)) {
      for (size_t i = 0; i < group->count(); ++i) visit(group->child(i), look);
    }
  }
};
}  // namespace

std::vector<std::string> describe(const DisplayObject& shown) {
  Describer describer;
  describer.visit(shown, "");
  describer.flush();
  return describer.lines;
}
