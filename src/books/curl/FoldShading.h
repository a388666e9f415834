#pragma once
// Draws light and shadow on a turning page, so that it looks like bent paper. Its object lies on the book's
// panel, in front of the pages.
#include <optional>

#include "books/curl/CurlGeometry.h"
#include "engine/draw/Visual.h"

namespace sprout {

class FoldShading : public Visual {
 public:
  void Show(FlipMode turning, const CurlPose& to);
  void Hide();
  void Draw(Painter& painter) override;
  // empty, so it is never culled: the lifted page reaches beyond the book
  Box Bounds() const override { return {}; }

 private:
  FlipMode mode = FlipMode::RightToLeft;
  std::optional<CurlPose> pose;
};

}  // namespace sprout
