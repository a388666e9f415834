#pragma once
// Helpers for the pictures of lessons. They load pictures from bytes or files, show them on objects, save
// them, and combine several into one.
#include <span>
#include <string>
#include <vector>

#include "engine/draw/MeshView.h"
#include "engine/draw/SpriteView.h"

namespace sprout::LoadTexture {

// Returns the contents of a picture file; empty if the file can't be read.
std::string ReadTextureBytes(const std::string& path);
Asset<Picture> GetToBytes(const std::string& bytes);  // decodes a PNG or JPEG file; null if it is damaged

void BindTexture(SpriteView* sprite, const std::string& bytes);
void BindMeshRenderer(MeshView* mesh, const std::string& bytes);
void BindMeshRenderer(MeshView* mesh, Asset<Picture> texture);
void BindMeshRenderer(SpriteView* sprite, MeshView* mesh, const std::string& bytes);
// Shows a picture on the mesh of an object. The mesh becomes a rectangle whose size and position depend on
// its first two vertices.
void BindMeshRenderer(Object* object, const std::string& bytes);
void BindMeshRenderer(Object* object, Asset<Picture> texture);
// Shows a picture on the mesh of an object like BindMeshRenderer, but the rectangle is always centred.
void BindMeshRenderer2(Object* object, Asset<Picture> texture);

bool SaveTextureToLocal(const std::string& path, const Picture& texture);
// Combines several pictures into one, side by side. `padding` pixels are left free after each. The result is
// also saved in the data folder.
Asset<Picture> PackAtlas(std::span<const Asset<Picture>> textures, int padding,
                         const std::string& combineName);
Asset<Picture> ScaleTexture(const Picture& source, int targetWidth, int targetHeight);
// Copies a part of the screen; `rect` is in pixels from the screen's lower left corner.
Asset<Picture> CaptureScreenshot2(Box rect);

}  // namespace sprout::LoadTexture
