#pragma once
// The base class for types of which only one object exists. The object is created at its first use. A class
// derives from it like this: `class LevelResService : public Singleton<LevelResService>`.
#include <utility>

namespace sprout {

template <class T>
class Singleton {
 public:
  static T& getInstance() {
    if (!one) Replace(new T);
    return *one;
  }
  // Destroys the only object. The next call of getInstance creates a new one.
  static void DestoryInstance() { Replace(nullptr); }
  static bool HasInstance() { return one != nullptr; }

 private:
  static void Replace(T* next) { delete std::exchange(one, next); }

  // The only object. It isn't destroyed when the application ends, because destructors of other objects may
  // still use it.
  static inline T* one = nullptr;
};

}  // namespace sprout
