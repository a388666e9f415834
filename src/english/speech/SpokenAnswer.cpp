#include "english/speech/SpokenAnswer.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "engine/text/Characters.h"

namespace sprout::SpokenAnswer {

int VoiceFor(float score) {
  return 1 + int(std::ranges::count_if(std::array{40, 60, 70, 80, 90}, [=](int top) { return score > top; }));
}

float ListeningTime(const std::string& sentence) {
  const int characters = CountCharacters(sentence);
  return characters < 16 ? 1.5f : characters <= 24 ? 2 : 3;
}

std::optional<float> ScoreIn(const std::string& reply) {
  const size_t plus = reply.find('+');
  if (plus == reply.npos) return {};
  float score = 0;
  const auto [end, error] = std::from_chars(reply.data(), reply.data() + plus, score);
  if (error != std::errc() || end != reply.data() + plus || !std::isfinite(score)) return {};
  return score;
}

}  // namespace sprout::SpokenAnswer
