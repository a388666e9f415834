#pragma once
// Light and shadow of a turning page, which make it look like bent paper. It lies on the book's panel, in
// front of the pages.
#include <optional>

#include "books/curl/CurlGeometry.h"
#include "engine/draw/Visual.h"

namespace sprout {

class FoldShading : public Visual {
 public:
  void Show(FlipMode turning, const CurlPose& to);
  void Hide();
  void Draw(Painter& painter) override;
  Box Bounds() const override { return {}; }  // the lifted page reaches beyond the book

 private:
  FlipMode mode = FlipMode::RightToLeft;
  std::optional<CurlPose> pose;
};

}  // namespace sprout
