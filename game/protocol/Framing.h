#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "runtime/core/Time.h"

// Sent once, before the first frame.
constexpr std::string_view greeting = "game_server------------";

// On the wire each frame follows its length. This cuts the bytes of one connection into frames again, however they arrive.
class FrameSplitter {
 public:
  static constexpr uint32_t longest = 16 << 20;

  void add(std::string_view arrived);
  std::optional<std::string_view> next();  // good until more is added; nothing while a frame is incomplete
  bool broken() const { return broken_; }  // a longer frame was announced: the connection is of no more use

 private:
  std::string bytes_;
  size_t taken_ = 0;
  bool broken_ = false;
};

std::string withLength(std::string_view frame);

// So many messages and bytes may go out in a second; the one that crosses the line still does.
class SendBudget {
 public:
  bool allows(Milliseconds now);
  void spend(size_t bytes) { ++messages_, bytes_ += bytes; }

 private:
  Milliseconds start_;
  int messages_ = 0;
  size_t bytes_ = 0;
};
