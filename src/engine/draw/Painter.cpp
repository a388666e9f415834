#include "engine/draw/Painter.h"

#include <SDL.h>

#include "engine/draw/Damage.h"
#include "engine/draw/Texture.h"

namespace sprout {
namespace {

struct Bounds {
  float left = 1e30f, top = 1e30f, right = -1e30f, bottom = -1e30f;
  void Add(float x, float y) {
    left = std::min(left, x);
    right = std::max(right, x);
    top = std::min(top, y);
    bottom = std::max(bottom, y);
  }
  void Add(const Bounds& o) {
    Add(o.left, o.top);
    Add(o.right, o.bottom);
  }
  bool Overlaps(const Bounds& o) const {
    return left < o.right && o.left < right && top < o.bottom && o.top < bottom;
  }
};

// A directed line with which polygons are clipped: the part to its left is kept.
struct Border {
  Vec2 from, along;
  float Side(float x, float y) const { return along.x * (y - from.y) - along.y * (x - from.x); }
};

// A corner of a clip polygon. The polygon's edge is antialiased: it fades out within a pixel, between the
// inner and the outer outline.
struct ClipPoint {
  Vec2 at, inner, outer;
};

// An edge of the clip polygon that cuts through the drawn shape.
struct ClipEdge {
  const ClipPoint *from, *to;
  Border line;
};

struct ClipShape {
  int first, count;  // the range of the clip polygon's points; `count` is 0 if nothing is visible
};

SDL_Vertex Between(const SDL_Vertex& a, const SDL_Vertex& b, float t) {
  auto mix = [t](uint8_t from, uint8_t to) { return uint8_t(Lerp(from, to, t) + 0.5f); };
  return {{Lerp(a.position.x, b.position.x, t), Lerp(a.position.y, b.position.y, t)},
          {mix(a.color.r, b.color.r), mix(a.color.g, b.color.g), mix(a.color.b, b.color.b),
           mix(a.color.a, b.color.a)},
          {Lerp(a.tex_coord.x, b.tex_coord.x, t), Lerp(a.tex_coord.y, b.tex_coord.y, t)}};
}
Vec2 Between(Vec2 a, Vec2 b, float t) { return Lerp(a, b, t); }
float Side(const Border& border, const SDL_Vertex& v) { return border.Side(v.position.x, v.position.y); }
float Side(const Border& border, Vec2 v) { return border.Side(v.x, v.y); }

// Cuts off the part of a convex polygon that lies to the right of a border line.
template <class Point>
void Cut(const std::vector<Point>& polygon, const Border& border, std::vector<Point>& result) {
  result.clear();
  for (size_t i = 0; i < polygon.size(); ++i) {
    const Point &a = polygon[i], &b = polygon[i + 1 == polygon.size() ? 0 : i + 1];
    float from = Side(border, a), to = Side(border, b);
    if (from >= 0) result.push_back(a);
    if ((from > 0 && to < 0) || (from < 0 && to > 0)) result.push_back(Between(a, b, from / (from - to)));
  }
}

SDL_BlendMode ModeFor(Blend blend) {
  // Because colours are premultiplied, additive blending is normal blending with an alpha of 0. So both fit
  // into one batch.
  static const SDL_BlendMode normal = SDL_ComposeCustomBlendMode(
      SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
      SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
  static const SDL_BlendMode multiply = SDL_ComposeCustomBlendMode(
      SDL_BLENDFACTOR_DST_COLOR, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
      SDL_BLENDFACTOR_ZERO, SDL_BLENDFACTOR_ONE, SDL_BLENDOPERATION_ADD);
  return blend == Blend::Multiply ? multiply : normal;
}

}  // namespace

struct Painter::Batches {
  // A run: the triangles that a component has added with one call. Their indices count from the run's first
  // vertex.
  struct Run {
    int firstVertex, vertexCount, firstIndex, indexCount, next;
  };
  // A batch: the triangles of several calls, which are sent to the graphics card in one draw call.
  struct Batch {
    SDL_Texture* texture;
    Blend blend;
    bool isPage;
    Bounds bounds;
    int firstRun, lastRun;
  };
  std::vector<SDL_Vertex> vertices, gatheredVertices, cut, cutAgain;
  std::vector<int> indices, gatheredIndices;
  std::vector<Run> runs;
  std::vector<Batch> batches;
  std::vector<Vec2> polygon, polygonAgain;
  std::vector<ClipPoint> clipPoints;
  std::vector<ClipShape> clips;
  std::vector<int> outerClips;
  std::vector<ClipEdge> edges;
  std::vector<const ClipEdge*> nearEdges;
  std::vector<Vertex> shape;
  Bounds target;
  int calls = 0;

