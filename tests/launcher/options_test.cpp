#include "launcher/Options.h"

#include "game/platform/GameEntry.h"
#include "launcher/Hosts.h"
#include "tests/support/TestFiles.h"

TEST(Options, AreReadOrRefusedWithAReason) {
  const Options all = Options::read(
      {"--assets", "a", "--storage", "s", "--host", "h", "--pilot", "-", "--log", "l", "--size", "800", "600", "--help"});
  EXPECT_EQ((std::tuple(all.assets, all.storage, all.host, all.pilot, all.log)), (std::tuple("a", "s", "h", "-", "l")));
  EXPECT_EQ(std::tuple(all.width, all.height, all.help), std::tuple(800, 600, true));

  const Options none = Options::read({});
  EXPECT_EQ(none.assets, std::filesystem::read_symlink("/proc/self/exe").replace_filename("assets"));
  EXPECT_TRUE(none.storage.is_absolute());
  EXPECT_TRUE(Options::read({"--pilot", "a.road"}).storage.empty());

  const std::pair<std::vector<std::string>, const char*> refused[] = {
      {{"--colour"}, "unknown option --colour"},
      {{"--log"}, "--log needs a value"},
      {{"--size", "800"}, "--size needs a value"},
      {{"--size", "800", "6oo"}, "no window has the size 6oo"},
      {{"--size", "99", "600"}, "no window has the size 99"},
  };
  for (const auto& [words, why] : refused) {
    try {
      Options::read(words);
      ADD_FAILURE() << why;
    } catch (const std::invalid_argument& error) {
      EXPECT_STREQ(error.what(), why);
    }
  }
}

TEST(Hosts, AreTheApplicationsOwnAnotherFoldersOrOneAddress) {
  const TestFiles files;
  files.write("settings.xml", "<xml><hotswapUrl>https://a/</hotswapUrl><voice>https://a/voice</voice></xml>");
  files.write("other/settings.xml", "<xml><hotswapUrl>https://b/</hotswapUrl><voice>https://b/voice</voice></xml>");
  files.write("host.xml", "<xml><webSev>https://a/</webSev></xml>");
  files.write("other/host.xml", "<xml><webSev>https://b/</webSev></xml>");
  const std::filesystem::path application = files.folder / "app";
  const std::pair<std::string, std::string> hosts[] = {
      {"", "https://a"}, {application / "other", "https://b"}, {"http://127.0.0.1:7080/", "http://127.0.0.1:7080"}};
  for (const auto& [host, address] : hosts) {
    Hosts::read(application, host);
    EXPECT_EQ(Hosts::start().hotswapUrl, address + "/");
    EXPECT_EQ(Hosts::voice(), address + "/voice");
    EXPECT_EQ(GameEntry::HOST_XML.document_element().child("webSev").text().get(), address + "/");
  }
  const pugi::xml_node item = GameEntry::HOST_XML.document_element().child("item");
  EXPECT_STREQ(item.attribute("ip").value(), "http://127.0.0.1");
  EXPECT_STREQ(item.attribute("port").value(), "7080");
  GameEntry::HOST_XML.reset(), GameEntry::SETTINGS.reset();
}
