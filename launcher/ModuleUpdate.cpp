/*
 * Leads from the question for the newest description to the bytes of the module to start, which
 * done_ receives. Each step hands on to the next through a callback: askVersion(), onVersion(),
 * then perhaps ask(), download() and onModule(). A failure on the way ends in fail(), whose tap
 * begins again at askVersion(), with done_ still waiting.
 */
#include "launcher/ModuleUpdate.h"

#include "game/platform/AneFace.h"
#include "launcher/ModuleStore.h"
#include "runtime/core/Random.h"

namespace {
// Rounds down, so 1 of 3 is 33%; an unknown total of 0 gives 0% instead of a division by zero.
std::string percent(size_t loaded, size_t total) { return std::to_string(total ? 100 * loaded / total : 0) + "%"; }
}  // namespace

void ModuleUpdate::start(Done done) {
  done_ = std::move(done);
  // Over an unprotected address nothing is asked at all: the stored module starts, or with empty
  // bytes the shipped one.
  if (Http::isProtected(address())) return askVersion();
  AneFace::logcat("no main module is taken over an unprotected connection: " + address());
  const auto stored = ModuleStore::stored();
  done_(stored ? stored->module : "");
}

void ModuleUpdate::load(const std::string& url, BinaryRetryLoader::Complete complete, size_t most,
                        Callback<size_t, size_t> progress) {
  const auto failed = [this](const std::string& url, const std::string& type) {
    AneFace::logcat("#####加载" + url + ", 出错" + type);
    fail("请检查网络是否可用");
  };
  // No cache on the way answers such a request.
  loader_.load(url + "?v=" + std::to_string(Random::unit()), std::move(complete), {this, failed}, most, std::move(progress));
}

void ModuleUpdate::askVersion() {
  tell("正在获得版本信息！");
  load(address(), {this, &ModuleUpdate::onVersion});
}

void ModuleUpdate::onVersion(const std::string& description) {
  try {
    newest_ = HotSwap::read(description);
  } catch (const std::exception& error) {
    return fail(std::string("loaded hotswap.xml error") + error.what());
  }
  description_ = description;
  AneFace::logcat(">>> 远端XML版本:" + newest_.ver + " 下载路径:" + newest_.url);
  // A refused module counts as switched off when choose() compares the three.
  newest_.isOn = newest_.isOn && !ModuleStore::isRefused(newest_);
  const auto stored = ModuleStore::stored();
  switch (choose(newest_, stored ? std::optional(stored->description) : std::nullopt, ModuleStore::shipped())) {
    case MainModule::stored: return done_(stored->module);
    case MainModule::shipped: return done_("");
    case MainModule::newer: return agreed_ ? download() : ask();
  }
}

void ModuleUpdate::ask() {
  view_.ask("主公,将要更新文件(约1.94MB),是否确定更新?选择不更新将无法进入游戏喔！", {this, &ModuleUpdate::download}, Loop::quit);
}

void ModuleUpdate::download() {
  // Stays set, so that a new try after a failed download doesn't ask the player again.
  agreed_ = true;
  if (!Http::isProtected(newest_.url)) return fail("更新地址不安全");
  tell("正在请求数据，请耐心等待。。。");
  AneFace::logcat(">>> 开始下载主文档" + newest_.url);
  const auto progress = [this](size_t loaded, size_t total) {
    view_.change({.tip = "正在拼命加载资源，请耐心等待" + percent(loaded, total),
                  .loaded = total ? static_cast<double>(loaded) : 0,
                  .total = total ? static_cast<double>(total) : 1});
  };
  load(newest_.url, {this, &ModuleUpdate::onModule}, BinaryRetryLoader::download, {this, progress});
}

void ModuleUpdate::onModule(const std::string& module) {
  // Checked before storing, so that a damaged download can't replace a stored module that works.
  if (!newest_.describes(module)) {
    AneFace::logcat(">>> 主文档校验失败");
    return fail("下载的文件已损坏");
  }
  if (!ModuleStore::store(description_, module)) return fail("写入主文档失败");
  AneFace::logcat(">>> 写入主文档完成");
  done_(module);
}
