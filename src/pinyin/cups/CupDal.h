#pragma once
// The names and mottos of the trophies. Each of the 20 pinyin lessons has one; for other numbers the
// functions return an empty text.
#include <string>

namespace sprout::CupDal {

std::string GetCupName(int cupId);
std::string GetCupIntro(int cupId);  // returns the motto of a trophy

}  // namespace sprout::CupDal
