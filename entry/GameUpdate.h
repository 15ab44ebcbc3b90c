#pragma once
#include "game/assets/VersionData.h"
#include "runtime/net/BinaryRetryLoader.h"

// Brings the resources up to date: each file whose version in the update host's list is neither the one that the client came
// with nor the one already stored is fetched into the storage folder, and read from there. What fails is told in the loading
// view, and a tap goes on from there.
class GameUpdate : public Object {
 public:
  void start(Callback<> complete);

 private:
  using Step = void (GameUpdate::*)();
  void readOrigin();
  void loadList();
  void onList(const std::string& list);
  void next();
  struct Fetched {
    std::string path, bytes, fault;
  };
  void onFile(const std::string& bytes);
  void store(const Fetched& file);
  void finish();

  bool takeList(const std::string& list);
  bool isHere(const VersionData::File& file) const;
  void load(const std::string& path, BinaryRetryLoader::Complete complete, Step again, size_t most);
  void fail(const std::string& tip, Step again);

  BinaryRetryLoader loader_;
  Callback<> complete_;
  std::vector<VersionData::File> files_;  // of the list, with the next one to look at
  size_t next_ = 0;
  bool hasStoredList_ = false;
};
