#pragma once
#include <array>

#include "game/tables/Adventures.h"
#include "game/ui/TabPanel.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

inline auto identityOf(const BronzeStageBeautyInfoConfig& is) { return is.beautyID; }

// A part of the window, made when it is first looked at.
class BronzeStageContent : public TabPanel {
 public:
  enum Type { TERRACE, PALACE, TRAINING };
  Action<Type> onGoTo;  // the player wants to see another one
  virtual void closed() {}
};

// The Bronze Sparrow Terrace: the beauties in a row, their palace, and one of them alone.
class BronzeStageView : public BaseWindow {
 public:
  BronzeStageView();
  void goBack() override { show(BronzeStageContent::TERRACE); }

 protected:
  void open() override;
  void clear() override;

 private:
  void show(BronzeStageContent::Type type);
  void update();

  std::array<Ref<BronzeStageContent>, 3> contents_;
  BronzeStageContent::Type shown_ = BronzeStageContent::TERRACE;
};
