#pragma once
// Assignments that tell whether they changed anything.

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
// For handles, which are equal when they mean the same thing.
template <class T, class U>
bool SetClass(T& currentValue, const U& newValue) {
  if (static_cast<const U&>(currentValue).get() == newValue.get()) return false;
  currentValue = newValue;
  return true;
}

}  // namespace sprout::SetPropertyUtilityExt
