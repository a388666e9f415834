#pragma once
// The texture atlas of a skeleton: where each picture lies in the texture. It never changes after it is read,
// so skeletons can share it.
#include "engine/core/Common.h"
#include "engine/core/Geometry.h"
#include "engine/core/Result.h"

namespace sprout {

struct SkeletonAtlas {
  struct Region {
    std::string name;
    // The picture's place in the texture, in pixels from the upper left corner. The size is that of the
    // picture before it was rotated.
    Box area;
    bool isRotated = false;  // true if the picture is stored rotated by 90 degrees clockwise
    Vec2 size;               // the size of the untrimmed picture, in the skeleton's pixels
    Box kept;  // the part of the untrimmed picture that was kept, measured from its lower left corner
  };
  std::string name, picture;  // the atlas's name, and the name of the texture's file
  Vec2 size;                  // the size of the texture; 0 if the file doesn't contain it
  std::vector<Region> regions;

  const Region* Find(std::string_view region) const;
  // Converts a point of a picture (from 0 to 1, counted from its lower left corner) to a point of the
  // texture.
  Vec2 ToTexture(const Region& region, Vec2 point, Vec2 textureSize) const;

  // Parses an atlas file, on any thread. `source` names the file in error messages.
  static Result<std::shared_ptr<const SkeletonAtlas>> Parse(std::string_view text, const std::string& source);
};

}  // namespace sprout
