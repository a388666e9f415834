#pragma once
// Helpers for lists of values of any type.
#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/core/Convert.h"

namespace sprout::ArrayPlugin {

// Converts a list; throws if an element is not of type T.
template <class T>
std::vector<T> ToList(const Value::List& array) {
  std::vector<T> list;
  if (!Conversion<std::vector<T>>::From(array, list, nullptr))
    throw std::invalid_argument("an element is not " + Conversion<T>::Name());
  return list;
}

inline constexpr auto Reverse = std::ranges::reverse;

}  // namespace sprout::ArrayPlugin
