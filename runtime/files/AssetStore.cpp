/*
 * Loads queued files and keeps the results in maps by name. Each source goes through two steps:
 * load() reads and decodes it without touching a store and returns a function, and that function
 * then puts the result into the store or binds a font. A failed read gives an empty function,
 * which still counts towards the progress. The getters report the name to used() before they look
 * it up.
 */
#include "runtime/files/AssetStore.h"

#include <nlohmann/json.hpp>
#include <pugixml.hpp>
#include <stdexcept>

#include "runtime/core/Log.h"
#include "runtime/files/Files.h"
#include "runtime/files/Loading.h"
#include "runtime/files/NaturalOrder.h"
#include "runtime/files/Picture.h"
#include "runtime/text/Fonts.h"

namespace {
using Json = nlohmann::ordered_json;

// Upper and lower case differ here: "a.PNG" does not count as a texture.
template <class... Endings>
bool endsWith(const std::string& file, Endings... endings) {
  return (file.ends_with(endings) || ...);
}
bool isTexture(const std::string& file) { return endsWith(file, ".atf", ".png", ".jpg"); }
bool isSound(const std::string& file) { return endsWith(file, ".mp3", ".ogg", ".wav"); }
bool describesTexture(const std::string& file) { return endsWith(file, ".xml", ".fnt"); }

// What can't be read is logged, and neutral.
template <class Reader>
auto attempt(const std::string& file, Reader reader) -> decltype(reader(std::string())) {
  try {
    return Files::readWith(file, reader);
  } catch (const std::exception& error) {
    Log::once(file + ": " + error.what());
    // An empty value, which is a null pointer or a picture without pixels; the callers test for
    // it.
    return {};
  }
}

// Shared, so that an empty file, which gives a pointer to no bytes, differs from a failed one,
// which gives null.
std::shared_ptr<std::string> readBytes(std::string bytes) { return std::make_shared<std::string>(std::move(bytes)); }
std::shared_ptr<const Json> readJson(const std::string& text) { return std::make_shared<const Json>(Json::parse(text)); }
std::shared_ptr<const pugi::xml_document> readXml(const std::string& text) {
  auto document = std::make_shared<pugi::xml_document>();
  const pugi::xml_parse_result result = document->load_buffer(text.data(), text.size());
  // pugixml returns its errors; thrown, they reach the log in attempt() together with the file's
  // name.
  if (!result) throw std::runtime_error(result.description());
  return document;
}

// Reads at once and leaves only `put` for later. The data is shared because std::function must be
// able to copy what it holds.
template <class Reader, class Put>
std::function<void(AssetStore&)> kept(const std::string& file, Reader reader, Put put) {
  const auto data = attempt(file, reader);
  if (!data) return {};
  return [=](AssetStore& store) { put(store, data); };
}

std::map<std::string, Ref<Texture>> cut(const Ref<TexturePage>& page, const pugi::xml_document& description) {
  std::map<std::string, Ref<Texture>> atlas;
  for (const pugi::xml_node picture : description.child("atlas").children("picture")) {
    // Missing places count as 0, and a missing full size as the size of the cut: w of 20 without
    // fullWidth gives a full width of 20.
    const auto value = [&](const char* name, float otherwise = 0) { return picture.attribute(name).as_float(otherwise); };
    const float w = value("w"), h = value("h");
    atlas[picture.attribute("name").value()] =
        make<Texture>(page, Rect{value("x"), value("y"), w, h}, Rect{value("left"), value("top"), w, h},
                      Point{value("fullWidth", w), value("fullHeight", h)});
  }
  return atlas;
}

std::vector<Ref<Texture>> inOrder(std::vector<std::map<std::string, Ref<Texture>>::const_iterator> found) {
  // Sorts places in the maps and not copies of the names, so the maps must stay as they are until
  // this is done. Equal names from several atlases keep the order they were found in.
  std::ranges::stable_sort(found, inNaturalOrder, [](const auto& at) -> std::string_view { return at->first; });
  std::vector<Ref<Texture>> textures;
  for (const auto& at : found) textures.push_back(at->second);
  return textures;
}

// The pointer leads into the map and ends with its entry.
template <class Kept>
auto find(const std::map<std::string, Kept>& kept, const std::string& name) {
  const auto found = kept.find(name);
  return found == kept.end() ? nullptr : &found->second;
}
}  // namespace

