#pragma once
#include "runtime/display/Sprite.h"
#include "runtime/files/AssetStore.h"

// A question over the loading view. It goes with the answer.
class ConfirmBox : public Sprite {
 public:
  ConfirmBox(AssetStore& pictures, const std::string& question, const Callback<>& confirm, const Callback<>& cancel);
  void touch(Touch& touch) override { touch.stop(); }  // the view behind it may be waiting for a tap
  const char* kind() const override { return "ConfirmBox"; }

 private:
  void addButton(const std::string& name, float x, const Callback<>& answer);
  AssetStore& pictures_;
};
