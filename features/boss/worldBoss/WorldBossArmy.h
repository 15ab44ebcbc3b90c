#pragma once
#include "features/boss/worldBoss/WorldBossRule.h"
#include "game/effects/BmpMovieClip.h"
#include "game/ui/UITools.h"

// An army on its way to the boss.
class WorldBossArmy : public Sprite {
 public:
  static constexpr float speed = 200;  // a second

  WorldBossArmy();
  void setFigures(const std::vector<Ref<Texture>>& figures);
  void update(const WorldBossPathVo& path, const std::string& name, uint32_t colour);  // at its start

  void startRun();
  void startStand(Seconds time);  // for so long, as far as is known
  void backToStart() { moveTo(path_.start.x, path_.start.y); }
  void step(Seconds passed);

  bool isRunning() const { return runs_; }
  bool isEndPoint() const { return x() == path_.target.x && y() == path_.target.y; }
  bool isUnderWay() const { return surplusStandTime_.count > 0 || surplusRunTime_.count > 0; }  // and not yet in the fight
  const char* kind() const override { return "WorldBossArmy"; }

 private:
  void play();

  BmpMovieClip& figure_ = add(make<BmpMovieClip>());
  GameText& name_ = add(UITools::createTxt("", {.w = 164, .h = 30}, Style::body.middle()));
  WorldBossPathVo path_;
  Seconds marchTime_, surplusStandTime_, surplusRunTime_;
  bool runs_ = false;
};
