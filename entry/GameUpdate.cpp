/*
 * Works through the version list one file at a time, fetching what is missing. Control runs from
 * the shipped list to the downloaded one, then circles through next(), onFile() and store() until
 * finish() calls back. next_ marks the current file and moves only past one that is here, refused
 * or stored, so a retry takes up the same file.
 */
#include "entry/GameUpdate.h"

#include <ranges>

#include "entry/Download.h"
#include "game/assets/Asset.h"
#include "game/core/GameManager.h"
#include "game/platform/AneFace.h"
#include "game/platform/GameEntry.h"
#include "runtime/core/Random.h"
#include "runtime/files/Files.h"
#include "runtime/files/Loading.h"
#include "runtime/sound/Sound.h"

namespace {
const std::string verDat = VersionData::VER_DAT_NAME;
VersionData& versions() { return VersionData::instance(); }

// The list comes from outside: it may name assets by plain paths, and nothing else.
bool isAsset(std::string_view path) {
  // An empty segment stands for a doubled or trailing slash, so a//b is refused like a/../b. The
  // path serves both as part of the address and as the place to write to.
  return path.starts_with(Asset::url) && std::ranges::none_of(path | std::views::split('/'), [](const auto& part) {
           const std::string_view segment(part.begin(), part.end());
           return segment.empty() || segment == "." || segment == "..";
         });
}
}  // namespace

void GameUpdate::start(Callback<> complete) {
  complete_ = std::move(complete);
  AneFace::logcat("resVerUrl:" + GameEntry::resVerUrl + " assetsVersion:" + GameManager::systemVo.assetsVersion);
  GameEntry::resVerUrl.empty() ? complete_() : readOrigin();
}

void GameUpdate::fail(const std::string& tip, Step again) {
  AneFace::logcat("资源更新: " + tip);
  GameEntry::loadingViewChange({.tip = tip, .tryAgain = {this, again}});
}

void GameUpdate::load(const std::string& path, BinaryRetryLoader::Complete complete, Step again, size_t most) {
  const std::string url = GameEntry::resVerUrl + GameManager::systemVo.assetsVersion + "/" + path;
  // The random query makes each address new, so a cache cannot answer with an old copy.
  loader_.load(url + "?v=" + std::to_string(Random::unit()), std::move(complete),
               {this, [this, again](const std::string& url, const std::string& type) { fail(type + "-" + url, again); }}, most);
}

void GameUpdate::readOrigin() {
  try {
    versions().initOriginVersion(Files::read(verDat));
  } catch (const std::exception&) {
    return fail("readAppFile Error:" + verDat, &GameUpdate::readOrigin);
  }
  loadList();
}

void GameUpdate::loadList() { load(verDat, {this, &GameUpdate::onList}, &GameUpdate::loadList, BinaryRetryLoader::answer); }

void GameUpdate::onList(const std::string& list) {
  const std::string stored = Files::readStored(verDat).value_or("");
  // The stored list must be taken before the new one, since each list that reads well replaces the
  // last. If the new one is damaged, the stored one stays in force; if both are, the shipped one
  // is used.
  hasStoredList_ = !stored.empty() && takeList(stored);
  if (hasStoredList_) versions().initOldVersion(stored);
  if (!takeList(list) && !hasStoredList_) takeList(Files::read(verDat));
  next();
}

// False when it is damaged: then the one before it stays.
bool GameUpdate::takeList(const std::string& list) {
  try {
    // A damaged list throws before the assignment, so files_ keeps its content and the new version
    // is not set.
    files_ = VersionData::read(list);
  } catch (const std::exception& error) {
    AneFace::logcat(verDat + ": " + error.what());
    return false;
  }
  versions().cloneNewVersion(list);
  return true;
}

// Whether the file is here in this version, and if it was stored, says so to those who load it.
bool GameUpdate::isHere(const VersionData::File& file) const {
  if (!hasStoredList_) return versions().isOriginVersion(file.path, file.version);
  // Suppose version 1 was shipped and 2 is stored. A list naming 1 ends here; 2 goes on to the
  // check that the file really exists in storage; 3 fails the next line and is fetched.
  if (!versions().notOriginVersion(file.path, file.version)) return true;
  if (!versions().isOldVersion(file.path, file.version)) return false;
  if (!Files::isStored(file.path)) {
    AneFace::logcat("标识在存储目录的文件，但不在存储目录" + file.path);
    return false;
  }
  versions().tagInStorage(file.path);
  return true;
}

void GameUpdate::next() {
  for (; next_ < files_.size(); ++next_) {
    const std::string& path = files_[next_].path;
    if (!isAsset(path)) {
      AneFace::logcat("the version list names what is no asset: " + path);
    } else if (!isHere(files_[next_])) {
      // Progress counts files, not bytes: at index 50 of 200 it shows 25%. The loop is left at the
      // download, and store() comes back to next().
      const double loaded = static_cast<double>(next_) / static_cast<double>(files_.size());
      GameEntry::loadingViewChange(
          {.barTip = "正在更新资源...[" + std::to_string(static_cast<int>(100 * loaded)) + "%]", .loaded = loaded, .total = 1});
      return load(path, {this, &GameUpdate::onFile}, &GameUpdate::next, BinaryRetryLoader::download);
    }
  }
  finish();
}

// What has come is read whole beside the main thread before it is stored: a damaged file would be trusted at every start.
void GameUpdate::onFile(const std::string& bytes) {
  // Opened here, on the main thread, before faultOf() decodes the sound beside it.
  if (files_[next_].path.ends_with(".mp3")) Sound::openDevice();
  // Both callbacks share this copy, because the bytes are only borrowed from the loader and the
  // check ends after this call has returned.
  const auto file = std::make_shared<Fetched>(Fetched{files_[next_].path, bytes, ""});
  Loading::run([file] { file->fault = faultOf(file->path, file->bytes); }, {this, [this, file] { store(*file); }});
}

void GameUpdate::store(const Fetched& file) {
  const auto& [path, bytes, fault] = file;
  if (!fault.empty()) return fail("下载的文件已损坏: " + path + " " + fault, &GameUpdate::next);
  if (!Files::write(path, bytes)) return fail(path + " 存储空间不足，请清理后重新安装游戏！", &GameUpdate::next);
  // Tagged only once the write has succeeded; on either failure above, next_ still points at this
  // file and a tap fetches it again.
  versions().tagInStorage(path);
  AneFace::logcat("更新文件完成:" + path);
  ++next_;
  next();
}

void GameUpdate::finish() {
  try {
    versions().onUpdateComplete();
  } catch (const std::exception&) {
    // Trying again repeats only this last step, not the downloads.
    return fail("更新失败，可能存储空间不足！", &GameUpdate::finish);
  }
  files_.clear();
  complete_();
}
