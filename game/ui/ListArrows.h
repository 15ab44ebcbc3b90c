#pragma once

class ScrollScreen;
class Sprite;

// Beside a row of cards, where they hide no text of what lies below them. Each shows while there is more that way.
void addArrows(Sprite& at, ScrollScreen& row);
