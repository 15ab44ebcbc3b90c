#pragma once
#include "game/protocol/Activity.h"
#include "game/protocol/Welfare.h"
#include "game/window/Request.h"

// What the player asks of the server here. What changes by it comes as news of its own.
namespace ActivityRequest {
void rewarded(const U12805& reply);
void turned();
void notTurned();

inline Request<P11212, U11212> getSignReward;
inline Request<P9921, U9921> getNoticeReward;
inline Request<P11210, U11210> inviteFirendInfo{{.covered = true}};
inline Request<P11211, U11211> inviteCode;
inline Request<P9930, U9930> specialGiftCode;
inline Request<P12805, U12805> getOpenReward{{.succeeded = &rewarded}};
inline Request<P12812, U12812> buyStore;
inline Request<P12814, U12814> lucky{{.succeeded = &turned, .refused = &notTurned, .unanswered = &notTurned}};
}  // namespace ActivityRequest
