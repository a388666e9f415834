#pragma once
// The reader of an English picture book: an open book whose pages curl under the finger. Pages and narration
// come with the book; its script and the reader talk over the message bus (see docs/books.md).
#include "books/curl/CurlGeometry.h"
#include "books/curl/Paper.h"
#include "engine/core/Bus.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Pointer.h"
#include "platform/PreferenceKey.h"

namespace sprout {

class AutoFlip;
class FoldShading;

inline constexpr PreferenceKey<int> IsAutoClipKey{{"IsAutoClip"}};  // 1: the pages turn by themselves

class EnglishBookPro : public Component {
 public:
  static constexpr int StartFlippingPaper = 0;
  static constexpr const char* TurnSound = "EnglishBook/bookTurnPage";
  // For the book's script: a turn has ended and no other has begun.
  static inline bool AnimationEnable = false;
  int EndFlippingPaper = -2;  // the last sheet that turns forward is the one after it
  Event<> OnFlip;

  int CurrentPaper() const { return currentPaper; }  // the sheet whose front is the right page
  void SetCurrentPaper(int paper);
  int PaperCount() const { return int(papers_my.size()); }
  bool IsTurning() const { return pageDragging || tweening; }
  Vec2 EndBottomLeft() const { return geometry.ebl; }
  Vec2 EndBottomRight() const { return geometry.ebr; }
  float Height() const { return BookPanel->Size().y; }
  Vec2 transformPoint(Vec2 worldPoint) const { return BookPanel->ToLocal(worldPoint); }

  // A turn: it begins, its corner moves, it is complete. Points are counted from the middle of the book.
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

  // The finger.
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
  std::optional<std::string> setSafetyPaper(int index) const;  // the name of that sheet's front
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
  bool enableShadowEffect = false;   // light and shadow on the fold
  bool hasTransparentPages = false;  // all pages lie in their piles, not only the two on top

  std::vector<Paper> papers_my;
  int PaperLength = 0, currentPaper = 1;
  CurlGeometry geometry;
  FlipMode mode = FlipMode::RightToLeft;
  Vec2 f, c;                // where the corner is pulled to, and where it is
  Ref<Object> Left, Right;  // front and back of the sheet that turns
  bool pageDragging = false, tweening = false, followsFinger = false;
  bool isToRight = true;      // the last drag began on the right page
  bool isTurnPage = false;    // one began less than a second ago
  bool isAutoPlayer = true;   // the end panel has not come yet
  bool isAutoEnd = true;      // the last turn was forward, or fell back
  bool hasMissedEnd = false;  // the end was reported during a backward turn
  Subscription playerEnd;
};

}  // namespace sprout
