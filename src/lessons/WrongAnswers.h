#pragma once
// Counts the wrong answers in one round of a test. The key is the number of the word, from 1; the value is
// how often the child was wrong. Level scripts see it as a table with the keys "1", "2" and so on.
#include <cstdlib>
#include <map>
#include <string>

#include "engine/core/Convert.h"

namespace sprout {

using WrongAnswers = std::map<int, int>;

template <>
struct Conversion<WrongAnswers> {
  using Named = std::map<std::string, int>;
  static Value To(const WrongAnswers& answers) {
    Named named;
    for (auto [word, count] : answers) named[std::to_string(word)] = count;
    return Conversion<Named>::To(named);
  }
  static bool From(const Value& value, WrongAnswers& to, const Lookup* lookup) {
    Named named;
    if (!Conversion<Named>::From(value, named, lookup)) return false;
    to.clear();
    for (auto& [word, count] : named) to[std::atoi(word.c_str())] = count;
    return true;
  }
  static std::string Name() { return Conversion<Named>::Name(); }
};

}  // namespace sprout
