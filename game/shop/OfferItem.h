#pragma once
#include "game/card/GoodsHead.h"
#include "game/ui/ListRender.h"

// An offer of a shop: the thing, its price, red when the player can't pay it, and the button. What is sold out is grey.
//   struct ClanOfferItem : OfferItem {
//     static constexpr Point size{452, 138};
//     ClanOfferItem() : OfferItem(size, {.button = "clan/btn_buy"}) {}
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
    const char* button;
    const char* sold = "已购买";  // is written over it then
    const char* before = "";      // the price
    float textWidth = 150;
    bool worth = false;  // what a hero or a piece of equipment brings is written at the right
  };
  struct Offer {
    RewardTuple thing;
    int64_t price = 0;
    int priceType = 0;  // a GoodsType
    bool sold = false;
    bool soldToday = false;  // by a count that may be yesterday's: the button stays
    std::string note = {};   // beneath the name, up to two lines
    const char* stamp = "";  // a picture that says why it is sold
  };
  OfferItem(Point size, const Options& options);

  void show(const Offer& offer);  // once further columns are filled
  virtual void buy(BitmapButton& button) = 0;
  BitmapButton& button() { return buy_; }
  void clean() override { head_.cleanHead(); }

 private:
  void showPrice();

  const Options options_;
  Scale9Image& frame_;
  Image& ground_;
  GoodsHead& head_;
  GameText& name_;
  GameText& note_;
  Image& priceIcon_;
  GameText& price_;
  GameText& worth_;
  BitmapButton& buy_;
  Sprite& sold_ = add(make<Sprite>());  // around its middle
  Image& stamp_ = sold_.add(make<Image>());
  GameText& words_;
  Offer offer_;
};
