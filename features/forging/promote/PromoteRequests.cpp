#include "features/forging/promote/PromoteRequests.h"

#include "features/forging/promote/EquipPromote.h"
#include "features/forging/promote/Swallow.h"
#include "game/protocol/Growth.h"
#include "game/window/Request.h"

using namespace EquipPromoteMsg;

namespace {
void lose() { App::gameBus.sendMsg(PROMOTE_LOSE); }

template <class Ask, class Answer>
struct Raise : Request<Ask, Answer> {
  explicit Raise(Action<const Answer&, const Ask&> done, bool anyButZero = false)
      : Request<Ask, Answer>({.succeeded = std::move(done), .refused = lose, .unanswered = lose, .anyButZero = anyButZero}) {}
};

Raise<P10112, U10112> strengthening{[](const U10112& reply) {
  EquipPromoteFacade::dataManager.setRatio(static_cast<int>(reply.ratio));
  App::gameBus.sendMsg(INTENSIFY_SUCCEED);
}};
Raise<P10113, U10113> strengtheningOn{[] { App::gameBus.sendMsg(INTENSIFY_SUCCEED); }};
Raise<P10124, U10124> swallowing{[] { SwallowFacade::dataManager.strengthenSuccess(); }};
Raise<P10130, U10130> polishing{[] { App::gameBus.sendMsg(POLISH_SUCCEED); }, true};
Raise<P10132, U10132> transferring{[] { App::gameBus.sendMsg(REPLACE_SUCCEED); }, true};

// Whichever way it went, copies may be gone.
void refined(const Msg<>& news) {
  EquipPromoteFacade::dataManager.resetRefineSlots();
  App::gameBus.sendMsg(news);
}
Request<P10120, U10120> refining{{.succeeded = [] { refined(REFINE_SUCCEED); },
                                  .refused = [] { refined(PROMOTE_LOSE); },
                                  .unanswered = [] { refined(PROMOTE_LOSE); }}};
}  // namespace

bool PromoteRequest::send(const P10112& strengthen, BitmapButton& button) { return strengthening.send(strengthen, &button); }
bool PromoteRequest::send(const P10113& strengthenOn, BitmapButton& button) {
  return strengtheningOn.send(strengthenOn, &button);
}
bool PromoteRequest::send(const P10120& refine, BitmapButton& button) { return refining.send(refine, &button); }
bool PromoteRequest::send(const P10124& swallow, BitmapButton& button) { return swallowing.send(swallow, &button); }
bool PromoteRequest::send(const P10130& polish, BitmapButton& button) { return polishing.send(polish, &button); }
bool PromoteRequest::send(const P10132& transfer, BitmapButton& button) { return transferring.send(transfer, &button); }
