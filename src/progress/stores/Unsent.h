#pragma once
// The numbers of a learner's records that the back end lacks, such as levels or characters. A change counts
// as unsent until the back end has confirmed it, through kills and log-outs. Until then the device's record
// holds against what the back end or another device says.
#include <set>
#include <string>
#include <string_view>

#include "platform/SubApp.h"

namespace sprout {

class Unsent {
 public:
  void Open(AppType app, std::string_view list);  // of the learner who is logged in there
  bool Has(int number) const { return numbers.contains(number); }
  bool IsEmpty() const { return numbers.empty(); }
  const std::set<int>& All() const { return numbers; }
  void Add(int number);
  void Remove(int number);
  void Clear();

 private:
  void Save() const;
  std::string key;  // in the preferences, so that it is saved together with the records
  std::set<int> numbers;
};

}  // namespace sprout
