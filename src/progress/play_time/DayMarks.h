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
  // Whether the preference was set today. An offline tablet may start with the same date every day, and a
  // preference from yesterday could seem to be from today. So if the preference was set before the
  // application's last start, its time must also lie before that start.
  bool IsOfToday(const std::string& key) const;

 private:
  void Stamp(const std::string& key);
  std::set<std::string> made;  // names of the preferences that were set since the application was started
};

}  // namespace sprout
