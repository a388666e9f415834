#pragma once
// The result of an operation that can fail through something outside the program, such as files, replies,
// packages or typed text: a value or an error, which the caller must check.
#include <string>
#include <utility>
#include <variant>

namespace sprout {

struct Error {
  std::string message;  // the error message for the user
  std::string detail;   // the error's detail for the log
};

template <class T>
class [[nodiscard]] Result {
 public:
  Result(T value) : state(std::move(value)) {}
  Result(Error error) : state(std::move(error)) {}
  explicit operator bool() const { return state.index() == 0; }
  T& operator*() & { return std::get<0>(state); }
  const T& operator*() const& { return std::get<0>(state); }
  // Returns the value itself and not a reference, so that a for loop can iterate over a temporary result.
  T operator*() && { return std::get<0>(std::move(state)); }
  T* operator->() { return &std::get<0>(state); }
  const T* operator->() const { return &std::get<0>(state); }
  T ValueOr(T other) && { return *this ? std::move(**this) : std::move(other); }
  const Error& error() const { return std::get<1>(state); }

 private:
  std::variant<T, Error> state;
};

template <>
class [[nodiscard]] Result<void> {
 public:
  Result() = default;
  Result(Error error) : failure(std::move(error)), failed(true) {}
  explicit operator bool() const { return !failed; }
  const Error& error() const { return failure; }

 private:
  Error failure;
  bool failed = false;
};

}  // namespace sprout
