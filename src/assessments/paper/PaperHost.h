#pragma once
// What the test papers need of the pinyin sub-app, which hands it over in its Install().
#include <functional>

namespace sprout {

class GlobalUi;

class PaperHost {
 public:
  virtual ~PaperHost() = default;
  static void Use(PaperHost* host) { current = host; }
  static PaperHost* Current() { return current; }

  static GlobalUi& Ui();      // pinyin's own; that of the suite where there is none
  static void RefusePaper();  // there is no test to show: a message, then back to the list

  virtual void RecordScore(int examIndex, int score) = 0;  // counted from 1

 private:
  static inline PaperHost* current = nullptr;
};

}  // namespace sprout
