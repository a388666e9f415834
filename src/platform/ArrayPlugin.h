#pragma once
// Helpers that level scripts use for lists whose elements can have any type.
#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/core/Convert.h"

namespace sprout::ArrayPlugin {

// Converts a list of values to a list of the type T. If an element can't be converted, an exception is
// thrown.
template <class T>
std::vector<T> ToList(const Value::List& array) {
  std::vector<T> list;
  if (!Conversion<std::vector<T>>::From(array, list, nullptr))
    throw std::invalid_argument("an element is not " + Conversion<T>::Name());
  return list;
}

inline constexpr auto Reverse = std::ranges::reverse;

}  // namespace sprout::ArrayPlugin
