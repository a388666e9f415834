#pragma once
// The pages of the English application: those of its home screen, which also turn by themselves, and those of
// its picture books, which other screens turn over the message bus.
#include "engine/core/Bus.h"
#include "engine/ui/Pager.h"

namespace sprout {

class EnglishPageScrollView : public Pager {
 public:
  float movetime = 0.3f;  // how much of a page passes in a second
  bool isAutoScrol = true;
  float AutoTime = 2;     // seconds between two pages that turn by themselves
  float offset = 0.008f;  // the part of the whole way that is enough to turn a page
  std::function<void(int)> action;

  void Init();
  void SetPagechangeListener(std::function<void(int)> listener) { action = std::move(listener); }
  void scrollToPage(int page);

  void Update() override;
  void OnBeginDrag(const PointerEvent& event) override;
  void OnEndDrag(const PointerEvent& event) override;

 private:
  int Nearest() const;
  bool isDraging = false;
  float startPos = 0, autotimer = 0;
};

class EnglishPageView : public Pager {
 public:
  int isWord = 0;  // 1 for the pages with words, 0 for those that are read aloud; each has its own start
  std::function<void(int)> OnPageChanged;
  static inline std::function<int()> OpenBook;  // its level; the picture books set it

  void pageTo(int index);

  void Awake() override;
  void OnDestroy() override { start = {}, byHand = {}, byItself = {}; }
  void OnBeginDrag(const PointerEvent& event) override;
  void OnEndDrag(const PointerEvent& event) override;

 private:
  void Begin(int kind);
  void SetPageIndex(int index);
  int Recordings() const;  // how many pages the child has read aloud, from the first on
  int currentPageIndex = 0, totalPage = 0, level = 0;
  bool isAutoChange = false;
  float startDragHorizontal = 0;
  Subscription start, byHand, byItself;
};

}  // namespace sprout
