#pragma once
// Preferences that are valid for one day, such as how many levels were completed. The day is the server's, so
// that all devices of a family agree on it.
#include <set>
#include <string>

#include "engine/files/Preferences.h"

namespace sprout {

class DayMarks {
 public:
  static int Today();  // day of the year, from 1

  template <class T>
  void Set(const std::string& key, const T& value) {
    Preferences::Set(key, value);
    Stamp(key);
  }
  // Whether the preference was set today. A tablet without a connection may start with the same date each
  // time it is switched on; so a value from an earlier run counts only if its time lies before the start of
  // this run.
  bool IsOfToday(const std::string& key) const;

 private:
  void Stamp(const std::string& key);
  std::set<std::string> made;  // keys that were set in this run of the application
};

}  // namespace sprout
