#pragma once

class BitmapButton;
struct P10112;
struct P10113;
struct P10120;
struct P10124;
struct P10130;
struct P10132;

// What the server does to a piece: one of each kind until its answer, which goes to all tabs as an EquipPromoteMsg. False while
// one is on its way.
namespace PromoteRequest {
bool send(const P10112& strengthen, BitmapButton& button);
bool send(const P10113& strengthenOn, BitmapButton& button);  // as far as it goes
bool send(const P10120& refine, BitmapButton& button);
bool send(const P10124& swallow, BitmapButton& button);
bool send(const P10130& polish, BitmapButton& button);
bool send(const P10132& transfer, BitmapButton& button);
}  // namespace PromoteRequest