std::string AssetStore::getName(const std::string& file) {
  // Without a folder, npos + 1 wraps round to 0. For "assets/ui/common.xml" the start is 10 and
  // the dot 16, which leaves "common".
  const size_t start = file.find_last_of("/\\") + 1, dot = file.rfind('.');
  const std::string_view ending = dot == file.npos ? "" : std::string_view(file).substr(dot + 1);
  const auto fits = [](unsigned char c) { return std::isalnum(c) || c == '_'; };
  // An ending has one to four letters, digits or underscores, and something must stand before the
  // dot: "ui/.png" is refused.
  if (ending.empty() || ending.size() > 4 || !std::ranges::all_of(ending, fits) || dot <= start)
    throw std::invalid_argument("Could not extract name from String '" + file + "'");
  std::string name = file.substr(start, dot - start);
  for (size_t at; (at = name.find("%20")) != name.npos;) name.replace(at, 3, 1, ' ');
  return name;
}

void AssetStore::addEnqueue(const std::string& file) {
  if (isSound(file)) Sound::openDevice();
  // Throws for a name that doesn't fit, before the queue has changed.
  const std::string name = getName(file);
  // A texture and its description find each other in either order. A source that has both takes no
  // more, so another file of that name gets an entry of its own.
  for (Source& source : queue_) {
    if (source.name != name) continue;
    if (isTexture(file) && source.texture.empty() && describesTexture(source.other)) return void(source.texture = file);
    if (describesTexture(file) && !source.texture.empty() && source.other.empty()) return void(source.other = file);
  }
  isTexture(file) ? queue_.push_back({name, file, {}}) : queue_.push_back({name, {}, file});
}

void AssetStore::loadQueue(Callback<double> progress) {
  // The queue is emptied first: what is added while this batch loads belongs to the next one.
  const std::vector<Source> batch = std::exchange(queue_, {});
  if (batch.empty()) return progress(1);
  const auto done = std::make_shared<size_t>(0);
  for (const Source& source : batch) {
    // The place where the first step leaves its result for the second.
    const auto keep = std::make_shared<Keep>();
    const auto takeOver = [this, keep, done, progress, all = batch.size()] {
      if (*keep) (*keep)(*this);
      // Failed sources count too, so a batch of four reports 0.25, 0.5, 0.75 and 1.
      progress(static_cast<double>(++*done) / static_cast<double>(all));
    };
    Loading::run([keep, source] { *keep = load(source); }, {this, takeOver});
  }
}

AssetStore::Keep AssetStore::load(const Source& source) {
  // A description queued without a texture lands in loadOther(): .xml is kept as a document, .fnt
  // as bytes.
  return source.texture.empty() ? loadOther(source) : loadTexture(source);
}

AssetStore::Keep AssetStore::loadTexture(const Source& source) {
  const std::string &file = source.texture, &name = source.name;
  const Pixels pixels = attempt(file, Picture::decode);
  // Without its picture the description is of no use, and isn't read.
  if (pixels.empty()) return {};
  const auto levels = std::make_shared<const PictureLevels>(pixels);
  if (source.other.ends_with(".fnt")) {
    // Goes to Fonts alone; getTexture() doesn't find the picture of a bitmap font.
    return kept(source.other, readBytes, [=](AssetStore&, auto& description) {
      Fonts::bind(name, BitmapFont::read(*description, make<Texture>(Picture::page(*levels, file))));
    });
  }
  const auto description = source.other.empty() ? nullptr : attempt(source.other, readXml);
  return [=](AssetStore& store) {
    const Ref<TexturePage> page = Picture::page(*levels, file);
    Atlas atlas = description ? cut(page, *description) : Atlas();
    // Also when the description can't be read or lists no picture: the whole page is then kept
    // under the file's name.
    if (atlas.empty()) atlas[name] = make<Texture>(page);
    store.atlases_[name] = std::move(atlas);
  };
}

