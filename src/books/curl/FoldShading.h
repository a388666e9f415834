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
  // Returns no bounds, so that the shading is always drawn: a lifted page extends beyond the book.
  Box Bounds() const override { return {}; }

 private:
  FlipMode mode = FlipMode::RightToLeft;
  std::optional<CurlPose> pose;
};

}  // namespace sprout
