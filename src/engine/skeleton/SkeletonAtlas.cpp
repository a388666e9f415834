/*
 * Reads the list of pictures in a texture and converts points of a picture to points of the
 * texture. `Parse` turns each entry into a `Region`, measured in texture pixels for `area` and in
 * the skeleton's pixels for `size` and `kept`. `ToTexture` later uses only `area`, while the other
 * two place a trimmed picture within its original frame.
 */
#include "engine/skeleton/SkeletonAtlas.h"

#include "engine/core/Json.h"

namespace sprout {
namespace {

// Missing numbers, NAN and values of a million or more give `otherwise`.
float Number(const Value& value, float otherwise = 0) {
  auto number = value.AsNumber();
  return number && std::abs(*number) < 1e6 ? static_cast<float>(*number) : otherwise;
}

SkeletonAtlas::Region ReadRegion(const Value& from, const std::string& name, float scale) {
  SkeletonAtlas::Region region;
  region.name = name;
  region.area = {Number(from["x"]), Number(from["y"]), Number(from["width"]), Number(from["height"])};
  region.isRotated = from["rotated"].AsBool() && *from["rotated"].AsBool();
  float width = region.area.width, height = region.area.height;
  Vec2 whole{Number(from["frameWidth"]), Number(from["frameHeight"])};
  // Without a frame the picture wasn't trimmed, so the whole is the picture itself.
  if (whole.x <= 0 || whole.y <= 0) whole = {width, height};
  // The file gives the untrimmed frame's position relative to the trimmed picture, so it is negative.
  Vec2 corner{-Number(from["frameX"]), whole.y + Number(from["frameY"]) - height};
  // Example: a frame 100 high with `frameY` -10 keeps a picture 60 high, so 100 - 10 - 60 = 30
  // pixels are missing below it. At an atlas scale of 0.5 that is 60 in the skeleton's pixels.
  region.size = whole / scale;
  region.kept = {corner.x / scale, corner.y / scale, width / scale, height / scale};
  return region;
}

}  // namespace

const SkeletonAtlas::Region* SkeletonAtlas::Find(std::string_view region) const {
  for (auto& each : regions)
    if (each.name == region) return &each;
  return nullptr;
}

Vec2 SkeletonAtlas::ToTexture(const Region& region, Vec2 point, Vec2 textureSize) const {
  // The file's size comes first, because the regions are measured in its pixels even if the loaded
  // texture has another size.
  Vec2 all = size.x > 0 && size.y > 0 ? size : textureSize;
  if (all.x <= 0 || all.y <= 0) return {};
  // A rotated region covers `height` x `width` pixels of the texture, and the picture's lower left
  // corner lies at its upper left.
  Vec2 pixel = region.isRotated ? Vec2{point.y * region.area.height, point.x * region.area.width}
                                : Vec2{point.x * region.area.width, (1 - point.y) * region.area.height};
  // Regions count y from the top, texture points from the bottom.
  return {(region.area.x + pixel.x) / all.x, 1 - (region.area.y + pixel.y) / all.y};
}

Result<std::shared_ptr<const SkeletonAtlas>> SkeletonAtlas::Parse(std::string_view text,
                                                                  const std::string& source) {
  auto fail = [&](const std::string& why) {
    return Error{"The pictures of the skeleton " + source + " can't be read.", source + ": " + why};
  };
  auto parsed = ParseJson(text);
  if (!parsed) return fail(parsed.error().detail.empty() ? parsed.error().message : parsed.error().detail);
  auto* list = (*parsed)["SubTexture"].AsList();
  if (!list) return fail("it lists no pictures");
  auto atlas = std::make_shared<SkeletonAtlas>();
  auto textOf = [](const Value& value) { return value.AsText() ? *value.AsText() : std::string(); };
  atlas->name = textOf((*parsed)["name"]);
  atlas->picture = textOf((*parsed)["imagePath"]);
  atlas->size = {Number((*parsed)["width"]), Number((*parsed)["height"])};
  float scale = Number((*parsed)["scale"], 1);
  for (auto& each : *list)
    atlas->regions.push_back(ReadRegion(each, textOf(each["name"]), scale > 0 ? scale : 1));
  return std::shared_ptr<const SkeletonAtlas>(std::move(atlas));
}

}  // namespace sprout
