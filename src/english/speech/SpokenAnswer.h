#pragma once
// The rules for spoken answers in the English assessments and in the speaking exercise. Scores range from 0
// to 100.
#include <optional>
#include <string>

namespace sprout::SpokenAnswer {

// The score of an answer that the device couldn't score; the answer is neither right nor wrong.
inline constexpr int NotScored = -1;
inline bool IsRight(float score) { return score > 40; }
inline bool LooksHappy(float score) { return score >= 40; }
// Returns the number of the voice that comments on the score; the voices are in mp3Config.
int VoiceFor(float score);
// returns how many seconds the child listens to the sentence before the recording starts
float ListeningTime(const std::string& sentence);
// Reads the score from the device's reply, such as "85+DETAIL". Empty if the reply has another form.
std::optional<float> ScoreIn(const std::string& reply);

}  // namespace sprout::SpokenAnswer
