#pragma once
// Scores how well a recording pronounces an English sentence. Both functions are slow, so call them on worker
// threads. The first call loads the speech recogniser.
#include <cstdint>
#include <span>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

void PrepareSpeechScore();
// Returns the score, from 0 to 100. Above 40, the sentence counts as correctly spoken. Silence and noise
// score 0. Returns an error if no speech recogniser is installed.
Result<int> SpeechScore(std::span<const int16_t> samples, int rate, std::string_view sentence);

}  // namespace sprout
