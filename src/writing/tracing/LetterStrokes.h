#pragma once
// How letters are written: their stored strokes, and where these come to lie on a piece of paper.
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "ui/animation/TweenPath.h"

namespace sprout {

// As the content tool writes it. The base line is y = 0, a small letter is one unit high.
struct WordInforMation {
  std::string wordName;
  std::vector<WordStrokes> wordStrokes;  // in writing order
};
struct WordData {
  WordInforMation info;
};

std::string LetterResource(const std::string& letter);  // "config/DictionaryConfig/A_Information"
std::optional<WordData> ParseWordData(const std::string& text);

using Stroke = std::vector<Vec2>;

// Letters side by side, such as "ang".
struct LetterStrokes {
  std::vector<Stroke> strokes;
  float baseLine = 0, unit = 1;  // where the stored y = 0 lies, and what the stored 1 has become

  static std::optional<LetterStrokes> Load(const std::string& letters);  // none when one is unknown
  Box Bounds() const;
  LetterStrokes Placed(Vec2 origin, float scale) const;
  LetterStrokes Fitted(Box room, float largestUnit) const;  // in the middle, as large as fits
};

// Evenly along a stroke, clear of the marker at its start and the arrow at its end; at least one.
std::vector<Vec2> SpreadAlong(const Stroke& stroke, float distance, int most);
// For each stroke a place for its number: near its start, clear of all strokes and of each other.
std::vector<Vec2> NumberPlaces(std::span<const Stroke> strokes, float distance);

}  // namespace sprout
