#pragma once
#include <deque>

#include "features/growth/HeroCopy.h"
#include "game/window/Request.h"

// A step that the server takes with a hero. Its answer names nobody: both messages bring him as he was before.
//   HeroStep<P10121, U10121> advance{HeroAdvanceMsg::ADVANCE_SUCCESS, HeroAdvanceMsg::ADVANCE_LOSE};
template <class Ask, class Answer>
class HeroStep {
 public:
  using News = Msg<Ref<GoodsItemVo>>;
  HeroStep(const News& succeeded, const News& failed, bool anyButZero = false)
      : request_{{.succeeded = [this, succeeded] { tell(succeeded); },
                  .refused = [this, failed] { tell(failed); },
                  .unanswered = [this, failed] { tell(failed); },
                  .anyButZero = anyButZero}} {}

  bool take(const GoodsItemVo& hero, const Ask& ask, BitmapButton* button = nullptr) {  // false while it is on its way
    if (!request_.send(ask, button)) return false;
    before_.push_back(HeroCopy::keep(hero));
    return true;
  }
  explicit operator bool() const { return static_cast<bool>(request_); }

 private:
  void tell(const News& news) {
    const Ref<GoodsItemVo> before = before_.front();
    before_.pop_front();
    App::gameBus.sendMsg(news, before);
  }

  std::deque<Ref<GoodsItemVo>> before_;  // one for each that hasn't been answered
  Request<Ask, Answer> request_;
};
