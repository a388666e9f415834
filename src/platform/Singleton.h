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
  static void DestoryInstance() { Replace(nullptr); }  // destroys the object; the next use creates a new one
  static bool HasInstance() { return one != nullptr; }

 private:
  static void Replace(T* next) { delete std::exchange(one, next); }

  static inline T* one = nullptr;  // not freed at exit, because the last destructors may still use it
};

}  // namespace sprout
