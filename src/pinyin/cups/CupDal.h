#pragma once
// The names and mottos of the cups, one for each of the 20 pinyin lessons. Other ids give an empty text.
#include <string>

namespace sprout::CupDal {

std::string GetCupName(int cupId);
std::string GetCupIntro(int cupId);  // returns the cup's motto

}  // namespace sprout::CupDal
