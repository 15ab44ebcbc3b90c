#pragma once
#include <nlohmann/json_fwd.hpp>
#include <string_view>

// JSON that comes from outside. What is none, or is nested deeper than any honest text, is neither an object nor a list.
nlohmann::json readOutsideJson(std::string_view text);
