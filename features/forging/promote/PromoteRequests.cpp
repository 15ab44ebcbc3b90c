#include "features/forging/promote/EquipPromote.h"
#include "features/forging/promote/Swallow.h"

using namespace EquipPromoteMsg;

namespace {
void lose() { App::gameBus.sendMsg(PROMOTE_LOSE); }

void strengthened(const U10112& reply) {
  EquipPromoteFacade::dataManager.setRatio(static_cast<int>(reply.ratio));
  App::gameBus.sendMsg(INTENSIFY_SUCCEED);
}

void notTaken() {
  EquipPromoteFacade::dataManager.firstPolish.answered();
  lose();
}

// Whichever way it went, copies may be gone.
void refined(const Msg<>& news) {
  EquipPromoteFacade::dataManager.resetRefineSlots();
  App::gameBus.sendMsg(news);
}
void notRefined() { refined(PROMOTE_LOSE); }
}  // namespace

Request<P10112, U10112> EquipPromoteFacade::strengthen{{.succeeded = strengthened, .refused = lose, .unanswered = lose}};
Request<P10113, U10113> EquipPromoteFacade::strengthenOn{
    {.succeeded = [] { App::gameBus.sendMsg(INTENSIFY_SUCCEED); }, .refused = lose, .unanswered = lose}};
Request<P10120, U10120> EquipPromoteFacade::refine{
    {.succeeded = [] { refined(REFINE_SUCCEED); }, .refused = notRefined, .unanswered = notRefined}};
Request<P10124, U10124> EquipPromoteFacade::swallow{
    {.succeeded = [] { SwallowFacade::dataManager.strengthenSuccess(); }, .refused = lose, .unanswered = lose}};
// Its answer is told and shown also when nobody waits for it.
Request<P10131, U10131> EquipPromoteFacade::takePolish{{.unanswered = notTaken, .quiet = true, .alerts = true}};
Request<P10130, U10130> EquipPromoteFacade::polish{
    {.succeeded = [] { App::gameBus.sendMsg(POLISH_SUCCEED); }, .refused = lose, .unanswered = lose, .anyButZero = true}};
Request<P10132, U10132> EquipPromoteFacade::transfer{
    {.succeeded = [] { App::gameBus.sendMsg(REPLACE_SUCCEED); }, .refused = lose, .unanswered = lose, .anyButZero = true}};
