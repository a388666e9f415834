#pragma once
// The scrolling pages of the English home, which also turn automatically, and those of the English picture
// books. Messages on the bus can turn the pages of a book.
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
  // 1 for a book's pages with words, 0 for the pages that the child records; they start differently
  int isWord = 0;

  void pageTo(int index) override;  // scrolls smoothly to the page

  void Awake() override;
  void OnDestroy() override;
  void OnEndDrag(const PointerEvent& event) override;

 private:
  void Begin(int kind);
  void SetPageIndex(int index);
  int Recordings() const;  // how many pages of the book the child has recorded
  static float setSafetyString(const std::vector<float>& list, int sub);

  int totalPage = 0, level = 0;
  bool isAutoChange = false;
  Subscription start, byHand, byItself;
};

}  // namespace sprout