  // Finds the edges of the clip polygon that cut through a shape's bounds and stores them in `edges`. Returns
  // false if the shape is completely outside.
  bool FindEdges(int clip, const Bounds& b) {
    edges.clear();
    if (clip < 0) return true;
    ClipShape shape = clips[clip];
    for (int i = 0; i < shape.count; ++i) {
      const ClipPoint &from = clipPoints[shape.first + i],
                      &to = clipPoints[shape.first + (i + 1) % shape.count];
      Vec2 along = to.at - from.at;
      Border line{from.at, along / along.Length()};
      float sides[]{line.Side(b.left, b.top), line.Side(b.right, b.top), line.Side(b.left, b.bottom),
                    line.Side(b.right, b.bottom)};
      auto [least, most] = std::minmax_element(std::begin(sides), std::end(sides));
      if (*most <= -0.5f) return false;
      if (*least < 0.5f) edges.push_back({&from, &to, line});
    }
    return shape.count;
  }

  // Makes a clip polygon with antialiased edges from the points in `polygon`.
  void AddClip() {
    // Leaves out points that nearly coincide with their neighbour, because the edge between them has no clear
    // direction.
    polygonAgain.clear();
    for (Vec2 point : polygon)
      if (polygonAgain.empty() || Distance(polygonAgain.back(), point) > 0.05f) polygonAgain.push_back(point);
    while (polygonAgain.size() > 1 && Distance(polygonAgain.back(), polygonAgain[0]) <= 0.05f)
      polygonAgain.pop_back();
    int count = polygonAgain.size() < 3 ? 0 : polygonAgain.size();
    clips.push_back({int(clipPoints.size()), count});
    for (int i = 0; i < count; ++i) {
      Vec2 at = polygonAgain[i], in = at - polygonAgain[(i + count - 1) % count],
           out = polygonAgain[(i + 1) % count] - at;
      Vec2 sum = in / in.Length() + out / out.Length(), inward{-sum.y, sum.x};
      // The inner and the outer outline lie half a pixel away from the polygon's edges.
      Vec2 shift = inward / std::max(inward.SquaredLength(), 0.1f);
      clipPoints.push_back({at, at + shift, at - shift});
    }
  }

  void CutBy(const Border& border) {
    Cut(cut, border, cutAgain);
    std::swap(cut, cutAgain);
  }

  void AddCut(int firstVertex) {
    if (cut.size() < 3) return;
    int base = int(vertices.size()) - firstVertex;
    vertices.insert(vertices.end(), cut.begin(), cut.end());
    for (int k = 2; k < int(cut.size()); ++k) indices.insert(indices.end(), {base, base + k - 1, base + k});
  }

  // Cuts off what lies beyond `edges` from all triangles that begin at `firstIndex` or later.
  void CutTriangles(int firstVertex, int firstIndex) {
    gatheredIndices.assign(indices.begin() + firstIndex, indices.end());
    indices.resize(firstIndex);
    for (size_t i = 0; i + 2 < gatheredIndices.size(); i += 3) {
      std::array<SDL_Vertex, 3> whole;
      for (int k = 0; k < 3; ++k) whole[k] = vertices[firstVertex + gatheredIndices[i + k]];
      bool outside = false;
      nearEdges.clear();
      for (const ClipEdge& edge : edges) {
        float sides[]{Side(edge.line, whole[0]), Side(edge.line, whole[1]), Side(edge.line, whole[2])};
        auto [least, most] = std::minmax_element(std::begin(sides), std::end(sides));
        outside = outside || *most <= -0.5f;
        if (*least < 0.5f) nearEdges.push_back(&edge);
      }
      if (outside) continue;
      if (nearEdges.empty()) {
        indices.insert(indices.end(), &gatheredIndices[i], &gatheredIndices[i] + 3);
        continue;
      }
      cut.assign(whole.begin(), whole.end());
      for (const ClipEdge* edge : nearEdges) CutBy({edge->from->inner, edge->to->inner - edge->from->inner});
      AddCut(firstVertex);
      for (const ClipEdge* edge : nearEdges) {  // adds the strip in which the clip polygon's edge fades out
        Vec2 strip[]{edge->from->outer, edge->to->outer, edge->to->inner, edge->from->inner};
        cut.assign(whole.begin(), whole.end());
        for (int k = 0; k < 4; ++k) CutBy({strip[k], strip[(k + 1) % 4] - strip[k]});
        for (SDL_Vertex& v : cut) {
          float part = std::clamp(Side(edge->line, v) + 0.5f, 0.f, 1.f);
          for (uint8_t* byte : {&v.color.r, &v.color.g, &v.color.b, &v.color.a}) *byte = *byte * part + 0.5f;
        }
        AddCut(firstVertex);
      }
    }
  }

