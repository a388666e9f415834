/*
 * Turns a marked-up string into placed characters. Read strips the tags into a size, colour,
 * weight and link for each character, then picks fonts and advances; Arrange breaks the characters
 * into lines and positions them. Lines are index ranges into `characters` that follow each other
 * without gaps, so Boxes, Gap and CharacterAt can translate between indexes and points. These
 * three use what Arrange stored, so it must run again after each Read. HeightFor needs only Read,
 * because it breaks the lines anew and stores nothing.
 */
#include "engine/text/TextLayout.h"

#include <limits>

#include "engine/core/Convert.h"
#include "engine/core/Json.h"
#include "engine/text/Characters.h"
#include "engine/text/Typeface.h"

namespace sprout {
namespace {

// MayBreakBefore refuses a break in front of these marks, unless a space or hyphen comes before
// them.
constexpr std::u32string_view NeverFirst = U"，。、；：？！）》〉」』】〕…—·～”’％℃,.!?:;)]}%'\"";
constexpr std::u32string_view ClauseEnds = U"，。；：！？,.;:!?";
constexpr std::u32string_view NeverLast = U"（《〈「『【〔“‘￥([{$¥";

enum class TagKind { Color, Size, Bold, Link };
struct Tag {
  TagKind kind;
  bool closes;
  // Counts both brackets, so `<b>` has 3 and Read skips a tag by adding this to its index.
  size_t length;
  std::string value;
};

// `text` must begin with `<`. An empty result means that this is no tag: Read then keeps the `<`
// as text and goes on with the next character. For `<size=40>`, `end` is 8, the value is "40" and
// the length 9.
std::optional<Tag> ReadTag(std::u32string_view text, bool linkEnds) {
  // The limit keeps a text with many `<` but no `>` from being scanned to its end for each of
  // them.
  size_t end = text.substr(0, 500).find(U'>');
  if (end == text.npos) return {};
  std::string inner = FromCharacters(text.substr(1, end - 1));
  if (inner == "b") return Tag{TagKind::Bold, false, end + 1, {}};
  for (auto [name, kind] : {std::pair{"b", TagKind::Bold},
                            {"color", TagKind::Color},
                            {"size", TagKind::Size},
                            {"a", TagKind::Link}})
    if (inner.size() > 1 && inner[0] == '/' && inner.substr(1) == name) return Tag{kind, true, end + 1, {}};
  for (auto [start, kind] :
       {std::pair{"color=", TagKind::Color}, {"size=", TagKind::Size}, {"a href=", TagKind::Link}}) {
    if (!inner.starts_with(start)) continue;
    std::string value = inner.substr(std::string_view(start).size());
    if (value.size() > 1 && value.front() == '"' && value.back() == '"')
      value = value.substr(1, value.size() - 2);
    // Read uses the value without checking it again, so a bad colour or size has to be refused
    // here. A link also needs a closing tag further on; without one it stays text.
    bool valid = kind == TagKind::Color ? ParseColor(value).has_value()
                 : kind == TagKind::Size
                     ? ParseNumber(value) > 0
                     : linkEnds && !value.empty() && value.find_first_of(" \t\n") == value.npos;
    if (valid) return Tag{kind, false, end + 1, value};
  }
  return {};
}

}  // namespace

void TextLayout::Read(std::string_view text, const Style& style) {
  base = style;
  characters.clear();
  links.clear();
  std::vector<Color> colors;
  std::vector<float> sizes;
  // `bold` counts open tags, so in `<b><b>x</b>y` the y is still bold. The stacks of colours and
  // sizes nest in the same way.
  int bold = style.bold, link = -1;
  // The greatest length of a text. The rest is cut off, because layout has to fit into one frame.
  constexpr size_t MostBytes = 200'000;
  std::u32string all = ToCharacters(text.substr(0, MostBytes));
  size_t lastLinkEnd = all.rfind(U"</a>");
  for (size_t i = 0; i < all.size();) {
    bool linkEnds = lastLinkEnd != all.npos && lastLinkEnd > i;
    auto tag =
        style.tags && all[i] == U'<' ? ReadTag(std::u32string_view(all).substr(i), linkEnds) : std::nullopt;
    if (!tag) {
      char32_t c = all[i++];
      if (c == U'\r') continue;
      if (c == U'\t') c = U' ';
      // The font is chosen later. Until then, this value only tells whether the character is bold.
      characters.push_back({c,
                            bold > 0 ? Font::ChineseBold : Font::Chinese,
                            sizes.empty() ? style.size : sizes.back(),
                            0,
                            colors.empty() ? std::optional<Color>() : colors.back(),
                            link,
                            0,
                            {}});
      continue;
    }
    i += tag->length;
    if (tag->kind == TagKind::Bold) bold += tag->closes ? -1 : 1;
    if (tag->kind == TagKind::Color) {
      if (!tag->closes) colors.push_back(*ParseColor(tag->value));
      else if (!colors.empty()) colors.pop_back();
    }
    if (tag->kind == TagKind::Size) {
      if (!tag->closes) sizes.push_back(ParseNumber(tag->value));
      else if (!sizes.empty()) sizes.pop_back();
    }
    if (tag->kind == TagKind::Link) {
      // Links don't nest: a new one replaces the open one, and a closing tag leaves no link open.
      link = -1;
      if (tag->closes) continue;
      link = links.size();
      links.push_back(tag->value);
    }
  }
  // This sets the advances that BreakLines adds up, so it has to come first. At unlimited width
  // only line breaks end a line, so the widest line gives the natural width.
  ChooseFonts();
  naturalWidth = 0;
  for (const Line& line : BreakLines(std::numeric_limits<float>::max()))
    naturalWidth = std::max(naturalWidth, line.width);
}

void TextLayout::ChooseFonts() {
  // Spaces, the middle dot and marks such as dashes and curly quotes belong to no script. They
  // follow the last letter before them, or the first letter of the text if none came yet.
  auto isLetter = [](char32_t c) { return c > U' ' && (c < 0x2010 || c > 0x2027) && c != U'·'; };
  auto first = std::find_if(characters.begin(), characters.end(), [&](auto& c) { return isLetter(c.code); });
  bool amongChinese = first == characters.end() || IsFullWidth(first->code);
  for (Character& c : characters) {
    if (isLetter(c.code)) amongChinese = IsFullWidth(c.code);
    // Has to be read before the font is overwritten, since the font is the only place where Read
    // noted it.
    const bool bold = c.font == Font::ChineseBold;
    if (PresentTypeface() == Typeface::Chinese) c.font = bold ? Font::ChineseBold : Font::Chinese;
    else c.font = Glyphs::FontFor(c.code, bold, amongChinese);
    c.advance = c.code == U'\n' ? 0 : Glyphs::Advance(c.font, c.code) * c.size;
  }
}

// `i` must be at least 1. Spaces stay at the end of the line they follow, and two characters that
// are both not full-width are parted only after a space or hyphen.
bool TextLayout::MayBreakBefore(int i) const {
  char32_t before = characters[i - 1].code, here = characters[i].code;
  if (here == U' ') return false;
  if (before == U' ' || before == U'-') return true;
  if (!IsFullWidth(before) && !IsFullWidth(here)) return false;
  return NeverFirst.find(here) == NeverFirst.npos && NeverLast.find(before) == NeverLast.npos;
}

// Fills each line as far as it goes. `finish` moves `from` to the start of the next line, so
// `from` always marks the open line. `alsoBefore` forces one more break; -1 matches no index.
std::vector<TextLayout::Line> TextLayout::BreakLines(float width, int from, int to, int alsoBefore) const {
  std::vector<Line> found;
  auto finish = [&](int end) {
    Line line{from, end};
    int seen = end;  // spaces and line breaks at the end of a line don't count towards its width
    while (seen > from && (characters[seen - 1].code == U' ' || characters[seen - 1].code == U'\n')) --seen;
    // An empty line has no characters to measure, so it takes its height from the line break
    // before it, or from the base style in an empty text.
    float largest = from == end ? (from ? characters[from - 1].size : base.size) : 0;
    for (int i = from; i < end; ++i) {
      if (i < seen) line.width += characters[i].advance;
      largest = std::max(largest, characters[i].size);
    }
    line.ascent = Glyphs::Ascent * largest;
    line.descent = Glyphs::Descent * largest;
    found.push_back(line);
    from = end;
  };
  float used = 0;
  int chance = 0;  // the last position at which the line can be broken
  for (int i = from; i < to; ++i) {
    const Character& c = characters[i];
    if (i == alsoBefore) {
      finish(i);
      used = 0;
    }
    if (i > from && MayBreakBefore(i)) chance = i;
    // Spaces and line breaks never start a new line, however full this one is. The 0.01 absorbs
    // rounding when the width is just that of the text.
    if (i > from && c.code != U' ' && c.code != U'\n' && used + c.advance > width + 0.01f) {
      // A chance at or before `from` belongs to an earlier line, so a word that is too long is cut
      // at `i`. With advances of 10 and a width of 40, "ab cd" overflows at d: the line ends
      // before c, and `used` restarts at 10 for the c carried over.
      finish(chance > from ? chance : i);
      used = 0;
      for (int k = from; k < i; ++k) used += characters[k].advance;
    }
    used += c.advance;
    if (c.code == U'\n') {
      finish(i + 1);
      used = 0;
    }
  }
  // A line break at the very end of the text opens an empty last line. After other paragraphs the
  // next one starts there, so they get none.
  const bool endsWithBreak = to == std::ssize(characters) && to > 0 && characters.back().code == U'\n';
  if (from < to || found.empty() || endsWithBreak) finish(to);
  return found;
}

// Breaks a paragraph into lines of about the same length, so that no single word is left on the last one. Two
// lines are broken between two clauses if possible.
std::vector<TextLayout::Line> TextLayout::EvenParagraph(float width, int from, int to) const {
  auto found = BreakLines(width, from, to);
  if (found.size() < 2) return found;
  // The precision of the search for the best line width. It is above 0 even if the font size is 0.
  const float nearly = std::max(base.size / 4, width / 1000);
  // Finds the widest piece that can't be broken. The search below tries only greater widths, so it
  // doesn't cut words.
  float word = 0, longestWord = 0;
  for (int i = from; i < to; ++i) {
    if (i > from && MayBreakBefore(i)) word = 0;
    if (characters[i].code != U' ') longestWord = std::max(longestWord, word += characters[i].advance);
  }
  float enough = width, tooNarrow = std::min(width, longestWord);
  // Halves the range towards the narrowest width that needs no more lines than `found`; `enough`
  // always satisfies this.
  while (enough - tooNarrow > nearly) {
    const float tried = (enough + tooNarrow) / 2;
    (BreakLines(tried, from, to).size() > found.size() ? tooNarrow : enough) = tried;
  }
  auto longest = [](const std::vector<Line>& lines) {
    return std::ranges::max(lines, {}, &Line::width).width;
  };
  auto even = BreakLines(enough, from, to);
  // A break between clauses may make the longest line up to half as long again. If the even lines
  // reach 200, parts of 250 and 150 are accepted, and a later break then has to beat 250.
  float best = longest(even) * 1.5f;
  for (int i = from + 2; found.size() == 2 && i < to; ++i) {
    // Looks past one space, so that the comma in "Well, yes" is found from the y. This is why `i`
    // starts at `from + 2`.
    const char32_t before = characters[i - 1].code == U' ' ? characters[i - 2].code : characters[i - 1].code;
    if (ClauseEnds.find(before) == ClauseEnds.npos || !MayBreakBefore(i)) continue;
    auto parted = BreakLines(width, from, to, i);
    if (parted.size() > 2 || longest(parted) >= best) continue;
    best = longest(parted);
    even = std::move(parted);
  }
  return even;
}

std::vector<TextLayout::Line> TextLayout::EvenLines(float width) const {
  // EvenParagraph breaks the same text many times, so longer texts are broken only once.
  constexpr int MostCharacters = 200;
  const int count = characters.size();
  if (count == 0 || count > MostCharacters) return BreakLines(width);
  std::vector<Line> found;
  for (int from = 0, i = 0; i < count; ++i) {
    if (characters[i].code != U'\n' && i + 1 < count) continue;
    const auto paragraph = EvenParagraph(width, from, i + 1);
    found.insert(found.end(), paragraph.begin(), paragraph.end());
    from = i + 1;
  }
  return found;
}

void TextLayout::Arrange(const Frame& frame) {
  const float width = frame.wraps ? frame.box.width : std::numeric_limits<float>::max();
  lines = frame.wraps && frame.anchor.x == 0.5f ? EvenLines(width) : BreakLines(width);
  size = {};
  for (Line& line : lines) {
    size.x = std::max(size.x, line.width);
    float height = line.ascent + line.descent;
    size.y += &line == &lines.front() ? height : height * frame.spacing;
  }
  float top = frame.box.y + frame.box.height * frame.anchor.y + size.y * (1 - frame.anchor.y);
  for (Line& line : lines) {
    float height = line.ascent + line.descent;
    // The extra distance goes above each line but the first, which matches the sum in `size.y`.
    if (&line != &lines.front()) top -= height * (frame.spacing - 1);
    line.base = top - line.ascent;
    line.left = frame.box.x + (frame.box.width - line.width) * frame.anchor.x;
    top -= height;
    float x = line.left;
    for (int i = line.from; i < line.to; ++i) {
      characters[i].at = {x, line.base};
      characters[i].line = &line - lines.data();
      x += characters[i].advance;
    }
  }
}

float TextLayout::HeightFor(float width, float spacing) const {
  float height = 0;
  // `height` is still 0 at the first line, which therefore gets no extra spacing.
  for (const Line& line : BreakLines(width)) height += (line.ascent + line.descent) * (height ? spacing : 1);
  return height;
}

std::vector<Box> TextLayout::Boxes(int from, int to) const {
  std::vector<Box> boxes;
  for (const Line& line : lines) {
    int first = std::max(from, line.from), last = std::min(to, line.to);
    if (first >= last) continue;
    float left = characters[first].at.x, right = characters[last - 1].at.x + characters[last - 1].advance;
    boxes.push_back({left, line.base - line.descent, right - left, line.ascent + line.descent});
  }
  return boxes;
}

Vec2 TextLayout::Gap(int character) const {
  int count = characters.size();
  if (character < count) return characters[std::max(character, 0)].at;
  if (lines.empty()) return {};
  const Line& last = lines.back();
  // After a final line break, the gap lies at the start of the empty line, not behind the last
  // character.
  if (last.from == last.to) return {last.left, last.base};
  return characters.back().at + Vec2{characters.back().advance, 0};
}

int TextLayout::CharacterAt(Vec2 point) const {
  if (lines.empty()) return 0;
  // Points above the text count to the first line, and points below it to the last.
  size_t at = 0;
  while (at + 1 < lines.size() && point.y < lines[at].base - lines[at].descent) ++at;
  const Line& line = lines[at];
  // The left half of a character gives the gap before it, the right half the one after. A line
  // break returns its own index, so that the cursor doesn't jump to the next line.
  for (int i = line.from; i < line.to; ++i)
    if (characters[i].code == U'\n' || point.x < characters[i].at.x + characters[i].advance / 2) return i;
  return line.to;
}

}  // namespace sprout
