#pragma once
// The pages of the English sub-app: those of its home screen, which also turn by themselves, and those of its
// picture books, which other screens turn over the message bus.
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
  int isWord = 0;  // 1 for the pages with words, 0 for those that are read aloud; each has its own start

  void pageTo(int index) override;  // gliding

  void Awake() override;
  void OnDestroy() override;
  void OnEndDrag(const PointerEvent& event) override;

 private:
  void Begin(int kind);
  void SetPageIndex(int index);
  int Recordings() const;  // how many pages the child has read aloud
  static float setSafetyString(const std::vector<float>& list, int sub);

  int totalPage = 0, level = 0;
  bool isAutoChange = false;
  Subscription start, byHand, byItself;
};

}  // namespace sprout
