#pragma once
// The rules for spoken answers in an English assessment. Scores range from 0 to 100.
#include <optional>
#include <string>

namespace sprout::SpokenAnswer {

// the device couldn't score the answer, so it is neither right nor wrong
inline constexpr int NotScored = -1;
inline bool IsRight(float score) { return score > 40; }
inline bool LooksHappy(float score) { return score >= 40; }
int VoiceFor(float score);  // the number of the voice in mp3Config that comments on the score
// how many seconds the sentence is played before the recording starts
float ListeningTime(const std::string& sentence);
// reads the score from the device's reply, such as "85+DETAIL"
std::optional<float> ScoreIn(const std::string& reply);

}  // namespace sprout::SpokenAnswer
