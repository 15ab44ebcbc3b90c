#pragma once
#include <string>

#include "runtime/core/Ref.h"

// Shows web pages: http and https, nothing else. This one shows none.
class WebView : public Object {
 public:
  virtual bool open(const std::string& /*url*/) { return false; }
  virtual void close() {}
};
