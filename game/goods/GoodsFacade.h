#pragma once

// The bag and the card book: asked for when the game starts, kept in step from then on.
namespace GoodsFacade {
void init();
}
