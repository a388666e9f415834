#pragma once
// Loads pictures onto sprites and meshes of painting scenes, mostly with LoadTexture.
#include "engine/files/Files.h"
#include "ui/pictures/LoadTexture.h"

namespace sprout::Texture2DDrawUtil {

using LoadTexture::BindMeshRenderer, LoadTexture::BindTexture, LoadTexture::PackAtlas,
    LoadTexture::ScaleTexture;

inline Result<std::string> ReadTextureBytes(const std::string& path) { return ReadFile(path); }
inline Result<void> SaveTextureToLocal(const std::string& path, const Picture& texture) {
  return WriteFile(path, texture.EncodePng());
}

// Decodes `date` into the sprite's own picture, so everything that shows it changes. A damaged file changes
// nothing.
void BindTexture(Picture& sprite, const std::string& date);
// Decodes `date`, a picture of `width` × `height`, into the sprite's own picture. It copies only the pixels
// from (startX, startY) on, each to its own place.
void BindTexture(Picture& sprite, int startX, int width, int height, const std::string& date, int startY);
// Turns the mesh into a rectangle around its object, with the size given by its first corner. `uv` is empty
// or has one point for each corner, clockwise from the lower left.
void BindMeshRenderer(Object* obj, const std::string& date, std::span<const Vec2> uv);

// The picture of a mesh or sprite as a new one, which shares the pixels and has its pivot in the middle.
Asset<Picture> GetMeshFilterToSprite(const Object& obj);
Asset<Picture> CreateNewSprite(const SpriteView& renderer);

}  // namespace sprout::Texture2DDrawUtil