  // Adds new triangles to an earlier batch if nothing drawn since then overlaps them, or else to a new batch.
  // Triangles of plain colour can use the texture page of any batch.
  void Add(SDL_Texture* texture, Blend blend, const Bounds& bounds, int firstVertex, int firstIndex,
           bool plain) {
    Run run{firstVertex, int(vertices.size()) - firstVertex, firstIndex, int(indices.size()) - firstIndex,
            -1};
    constexpr int LookBack = 24;
    for (int i = int(batches.size()) - 1, last = std::max(i - LookBack, 0); i >= last; --i) {
      Batch& batch = batches[i];
      bool fits = batch.texture == texture || (plain && batch.isPage);
      if (fits && batch.blend == blend) {
        batch.bounds.Add(bounds);
        Run& before = runs[batch.lastRun];
        // Merges the new triangles into the batch's last run of triangles if no other batch has got any
        // since.
        if (batch.lastRun + 1 == int(runs.size())) {
          for (int k = firstIndex; k < int(indices.size()); ++k) indices[k] += before.vertexCount;
          before.vertexCount += run.vertexCount;
          before.indexCount += run.indexCount;
        } else {
          before.next = batch.lastRun = runs.size();
          runs.push_back(run);
        }
        return;
      }
      if (batch.bounds.Overlaps(bounds)) break;
    }
    batches.push_back({texture, blend, Pages::IsPage(texture), bounds, int(runs.size()), int(runs.size())});
    runs.push_back(run);
  }
};

Painter::Painter() : batches(std::make_unique<Batches>()) {}
Painter::~Painter() = default;

std::vector<Vertex>& Painter::Shape() {
  batches->shape.clear();
  return batches->shape;
}

void Painter::Begin(const Matrix& worldToPixels, Vec2 size) {
  camera = toTarget = worldToPixels;
  // Flips the picture, because a window's rows count from the top, those of a picture from the bottom.
  if (!Card::PaintsOnPicture()) toTarget = Matrix{1, 0, 0, -1, 0, size.y} * camera;
  Batches& b = *batches;
  b.target = {0, 0, size.x, size.y};
  b.vertices.clear();
  b.indices.clear();
  b.runs.clear();
  b.batches.clear();
  b.clipPoints.clear();
  b.clips.clear();
  UseClip(-1);
  matrix = {};
  tint = {};
  blend = Blend::Normal;
}

float Painter::PixelSize() const {
  float scale = std::sqrt(std::abs((toTarget * matrix).Determinant()));
  return scale > 1e-9f ? 1 / scale : 0;
}

Box Painter::View() const {
  const Bounds& target = batches->target;
  Matrix back = (toTarget * matrix).Inverse();
  Vec2 far{target.right, target.bottom};
  return Box::Around(back * Vec2{}, back * far)
      .Including(Box::Around(back * Vec2{far.x, 0}, back * Vec2{0, far.y}));
}

void Painter::UseClip(int earlier) {
  clip = earlier;
  batches->outerClips.clear();
}

void Painter::PushClip(std::span<const Vec2> convex) {
  Batches& b = *batches;
  Matrix total = toTarget * matrix;
  b.polygon.clear();
  for (Vec2 point : convex) b.polygon.push_back(total * point);
  float area = 0;
  for (size_t i = 2; i < b.polygon.size(); ++i)
    area += Cross(b.polygon[i - 1] - b.polygon[0], b.polygon[i] - b.polygon[0]);
  if (area < 0) std::reverse(b.polygon.begin(), b.polygon.end());
  if (clip >= 0) {
    ClipShape outer = b.clips[clip];
    if (!outer.count) b.polygon.clear();
    for (int i = 0; i < outer.count; ++i) {
      Vec2 from = b.clipPoints[outer.first + i].at, to = b.clipPoints[outer.first + (i + 1) % outer.count].at;
      Cut(b.polygon, Border{from, to - from}, b.polygonAgain);
      std::swap(b.polygon, b.polygonAgain);
    }
  }
  b.outerClips.push_back(clip);
  clip = b.clips.size();
  b.AddClip();
}

void Painter::PushClip(Box box) {
  Vec2 corners[]{{box.x, box.y}, {box.Right(), box.y}, {box.Right(), box.Top()}, {box.x, box.Top()}};
  PushClip(corners);
}

void Painter::PopClip() {
  if (batches->outerClips.empty()) return;
  clip = batches->outerClips.back();
  batches->outerClips.pop_back();
}

void Painter::Triangles(const Picture* picture, std::span<const Vertex> corners,
                        std::span<const uint16_t> order) {
  if (tint.a <= 0 || corners.empty() || order.size() < 3) return;
  order = order.first(order.size() / 3 * 3);
  if (*std::max_element(order.begin(), order.end()) >= corners.size()) return;
  Batches& b = *batches;
  Matrix total = toTarget * matrix;
  Bounds bounds;
  int firstVertex = b.vertices.size(), firstIndex = b.indices.size();
  b.vertices.resize(firstVertex + corners.size());
  SDL_Vertex* out = &b.vertices[firstVertex];
  for (const Vertex& corner : corners) {
    Vec2 at = total * corner.at;
    out++->position = {at.x, at.y};
    bounds.Add(at.x, at.y);
  }
  if (!bounds.Overlaps(b.target) || !b.FindEdges(clip, bounds)) {
    b.vertices.resize(firstVertex);
    return;
  }

  // For a picture that is drawn much smaller than it is, a smaller copy is used, because it would flicker
  // otherwise.
  int level = 0;
  if (picture) {
    const SDL_Vertex* first = &b.vertices[firstVertex];
    auto at = [&](int i) { return Vec2{first[order[i]].position.x, first[order[i]].position.y}; };
    auto uv = [&](int i) { return corners[order[i]].uv * picture->size(); };
    float texels = std::abs(Cross(uv(1) - uv(0), uv(2) - uv(0)));
    float pixels = std::abs(Cross(at(1) - at(0), at(2) - at(0)));
    if (texels > 2.6f * pixels && pixels > 0.01f)
      level = std::min(int(std::log2(texels / pixels) / 2 + 0.3f), 6);
  }
  Texture& texture = *(picture ? *picture : Picture::White()).texture();
  CardPlace place = texture.OnCard(level);
  if (!place.texture) {
    b.vertices.resize(firstVertex);
    return;
  }

  Vec2 shift = Pages::White, scale;
  if (picture) {
    const Area& region = picture->region();
    shift = {(place.left + region.x) / place.width, (place.bottom + region.y) / place.height};
    scale = {region.width / place.width, region.height / place.height};
  }
  out = &b.vertices[firstVertex];
  // Converts a colour component to a byte; NaN becomes 0.
  auto byte = [](float part) { return uint8_t(std::min(std::max(0.f, part), 1.f) * 255 + 0.5f); };
  for (const Vertex& corner : corners) {
    Color color = corner.color * tint;
    color.a = std::clamp(color.a, 0.f, 1.f);
    out->color = {byte(color.r * color.a), byte(color.g * color.a), byte(color.b * color.a),
                  blend == Blend::Add ? uint8_t(0) : byte(color.a)};
    // Rounding can make the sums slightly greater than 1, and SDL refuses to draw such triangles.
    out->tex_coord = {std::min(shift.x + std::clamp(corner.uv.x, 0.f, 1.f) * scale.x, 1.f),
                      std::min(shift.y + std::clamp(corner.uv.y, 0.f, 1.f) * scale.y, 1.f)};
    ++out;
  }
  b.indices.insert(b.indices.end(), order.begin(), order.end());
  if (!b.edges.empty()) b.CutTriangles(firstVertex, firstIndex);
  if (int(b.indices.size()) == firstIndex) {
    // All triangles were clipped away. Their vertices are removed, because two runs of triangles can be
    // merged only if there is no gap between them in the vertex buffer.
    b.vertices.resize(firstVertex);
    return;
  }
  if (Damage::recording)
    Damage::recording->Note(texture.serial << 34 ^ texture.Version() << 2 ^ uint64_t(blend),
                            std::span(b.vertices).subspan(firstVertex),
                            std::span(b.indices).subspan(firstIndex));
  b.Add(place.texture, blend == Blend::Add ? Blend::Normal : blend, bounds, firstVertex, firstIndex,
        !picture);
}

void Painter::Flush() {
  Batches& b = *batches;
  b.calls = b.batches.size();
  for (const Batches::Batch& batch : b.batches) {
    const Batches::Run& first = b.runs[batch.firstRun];
    std::span vertices(&b.vertices[first.firstVertex], first.vertexCount);
    std::span indices(&b.indices[first.firstIndex], first.indexCount);
    if (first.next >= 0) {
      b.gatheredVertices.clear();
      b.gatheredIndices.clear();
      for (int i = batch.firstRun; i >= 0; i = b.runs[i].next) {
        const Batches::Run& run = b.runs[i];
        const int *from = &b.indices[run.firstIndex], base = b.gatheredVertices.size();
        for (int k = 0; k < run.indexCount; ++k) b.gatheredIndices.push_back(from[k] + base);
        const SDL_Vertex* vertex = &b.vertices[run.firstVertex];
        b.gatheredVertices.insert(b.gatheredVertices.end(), vertex, vertex + run.vertexCount);
      }
      vertices = b.gatheredVertices;
      indices = b.gatheredIndices;
    }
    if (Damage::recording) Damage::recording->Keep(batch.texture, ModeFor(batch.blend), vertices, indices);
    else DrawTriangles(batch.texture, ModeFor(batch.blend), vertices, indices);
  }
  b.batches.clear();
  b.runs.clear();
  b.vertices.clear();
  b.indices.clear();
}

int Painter::LastCalls() const { return batches->calls; }

}  // namespace sprout
