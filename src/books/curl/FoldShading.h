#pragma once
// Draws light and shadow on a turning page, so that it looks like bent paper. They are drawn in front of the
// book's pages.
#include <optional>

#include "books/curl/CurlGeometry.h"
#include "engine/draw/Visual.h"

namespace sprout {

class FoldShading : public Visual {
 public:
  void Show(FlipMode turning, const CurlPose& to);
  void Hide();
  void Draw(Painter& painter) override;
  // An object without bounds is always drawn. The bounds of the book would be too small, since a lifted page
  // extends beyond it.
  Box Bounds() const override { return {}; }

 private:
  FlipMode mode = FlipMode::RightToLeft;
  std::optional<CurlPose> pose;
};

}  // namespace sprout
