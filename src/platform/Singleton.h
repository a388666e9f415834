#pragma once
// One object for the whole program, made at its first use: `class LevelResService : public Singleton<…>`.
#include <memory>

namespace sprout {

template <class T>
class Singleton {
 public:
  static T& getInstance() {
    if (!instance()) instance().reset(new T);
    return *instance();
  }
  static void DestoryInstance() { instance().reset(); }  // the next use makes a new one
  static bool HasInstance() { return instance() != nullptr; }

 private:
  static std::unique_ptr<T>& instance() {
    static auto& one = *new std::unique_ptr<T>;  // still there for whatever ends last
    return one;
  }
};

}  // namespace sprout
