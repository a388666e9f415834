#pragma once
// The screen on which an English picture book is read: an open book whose pages curl when the finger pulls
// them. Pages and narration come from the book's package. The package also has a script, which exchanges
// messages with this component over the message bus (see docs/books.md).
#include "books/curl/CurlGeometry.h"
#include "books/curl/Paper.h"
#include "engine/core/Bus.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Pointer.h"
#include "platform/PreferenceKey.h"

namespace sprout {

class AutoFlip;
class FoldShading;

// The preference for automatic page turning: 1 means on.
inline constexpr PreferenceKey<int> IsAutoClipKey{{"IsAutoClip"}};

class EnglishBookPro : public Component {
 public:
  static constexpr int StartFlippingPaper = 0;
  static constexpr const char* TurnSound = "EnglishBook/bookTurnPage";
  // True when a page has finished turning and no other has begun to turn. The book's script reads it.
  static inline bool AnimationEnable = false;
  // The last sheet of paper that the child can turn has the index EndFlippingPaper + 1.
  int EndFlippingPaper = -2;
  Event<> OnFlip;

  // Returns the index of the sheet of paper whose front is the visible right page.
  int CurrentPaper() const { return currentPaper; }
  void SetCurrentPaper(int paper);
  int PaperCount() const { return int(papers_my.size()); }
  bool IsTurning() const { return pageDragging || tweening; }
  Vec2 EndBottomLeft() const { return geometry.ebl; }
  Vec2 EndBottomRight() const { return geometry.ebr; }
  float Height() const { return BookPanel->Size().y; }
  Vec2 transformPoint(Vec2 worldPoint) const { return BookPanel->ToLocal(worldPoint); }

  // The steps of turning a page: the functions "Drag…" start it, "Update…" move the page's corner, and "Flip"
  // ends it. Points are relative to the middle of the book.
  void DragRightPageToPoint(Vec2 point);
  void DragLeftPageToPoint(Vec2 point);
  void UpdateBookRTLToPoint(Vec2 followLocation) { Pose(FlipMode::RightToLeft, followLocation); }
  void UpdateBookLTRToPoint(Vec2 followLocation) { Pose(FlipMode::LeftToRight, followLocation); }
  void Flip();

  void gotogenduClick();
  void gotozaicibofangClick();
  void clickAuto();

  void Start() override;
  void Update() override;
  void OnDestroy() override { playerEnd.Cancel(); }

 private:
  DESCRIBED;
  bool LoadPages();
  void UpdatePages();
  void ShowInSlot(Object* page, const Object* slot, int siblingIndex);

  // Called when a finger touches or leaves the right or the left page, to turn it.
  void RightPageClickEnter();
  void LeftPageClickEnter();
  void RightPageClickExit() { OnMouseRelease(); }
  void LeftPageClickExit() { OnMouseRelease(); }
  bool TakesDrag();
  Task WaitFortime();
  void OnMouseDragRightPage();
  void OnMouseDragLeftPage();
  void OnMouseRelease();
  Vec2 transformPointMousePosition(Vec2 screenPoint) const;
  void UpdateBook();
  void ReleasePage();
  void TweenForward();
  void TweenBack();
  void TweenTo(Vec2 corner, Action finish);
  void TweenUpdate(Vec2 point) { Pose(mode, point); }

  void BeginTurn(FlipMode direction, Vec2 point);
  void Pose(FlipMode direction, Vec2 followLocation);
  void LayFacesDown();
  // Returns the name of the page on the front of a sheet of paper; nothing if the index is invalid.
  std::optional<std::string> setSafetyPaper(int index) const;
  void Tell(int paper, const char* event) const;

  void PlayerEnd();
  Task WaitFortimePlayerEnd();
  Task ShowTipsClick();

  Ref<Object> BookPanel, ClippingPlane, LeftPageTransform, RightPageTransform, LeftHotSpot, RightHotSpot;
  Ref<Object> containerPage, lastPage, btnNext, btnPre, theEnd, tipsClick;
  Ref<FoldShading> shading;
  Ref<AutoFlip> _autoFlip;
  Ref<AudioSource> audioDub;
  bool interactable = true;
  bool enableShadowEffect = false;  // whether to draw light and shadow at the fold of a turning page
  // True if pages are partly transparent, so that the pages below must be drawn, too. False: only the top
  // pages are drawn.
  bool hasTransparentPages = false;

  std::vector<Paper> papers_my;
  int PaperLength = 0, currentPaper = 1;
  CurlGeometry geometry;
  FlipMode mode = FlipMode::RightToLeft;
  // The point to which the finger pulls the page's corner, and the point that the corner can reach.
  Vec2 f, c;
  Ref<Object> Left, Right;  // the two sides of the page that is turning
  bool pageDragging = false, tweening = false, followsFinger = false;
  bool isToRight = true;  // true if the finger last pulled the right page, false for the left one
  // True for a second after a finger has touched a page. Further touches are ignored then.
  bool isTurnPage = false;
  bool isAutoPlayer = true;  // true until the panel at the end of the book is shown
  // False once the child has begun to turn a page backward. The end of the narration doesn't end the book
  // then.
  bool isAutoEnd = true;
  // True if the book's narration has ended while the child was turning a page backward. If the child lets go
  // too early and the page falls back, the book ends then.
  bool hasMissedEnd = false;
  Subscription playerEnd;
};

}  // namespace sprout
