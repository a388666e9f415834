#pragma once
// Moves the corner of a turning page when no finger pulls it. The components `Tween` and `PageFlipper` are
// disabled after each movement, not removed.
#include "books/curl/CurlGeometry.h"
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

class EnglishBookPro;

namespace PageCurl {

// Moves the page's corner to where it lies flat, after the finger has released it.
class Tween : public Component {
 public:
  static void ValueTo(Object* obj, Vec2 from, Vec2 to, float duration, std::function<void(Vec2)> update,
                      Action finish);
  static Vec2 QuadOut(Vec2 start, Vec2 end, float duration, float elapsedTime);
  void Update() override;

 private:
  Vec2 from, to;
  float duration = 0, elapsedtime = 0;
  std::function<void(Vec2)> update;
  Action finish;
};

}  // namespace PageCurl

// Turns a page automatically. The page's corner moves in a curve from one lower corner of the open book to
// the other.
class PageFlipper : public Component {
 public:
  static void FlipPage(EnglishBookPro* book, float duration, FlipMode mode, Action OnComplete);
  void Update() override;

 private:
  // Returns the place of the page's corner during the turn. `share` goes from 1 at the start to −1 at the
  // end.
  Vec2 Curve(float share) const;

  Ref<EnglishBookPro> book;
  FlipMode flipMode = FlipMode::RightToLeft;
  float duration = 0, elapsedTime = 0, xc = 0, pageWidth = 0, pageHeight = 0;
  Action finish;
};

}  // namespace sprout
