#pragma once
// The reader of an English picture book: an open book whose pages curl under the finger. Pages and narration
// come from the book's package. The book's script and the reader exchange messages over the message bus (see
// docs/books.md).
#include "books/curl/CurlGeometry.h"
#include "books/curl/Paper.h"
#include "engine/core/Bus.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Pointer.h"
#include "platform/PreferenceKey.h"

namespace sprout {

class AutoFlip;
class FoldShading;

inline constexpr PreferenceKey<int> IsAutoClipKey{{"IsAutoClip"}};  // 1: pages turn automatically

class EnglishBookPro : public Component {
 public:
  static constexpr int StartFlippingPaper = 0;
  static constexpr const char* TurnSound = "EnglishBook/bookTurnPage";
  // True when a page turn has ended and no other has begun. Read by the book's script.
  static inline bool AnimationEnable = false;
  int EndFlippingPaper = -2;  // index of the last sheet that can be turned, minus one
  Event<> OnFlip;

  // index of the sheet whose front is the visible right page
  int CurrentPaper() const { return currentPaper; }
  void SetCurrentPaper(int paper);
  int PaperCount() const { return int(papers_my.size()); }
  bool IsTurning() const { return pageDragging || tweening; }
  Vec2 EndBottomLeft() const { return geometry.ebl; }
  Vec2 EndBottomRight() const { return geometry.ebr; }
  float Height() const { return BookPanel->Size().y; }
  Vec2 transformPoint(Vec2 worldPoint) const { return BookPanel->ToLocal(worldPoint); }

  // The phases of a page turn: start (Drag…), movement of the corner (Update…), end (Flip). Points are
  // relative to the middle of the book.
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

  // Turning a page with the finger.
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
  // the name of the sheet's front page; empty for an invalid index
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
  bool enableShadowEffect = false;   // draws light and shadow at the fold
  bool hasTransparentPages = false;  // true: shows all pages of both piles; false: only the top ones

  std::vector<Paper> papers_my;
  int PaperLength = 0, currentPaper = 1;
  CurlGeometry geometry;
  FlipMode mode = FlipMode::RightToLeft;
  Vec2 f, c;                // where the finger pulls the corner, and the corner's actual position
  Ref<Object> Left, Right;  // front and back of the turning sheet
  bool pageDragging = false, tweening = false, followsFinger = false;
  bool isToRight = true;      // the last drag started on the right page
  bool isTurnPage = false;    // a drag started less than a second ago, so a new one is ignored
  bool isAutoPlayer = true;   // the end panel was not shown yet
  bool isAutoEnd = true;      // the last turn went forward or was cancelled
  bool hasMissedEnd = false;  // the narration's end was reported during a backward turn
  Subscription playerEnd;
};

}  // namespace sprout
