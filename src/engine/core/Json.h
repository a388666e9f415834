#pragma once
// The JSON parser and writer. Members keep their order, integers and floating-point numbers remain different
// types, and numbers never depend on the locale.
#include "engine/core/Result.h"
#include "engine/core/Value.h"

namespace sprout {

// Parses a JSON text. `comments` allows comments, which only the project's own files may contain.
Result<Value> ParseJson(std::string_view text, bool comments = false);
// Writes JSON without white space, or indented by two spaces. Entities, resources and functions are left out.
std::string WriteJson(const Value& value, bool indented = false);
// Converts a value to text: texts stay unchanged, an empty value becomes an empty text, and everything else
// becomes JSON.
std::string PlainText(const Value& value);

// The shortest text that reads back as the same number, without exponent or trailing zeros where possible.
std::string NumberText(double number);
std::string NumberText(float number);
// Parses a number with an optional sign and fraction. Returns `otherwise` if the text is anything else.
double ParseNumber(std::string_view text, double otherwise = 0);

}  // namespace sprout
