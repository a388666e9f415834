#pragma once
// Preferences that hold for one day, such as how many levels were completed. A day is the server's, which all
// devices of a family share.
#include <set>
#include <string>

#include "engine/files/Preferences.h"

namespace sprout {

class DayMarks {
 public:
  static int Today();  // of the year, from 1

  template <class T>
  void Set(const std::string& key, const T& value) {
    Preferences::Set(key, value);
    Stamp(key);
  }
  // A tablet that has no server elsewhere may begin with the same date whenever it is switched on. So a mark
  // of an earlier run counts only if it was made before this run began.
  bool IsOfToday(const std::string& key) const;

 private:
  void Stamp(const std::string& key);
  std::set<std::string> made;  // in this run of the application
};

}  // namespace sprout
