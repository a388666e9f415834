#pragma once
// Two views with pages to scroll: the lessons on the English home screen, and the pages of an English picture
// book. Messages on the message bus can also turn the pages of a book.
#include "engine/core/Bus.h"
#include "engine/ui/PageView.h"
#include "ui/lists/PageScrollView.h"

namespace sprout {

struct EnglishPageScrollView : PageScrollView {
  EnglishPageScrollView() {
    offset = 0.008f;
    isAutoScrol = true;
    tellsAll = true;
    speaker = "Audio Source";
  }
};

class EnglishPageView : public PageView {
 public:
  // 1 if the child listens to the book that it has recorded, 0 if it is recording the book
  int isWord = 0;

  void pageTo(int index) override;  // scrolls smoothly to the page `index`

  void Awake() override;
  void OnDestroy() override;
  void OnEndDrag(const PointerEvent& event) override;

 private:
  void Begin(int kind);
  void SetPageIndex(int index);
  int Recordings() const;  // returns how many pages of the book the child has already recorded
  static float setSafetyString(const std::vector<float>& list, int sub);

  int totalPage = 0, level = 0;
  bool isAutoChange = false;
  Subscription start, byHand, byItself;
};

}  // namespace sprout
