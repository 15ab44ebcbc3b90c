/*
 * Checks that a keyring whose session bus accepts the connection but never replies still remembers
 * a secret for as long as it lives.
 */
#include <gtest/gtest.h>

#include "runtime/device/Keyring.h"
#include "tests/runtime/net/LoopbackServer.h"

TEST(Keyring, RemembersForThisRunWhenTheStoreIsSilent) {
  std::promise<void> end;
  LoopbackServer bus([&](int) { end.get_future().wait(); });
  setenv("DBUS_SESSION_BUS_ADDRESS", ("tcp:host=127.0.0.1,port=" + std::to_string(bus.port())).c_str(), 1);
  {
    Keyring keyring(std::chrono::milliseconds(20));
    EXPECT_EQ(keyring.find("ann"), std::nullopt);
    keyring.keep("ann", "secret");
    EXPECT_EQ(keyring.find("ann"), "secret");
  }
  unsetenv("DBUS_SESSION_BUS_ADDRESS");
  // Lets the server's handler return, once the keyring is gone.
  end.set_value();
}
