#pragma once
// The cups of the 20 pinyin lessons. Any other id gives an empty text.
#include <string>

namespace sprout::CupDal {

std::string GetCupName(int cupId);
std::string GetCupIntro(int cupId);  // its motto

}  // namespace sprout::CupDal
