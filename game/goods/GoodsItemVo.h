#pragma once
#include "game/protocol/Bag.h"
#include "game/tables/Attributes.h"
#include "game/tables/Goods.h"
#include "runtime/core/Ref.h"

struct U11500Army;
using GoodsPolishVo = U10100PolishAttr;  // type 1 to 5: the attributes in their usual order

// One hero card, the lord's own card, a soul, a piece of equipment or a chip: owned, or made from the item table to be shown.
// It keeps what the server or a screen has set, and works out the rest.
class GoodsItemVo : public Object, public BaseGoodsItem {
 public:
  GoodsItemVo() = default;
  explicit GoodsItemVo(const BaseGoodsItem& row) : BaseGoodsItem(row) {}
  void fill(const BaseGoodsItem& row) { static_cast<BaseGoodsItem&>(*this) = row; }

  int32_t id = 0;      // given by the server; 0 for one that nobody owns
  int32_t extLev = 0;  // advance level of a hero, refine level of equipment
  int32_t starLev = 0;
  int32_t packagesType = 0;  // PackageType, 0 when it is in no bag
  int32_t num = 0, moveRange = 0, hadExp = 0, heroId = 0;
  bool isClan = false;                                        // an ally's hero
  bool isClone = false;                                       // a preview: what is stored is shown
  std::vector<GoodsPolishVo> currentPolishVo, readyPolishVo;  // at work, and rolled but not yet taken

  struct Stored {
    int32_t lev = 0, subTroop = 0;
    Amount fight = 0;
    GoodsAttrVo attr;
    std::vector<WornEquip> equip;
    std::vector<ActiveUnion> extraEquip, unionIdx;  // bonds at work: with equipment, with other heroes

    template <class Record>
    static Stored of(const Record& told);  // what a message tells; the rest is 0
  } stored;

  template <class Record>
  void take(const Record& told);  // that, its name and its levels

  // What the player sees. A hero in the army shows the army's values; what the server left at 0 is computed.
  int32_t lev() const;
  int32_t subTroop() const { return stored.subTroop ? stored.subTroop : baseArmyType; }
  GoodsAttrVo attr() const;
  int32_t maxHp() const { return attr().hpMax; }
  int32_t atk() const { return attr().atk; }
  int32_t def() const { return attr().def; }
  Amount fight() const;
  const std::vector<WornEquip>& equip() const;
  const std::vector<ActiveUnion>& extraEquip() const;
  const std::vector<ActiveUnion>& unionIdx() const;

  GoodsAttrVo attrVo() const;  // by the attribute tables alone
  bool inMilitary() const { return place(); }
  bool inVice() const;

  const std::vector<ExtraValue>& extra() const { return extra_; }
  void setExtra(std::vector<ExtraValue> extra);
  void setReadyPolishVo(const std::vector<ExtraValue>& extra);

  // Makes `target` a preview of this one; its polish and its bonds stay its own.
  void clone(GoodsItemVo& target) const;

 private:
  const U11500Army* place() const;  // where it stands in the army

  std::vector<ExtraValue> extra_;
};

#define TAKE(own, theirs) \
  if constexpr (requires { told.theirs; }) own = static_cast<decltype(own)>(told.theirs)

template <class Record>
GoodsItemVo::Stored GoodsItemVo::Stored::of(const Record& told) {
  Stored is;
  TAKE(is.lev, lev);
  TAKE(is.subTroop, subTroop);
  TAKE(is.fight, fight);
  TAKE(is.attr.hpMax, hpMax);
  TAKE(is.attr.atk, atk);
  TAKE(is.attr.def, def);
  TAKE(is.attr.critpoint, critpoint);
  TAKE(is.attr.blockpoint, blockpoint);
  TAKE(is.equip, equip);
  TAKE(is.extraEquip, unionEqmIdx);
  TAKE(is.unionIdx, unionCardIdx);
  return is;
}

template <class Record>
void GoodsItemVo::take(const Record& told) {
  stored = Stored::of(told);
  TAKE(extLev, extLev);
  TAKE(starLev, starLev);
  if constexpr (requires { told.name; }) {
    if (!told.name.empty()) name = told.name;
  }
}
#undef TAKE
