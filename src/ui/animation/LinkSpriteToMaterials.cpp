/*
 * Watches the picture and the shape type in each frame and builds the mesh again when one of them
 * differs from the value used last. Start notes the first picture as already used, so only later
 * changes of it count. A new Radius, Segments or orderLayer takes effect with the next build.
 */
#include "ui/animation/LinkSpriteToMaterials.h"

namespace sprout {
namespace {

struct Mesh {
  std::vector<Vertex> vertices;
  std::vector<uint16_t> triangles;
};
// `half` is half the width and height. Both triangles run clockwise, as those of Disc do.
Mesh Quad(Vec2 half) {
  return {{{{-half.x, -half.y}, {0, 0}, {}},
           {{half.x, half.y}, {1, 1}, {}},
           {{half.x, -half.y}, {1, 0}, {}},
           {{-half.x, half.y}, {0, 1}, {}}},
          {0, 1, 2, 1, 0, 3}};
}
// Vertex 0 is the centre, and the rim has the indices 1 to `segments`. These must fit into 16
// bits.
Mesh Disc(float radius, int segments) {
  Mesh disc{{{{}, {0.5f, 0.5f}, {}}}, {}};
  for (int k = 0; k < segments; ++k) {
    float angle = -2 * std::numbers::pi_v<float> * static_cast<float>(k) / static_cast<float>(segments);
    Vec2 rim{std::cos(angle), std::sin(angle)};
    disc.vertices.push_back({rim * radius, rim * 0.5f + Vec2{0.5f, 0.5f}, {}});
    // The remainder closes the circle: with 4 segments, the last triangle is 0, 4, 1.
    for (int corner : {0, k + 1, (k + 1) % segments + 1})
      disc.triangles.push_back(static_cast<uint16_t>(corner));
  }
  return disc;
}

}  // namespace

// For example, 1024 with `Fixed` becomes 512, then 51.2, then 5.12.
float LinkSpriteToMaterials::NormalizeVertices(float value, bool Fixed) {
  if (Fixed) value /= 2;
  while (value > 10) value /= 10;
  return value;
}

void LinkSpriteToMaterials::Update() {
  if (resource.get() != current_texture.get()) {
    LogInfo("替换成功");
    Build();
    current_texture = resource;
  }
  if (cureent_type != type) {
    LogInfo("更改成功");
    Build();
    cureent_type = type;
  }
}
void LinkSpriteToMaterials::Build() {
  auto* view = object->GetOrAdd<MeshView>();
  view->picture = resource;
  view->order = orderLayer;
  if (type == Type::Rectangle) LogInfo("sortingOrder set on {}", orderLayer);
  Vec2 size = resource ? resource->size() : Vec2{};
  Mesh mesh = type == Type::Circle ? Disc(Radius, Segments)
                                   : Quad({NormalizeVertices(size.x, true), NormalizeVertices(size.y, true)});
  view->SetMesh(std::move(mesh.vertices), std::move(mesh.triangles));
}

DESCRIBE_ENUM(LinkSpriteToMaterials::Type, Rectangle, Circle);
DESCRIBE(LinkSpriteToMaterials, Field(resource), Field(orderLayer), Field(Radius), Field(Segments),
         Field(type));

}  // namespace sprout
