#pragma once
// How letters are written: their stored strokes, and where these strokes lie on the paper.
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "ui/animation/TweenPath.h"

namespace sprout {

// The strokes of a letter as they are stored in its file. The base line is at y = 0, and a small letter is
// one unit high.
struct WordInforMation {
  std::string wordName;
  std::vector<WordStrokes> wordStrokes;  // the strokes in writing order
};
struct WordData {
  WordInforMation info;
};

// Returns the path of the file with a letter's strokes, such as "config/DictionaryConfig/A_Information".
std::string LetterResource(const std::string& letter);
std::optional<WordData> ParseWordData(const std::string& text);

using Stroke = std::vector<Vec2>;

// The strokes of one letter, or of several letters side by side, such as "ang".
struct LetterStrokes {
  std::vector<Stroke> strokes;
  // The y of the base line and the height of a small letter, both after scaling.
  float baseLine = 0, unit = 1;

  // Loads the strokes of the letters; returns nothing if one of the letters is unknown.
  static std::optional<LetterStrokes> Load(const std::string& letters);
  Box Bounds() const;
  LetterStrokes Placed(Vec2 origin, float scale) const;
  // Returns a copy of the letters that is moved to the middle of `room` and scaled to fill it. A small letter
  // becomes at most `largestUnit` high.
  LetterStrokes Fitted(Box room, float largestUnit) const;
};

// Returns evenly spaced points along a stroke, at least one. They keep a distance from its start, where the
// animal waits that the child drags along the stroke, and from its end, where an arrow is shown.
std::vector<Vec2> SpreadAlong(const Stroke& stroke, float distance, int most);
// Returns a place for the number of each stroke: near the stroke's start, and apart from all strokes and
// other numbers.
std::vector<Vec2> NumberPlaces(std::span<const Stroke> strokes, float distance);

}  // namespace sprout
