#pragma once
// One object for the whole program, made at its first use: `class LevelResService : public Singleton<…>`.
#include <utility>

namespace sprout {

template <class T>
class Singleton {
 public:
  static T& getInstance() {
    if (!one) Replace(new T);
    return *one;
  }
  static void DestoryInstance() { Replace(nullptr); }  // the next use makes a new one
  static bool HasInstance() { return one != nullptr; }

 private:
  static void Replace(T* next) { delete std::exchange(one, next); }

  static inline T* one = nullptr;  // not freed at exit: still there for whatever ends last
};

}  // namespace sprout
