#pragma once
// Assign a value and return whether it has changed.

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
// For handles, which are compared by their target.
template <class T, class U>
bool SetClass(T& currentValue, const U& newValue) {
  if (static_cast<const U&>(currentValue).get() == newValue.get()) return false;
  currentValue = newValue;
  return true;
}

}  // namespace sprout::SetPropertyUtilityExt
