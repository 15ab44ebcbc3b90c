#pragma once
#include "game/card/GoodsHead.h"
#include "game/ui/ListRender.h"

// An offer of a shop: the thing, its price, red when the player can't pay it, and the button. What is sold out is grey.
//   struct ClanOfferItem : OfferItem {
//     static constexpr Point size{452, 138};
//     ClanOfferItem() : OfferItem(size) {}
//     void update() override {
//       const auto& good = data<U10861Goods>();
//       show({.thing = good.reward, .price = good.price, .priceType = GoodsType::CONTRIBUTE});
//     }
//     void buy(BitmapButton& button) override { ClanShop::buy(data<U10861Goods>(), button); }
//   };
class OfferItem : public ListRender {
 public:
  void stamp();  // the player sees that it is his: pressed on

 protected:
  struct Options {
    const char* button = "common/list/btn_buy";
    const char* sold = "common/list/stamp_bought";  // or "stamp_soldOut"
    float textWidth = 150;
  };
  struct Offer {
    RewardTuple thing;
    int64_t price = 0;
    int priceType = 0;  // a GoodsType
    bool sold = false;
    std::string note = {};   // beneath the name
    const char* stamp = "";  // another one than usual
  };
  OfferItem(Point size, const Options& options);
  explicit OfferItem(Point size) : OfferItem(size, Options()) {}

  void show(const Offer& offer);  // once further columns are filled
  virtual void buy(BitmapButton& button) = 0;
  BitmapButton& button() { return buy_; }
  void clean() override { head_.cleanHead(); }

 private:
  void showPrice();

  Scale9Image& frame_;
  Image& ground_;
  GoodsHead& head_;
  GameText& name_;
  GameText& note_;
  Image& priceIcon_;
  GameText& price_;
  BitmapButton& buy_;
  Image& sold_;
  Offer offer_;
};
