#pragma once
#include "runtime/text/TextField.h"

using GameText = TextField;  // a label, plain or html
