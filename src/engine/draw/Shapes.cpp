// The painter's ready-made shapes. Plain ones are antialiased by an edge one screen pixel wide that fades
// out.
#include <numbers>

#include "engine/draw/Painter.h"

namespace sprout {
namespace {

constexpr float Pi = std::numbers::pi_v<float>;

Vec2 Unit(Vec2 v) {
  float length = v.Length();
  return length > 1e-9f ? v / length : Vec2{};
}
Vec2 Left(Vec2 v) { return {-v.y, v.x}; }
Vec2 Toward(float radians) { return {std::cos(radians), std::sin(radians)}; }
Vec2 Within(Box box, Vec2 part) { return {box.x + box.width * part.x, box.y + box.height * part.y}; }

// The number of segments with which an arc looks round on the screen.
int ArcSteps(float radians, float radius, float pixel) {
  float wanted = std::abs(radians) * std::sqrt(std::max(radius / std::max(pixel, 1e-9f), 1.f)) * 0.9f;
  return std::clamp(int(std::ceil(wanted)), 1, 160);
}

std::vector<Vec2>& Points() {
  static std::vector<Vec2> points;
  return points;
}

}  // namespace

void RoundedOutline(Box box, float radius, float pixel, std::vector<Vec2>& points) {
  points.clear();
  radius = std::clamp(radius, 0.f, std::min(box.width, box.height) / 2);
  Vec2 centers[]{{box.Right() - radius, box.Top() - radius},
                 {box.x + radius, box.Top() - radius},
                 {box.x + radius, box.y + radius},
                 {box.Right() - radius, box.y + radius}};
  int steps = radius > 0 ? ArcSteps(Pi / 2, radius, pixel) : 0;
  for (int corner = 0; corner < 4; ++corner)
    for (int i = 0; i <= steps; ++i)
      points.push_back(centers[corner] +
                       Toward((corner + (steps ? float(i) / steps : 0.5f)) * Pi / 2) * radius);
}

void Painter::Strip(std::span<const Vertex> rows, int length, bool closed) {
  static std::vector<uint16_t> indices;
  // The greatest number of rows of vertices that 16-bit indices can address at once.
  const int most = 65535 / length;
  for (int count; (count = rows.size() / length) > 1; rows = rows.subspan((count - 1) * length)) {
    closed = closed && count <= most;
    count = std::min(count, most);
    indices.clear();
    for (int i = 0; i < (closed ? count : count - 1); ++i)
      for (int k = 0; k + 1 < length; ++k) {
        int a = i * length + k, b = (i + 1) % count * length + k;
        for (int index : {a, b, b + 1, a, b + 1, a + 1}) indices.push_back(index);
      }
    Triangles(nullptr, rows.first(count * length), indices);
  }
}

void Painter::Quads(const Picture* picture, std::span<const Vertex> corners) {
  constexpr int Most = 16384;  // the greatest number of quads that 16-bit indices can address at once
  static const std::vector<uint16_t> indices = [] {
    std::vector<uint16_t> all;
    for (int i = 0; i < Most; ++i)
      for (int k : {0, 1, 2, 0, 2, 3}) all.push_back(i * 4 + k);
    return all;
  }();
  for (size_t from = 0; from + 4 <= corners.size(); from += Most * 4) {
    size_t quads = std::min<size_t>((corners.size() - from) / 4, Most);
    Triangles(picture, corners.subspan(from, quads * 4), std::span(indices).first(quads * 6));
  }
}

void Painter::Image(const Picture& picture, Box place, Color color) {
  Image(picture, place, Box{0, 0, 1, 1}, color);
}

void Painter::Image(const Picture& picture, Box place, Box part, Color color) {
  Vertex corners[]{{{place.x, place.y}, {part.x, part.y}, color},
                   {{place.Right(), place.y}, {part.Right(), part.y}, color},
                   {{place.Right(), place.Top()}, {part.Right(), part.Top()}, color},
                   {{place.x, place.Top()}, {part.x, part.Top()}, color}};
  Quads(&picture, corners);
}

void Painter::NineSlice(const Picture& picture, Box place, Rim rim, float scale) {
  Vec2 size = picture.size();
  auto columns = [](float from, float length, float low, float high, float scale) {
    float rims = (low + high) * scale, fit = rims > length && rims > 0 ? length / rims : 1;
    return std::array{from, from + low * scale * fit, from + length - high * scale * fit, from + length};
  };
  auto xs = columns(place.x, place.width, rim.left, rim.right, scale);
  auto ys = columns(place.y, place.height, rim.bottom, rim.top, scale);
  float us[]{0, rim.left / size.x, 1 - rim.right / size.x, 1};
  float vs[]{0, rim.bottom / size.y, 1 - rim.top / size.y, 1};
  std::array<Vertex, 16> grid;
  for (int i = 0; i < 16; ++i) grid[i] = {{xs[i % 4], ys[i / 4]}, {us[i % 4], vs[i / 4]}, Color()};
  std::array<uint16_t, 54> indices;
  int count = 0;
  for (int cell = 0; cell < 9; ++cell) {
    int corner = cell / 3 * 4 + cell % 3;
    for (int k : {0, 1, 5, 0, 5, 4}) indices[count++] = corner + k;
  }
  Triangles(&picture, grid, indices);
}

void Painter::Filled(const Picture& picture, Box place, Filling filling, Color color) {
  float amount = std::clamp(filling.amount, 0.f, 1.f);
  if (amount <= 0) return;
  auto part = [&](Box box) {
    Image(picture,
          {place.x + box.x * place.width, place.y + box.y * place.height, box.width * place.width,
           box.height * place.height},
          box, color);
  };
  int origin = filling.origin & 3;
  if (amount >= 1) return part({0, 0, 1, 1});
  if (filling.shape == FillShape::Horizontal) return part({origin ? 1 - amount : 0, 0, amount, 1});
  if (filling.shape == FillShape::Vertical) return part({0, origin ? 1 - amount : 0, 1, amount});

  // Fills a sector around a centre, like the area that a clock's hand has passed over. Angles are measured as
  // if the picture were square, so after an eighth of the whole turn the hand always points at a corner.
  // `reach` is the distance from the centre to the sides, as a share of the picture's size.
  Vec2 center{0.5f, 0.5f}, reach{0.5f, 0.5f};
  // The angle at which the sector begins, and the angle that it covers clockwise, both in degrees.
  float start, sweep;
  if (filling.shape == FillShape::Radial90) {
    constexpr Vec2 corners[]{{0, 0}, {0, 1}, {1, 1}, {1, 0}};
    center = corners[origin];
    reach = {1, 1};
    start = 90 - origin * 90;
    sweep = 90;
  } else if (filling.shape == FillShape::Radial180) {
    constexpr Vec2 sides[]{{0.5f, 0}, {0, 0.5f}, {0.5f, 1}, {1, 0.5f}};
    center = sides[origin];
    reach = origin % 2 ? Vec2{1, 0.5f} : Vec2{0.5f, 1};
    start = 180 - origin * 90;
    sweep = 180;
  } else {
    start = -90 + origin * 90;
    sweep = 360;
  }
  float from = start, to = start - sweep * amount;
  if (!filling.clockwise) {
    if (sweep < 360) from = start - sweep;
    to = from + sweep * amount;
  }
  auto& shape = Shape();
  auto add = [&](Vec2 uv) { shape.push_back({Within(place, uv), uv, color}); };
  auto hand = [&](float degrees) {
    Vec2 way = Toward(degrees * Pi / 180);
    add(center + way * reach / std::max(std::abs(way.x), std::abs(way.y)));
  };
  add(center);
  hand(from);
  float step = to > from ? 45 : -45;
  for (float corner = std::round(from / 45) * 45 + step; (to - corner) * step > 0; corner += step)
    hand(corner);
  hand(to);
  std::array<uint16_t, 36> indices;
  int count = 0;
  for (int i = 2; i < int(shape.size()) && count < 34; ++i)
    for (int index : {0, i - 1, i}) indices[count++] = index;
  Triangles(&picture, shape, std::span(indices).first(count));
}

void Painter::Convex(std::span<const Vec2> points, Color color) {
  int count = points.size();
  if (count < 3) return;
  float area = 0;
  for (int i = 2; i < count; ++i) area += Cross(points[i - 1] - points[0], points[i] - points[0]);
  float half = PixelSize() / 2 * (area < 0 ? -1 : 1);
  auto& shape = Shape();
  for (int i = 0; i < count; ++i) {
    // Skips neighbouring points at the same position, because no direction can be computed from them.
    Vec2 here = points[i], before, after;
    for (int k = 1; k < count && before == Vec2{}; ++k) before = Unit(here - points[(i + count - k) % count]);
    for (int k = 1; k < count && after == Vec2{}; ++k) after = Unit(points[(i + k) % count] - here);
    Vec2 outward = -Left(before + after);
    float length = std::max(outward.SquaredLength() / 2, 0.25f);
    Vec2 shift = outward * (half / length);
    shape.push_back({here - shift, {}, color});
    shape.push_back({here + shift, {}, color.WithAlpha(0)});
  }
  static std::vector<uint16_t> indices;
  indices.clear();
  for (int i = 0; i < count; ++i) {
    int a = i * 2, b = (i + 1) % count * 2;
    if (i > 1) indices.insert(indices.end(), {0, uint16_t(a - 2), uint16_t(a)});
    for (int index : {a, b, b + 1, a, b + 1, a + 1}) indices.push_back(index);
  }
  Triangles(nullptr, shape, indices);
}

void Painter::Rectangle(Box place, Color color, float radius) {
  RoundedOutline(place, radius, PixelSize(), Points());
  Convex(Points(), color);
}

void Painter::Cover(Box hole, Color color, float radius) {
  Box view = View();
  if (hole.width <= 0 || hole.height <= 0) return Rectangle(view, color);
  // Fills the area around the hole: each corner of the hole is connected to the nearest corner of the view.
  float pixel = PixelSize();
  view = view.Including({hole.x - pixel, hole.y - pixel, hole.width + 2 * pixel, hole.height + 2 * pixel});
  Vec2 corners[]{{view.Right(), view.Top()}, {view.x, view.Top()}, {view.x, view.y}, {view.Right(), view.y}};
  auto& outline = Points();
  RoundedOutline(hole, std::max(radius, pixel), pixel, outline);
  int perCorner = outline.size() / 4;
  auto& shape = Shape();
  for (int i = 0; i < int(outline.size()); ++i) {
    int corner = i / perCorner;
    Vec2 outward = Toward((corner + float(i % perCorner) / (perCorner - 1)) * Pi / 2) * (pixel / 2);
    shape.push_back({outline[i] - outward, {}, color.WithAlpha(0)});
    shape.push_back({outline[i] + outward, {}, color});
    shape.push_back({corners[corner], {}, color});
  }
  Strip(shape, 3, true);
}

void Painter::Ellipse(Box place, Color color) {
  auto& points = Points();
  points.clear();
  int steps = std::max(ArcSteps(2 * Pi, std::max(place.width, place.height) / 2, PixelSize()), 8);
  for (int i = 0; i < steps; ++i)
    points.push_back(place.Center() + Toward(2 * Pi * i / steps) * Vec2{place.width / 2, place.height / 2});
  Convex(points, color);
}

void Painter::Sector(Vec2 center, float inner, float outer, float from, float degrees, Color color) {
  if (degrees < 0) {
    from += degrees;
    degrees = -degrees;
  }
  if (degrees <= 0 || outer <= 0) return;
  bool whole = degrees >= 360;
  float pixel = PixelSize(), half = pixel / 2, start = from * Pi / 180,
        sweep = std::min(degrees, 360.f) * Pi / 180;
  int steps = std::max(ArcSteps(sweep, outer, pixel), whole ? 8 : 1);
  auto& shape = Shape();
  auto row = [&](float angle, float aside, float alpha) {
    Vec2 way = Toward(angle), shift = Left(way) * aside;
    float radii[]{std::max(inner - half, 0.f), inner > 0 ? inner + half : 0, outer - half, outer + half};
    for (int i = 0; i < 4; ++i) {
      float part = i == 3 || (i == 0 && inner > 0) ? 0 : alpha;
      shape.push_back({center + way * radii[i] + shift, {}, color.WithAlpha(color.a * part)});
    }
  };
  if (!whole) row(start, -half, 0);
  for (int i = 0; i < steps + !whole; ++i)
    row(start + sweep * i / steps, whole ? 0 : i == 0 ? half : i == steps ? -half : 0, 1);
  if (!whole) row(start + sweep, half, 0);
  Strip(shape, 4, whole);
}

void Painter::Polyline(std::span<const Vec2> points, float width, Color color, bool closed) {
  static std::vector<LinePoint> line;
  line.clear();
  for (Vec2 point : points) line.push_back({point, width, color});
  Polyline(line, closed);
}

void Painter::Polyline(std::span<const LinePoint> given, bool closed) {
  static std::vector<LinePoint> points;
  float pixel = PixelSize(), half = pixel / 2;
  points.clear();
  for (LinePoint point : given) {
    if (!points.empty() && Distance(points.back().at, point.at) <= pixel / 8) continue;
    if (point.width < pixel) {  // a line thinner than a pixel is drawn one pixel wide, but paler
      point.color.a *= std::max(point.width, 0.f) / std::max(pixel, 1e-9f);
      point.width = pixel;
    }
    points.push_back(point);
  }
  if (closed && points.size() > 1 && Distance(points.back().at, points[0].at) <= pixel / 8) points.pop_back();
  int count = points.size();
  if (!count) return;
  if (count == 1) {
    auto [at, width, color] = points[0];
    return Ellipse({at.x - width / 2, at.y - width / 2, width, width}, color);
  }
  closed = closed && count > 2;

  auto& shape = Shape();
  // Adds a cross-section of the line with a transparent point at each end, so that its edges fade out.
  auto across = [&](const LinePoint& point, Vec2 left, Vec2 right) {
    Vec2 leftRim = Unit(left) * half, rightRim = Unit(right) * half;
    Color faded = point.color.WithAlpha(0);
    shape.push_back({point.at + left + leftRim, {}, faded});
    shape.push_back({point.at + left - leftRim, {}, point.color});
    shape.push_back({point.at + right - rightRim, {}, point.color});
    shape.push_back({point.at + right + rightRim, {}, faded});
  };
  auto cap = [&](const LinePoint& point, Vec2 outward, bool first) {
    int steps = ArcSteps(Pi / 2, point.width / 2, pixel);
    for (int i = 0; i <= steps; ++i) {
      float angle = Pi / 2 * (first ? steps - i : i) / steps;
      Vec2 ahead = outward * std::sin(angle), side = Left(first ? -outward : outward) * std::cos(angle);
      across(point, (ahead + side) * (point.width / 2), (ahead - side) * (point.width / 2));
    }
  };
  auto joint = [&](const LinePoint& point, Vec2 in, Vec2 out) {
    Vec2 a = Left(Unit(in)), b = Left(Unit(out));
    float radius = point.width / 2, turn = std::atan2(Cross(a, b), sprout::Dot(a, b)),
          cosine = std::cos(turn / 2);
    Vec2 middle = std::abs(cosine) > 1e-3f ? Unit(a + b) : a;
    // On the inner side of a bend, the edges of both line segments meet in one point, unless the segments are
    // too short for that.
    float room = std::max(std::min(in.Length(), out.Length()), radius);
    Vec2 inner = middle * std::min(radius / std::max(cosine, 1e-3f), room);
    if (std::abs(turn) < 0.15f) return across(point, inner, -inner);
    int steps = ArcSteps(turn, radius, pixel);
    for (int k = 0; k <= steps; ++k) {
      Vec2 turned = Toward(turn * k / steps),
           way{a.x * turned.x - a.y * turned.y, a.x * turned.y + a.y * turned.x};
      if (turn > 0) across(point, inner, -way * radius);
      else across(point, way * radius, -inner);
    }
  };
  for (int i = 0; i < count; ++i) {
    const LinePoint &before = points[(i + count - 1) % count], &after = points[(i + 1) % count];
    if (!closed && i == 0) cap(points[i], Unit(points[i].at - after.at), true);
    else if (!closed && i == count - 1) cap(points[i], Unit(points[i].at - before.at), false);
    else joint(points[i], points[i].at - before.at, after.at - points[i].at);
  }
  Strip(shape, 4, closed);
}

}  // namespace sprout
