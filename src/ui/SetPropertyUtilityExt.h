#pragma once
// Functions that assign a new value to a variable and return whether the value has changed.

namespace sprout::SetPropertyUtilityExt {

template <class T, class U>
bool SetStruct(T& currentValue, const U& newValue) {
  if (static_cast<const U&>(currentValue) == newValue) return false;
  currentValue = newValue;
  return true;
}
inline constexpr auto SetColor = [](auto& currentValue, const auto& newValue) {
  return SetStruct(currentValue, newValue);
};
// Assigns a handle. Two handles count as equal if they refer to the same object.
template <class T, class U>
bool SetClass(T& currentValue, const U& newValue) {
  if (static_cast<const U&>(currentValue).get() == newValue.get()) return false;
  currentValue = newValue;
  return true;
}

}  // namespace sprout::SetPropertyUtilityExt
