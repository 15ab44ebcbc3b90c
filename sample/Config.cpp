#include "sample/Config.h"

#include <fstream>
#include <set>
#include <stdexcept>

#include "runtime/files/Zlib.h"
#include "sample/Pages.h"

namespace fs = std::filesystem;

namespace {
constexpr const char* host = R"(<xml>
  <server>2</server>
  <item id="2" ip="127.0.0.1" port="7080"/>
  <debug>0</debug>
  <showLog>0</showLog>
  <showStatsAt>0</showStatsAt>
  <plat>qurnsf</plat>
  <webSev><![CDATA[http://127.0.0.1:7080/]]></webSev>
</xml>
)";

// Updates, accounts, and as what the client comes to them.
constexpr const char* settings = R"(<xml>
  <hotswapUrl>http://127.0.0.1:7080/</hotswapUrl>
  <resPlat>qurnsf</resPlat>
  <platform>qurnsf</platform>
  <platformMedia>qurnsf</platformMedia>
  <account>http://127.0.0.1:7080</account>
  <loginSalt></loginSalt>
  <voice>http://127.0.0.1:7080/voice</voice>
  <voiceApp>100001</voiceApp>
</xml>
)";

constexpr const char* hotswap = R"(<version>
  <ver></ver>
  <verName>1.3.1.001</verName>
  <url></url>
  <switch>1</switch>
</version>
)";

// Kept for the whole run, as far as they have been drawn.
constexpr const char* resident[] = {"res/mainScene.atf", "res/mainScene.xml", "particle/particle.byt"};

std::string element(const char* kind, const std::string& url, const std::string& name) {
  return std::string("  <") + kind + " url=\"" + url + "\" name=\"" + name + "\"/>\n";
}

std::string assetsXml(const fs::path& assets) {
  std::string list = "<xml>\n";
  for (const char* folder : {"sound", "data"}) {
    std::set<fs::path> files;
    for (const auto& file : fs::directory_iterator(assets / folder)) files.insert(file.path());
    for (const fs::path& file : files)
      list += element("preItem", std::string(folder) + "/" + file.filename().string(), file.stem().string());
  }
  for (const std::string& page : Pages::shared(assets)) list += element("item", page, "c");
  for (const char* url : resident) {
    if (fs::exists(assets / url)) list += element("item", url, "");
  }
  return list + "</xml>\n";
}

void write(const fs::path& path, const std::string& text) {
  std::ofstream file(path, std::ios::binary);
  file << text;
  if (!file.flush()) throw std::runtime_error("cannot write " + path.string());
}
}  // namespace

void writeConfig(const fs::path& folder) {
  write(folder / "host.xml", host);
  write(folder / "settings.xml", settings);
  write(folder / "hotswap.xml", hotswap);
  write(folder / "ver.dat", Zlib::deflate(""));  // no update has changed anything yet
  write(folder / "assets/assets.xml", assetsXml(folder / "assets"));
}
