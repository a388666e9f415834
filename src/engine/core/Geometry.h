#pragma once
// The coordinate system of everything that is drawn or touched: y points up, angles are in degrees and
// anticlockwise, and 100 design pixels are one world unit. z only decides what is in front, so the geometry
// is two-dimensional.
#include <algorithm>
#include <cmath>
#include <numbers>

namespace sprout {

constexpr float PixelsPerUnit = 100;
constexpr float DesignWidth = 1559, DesignHeight = 720;
constexpr float HalfViewHeight = 3.6f;

struct Vec2 {
  float x = 0, y = 0;
  Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
  Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
  Vec2 operator-() const { return {-x, -y}; }
  Vec2 operator*(float k) const { return {x * k, y * k}; }
  Vec2 operator/(float k) const { return {x / k, y / k}; }
  Vec2 operator*(Vec2 o) const { return {x * o.x, y * o.y}; }
  Vec2& operator+=(Vec2 o) { return *this = *this + o; }
  Vec2& operator-=(Vec2 o) { return *this = *this - o; }
  bool operator==(const Vec2&) const = default;
  float Length() const { return std::hypot(x, y); }
  float SquaredLength() const { return x * x + y * y; }
};
inline float Dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }
inline float Cross(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }
inline float Distance(Vec2 a, Vec2 b) { return (b - a).Length(); }
inline Vec2 Lerp(Vec2 a, Vec2 b, float t) { return a + (b - a) * t; }
inline float Lerp(float a, float b, float t) { return a + (b - a) * t; }

struct Vec3 {
  float x = 0, y = 0, z = 0;
  constexpr Vec3() = default;
  constexpr Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
  constexpr Vec3(Vec2 v, float z = 0) : x(v.x), y(v.y), z(z) {}
  operator Vec2() const { return {x, y}; }
  Vec3 operator+(Vec3 o) const { return {x + o.x, y + o.y, z + o.z}; }
  Vec3 operator-(Vec3 o) const { return {x - o.x, y - o.y, z - o.z}; }
  Vec3 operator*(float k) const { return {x * k, y * k, z * k}; }
  bool operator==(const Vec3&) const = default;
};
inline Vec3 Lerp(Vec3 a, Vec3 b, float t) { return a + (b - a) * t; }

// An axis-aligned rectangle; x and y are its lower left corner.
struct Box {
  float x = 0, y = 0, width = 0, height = 0;
  bool operator==(const Box&) const = default;
  float Right() const { return x + width; }
  float Top() const { return y + height; }
  Vec2 Center() const { return {x + width / 2, y + height / 2}; }
  bool Contains(Vec2 p) const { return p.x >= x && p.x <= Right() && p.y >= y && p.y <= Top(); }
  bool Overlaps(const Box& o) const { return x < o.Right() && o.x < Right() && y < o.Top() && o.y < Top(); }
  static Box Around(Vec2 a, Vec2 b) {
    return {std::min(a.x, b.x), std::min(a.y, b.y), std::abs(a.x - b.x), std::abs(a.y - b.y)};
  }
  Box Including(const Box& o) const {
    float left = std::min(x, o.x), bottom = std::min(y, o.y);
    return {left, bottom, std::max(Right(), o.Right()) - left, std::max(Top(), o.Top()) - bottom};
  }
};

// A colour with components from 0 to 1, not premultiplied.
struct Color {
  float r = 1, g = 1, b = 1, a = 1;
  bool operator==(const Color&) const = default;
  Color operator*(Color o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
  Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
};
inline Color Lerp(Color a, Color b, float t) {
  return {Lerp(a.r, b.r, t), Lerp(a.g, b.g, t), Lerp(a.b, b.b, t), Lerp(a.a, b.a, t)};
}

// An affine transformation: a point p becomes (a·x + c·y + tx, b·x + d·y + ty).
struct Matrix {
  float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;
  bool operator==(const Matrix&) const = default;
  Vec2 operator*(Vec2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
  // Transforms a direction instead of a point, so the matrix's translation is ignored.
  Vec2 Turn(Vec2 v) const { return {a * v.x + c * v.y, b * v.x + d * v.y}; }
  Matrix operator*(const Matrix& m) const {
    return {a * m.a + c * m.b, b * m.a + d * m.b,        a * m.c + c * m.d,
            b * m.c + d * m.d, a * m.tx + c * m.ty + tx, b * m.tx + d * m.ty + ty};
  }
  float Determinant() const { return a * d - b * c; }
  // The inverse matrix. A matrix that scales to nothing has no inverse; the result then maps all points to
  // (0, 0).
  Matrix Inverse() const {
    float det = Determinant();
    if (std::abs(det) < 1e-20f) return {0, 0, 0, 0, 0, 0};
    Matrix m{d / det, -b / det, -c / det, a / det, 0, 0};
    Vec2 shift = m.Turn({tx, ty});
    m.tx = -shift.x;
    m.ty = -shift.y;
    return m;
  }
  static Matrix From(Vec2 position, float degrees, Vec2 scale) {
    float angle = degrees * std::numbers::pi_v<float> / 180, cosine = std::cos(angle), sine = std::sin(angle);
    return {cosine * scale.x, sine * scale.x, -sine * scale.y, cosine * scale.y, position.x, position.y};
  }
};

}  // namespace sprout
