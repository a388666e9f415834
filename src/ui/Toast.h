#pragma once
// A line of text that says something in passing and goes by itself, as phones show them.
#include <string>

namespace sprout {

void ShowToast(std::string text);

}  // namespace sprout