AssetStore::Keep AssetStore::loadOther(const Source& source) {
  const std::string &file = source.other, &name = source.name;
  // The order goes from known endings to the rest, which is kept as plain bytes.
  if (isSound(file))
    return kept(file, Sound::decode, [name](AssetStore& store, auto& data) { store.sounds_[name] = make<Sound>(data); });
  if (file.ends_with(".xml")) return kept(file, readXml, [name](AssetStore& store, auto& data) { store.xmls_[name] = data; });
  if (file.ends_with(".json"))
    return kept(file, readJson, [name](AssetStore& store, auto& data) { store.objects_[name] = data; });
  if (endsWith(file, ".ttf", ".otf")) {  // read here, so that binding it need not wait for the disk
    return kept(file, readBytes, [=](AssetStore&, auto&) { Fonts::bind(name, Files::locate(file)); });
  }
  // The bytes are moved out, so this function works only once. It calls the virtual
  // addByteArray(), so a subclass hears of loaded bytes too.
  return kept(file, readBytes, [name](AssetStore& store, auto& data) { store.addByteArray(name, std::move(*data)); });
}

Ref<Texture> AssetStore::getTexture(const std::string& name) {
  used(name);
  const auto in = [&](const Atlas* atlas) { return atlas ? find(*atlas, name) : nullptr; };
  // A single picture lies in an atlas of its own name, so it comes before a picture of that name
  // in another atlas. After that the first atlas in the order of file names wins.
  if (const auto* own = in(find(atlases_, name))) return *own;
  for (const auto& [file, atlas] : atlases_) {
    if (const auto* texture = in(&atlas)) return *texture;
  }
  return {};
}

std::vector<Ref<Texture>> AssetStore::getTextures(const std::string& prefix) {
  used(prefix);
  std::vector<Atlas::const_iterator> found;
  for (const auto& [file, atlas] : atlases_) {
    // Names with the same start lie together in the map. For "run" it starts at "run1", takes
    // "run10" and "run2", and ends at "stand"; inOrder() then puts "run2" before "run10".
    for (auto at = atlas.lower_bound(prefix); at != atlas.end() && at->first.starts_with(prefix); ++at) found.push_back(at);
  }
  return inOrder(std::move(found));
}

std::vector<Ref<Texture>> AssetStore::getAtlas(const std::string& name) {
  used(name);
  std::vector<Atlas::const_iterator> found;
  if (const Atlas* atlas = find(atlases_, name))
    for (auto at = atlas->begin(); at != atlas->end(); ++at) found.push_back(at);
  return inOrder(std::move(found));
}

Ref<Sound> AssetStore::getSound(const std::string& name) {
  used(name);
  const auto* sound = find(sounds_, name);
  return sound ? *sound : nullptr;
}

const pugi::xml_document* AssetStore::getXml(const std::string& name) {
  used(name);
  const auto* document = find(xmls_, name);
  return document ? document->get() : nullptr;
}

const Json* AssetStore::getObject(const std::string& name) {
  used(name);
  const auto* object = find(objects_, name);
  return object ? object->get() : nullptr;
}

// The pointer holds until the entry is removed or purged.
const std::string* AssetStore::getByteArray(const std::string& name) {
  used(name);
  return find(byteArrays_, name);
}

// Ends the entries that getByteArray() has pointed to, and the store's hold on documents and
// objects. Textures and sounds live on where somebody has a Ref. Bound fonts are not touched.
void AssetStore::purge() {
  queue_.clear();
  atlases_.clear();
  sounds_.clear();
  xmls_.clear();
  objects_.clear();
  byteArrays_.clear();
}
