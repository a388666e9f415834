#pragma once
// The JSON parser and writer. Members keep their order; whole numbers and fractions stay apart; numbers
// never depend on the locale.
#include "engine/core/Result.h"
#include "engine/core/Value.h"

namespace sprout {

// Comments are allowed in the files of this project, not in what others send.
Result<Value> ParseJson(std::string_view text, bool comments = false);
// Without white space, or indented by two. Entities, resources and functions are left out.
std::string WriteJson(const Value& value, bool indented = false);
std::string PlainText(const Value& value);  // a text as it is, nothing as an empty one, all else as JSON

// The shortest text that reads back as the same number, without exponent or trailing zeros where possible.
std::string NumberText(double number);
std::string NumberText(float number);
// Reads a leading sign, digits and fraction; the default when the text is anything else.
double ParseNumber(std::string_view text, double otherwise = 0);

}  // namespace sprout
