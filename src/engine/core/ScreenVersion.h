#pragma once
// The counter of changes to the screen. A frame is drawn only if the counter has changed.
#include <cstdint>
#include <type_traits>
#include <utility>

namespace sprout {

inline uint64_t screenVersion = 1;

// Called by every setter that can change the picture. Without a change, a frame does no layout and no
// drawing. Main thread only.
inline void ScreenChanged() { ++screenVersion; }
inline uint64_t ScreenVersion() { return screenVersion; }

// A field that affects what is drawn. It is used like a plain variable, but calls the function `Changed`
// whenever it gets a new value.
template <class T, void (*Changed)() = ScreenChanged>
class Repaints {
 public:
  Repaints() = default;
  Repaints(T value) : value(std::move(value)) {}
  Repaints(const Repaints&) = default;
  Repaints& operator=(const Repaints& other) { return *this = other.value; }
  Repaints& operator=(T next) {
    if (value == next) return *this;
    value = std::move(next);
    Changed();
    return *this;
  }
  operator const T&() const { return value; }
  const T& get() const { return value; }
  decltype(auto) operator->() const {
    if constexpr (requires(const T& v) { v.operator->(); }) return (value);
    else return &value;
  }
  // Lets a field that holds a handle of a picture or object be used as a plain pointer.
  template <class U>
    requires std::is_convertible_v<const T&, U*>
  operator U*() const {
    return value;
  }
  explicit operator bool() const
    requires std::is_constructible_v<bool, const T&>
  {
    return static_cast<bool>(value);
  }

 private:
  T value{};
};

}  // namespace sprout
