#pragma once
// The base class of singletons, which are created at their first use: `class LevelResService : public
// Singleton<…>`.
#include <utility>

namespace sprout {

template <class T>
class Singleton {
 public:
  static T& getInstance() {
    if (!one) Replace(new T);
    return *one;
  }
  // Destroys the singleton; the next use creates a new one.
  static void DestoryInstance() { Replace(nullptr); }
  static bool HasInstance() { return one != nullptr; }

 private:
  static void Replace(T* next) { delete std::exchange(one, next); }

  // Not destroyed when the program ends, because other destructors may still use it.
  static inline T* one = nullptr;
};

}  // namespace sprout
