#pragma once
// Stores preferences that are valid for one day only, such as how many levels the child has completed today.
// The server's clock says when a day ends, so that all devices of a family agree.
#include <set>
#include <string>

#include "engine/files/Preferences.h"

namespace sprout {

class DayMarks {
 public:
  static int Today();  // the number of the day in the year, from 1

  template <class T>
  void Set(const std::string& key, const T& value) {
    Preferences::Set(key, value);
    Stamp(key);
  }
  // Returns whether the preference was set today. Also returns false if the clock was set back since then:
  // some offline tablets start with the same date every day.
  bool IsOfToday(const std::string& key) const;

 private:
  void Stamp(const std::string& key);
  std::set<std::string> made;  // names of the preferences that were set since the application was started
};

}  // namespace sprout
