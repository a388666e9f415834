#pragma once
// Functions that put pictures on the sprites and meshes of painting scenes. Some of them are defined in
// LoadTexture.h.
#include "engine/files/Files.h"
#include "ui/pictures/LoadTexture.h"

namespace sprout::Texture2DDrawUtil {

using LoadTexture::BindMeshRenderer, LoadTexture::BindTexture, LoadTexture::PackAtlas,
    LoadTexture::ScaleTexture;

inline Result<std::string> ReadTextureBytes(const std::string& path) { return ReadFile(path); }
inline Result<void> SaveTextureToLocal(const std::string& path, const Picture& texture) {
  return WriteFile(path, texture.EncodePng());
}

// Decodes the image file `date` into `sprite`. Everything that shows this picture then changes. If the file
// is damaged, nothing changes.
void BindTexture(Picture& sprite, const std::string& date);
// Decodes the image file `date`, which is `width` × `height` pixels large, into `sprite`. Only the pixels
// from (startX, startY) on are copied, each to its own place; the others become transparent.
void BindTexture(Picture& sprite, int startX, int width, int height, const std::string& date, int startY);
// Shows the image file `date` on the object's mesh. The mesh becomes a rectangle around its middle; its first
// vertex gives half the width and height. `uv` is empty or has the picture's point for each corner, clockwise
// from the lower left.
void BindMeshRenderer(Object* obj, const std::string& date, std::span<const Vec2> uv);

// Return the picture of a mesh or a sprite as a new picture with its pivot in the middle. Both pictures share
// their pixels.
Asset<Picture> GetMeshFilterToSprite(const Object& obj);
Asset<Picture> CreateNewSprite(const SpriteView& renderer);

}  // namespace sprout::Texture2DDrawUtil
