#include <gmock/gmock.h>
#include <nlohmann/json.hpp>

#include "game/core/GameManager.h"
#include "game/report/GameHttpRequest.h"
#include "runtime/core/Background.h"
#include "tests/runtime/net/LoopbackServer.h"

namespace {
// What the service is sent, with the escapes of the form undone.
std::string reported(const std::function<void()>& report) {
  std::promise<std::string> sent;
  LoopbackServer service([&](int client) {
    sent.set_value(LoopbackServer::readHttp(client));
    LoopbackServer::write(client, "HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n");
  });
  GameHttpRequest::webSev = "http://127.0.0.1:" + std::to_string(service.port()) + "/";
  report();
  GameHttpRequest::webSev.clear();
  auto request = sent.get_future();
  if (!turnUntil([&] { return Background::ready(request); })) return {};
  const std::string bytes = request.get();
  std::string text;
  for (size_t i = 0; i < bytes.size(); ++i) {
    if (bytes[i] == '%') text += static_cast<char>(std::stoi(bytes.substr(i + 1, 2), nullptr, 16)), i += 2;
    else text += bytes[i];
  }
  return text;
}
}  // namespace

TEST(Reports, TellTheServiceOfErrorsAndProgress) {
  GameManager::systemVo.zoneId = 1;
  GameManager::playerVo.dispose();
  const std::string error = reported([] { GameHttpRequest::sendLog("a&b=c%20 \xFF"); });
  EXPECT_THAT(error, testing::StartsWith("POST /api/game.php "));
  const auto data = nlohmann::json::parse(error.substr(error.find("\r\n\r\ndata=") + 9));
  EXPECT_EQ(data["日志信息"], "a&b=c%20 \uFFFD");
  EXPECT_EQ(data["用户名"], "");
  EXPECT_EQ(data["服务器ID"], GameManager::systemVo.zoneId);
  EXPECT_TRUE(data["设备ID"].is_null());
  EXPECT_EQ(data.size(), 8);

  const std::string progress = reported([] { GameHttpRequest::gameCount(CountType::TEXTURE_COMPLETE); });
  EXPECT_THAT(progress, testing::StartsWith("POST /api/count.php "));
  EXPECT_THAT(progress,
              testing::ContainsRegex("platform=dev&deviceid=null&ver=&devicename=null&os_ver=&srv_id=1&stype=3&media=dev"
                                     "&ctime=20[0-9]+年[0-9]+月[0-9]+日[0-9][0-9]:[0-9][0-9]&os=2$"));
}
