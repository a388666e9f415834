#pragma once
// Remembers which parts of a learner's progress, such as levels or characters, still have to be uploaded.
// They stay in this list until the back end has confirmed them, even if the learner logs out or the
// application is closed. Until then, the progress on the device is preferred to that on the back end.
#include <set>
#include <string>
#include <string_view>

#include "platform/SubApp.h"

namespace sprout {

class Unsent {
 public:
  // Loads the list `list` of the learner who is logged in to the sub-app `app`.
  void Open(AppType app, std::string_view list);
  bool Has(int number) const { return numbers.contains(number); }
  bool IsEmpty() const { return numbers.empty(); }
  void Add(int number);
  void Remove(int number);
  void Clear();

 private:
  void Save() const;
  // The preference that stores what still has to be uploaded. It is saved together with the progress itself.
  std::string key;
  std::set<int> numbers;
};

}  // namespace sprout
