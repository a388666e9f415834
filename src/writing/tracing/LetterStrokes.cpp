/*
 * Turns stored letter files into strokes laid out on the paper, and finds places along and around
 * these strokes. LetterStrokes::Load reads one letter at a time and sets them side by side on a
 * common base line; Fitted then measures the row with Bounds and moves and scales it with Placed.
 * SpreadAlong and NumberPlaces work on the resulting nodes, so their distances must be in the same
 * units as the strokes passed in.
 */
#include "writing/tracing/LetterStrokes.h"

#include "engine/core/Json.h"
#include "engine/core/Type.h"
#include "engine/files/Bundles.h"
#include "engine/motion/Tween.h"

namespace sprout {

DESCRIBE(WordInforMation, Field(wordName), Field(wordStrokes));
DESCRIBE(WordData, Field(info));

namespace {

constexpr float LetterGap = 0.42f;

// Rejects a letter without strokes or with a stroke of fewer than two nodes, because Bounds reads
// strokes[0][0] unchecked.
std::optional<LetterStrokes> LoadLetter(const std::string& letter) {
  auto file = TryLoad<TextFile>(LetterResource(letter));
  auto data = file ? ParseWordData(file->text) : std::nullopt;
  if (!data || data->info.wordStrokes.empty()) return std::nullopt;
  LetterStrokes loaded;
  for (const WordStrokes& stored : data->info.wordStrokes) {
    if (stored.nodes.size() < 2) return std::nullopt;
    Stroke& stroke = loaded.strokes.emplace_back();
    for (auto& node : stored.nodes) stroke.push_back({node.x, node.y});
  }
  return loaded;
}

}  // namespace

std::string LetterResource(const std::string& letter) {
  // The loop below changes only the bytes a to z, so the two-byte "ü" needs its own case.
  std::string capital = letter == "ü" ? "Ü" : letter;
  for (char& c : capital)
    if (c >= 'a' && c <= 'z') c += 'A' - 'a';
  return "config/DictionaryConfig/" + capital + "_Information";
}

std::optional<WordData> ParseWordData(const std::string& text) {
  WordData data;
  auto json = ParseJson(text);
  if (!json || !Conversion<WordData>::From(*json, data, nullptr)) return std::nullopt;
  return data;
}

std::optional<LetterStrokes> LetterStrokes::Load(const std::string& letters) {
  LetterStrokes row;
  float left = 0;
  for (size_t at = 0; at < letters.size();) {
    // Takes both bytes of "ü" together; cutting between them would ask for a file that no letter
    // has.
    size_t length = letters.compare(at, 2, "ü") == 0 ? 2 : 1;
    auto letter = LoadLetter(letters.substr(at, length));
    if (!letter) return std::nullopt;
    Box bounds = letter->Bounds();
    // Only x is shifted, so the base lines stay level. A first letter from x = 0.1 to 0.9 moves to
    // 0 to 0.8, and the next one starts at 0.8 + 0.42 = 1.22.
    for (Stroke& stroke : letter->Placed({left - bounds.x, 0}, 1).strokes)
      row.strokes.push_back(std::move(stroke));
    left += bounds.width + LetterGap;
    at += length;
  }
  if (row.strokes.empty()) return std::nullopt;
  return row;
}

Box LetterStrokes::Bounds() const {
  Box bounds{strokes[0][0].x, strokes[0][0].y};
  for (const Stroke& stroke : strokes)
    for (Vec2 node : stroke) bounds = bounds.Including({node.x, node.y});
  return bounds;
}

LetterStrokes LetterStrokes::Placed(Vec2 origin, float scale) const {
  LetterStrokes placed{strokes, origin.y + baseLine * scale, unit * scale};
  for (Stroke& stroke : placed.strokes)
    for (Vec2& node : stroke) node = origin + node * scale;
  return placed;
}

// Each check can only lower the scale, so the width still fits after the height was checked. With
// letters 3 wide and 1 high, a unit of 1, `largestUnit` 2 and a room of 4.5 by 4, the scale drops
// from 2 to 1.5.
LetterStrokes LetterStrokes::Fitted(Box room, float largestUnit) const {
  Box bounds = Bounds();
  float scale = largestUnit / unit;
  if (bounds.width * scale > room.width) scale = room.width / bounds.width;
  if (bounds.height * scale > room.height) scale = room.height / bounds.height;
  return Placed(room.Center() - bounds.Center() * scale, scale);
}

std::vector<Vec2> SpreadAlong(const Stroke& stroke, float distance, int most) {
  // With length 10 and distance 2, `last` is 0.88 and the count is int(4.7) = 4, which gives the
  // fractions 0.22, 0.44, 0.66 and 0.88. On a very short stroke, the single point lies at the
  // middle. `most` must be at least 1 for the clamp.
  float length = PathLength(stroke), last = std::max(1 - distance * 0.6f / length, 0.5f);
  int count = std::clamp(int(length * last / distance + 0.3f), 1, most);
  std::vector<Vec2> places;
  for (int i = 1; i <= count; ++i) places.push_back(PointOnPath(stroke, last * float(i) / float(count)));
  return places;
}

std::vector<Vec2> NumberPlaces(std::span<const Stroke> strokes, float distance) {
  constexpr int Directions = 16;
  std::vector<Vec2> places;
  auto room = [&](Vec2 place) {
    // Starting at `distance` caps the result, so places that are free enough count as equal and
    // the direction decides between them.
    float nearest = distance;
    for (const Stroke& stroke : strokes)
      for (Vec2 node : stroke) nearest = std::min(nearest, Distance(place, node));
    for (Vec2 other : places) nearest = std::min(nearest, Distance(place, other));
    return nearest;
  };
  for (const Stroke& stroke : strokes) {
    Vec2 best;
    // The direction lowers a score by less than 0.03, so the first place tried always beats -1 and
    // `best` is set.
    float most = -1;
    for (int i = 0; i < Directions; ++i) {
      Vec2 way = Matrix::From({}, 360.f * float(i) / Directions, {1, 1}) * Vec2{0, 1};
      Vec2 place = stroke.front() + way * distance;
      // If several places for a stroke's number are equally far from strokes and other numbers, the one to
      // the upper left is used.
      float score = room(place) + 0.02f * (way.y - way.x);
      if (score <= most) continue;
      most = score;
      best = place;
    }
    // Later strokes keep away from this number too, so the order of the strokes affects the
    // result.
    places.push_back(best);
  }
  return places;
}

}  // namespace sprout
