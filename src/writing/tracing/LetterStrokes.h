#pragma once
// How letters are written: their stored strokes, and the layout of these strokes on the paper.
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "ui/animation/TweenPath.h"

namespace sprout {

// The strokes of a letter, as the content tool writes them. The base line is at y = 0, and a small letter is
// one unit high.
struct WordInforMation {
  std::string wordName;
  std::vector<WordStrokes> wordStrokes;  // the strokes in writing order
};
struct WordData {
  WordInforMation info;
};

// the path of a letter's strokes: "config/DictionaryConfig/A_Information"
std::string LetterResource(const std::string& letter);
std::optional<WordData> ParseWordData(const std::string& text);

using Stroke = std::vector<Vec2>;

// The strokes of one or several letters side by side, such as "ang".
struct LetterStrokes {
  std::vector<Stroke> strokes;
  float baseLine = 0, unit = 1;  // the y of the base line and the height of a small letter, after scaling

  // empty if one of the letters is unknown
  static std::optional<LetterStrokes> Load(const std::string& letters);
  Box Bounds() const;
  LetterStrokes Placed(Vec2 origin, float scale) const;
  // a copy in the middle of `room`, as large as fits
  LetterStrokes Fitted(Box room, float largestUnit) const;
};

// Evenly spaced points along a stroke, at least one. They keep clear of the marker at its start and the arrow
// at its end.
std::vector<Vec2> SpreadAlong(const Stroke& stroke, float distance, int most);
// A place for each stroke's number: near the stroke's start, clear of all strokes and other numbers.
std::vector<Vec2> NumberPlaces(std::span<const Stroke> strokes, float distance);

}  // namespace sprout
