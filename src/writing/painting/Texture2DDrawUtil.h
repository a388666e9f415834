#pragma once
// Pictures onto sprites and meshes, for painting scenes. Most of it is what LoadTexture does for all lessons.
#include "engine/files/Files.h"
#include "ui/pictures/LoadTexture.h"

namespace sprout::Texture2DDrawUtil {

using LoadTexture::BindMeshRenderer, LoadTexture::BindTexture, LoadTexture::PackAtlas,
    LoadTexture::ScaleTexture;

inline Result<std::string> ReadTextureBytes(const std::string& path) { return ReadFile(path); }
inline Result<void> SaveTextureToLocal(const std::string& path, const Picture& texture) {
  return WriteFile(path, texture.EncodePng());
}

// The sprite itself becomes the decoded picture, for all who show it. A damaged file leaves it as it is.
void BindTexture(Picture& sprite, const std::string& date);
// The same with a picture of this size that has only the pixels from (startX, startY) on, each in its own
// place.
void BindTexture(Picture& sprite, int startX, int width, int height, const std::string& date, int startY);
// The mesh becomes a rectangle around its object, as large as its first corner tells. `uv`: none, or one for
// each corner, clockwise from the lower left.
void BindMeshRenderer(Object* obj, const std::string& date, std::span<const Vec2> uv);

// Both share the pixels, and stand around their middle.
Asset<Picture> GetMeshFilterToSprite(const Object& obj);
Asset<Picture> CreateNewSprite(const SpriteView& renderer);

}  // namespace sprout::Texture2DDrawUtil
