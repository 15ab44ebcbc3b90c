#pragma once
#include <pugixml.hpp>

#include "entry/GameUpdate.h"
#include "game/assets/LoaderManager.h"
#include "game/report/GameHttpRequest.h"

// The first loading, behind the launcher's view: the resources are brought up to date, then what the client keeps for the whole
// run is loaded, the features are started, and the login page takes over.
class LoaderInitManager : public Object {
 public:
  Callback<> startGame;  // all that the features need is there
  void initLoginView();

 private:
  struct Item {
    std::string url, name;
  };
  void loadBackground();
  void loadAssetsXml();
  void onLoaded(const LoaderEvent& file);
  void onIoError(const std::string& url);
  void preLoad();
  void loadResident();
  void onResident(double progress);
  void initGame();
  void fail(const std::string& tip, void (LoaderInitManager::*again)());
  void count(CountType step);  // once, however often it is tried
  std::vector<Item> items(const char* element) const;

  GameUpdate gameUpdate_;
  pugi::xml_document assets_;  // assets.xml
  CountType counted_ = CountType::OPEN_CLIENT;
};
