#pragma once
// A surface to paint on with a finger: its pixels stay in memory, and only the touched rectangle goes to the
// graphics card. Points are in its pixels, counted from the lower left corner.
#include <memory>
#include <vector>

#include "engine/draw/Picture.h"

namespace sprout {

struct Pen {
  enum Kind { Paints, Erases, Reveals };
  Kind kind = Paints;
  Color color = {};  // its alpha holds for a whole stroke, however often that crosses itself
  float width = 20;  // in pixels
  // Stamped along the way, tinted with the colour. Without one the line is smooth and round.
  std::shared_ptr<Picture> shape = {};
  float spacing = 0.02f;  // from stamp to stamp, in parts of the stamp's smaller side
  // The picture that the pen uncovers, stretched over the surface. Its transparent places leave the
  // surface as it is.
  std::shared_ptr<Picture> revealed = {};
  std::shared_ptr<Picture> mask = {};  // stretched likewise: the pen works only as far as this is opaque
};

class InkSurface {
 public:
  InkSurface(int width, int height);
  // To be shown by any number of components, and read by anybody. Change it only through the surface.
  const std::shared_ptr<Picture>& picture() const { return shown; }
  int width() const { return shown->width(); }
  int height() const { return shown->height(); }

  void Line(const Pen& pen, Vec2 from, Vec2 to);  // with stamps: the first at `from`, none at `to`
  void Dot(const Pen& pen, Vec2 at);
  void Cover(const Pen& pen, std::span<const Area> areas);  // whole pixels, whatever the pen's shape
  void EndStroke();  // what follows lies on top of what was drawn so far

  void Clear(Color color = {0, 0, 0, 0});
  void Copy(const Picture& picture);                  // replaces everything, stretched
  void Add(const Picture& picture, float alpha = 1);  // lays it on top, stretched

  using Snapshot = std::vector<Pixel>;
  Snapshot Save() const { return shown->Read(); }
  void Restore(const Snapshot& earlier);

 private:
  struct Stretched {  // a picture's pixels at another size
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
  std::vector<Pixel> before;  // as it was when the present stroke began
  std::vector<Pixel> stroke;  // the present stroke alone
  Area touched;               // by the present stroke
  Stretched shape, revealed, mask;
};

}  // namespace sprout
