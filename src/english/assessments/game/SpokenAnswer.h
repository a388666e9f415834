#pragma once
// The rules of an assessment's spoken part. Scores go from 0 to 100.
#include <optional>
#include <string>

namespace sprout::SpokenAnswer {

inline constexpr int NotScored = -1;  // the device could not; neither right nor wrong
inline bool IsRight(float score) { return score > 40; }
inline bool LooksHappy(float score) { return score >= 40; }
int VoiceFor(float score);                         // its entry of mp3Config
float ListeningTime(const std::string& sentence);  // seconds from the sentence's start to the recording's
std::optional<float> ScoreIn(const std::string& reply);  // of the device's "85+DETAIL"

}  // namespace sprout::SpokenAnswer
