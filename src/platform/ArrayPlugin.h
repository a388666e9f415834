#pragma once
// Helpers for lists of loosely typed values.
#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/core/Convert.h"

namespace sprout::ArrayPlugin {

// Throws when an element is no T.
template <class T>
std::vector<T> ToList(const Value::List& array) {
  std::vector<T> list;
  if (!Conversion<std::vector<T>>::From(array, list, nullptr))
    throw std::invalid_argument("an element is not " + Conversion<T>::Name());
  return list;
}

inline constexpr auto Reverse = std::ranges::reverse;

}  // namespace sprout::ArrayPlugin
