#pragma once
#include "features/growth/HeroCopy.h"
#include "game/window/Request.h"

// A step that the server takes with a hero. Its answer names nobody: both messages bring him as he was before.
//   HeroStep<P10121, U10121> advance{HeroAdvanceMsg::ADVANCE_SUCCEES, HeroAdvanceMsg::ADVANCE_LOSE};
template <class Ask, class Answer>
class HeroStep {
 public:
  using News = Msg<Ref<GoodsItemVo>>;
  HeroStep(const News& succeeded, const News& failed, bool anyButZero = false)
      : request_{{.succeeded = [this, succeeded] { tell(succeeded); },
                  .refused = [this, failed] { tell(failed); },
                  .unanswered = [this, failed] { tell(failed); },
                  .anyButZero = anyButZero}} {}

  bool take(const GoodsItemVo& hero, const Ask& ask, BitmapButton* button = nullptr) {  // false while one is on its way
    if (request_) return false;
    before_ = HeroCopy::keep(hero);
    return request_.send(ask, button);
  }
  explicit operator bool() const { return static_cast<bool>(request_); }

 private:
  void tell(const News& news) { App::gameBus.sendMsg(news, std::exchange(before_, nullptr)); }

  Ref<GoodsItemVo> before_;
  Request<Ask, Answer> request_;
};
