#pragma once
// The pages of the English sub-app: those of its home screen, which also turn by themselves, and those of its
// picture books, which other screens turn over the message bus.
#include "engine/core/Bus.h"
#include "ui/lists/PageGlide.h"

namespace sprout {

// One page for each child of the content, however wide they are.
class EnglishPageScrollView : public Component, public PointerTarget {
 public:
  enum class ScrolType { HorizontalType, VerticalType };

  float movetime = 0.3f;  // how much of a move passes in a second
  int currentindex = 0;
  bool isAutoScrol = true;
  float AutoTime = 2;  // seconds between two pages that turn by themselves
  ScrolType scroltype = ScrolType::HorizontalType;
  float offset = 0.008f;  // the part of the whole way that is enough to turn a page
  std::function<void(int)> action;

  void Init();  // once the content has its pages
  void SetPagechangeListener(std::function<void(int)> listener) { action = std::move(listener); }
  void scrollToPage(int page);

  void Update() override;
  void OnDisable() override { isDraging = false; }
  bool TakesTouch(const PointerEvent&) override { return false; }
  void OnBeginDrag(const PointerEvent& event) override;
  void OnEndDrag(const PointerEvent& event) override;

 private:
  bool IsUpright() const { return scroltype == ScrolType::VerticalType; }
  float Position() const { return IsUpright() ? rect->Position().y : rect->Position().x; }
  int Nearest() const;
  void Move();
  void TurnByItself();

  Ref<ScrollView> rect;
  int pagecount = 0;
  std::vector<float> pages;  // their places, from 0 to 1
  bool ismoving = false, isDraging = false;
  float timer = 0, startmovepos = 0, autotimer = 0;
  Vec2 startPos;
};
DESCRIBE_ENUM(EnglishPageScrollView::ScrolType, HorizontalType, VerticalType);

class EnglishPageView : public PageGlide {
 public:
  int isWord = 0;  // 1 for the pages with words, 0 for those that are read aloud; each has its own start

  void pageTo(int index);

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
