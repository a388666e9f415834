#pragma once
// Scores how well a recording pronounces an English sentence. Both functions are slow and belong on worker
// threads; the first call of either loads the recogniser.
#include <cstdint>
#include <span>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

void PrepareSpeechScore();
// The score, from 0 to 100. Above 40 the sentence counts as spoken; silence and noise score 0. Returns an
// error if there is no recogniser.
Result<int> SpeechScore(std::span<const int16_t> samples, int rate, std::string_view sentence);

}  // namespace sprout
