/*
 * Reads the block of the poster that the mark covers, combines it with the mark pixel by pixel,
 * and writes it back, so the caller's poster itself changes.
 */
#include "sharing/Watermark.h"

namespace sprout {

static Pixel Overlay(Pixel below, Pixel above) {
  const Color back = below.ToColor(), mark = above.ToColor();
  if (above.a == 0) return below;
  if (mark.a >= 0.5f) return above;
  const auto mix = [&](float Color::* part) { return (back.*part * back.a + mark.*part * (1 - mark.a)) / 2; };
  return Pixel::From({mix(&Color::r), mix(&Color::g), mix(&Color::b), mix(&Color::a)});
}

Picture& TextureOverlay(Picture& backTextrue, const Picture& upTeture, WaterMarkConrner w, Vec2 dis) {
  using enum WaterMarkConrner;
  dis = {std::trunc(dis.x), std::trunc(dis.y)};
  const Vec2 far = backTextrue.size() - upTeture.size() - dis;
  // Here y counts from the bottom, so the upper corners use `far.y`. With a poster 750 wide, a
  // mark 150 wide and a distance of 20, x is 580 on the right and 20 on the left.
  const Area place{int(w == uperRight || w == lowerRight ? far.x : dis.x),
                   int(w == uperLeft || w == uperRight ? far.y : dis.y), upTeture.width(), upTeture.height()};
  std::vector<Pixel> block = backTextrue.Read(place);
  std::ranges::transform(block, upTeture.Read(), block.begin(), Overlay);
  backTextrue.Write(place, block);
  return backTextrue;
}

}  // namespace sprout
