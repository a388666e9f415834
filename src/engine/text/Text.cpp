#include "engine/text/Text.h"

#include "engine/core/Frame.h"
#include "engine/core/Type.h"
#include "engine/draw/Canvas.h"
#include "engine/text/TextAnchorNames.h"

namespace sprout {
namespace {

// True if a text has moved in this frame. The glyphs of a moving text are not aligned to pixels, so one more
// frame is drawn in case it has stopped, to show it sharply.
bool someMove = false;
FrameWork sharpen(Phase::EndOfFrame, 0, [] {
  if (std::exchange(someMove, false)) ScreenChanged();
});

}  // namespace

Text::Text() { color = Color{0x3B / 255.f, 0x3A / 255.f, 0x5A / 255.f, 1}; }

void Text::FieldsChanged() {
  isRead = isArranged = false;
  alphas.clear();
  ScreenChanged();
  if (object) object->Rearrange();
}

const TextLayout& Text::Layout() const {
  TextLayout::Style style{size, bold, tags};
  if (!isRead) layout.Read(text.get(), style);
  int place = static_cast<int>(anchor.get());
  TextLayout::Frame wanted{object->HasRect() ? object->LocalBox() : Box{},
                           {(place % 3) / 2.f, 1 - (place / 3) / 2.f},
                           wraps && object->HasRect(),
                           lineSpacing};
  if (isArranged && wanted == frame) return layout;
  frame = wanted;
  if (isRead && smallest > 0) layout.Read(text.get(), style);
  isRead = isArranged = true;
  layout.Arrange(frame);
  while (smallest > 0 && style.size > smallest &&
         (layout.size.y > frame.box.height + 0.5f || layout.size.x > frame.box.width + 0.5f)) {
    style.size = std::max(style.size * 0.95f, smallest.get());
    layout.Read(text.get(), style);
    layout.Arrange(frame);
  }
  return layout;
}

float Text::PreferredWidth() const {
  // Lays out the text first, because its font size may shrink to fit the rectangle.
  if (smallest > 0) Layout();
  if (!isRead) {
    layout.Read(text.get(), {size, bold, tags});
    isRead = true;
  }
  return layout.naturalWidth * Unit();
}

float Text::PreferredHeight() const {
  PreferredWidth();
  bool narrow = wraps && object->HasRect() && (fit != TextFit::Width && fit != TextFit::Both);
  return layout.HeightFor(narrow ? object->Size().x : std::numeric_limits<float>::max(), lineSpacing) *
         Unit();
}

int Text::CharacterCount() const { return Layout().characters.size(); }
bool Text::HasShape(int i) const {
  return i >= 0 && i < CharacterCount() && Glyphs::HasShape(layout.characters[i].code);
}

void Text::SetCharacterAlpha(int i, float alpha) {
  if (i < 0 || i >= CharacterCount()) return;
  if (alphas.empty()) alphas.assign(CharacterCount(), 1);
  if (alphas[i] == alpha) return;
  alphas[i] = alpha;
  ScreenChanged();
}
void Text::ResetCharacterAlpha() {
  if (alphas.empty()) return;
  alphas.clear();
  ScreenChanged();
}

std::vector<Box> Text::Boxes(int from, int to) const {
  auto boxes = Layout().Boxes(from, to);
  for (Box& box : boxes) box = {box.x * Unit(), box.y * Unit(), box.width * Unit(), box.height * Unit()};
  return boxes;
}

const std::string* Text::LinkAt(Vec2 point) const {
  if (Layout().links.empty()) return nullptr;
  for (const auto& c : layout.characters) {
    Box line = layout.LineBox(layout.lines[c.line]);
    if (c.link >= 0 && Box{c.at.x, line.y, c.advance, line.height}.Contains(point / Unit()))
      return &layout.links[c.link];
  }
  return nullptr;
}

void Text::OnPointerClick(const PointerEvent& event) {
  if (auto* target = LinkAt(event.On(*object))) link.Raise(std::string(*target));
}

void Text::Arrange() {
  if (fit == TextFit::None || !object->HasRect()) return;
  if (fit != TextFit::Height) object->SetWidth(std::ceil(PreferredWidth()));
  if (fit != TextFit::Width) object->SetHeight(std::ceil(PreferredHeight()));
}

Box Text::Bounds() const {
  const TextLayout& now = Layout();
  if (now.lines.empty()) return {};
  Box all = now.LineBox(now.lines.front());
  for (auto& line : now.lines) all = all.Including(now.LineBox(line));
  // Adds a margin, because some glyphs extend a little beyond their line.
  float rim = outline + std::max(std::abs(shadow->x), std::abs(shadow->y)) + size / 4;
  return {(all.x - rim) * Unit(), (all.y - rim) * Unit(), (all.width + 2 * rim) * Unit(),
          (all.height + 2 * rim) * Unit()};
}

// One pass over all characters: for the shadow, the outline or the text itself.
struct Text::Pass {
  Matrix toScreen;
  // The glyphs were drawn at the scale `scale`; the text appears on the screen at the scale `exact`.
  float scale, exact;
  bool snaps;  // if true, glyphs are aligned to whole pixels
  Vec2 shift;
  float outline;
  Color color;
  bool own;  // if true, each character has its own colour
};

void Text::Paint(Painter& painter, const Pass& pass) const {
  static std::vector<Vertex> corners;
  const Picture* page = nullptr;
  auto flush = [&] {
    if (page) painter.Quads(page, corners);
    corners.clear();
  };
  int count = layout.characters.size();
  if (visibleCharacters >= 0) count = std::min<int>(count, visibleCharacters);
  const Matrix& m = pass.toScreen;
  for (int i = 0; i < count; ++i) {
    const auto& c = layout.characters[i];
    float alpha = i < int(alphas.size()) ? alphas[i] : 1;
    if (c.code <= U' ' || alpha <= 0) continue;
    float pixels = c.size * pass.scale, stretch = 1 / pass.scale;
    Vec2 at = c.at + pass.shift;
    int shift = 0;
    if (pass.snaps) {
      Vec2 pixel = m * at;
      bool fine = c.font >= Font::Letters && pixels < 48;
      float x = std::round(pixel.x * (fine ? 4 : 1)) / (fine ? 4 : 1);
      // If x is NaN (not a number), the comparison is false, and `shift` becomes 0.
      shift = x > std::floor(x) ? static_cast<int>((x - std::floor(x)) * 4) : 0;
      at = {(std::floor(x) - m.tx) / m.a, (std::round(pixel.y) - m.ty) / m.d};
    }
    const Glyph& glyph = Glyphs::Get(c.font, c.code, pixels, shift, pass.outline * pass.scale);
    if (!glyph.page) continue;
    if (glyph.page != page) flush();
    page = glyph.page;
    Color color = pass.color;
    if (pass.own && c.color) color = c.color->WithAlpha(c.color->a * color.a);
    else if (pass.own && c.link >= 0) color = linkColor->WithAlpha(linkColor->a * color.a);
    color.a *= alpha;
    Box place{at.x + glyph.place.x * stretch, at.y + glyph.place.y * stretch, glyph.place.width * stretch,
              glyph.place.height * stretch};
    const Box& part = glyph.part;
    corners.push_back({{place.x, place.y}, {part.x, part.y}, color});
    corners.push_back({{place.Right(), place.y}, {part.Right(), part.y}, color});
    corners.push_back({{place.Right(), place.Top()}, {part.Right(), part.Top()}, color});
    corners.push_back({{place.x, place.Top()}, {part.x, part.Top()}, color});
  }
  flush();
}

void Text::Draw(Painter& painter) {
  Layout();
  painter.matrix = painter.matrix * Matrix::From({}, 0, {Unit(), Unit()});
  Matrix place = painter.Camera() * painter.matrix;
  float scale = std::sqrt(std::abs(place.Determinant()));
  if (scale <= 0 || layout.characters.empty()) return;

  // If several cameras show the text, only the first one in each frame is used to detect movements.
  bool isFirst = lastFrame != Time::Frame();
  bool rests = place == lastPlace;
  if (lastFrame < 0) {
    Canvas* canvas = Canvas::Of(*object);
    float usual = canvas ? canvas->Root()->ScreenScale() : scale;
    // A text that appears much smaller than usual is probably about to grow, so it counts as moving.
    rests = scale > usual / 2;
    drawnScale = rests ? scale : usual;
  }
  if (isFirst) {
    lastPlace = place;
    lastFrame = Time::Frame();
    someMove |= !rests;
  }
  if (rests || scale > drawnScale * 1.25f) drawnScale = scale;

  bool snaps =
      rests && place.b == 0 && place.c == 0 && place.a > 0 && std::abs(place.a - place.d) < 1e-3f * place.a;
  Color whole = painter.tint;
  painter.tint = {};
  Pass pass{place, drawnScale, scale, snaps, {}, outline, whole, false};
  if (shadowColor->a > 0) {
    pass.color = shadowColor->WithAlpha(shadowColor->a * whole.a);
    pass.shift = shadow;
    Paint(painter, pass);
    pass.shift = {};
  }
  if (outline > 0) {
    pass.color = outlineColor->WithAlpha(outlineColor->a * whole.a);
    Paint(painter, pass);
  }
  pass.color = whole;
  pass.outline = 0;
  pass.own = true;
  Paint(painter, pass);
}

DESCRIBE_ENUM(TextFit, None, Width, Height, Both);
DESCRIBE(Text, Base(Visual), Field(text), Field(size), Field(bold), Field(tags), Field(wraps), Field(anchor),
         Field(lineSpacing), Field(fit), Field(smallest), Field(outline), Field(outlineColor), Field(shadow),
         Field(shadowColor), Field(linkColor), Field(visibleCharacters), Field(link), Method(SetText));

}  // namespace sprout
