#pragma once
#include "sample/Catalogue.h"

// The faces of the chat, 1 to 30: one soldier's head, told apart by brows, eyes, mouth and one sign.
Draw chatFace(int number);

// What the row to write with needs of the atlas `skin`.
UiPictures inputRowPictures(const std::string& skin);
