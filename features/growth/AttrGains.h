#pragma once
#include "game/tables/Attributes.h"
#include "game/ui/UITools.h"

// What a hero has gained, a row for each attribute: "攻击：1200 → 1450". Its x is the arrows' middle.
class AttrGains : public Sprite {
 public:
  struct Look {
    const char* arrow;
    const char* colon = "：";
    float gap = 5;          // between the rows
    bool complete = false;  // all five stand there, at once; else those that have grown, and the numbers roll up
  };
  explicit AttrGains(const Look& look) : look_(look) {}
  void show(const GoodsAttrVo& before, const GoodsAttrVo& after);
  const char* kind() const override { return "AttrGains"; }

 private:
  void addRow(const std::string& label, int before, int after);
  Look look_;
};
