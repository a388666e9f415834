#include "literacy/home/HomeRules.h"

#include "platform/DataConverter.h"

namespace sprout {

bool HomeRules::IsOfDay(const std::string& dayAndNumber, int dayOfYear) {
  size_t line = dayAndNumber.find('_');
  bool hasTwoParts = line != dayAndNumber.npos && dayAndNumber.find('_', line + 1) == dayAndNumber.npos;
  return hasTwoParts && DataConverter::ToInt(dayAndNumber.substr(0, line)) == dayOfYear;
}

}  // namespace sprout
