#pragma once
// Animates a page's corner when no finger moves it. Both components stay on their object and are disabled
// between animations.
#include "books/curl/CurlGeometry.h"
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

class EnglishBookPro;

namespace PageCurl {

// Moves a released corner to its resting place.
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

// Turns a page automatically. Its corner moves along a parabola from one lower corner of the book to the
// other.
class PageFlipper : public Component {
 public:
  static void FlipPage(EnglishBookPro* book, float duration, FlipMode mode, Action OnComplete);
  void Update() override;

 private:
  Vec2 Curve(float share) const;  // `share` goes from 1 at the starting corner to −1 at the other one

  Ref<EnglishBookPro> book;
  FlipMode flipMode = FlipMode::RightToLeft;
  float duration = 0, elapsedTime = 0, xc = 0, pageWidth = 0, pageHeight = 0;
  Action finish;
};

}  // namespace sprout
