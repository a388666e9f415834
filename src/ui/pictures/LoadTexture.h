#pragma once
// Helpers for pictures in lessons: load them from bytes or files, show them on objects, save them and combine
// them.
#include <span>
#include <string>
#include <vector>

#include "engine/draw/MeshView.h"
#include "engine/draw/SpriteView.h"

namespace sprout::LoadTexture {

std::string ReadTextureBytes(const std::string& path);  // empty if the file can't be read
Asset<Picture> GetToBytes(const std::string& bytes);    // decodes a PNG or JPEG file; null if it is damaged

void BindTexture(SpriteView* sprite, const std::string& bytes);
void BindMeshRenderer(MeshView* mesh, const std::string& bytes);
void BindMeshRenderer(MeshView* mesh, Asset<Picture> texture);
void BindMeshRenderer(SpriteView* sprite, MeshView* mesh, const std::string& bytes);
// Shows a picture on an object's mesh. The mesh becomes a rectangle, whose size follows from its first
// corner.
void BindMeshRenderer(Object* object, const std::string& bytes);
void BindMeshRenderer(Object* object, Asset<Picture> texture);
// Like BindMeshRenderer, but always centres the rectangle.
void BindMeshRenderer2(Object* object, Asset<Picture> texture);

bool SaveTextureToLocal(const std::string& path, const Picture& texture);
// Combines pictures side by side, with padding after each. The result is also saved in the data folder.
Asset<Picture> PackAtlas(std::span<const Asset<Picture>> textures, int padding,
                         const std::string& combineName);
Asset<Picture> ScaleTexture(const Picture& source, int targetWidth, int targetHeight);
Asset<Picture> CaptureScreenshot2(Box rect);  // `rect` is in pixels from the screen's lower left corner

}  // namespace sprout::LoadTexture
