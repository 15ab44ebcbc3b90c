#pragma once
#include "game/ui/GameText.h"
#include "runtime/display/Sprite.h"

// A window through which a notice runs from right to left, three times.
class SystemMessageItem : public Sprite {
 public:
  SystemMessageItem();
  void reset(std::string_view text);  // from the right edge, whatever ran before
  const char* kind() const override { return "SystemMessageItem"; }

 protected:
  void removedFromStage() override;

 private:
  void step();
  Ref<GameText> text_;
  int passes_ = 0;
};
