#pragma once
// Hands the pinyin sub-app to the shared folders.

namespace sprout::pinyin {

void Install();

}  // namespace sprout::pinyin
