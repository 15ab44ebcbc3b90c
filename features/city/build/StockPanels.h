#pragma once
#include "features/city/build/ResourceInfoBar.h"
#include "game/window/BaseWindow.h"

class CityBuildVo;

// A building that holds resources: its picture, what it is good for, and two bars.
class StockPanel : public BaseWindow {
 public:
  struct Look {
    int building;
    std::string_view title, firstIcon, secondIcon;
    Msg<> refreshOn;  // the message that its numbers have changed
  };
  explicit StockPanel(const Look& look);

 protected:
  void open() override;
  virtual void showStock() = 0;
  const CityBuildVo& building() const;
  void showHarvest(const char* stock, const char* speed);

  ResourceInfoBar &first, &second;
  GameText& description;

 private:
  const Ref<GameText> heading_;
  int building_;
  Image& picture_;
};

class FarmPanel : public StockPanel {
 public:
  FarmPanel();
  void showStock() override;
};

class MarketPanel : public StockPanel {
 public:
  MarketPanel();
  void showStock() override;
};

class WareHousePanel : public StockPanel {
 public:
  WareHousePanel();
  void showStock() override;
};
