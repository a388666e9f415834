#pragma once
// How well a recording says an English sentence. Both functions take their time, so they belong on workers;
// the first call of either loads the recogniser.
#include <cstdint>
#include <span>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

void PrepareSpeechScore();
// From 0 to 100; above 40 the sentence was said. Silence and noise get 0. An error when there is no
// recogniser.
Result<int> SpeechScore(std::span<const int16_t> samples, int rate, std::string_view sentence);

}  // namespace sprout
