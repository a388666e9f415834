#include "books/curl/FoldShading.h"

#include "engine/draw/Painter.h"

namespace sprout {
namespace {

constexpr float Far = 3000;

Color Shade(float alpha) { return {0.24f, 0.17f, 0.12f, alpha}; }
Color Light(float alpha) { return {1, 1, 1, alpha}; }
Vec2 Towards(float degrees) { return Matrix::From({}, degrees, {1, 1}).Turn({1, 0}); }

struct Stop {
  // The place of this colour in the gradient, from 0 (start) to 1 (end).
  float share;
  Color color;
};

// Draws a colour gradient. It starts at the line from `a` to `b`; `across` is its direction and width.
void Band(Painter& painter, Vec2 a, Vec2 b, Vec2 across, std::initializer_list<Stop> stops) {
  for (const Stop* stop = stops.begin(); stop + 1 != stops.end(); ++stop) {
    const Vec2 from = across * stop[0].share, to = across * stop[1].share;
    const Vertex corners[] = {{a + from, {}, stop[0].color},
                              {b + from, {}, stop[0].color},
                              {b + to, {}, stop[1].color},
                              {a + to, {}, stop[1].color}};
    painter.Quads(nullptr, corners);
  }
}

// Draws a soft shadow around the outside of a rotated rectangle.
void SoftShadow(Painter& painter, const std::array<Vec2, 4>& corners, float width, float alpha) {
  for (int i = 0; i < 4; ++i) {
    const Vec2 a = corners[i], b = corners[(i + 1) % 4], behind = corners[(i + 3) % 4];
    const Vec2 out = (a - behind) * (width / Distance(a, behind)), on = (b - a) * (width / Distance(a, b));
    Band(painter, a, b, out, {{0, Shade(alpha)}, {0.35f, Shade(alpha * 0.45f)}, {1, Shade(0)}});
    const Vertex corner[] = {{b, {}, Shade(alpha * 0.85f)},
                             {b + out, {}, Shade(0)},
                             {b + (out + on) * 0.7f, {}, Shade(0)},
                             {b + on, {}, Shade(0)}};
    painter.Quads(nullptr, corner);
  }
}

}  // namespace

void FoldShading::Show(FlipMode turning, const CurlPose& to) {
  mode = turning;
  pose = to;
  ScreenChanged();
}

void FoldShading::Hide() {
  pose.reset();
  ScreenChanged();
}

void FoldShading::Draw(Painter& painter) {
  if (!pose) return;
  const Box book = object->LocalBox();
  const float side = mode == FlipMode::RightToLeft ? 1 : -1, pageWidth = book.width / 2;
  const Vec2 outwards = Towards(pose->maskAngle) * side, along = Towards(pose->maskAngle + 90) * Far;
  const Vec2 foldA = pose->t1 - along, foldB = pose->t1 + along;

  // The higher the page is lifted, the wider is its bend. The light and shadow on it fade when the page is
  // almost down.
  const float lifted = Distance(pose->c, {side * pageWidth, book.y});
  const float strength = std::clamp(Distance(pose->c, {-side * pageWidth, book.y}) / pageWidth * 2, 0.f, 1.f);
  const float bend = std::min(lifted * 0.45f, pageWidth * 0.36f);
  painter.tint.a *= strength;

  painter.PushClip(Box{side > 0 ? 0 : book.x, book.y, pageWidth, book.height});
  Band(painter, foldA, foldB, outwards * bend,
       {{0, Shade(0.5f)}, {0.2f, Shade(0.28f)}, {0.55f, Shade(0.09f)}, {1, Shade(0)}});
  painter.PopClip();

  const Vec2 wide = Towards(pose->faceAngle) * (side * pageWidth);
  const Vec2 high = Towards(pose->faceAngle + 90) * book.height;
  const std::array face{pose->c, pose->c + wide, pose->c + wide + high, pose->c + high};
  painter.PushClip(std::array{foldA, foldB, foldB - outwards * Far, foldA - outwards * Far});
  SoftShadow(painter, face, 4 + bend * 0.14f, 0.3f);
  painter.PushClip(face);
  Band(painter, foldA, foldB, outwards * -bend,
       {{0, Shade(0.34f)},
        {0.08f, Shade(0.16f)},
        {0.24f, Shade(0)},
        {0.24f, Light(0)},
        {0.4f, Light(0.28f)},
        {0.65f, Light(0.08f)},
        {1, Light(0)}});
  painter.PopClip();
  painter.PopClip();
}

DESCRIBE(FoldShading, Base(Visual));

}  // namespace sprout
