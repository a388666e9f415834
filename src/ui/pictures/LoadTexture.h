#pragma once
// Pictures from bytes and files onto things, into files and onto each other, as lessons need them.
#include <span>
#include <string>
#include <vector>

#include "engine/draw/MeshView.h"
#include "engine/draw/SpriteView.h"

namespace sprout::LoadTexture {

std::string ReadTextureBytes(const std::string& path);  // empty when the file can't be read
Asset<Picture> GetToBytes(const std::string& bytes);    // of a PNG or JPEG file; none when it is damaged

void BindTexture(SpriteView* sprite, const std::string& bytes);
void BindMeshRenderer(MeshView* mesh, const std::string& bytes);
void BindMeshRenderer(MeshView* mesh, Asset<Picture> texture);
void BindMeshRenderer(SpriteView* sprite, MeshView* mesh, const std::string& bytes);
// The object's mesh becomes a plain rectangle as large as its first corner tells.
void BindMeshRenderer(Object* object, const std::string& bytes);
void BindMeshRenderer(Object* object, Asset<Picture> texture);
void BindMeshRenderer2(Object* object, Asset<Picture> texture);  // always around the middle

bool SaveTextureToLocal(const std::string& path, const Picture& texture);
// Side by side, each with room behind it; also saved in the data folder.
Asset<Picture> PackAtlas(std::span<const Asset<Picture>> textures, int padding,
                         const std::string& combineName);
Asset<Picture> ScaleTexture(const Picture& source, int targetWidth, int targetHeight);
Asset<Picture> CaptureScreenshot2(Box rect);  // pixels from the lower left corner of the screen

}  // namespace sprout::LoadTexture
