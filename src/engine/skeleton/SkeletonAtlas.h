#pragma once
// Where the pictures of a skeleton lie in its texture. Never changed once read, and shared like the skeleton.
#include "engine/core/Common.h"
#include "engine/core/Geometry.h"
#include "engine/core/Result.h"

namespace sprout {

struct SkeletonAtlas {
  struct Region {
    std::string name;
    Box area;  // in the texture's pixels, from its upper left corner; sizes as the picture stands upright
    bool onItsSide = false;  // it lies there turned by a quarter, clockwise
    Vec2 size;               // of the whole picture, in pixels of the skeleton
    Box kept;                // the part of it that the area holds, from its lower left corner
  };
  std::string name, picture;  // picture: the name of the texture's file
  Vec2 size;                  // of the texture; 0 when the file does not tell
  std::vector<Region> regions;

  const Region* Find(std::string_view region) const;
  // From a point of the area (0 to 1, from its lower left corner) to one of the texture, counted likewise.
  Vec2 ToTexture(const Region& region, Vec2 point, Vec2 textureSize) const;

  // Any thread. `source` names the file in errors.
  static Result<std::shared_ptr<const SkeletonAtlas>> Parse(std::string_view text, const std::string& source);
};

}  // namespace sprout
