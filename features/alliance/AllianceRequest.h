#pragma once
#include "features/alliance/Alliance.h"

class BitmapButton;

// What the player asks of the alliances. A button is grey until the answer.
namespace AllianceRequest {
void create(const P10810& terms, BitmapButton* button);
void search(const std::string& name);
void askList();                 // the recommended ones, at most once in three seconds
void look(const ClanId& clan);  // ALLIANCE_CHECK tells that it has come
void join(const ClanId& clan, BitmapButton* button = nullptr);
void quit(BitmapButton* button);
void saveTerms(const AllianceDataManager::Terms& terms);
void invite(const PlayerId& player);

void makeLeader(const PlayerId& member);
void makeDeputy(const PlayerId& member);  // or, if he is one, a member again
void remove(const PlayerId& member);

void answer(const U10805Mq& entry, bool accepts, BitmapButton* button);  // who asks to join
void askOnline();
void askRanking();

void askSupport(const std::string& words, BitmapButton* button);
void lend(uint32_t entry, int32_t heroId, BitmapButton* button);

uint32_t asHonor(int64_t honor);  // as large as its field is
}  // namespace AllianceRequest
