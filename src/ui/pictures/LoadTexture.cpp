/*
 * Decodes pictures and puts them on sprites or meshes, and also saves, combines, scales and
 * captures them. The byte versions of the binding functions pass through GetToBytes, which logs
 * damaged data and returns null. The versions that take an object also replace its mesh with a
 * rectangle derived from the old vertices, while those that take a view change only the picture.
 */
#include "ui/pictures/LoadTexture.h"

#include "engine/draw/Drawing.h"
#include "engine/files/Files.h"

namespace sprout::LoadTexture {
namespace {

// Two triangles that share the diagonal from vertex 0 to vertex 2, in the vertex order that
// SetQuad uses.
const std::vector<uint16_t> Halves{0, 2, 1, 0, 3, 2};

// Turns a mesh into a rectangle between two opposite corners. Its vertices are in clockwise order, starting
// at the lower left.
void SetQuad(MeshView& mesh, Vec2 low, Vec2 high) {
  mesh.SetMesh(
      {{low, {0, 0}, {}}, {{low.x, high.y}, {0, 1}, {}}, {high, {1, 1}, {}}, {{high.x, low.y}, {1, 0}, {}}},
      Halves);
}

// Turns a mesh into a rectangle. If the x coordinate of the mesh's first vertex is 0, one side of the
// rectangle stays at x = 0. Otherwise the rectangle is centred.
void Rebuild(MeshView& mesh) {
  auto& corners = mesh.Vertices();
  if (corners.size() < 2) return;
  // Copies the two positions, because SetQuad replaces the vertices they come from.
  Vec2 first = corners[0].at, second = corners[1].at;
  // Values that round to 0 at one decimal place count as 0, so 0.04 does and 0.2 doesn't. A first
  // vertex at (-2, -1) gives a rectangle from (-2, -1) to (2, 1).
  if (std::round(first.x * 10) != 0) {
    Vec2 half{std::abs(first.x), std::abs(first.y)};
    return SetQuad(mesh, -half, half);
  }
  float height = std::abs(second.y);
  // The sign of the second vertex picks the side: x = 3 gives a rectangle from 0 to 3, x = -3 one
  // from -3 to 0.
  SetQuad(mesh, {std::min(second.x, 0.f), -height}, {std::max(second.x, 0.f), height});
}

// Rounds each channel instead of cutting it off: 10 and 20 with a share of 0.25 give 12.5, stored
// as 13.
Pixel Mix(Pixel a, Pixel b, float share) {
  auto part = [&](uint8_t from, uint8_t to) {
    return static_cast<uint8_t>(std::lround(Lerp(static_cast<float>(from), static_cast<float>(to), share)));
  };
  return {part(a.r, b.r), part(a.g, b.g), part(a.b, b.b), part(a.a, b.a)};
}

}  // namespace

std::string ReadTextureBytes(const std::string& path) { return ReadFile(path).ValueOr(""); }
Asset<Picture> GetToBytes(const std::string& bytes) {
  auto picture = Picture::Decode(bytes);
  if (picture) return *picture;
  LogWarning("{}", picture.error().detail);
  return nullptr;
}

// If the bytes can't be decoded, the old picture is still replaced, by null.
void BindTexture(SpriteView* sprite, const std::string& bytes) { sprite->picture = GetToBytes(bytes); }
void BindMeshRenderer(MeshView* mesh, const std::string& bytes) { mesh->picture = GetToBytes(bytes); }
void BindMeshRenderer(MeshView* mesh, Asset<Picture> texture) { mesh->picture = std::move(texture); }
void BindMeshRenderer(SpriteView* sprite, MeshView* mesh, const std::string& bytes) {
  // Decodes once and lets both views share the same picture.
  BindTexture(sprite, bytes);
  mesh->picture = sprite->picture;
}
void BindMeshRenderer(Object* object, const std::string& bytes) {
  BindMeshRenderer(object, GetToBytes(bytes));
}
void BindMeshRenderer(Object* object, Asset<Picture> texture) {
  auto* mesh = object->Get<MeshView>();
  // An object without a mesh is skipped silently. A mesh with fewer than two vertices keeps its
  // shape but still gets the picture.
  if (!mesh) return;
  Rebuild(*mesh);
  mesh->picture = std::move(texture);
}
void BindMeshRenderer2(Object* object, Asset<Picture> texture) {
  auto* mesh = object->Get<MeshView>();
  if (!mesh || mesh->Vertices().empty()) return;
  Vec2 corner = mesh->Vertices()[0].at, half{std::abs(corner.x), std::abs(corner.y)};
  SetQuad(*mesh, -half, half);
  mesh->picture = std::move(texture);
}

bool SaveTextureToLocal(const std::string& path, const Picture& texture) {
  auto written = WriteFile(path, texture.EncodePng());
  if (written) LogInfo("write file to: {}", path);
  else LogError("{}", written.error().detail);
  return static_cast<bool>(written);
}

// The first pass measures, the second copies. Widths of 100 and 50 with a padding of 2 make 154
// pixels, and the second picture starts at 102. The height is that of the tallest picture. Every
// entry must be non-null, and the result is returned even if saving fails.
Asset<Picture> PackAtlas(std::span<const Asset<Picture>> textures, int padding,
                         const std::string& combineName) {
  int width = 0, height = 0;
  for (auto& texture : textures) {
    width += texture->width() + padding;
    height = std::max(height, texture->height());
  }
  auto atlas = Picture::Blank(width, height);
  int x = 0;
  for (auto& texture : textures) {
    atlas->Write({x, 0, texture->width(), texture->height()}, texture->Read());
    x += texture->width() + padding;
    LogInfo("{}", x);
  }
  SaveTextureToLocal(Paths::Join(Folders::Data(), combineName), *atlas);
  return atlas;
}

// Scales a picture. Each new pixel mixes the colours of the nearest source pixels. If the picture becomes
// much smaller, all source pixels are averaged, because thin lines would disappear otherwise.
Asset<Picture> ScaleTexture(const Picture& source, int targetWidth, int targetHeight) {
  // At 100 pixels wide, a target of 49 is averaged, while 50 is still sampled.
  if (source.width() > 2 * targetWidth || source.height() > 2 * targetHeight)
    return source.Scaled(targetWidth, targetHeight);
  std::vector<Pixel> from = source.Read(), to;
  auto sample = [&](float x, float y) {
    int left = static_cast<int>(x), low = static_cast<int>(y);
    // The last column and row have no neighbour beyond them, so they are mixed with themselves.
    // Without this limit the index would run past the pixels.
    int right = std::min(left + 1, source.width() - 1), high = std::min(low + 1, source.height() - 1);
    auto at = [&](int column, int row) { return from[row * source.width() + column]; };
    float across = x - static_cast<float>(left);
    return Mix(Mix(at(left, low), at(right, low), across), Mix(at(left, high), at(right, high), across),
               y - static_cast<float>(low));
  };
  // Source pixels per new pixel. Going from 100 to 200 gives 0.5, so new pixel 1 mixes source
  // pixels 0 and 1 equally.
  Vec2 step{source.size().x / static_cast<float>(targetWidth),
            source.size().y / static_cast<float>(targetHeight)};
  for (int y = 0; y < targetHeight; ++y)
    for (int x = 0; x < targetWidth; ++x)
      to.push_back(sample(static_cast<float>(x) * step.x, static_cast<float>(y) * step.y));
  return Picture::FromPixels(targetWidth, targetHeight, std::move(to));
}

Asset<Picture> CaptureScreenshot2(Box rect) {
  // Fractions are cut off once, and the same whole numbers serve for reading and for the new
  // picture, so the pixel count matches its size.
  Area part{static_cast<int>(rect.x), static_cast<int>(rect.y), static_cast<int>(rect.width),
            static_cast<int>(rect.height)};
  return Picture::FromPixels(part.width, part.height, CaptureScreen()->Read(part));
}

}  // namespace sprout::LoadTexture
