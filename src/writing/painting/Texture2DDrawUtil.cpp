/*
 * Overwrites pictures that are already on display with newly decoded images, and makes centred
 * pictures from what meshes and sprites show. Both versions of BindTexture decode first and then
 * hand the result to Become, so a failed decoding leaves the sprite untouched.
 */
#include "writing/painting/Texture2DDrawUtil.h"

#include "engine/core/Log.h"

namespace sprout::Texture2DDrawUtil {
namespace {

// Assigns to the existing object instead of pointing to another one, so everything that refers to
// it gets the new image. The name and pivot go into the copy first, because the assignment would
// otherwise overwrite them.
void Become(Picture& sprite, const Picture& other) {
  Picture replacement = other;
  replacement.name = sprite.name;
  replacement.pivot = sprite.pivot;
  sprite = replacement;
  ScreenChanged();
}

// A view without a picture gives null.
Asset<Picture> Centred(const Picture* picture) {
  return picture ? picture->Part({0, 0, picture->width(), picture->height()}) : nullptr;
}

void LogMesh(const MeshView& mesh) {
  constexpr char Separator[] = "-------华丽的分割线";
  for (auto& vertex : mesh.Vertices()) LogInfo("vertice: ({}, {})", vertex.at.x, vertex.at.y);
  LogInfo("{}", Separator);
  for (auto& vertex : mesh.Vertices()) LogInfo("uv: ({}, {})", vertex.uv.x, vertex.uv.y);
  LogInfo("{}", Separator);
  for (int corner : mesh.Triangles()) LogInfo("triangle: {}", corner);
  LogInfo("{}", Separator);
}

}  // namespace

void BindTexture(Picture& sprite, const std::string& date) {
  if (auto decoded = LoadTexture::GetToBytes(date)) Become(sprite, *decoded);
}

void BindTexture(Picture& sprite, int startX, int width, int height, const std::string& date, int startY) {
  auto decoded = LoadTexture::GetToBytes(date);
  if (!decoded) return;
  auto block = Picture::Blank(width, height);
  // Clips the wanted area to the picture. With startX 30, startY 0 and a size of 100 × 80, the
  // area would reach to x = 130 and is cut to 70 × 80. A start beyond the picture leaves nothing
  // to copy, and the sprite becomes blank.
  Area part = Area{startX, startY, width, height}.Within({0, 0, width, height});
  if (!part.IsEmpty()) block->Write(part, decoded->Read(part));
  Become(sprite, *block);
}

void BindMeshRenderer(Object* obj, const std::string& date, std::span<const Vec2> uv) {
  Ref mesh = obj->Get<MeshView>();
  LogMesh(*mesh);
  LoadTexture::BindMeshRenderer2(obj, LoadTexture::GetToBytes(date));
  std::vector<Vertex> corners = mesh->Vertices();
  // If `uv` is shorter than the list of corners, the remaining corners keep the points they have.
  for (size_t i = 0; i < corners.size() && i < uv.size(); ++i) corners[i].uv = uv[i];
  mesh->SetMesh(corners, mesh->Triangles());
}

Asset<Picture> GetMeshFilterToSprite(const Object& obj) {
  return Centred(Ref(obj.Get<MeshView>())->picture.get());
}
Asset<Picture> CreateNewSprite(const SpriteView& renderer) { return Centred(renderer.picture.get()); }

}  // namespace sprout::Texture2DDrawUtil
