#pragma once
// Remembers which of a learner's records, such as levels or characters, still have to be uploaded. A record
// counts as unsent until the back end has confirmed it, even after a logout or if the application was killed.
// Until then, the device's record wins over the back end's.
#include <set>
#include <string>
#include <string_view>

#include "platform/SubApp.h"

namespace sprout {

class Unsent {
 public:
  // Loads the list of the learner who is logged in at that sub-app.
  void Open(AppType app, std::string_view list);
  bool Has(int number) const { return numbers.contains(number); }
  bool IsEmpty() const { return numbers.empty(); }
  const std::set<int>& All() const { return numbers; }
  void Add(int number);
  void Remove(int number);
  void Clear();

 private:
  void Save() const;
  std::string key;  // a preference key; preferences are saved together with the records
  std::set<int> numbers;
};

}  // namespace sprout
