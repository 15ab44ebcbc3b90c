#pragma once
#include "features/store/ExtractCardPanels.h"
#include "game/window/BaseWindow.h"

// Drawn cards are revealed: one after its roll, ten one by one, and then the orange ones among them.
class ExtractCardView : public BaseWindow {
 public:
  ExtractCardView();
  const char* kind() const override { return "ExtractCardView"; }

 protected:
  void open() override;
  void clear() override;
  void onCloseHandler() override;

 private:
  void allTurned();
  void showButtons();
  void drawAgain(bool ten);

  Sprite& stage_ = content().add(make<Sprite>());  // from the middle of the screen
  Ref<ExtractOrangeCardPanel> rare_;
  ExtractCardButtons& buttons_ = content().add(make<ExtractCardButtons>());
};
