#pragma once
#include <functional>
#include <map>
#include <memory>
#include <nlohmann/json_fwd.hpp>
#include <string>
#include <vector>

#include "runtime/core/Callback.h"
#include "runtime/gpu/Texture.h"
#include "runtime/sound/Sound.h"

namespace pugi {
class xml_document;
}

// Files by name, which is the file's own without folder and ending. Queue some, load them as one batch, and look them up:
//   store.addEnqueue("assets/ui/common.xml"), store.addEnqueue("assets/ui/common.atf");
//   store.loadQueue({this, &Panel::showProgress});
//   store.getTexture("common/window/bg_Window");
// A texture that is queued with its description becomes an atlas, or a bitmap font. What can't be loaded is logged and left out.
class AssetStore : public Object {
 public:
  static std::string getName(const std::string& file);  // throws std::invalid_argument for a name without an ending

  virtual void addEnqueue(const std::string& file);
  void loadQueue(Callback<double> progress);  // 0 to 1; exactly 1 once, at the end, also when files failed

  Ref<Texture> getTexture(const std::string& name);                  // a single picture, or one of an atlas
  std::vector<Ref<Texture>> getTextures(const std::string& prefix);  // in the order of their names, 2 before 10
  std::vector<Ref<Texture>> getAtlas(const std::string& name);       // likewise, all of one file
  Ref<Sound> getSound(const std::string& name);
  const pugi::xml_document* getXml(const std::string& name);
  const nlohmann::ordered_json* getObject(const std::string& name);
  const std::string* getByteArray(const std::string& name);

  virtual void addByteArray(const std::string& name, std::string bytes) { byteArrays_[name] = std::move(bytes); }
  void removeByteArray(const std::string& name) { byteArrays_.erase(name); }
  void removeTexture(const std::string& name) { atlases_.erase(name); }  // or atlas; pictures that still show it keep it
  virtual void purge();  // what is on its way arrives all the same: somebody waits for it

 protected:
  virtual void used(const std::string& /*name*/) {}  // somebody asked for it

 private:
  struct Source {
    std::string name, texture, other;  // a file, or a texture and its description
  };
  using Keep = std::function<void(AssetStore&)>;
  using Atlas = std::map<std::string, Ref<Texture>>;
  static Keep load(const Source& source);
  static Keep loadTexture(const Source& source);
  static Keep loadOther(const Source& source);

  std::vector<Source> queue_;
  std::map<std::string, Atlas> atlases_;  // a single picture is an atlas of one
  std::map<std::string, Ref<Sound>> sounds_;
  std::map<std::string, std::shared_ptr<const pugi::xml_document>> xmls_;
  std::map<std::string, std::shared_ptr<const nlohmann::ordered_json>> objects_;
  std::map<std::string, std::string> byteArrays_;
};
