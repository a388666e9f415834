#pragma once
// A canvas for finger painting. Its pixels stay in memory, and only the changed rectangle is uploaded to the
// graphics card. Points are in pixels from the lower left corner.
#include <memory>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

struct Pen {
  enum Kind { Paints, Erases, Reveals };
  Kind kind = Paints;
  Color color = {};  // the stroke's colour; its alpha applies once, even where the stroke crosses itself
  float width = 20;  // the stroke's width in pixels
  // A stamp that is repeated along the stroke, tinted with the colour. Without one the stroke is smooth and
  // round.
  std::shared_ptr<Picture> shape = {};
  float spacing = 0.02f;  // the distance between stamps, as a share of the stamp's smaller side
  // The picture that a revealing pen uncovers, stretched over the surface. Transparent parts leave the
  // surface unchanged.
  std::shared_ptr<Picture> revealed = {};
  // A picture that limits the pen: the pen paints only where the picture is opaque. The picture is stretched
  // over the whole surface.
  std::shared_ptr<Picture> mask = {};
};

class InkSurface {
 public:
  InkSurface(int width, int height);
  // The painted picture, for any number of components to show or read. Change it only through the surface.
  const std::shared_ptr<Picture>& picture() const { return shown; }
  int width() const { return shown->width(); }
  int height() const { return shown->height(); }

  void Line(const Pen& pen, Vec2 from, Vec2 to);  // paints a line; a stamp is set at `from`, but not at `to`
  void Dot(const Pen& pen, Vec2 at);
  // Fills rectangles with the pen's colour; the pen's width and stamp don't matter.
  void Cover(const Pen& pen, std::span<const Area> areas);
  void EndStroke();  // ends the stroke, so that the next one is painted over it

  void Clear(Color color = {0, 0, 0, 0});
  void Copy(const Picture& picture);  // replaces the whole surface by the picture, which is stretched to fit
  // Paints the picture over the whole surface, stretched to fit.
  void Add(const Picture& picture, float alpha = 1);

  using Snapshot = std::vector<Pixel>;
  Snapshot Save() const { return shown->Read(); }
  void Restore(const Snapshot& earlier);

 private:
  struct Stretched {  // a cached copy of a picture at another size
    std::shared_ptr<Picture> from;
    uint64_t version = 0;
    int width = 0, height = 0;
    std::vector<Pixel> pixels;
    const Pixel* Get(const std::shared_ptr<Picture>& picture, int toWidth, int toHeight);
  };
  Area Capsule(const Pen& pen, Vec2 from, Vec2 to);
  Area Stamps(const Pen& pen, Vec2 from, Vec2 to);
  void Show(const Pen& pen, Area area);
  void Replace(std::span<const Pixel> pixels);

  std::shared_ptr<Picture> shown;
  std::vector<Pixel> before;  // the surface's pixels at the start of the current stroke
  std::vector<Pixel> stroke;  // the current stroke alone, without what was painted before
  Area touched;               // the area that the current stroke has changed
  Stretched shape, revealed, mask;
};

}  // namespace sprout
