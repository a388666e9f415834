#pragma once
// A carousel: a row of cards in which the current card is centred and larger than the others. Only this card
// and the two on either side load their pictures.
//
// The layout lies on a scroll view without edges whose content is a grid of one row. For cells of width w
// with a gap of s, the cards rest in the middle with offsetPaddingLeft = -w / 2 and offset = -w / 2 - s. The
// first child of a card is what the three markers are tested against.
#include "engine/ui/ScrollView.h"
#include "ui/lists/AutoCenterByDoTween.h"

namespace sprout {

class Camera;

enum class CanvasType { MatchWidthOrHeigth };
DESCRIBE_ENUM(CanvasType, MatchWidthOrHeigth);

class AutoCenterLayout : public Component, public PointerTarget {
 public:
  // The direction in which the content springs back.
  AutoCenterLayoutDirection direction = AutoCenterLayoutDirection::Horizontal;
  CanvasType canvasType = CanvasType::MatchWidthOrHeigth;
  float centerScale = 1, non_centerScale = 0.9f;
  float offset = 0;           // added to the content's position for all cards except the first
  int offsetPaddingLeft = 0;  // the left padding on wide screens
  bool supportPad = false;
  int padOffset = 110;
  float coefficient = 1.875f;  // divides padOffset for screens between 4:3 and 16:9
  float targetScale = 0.45f;   // the canvas's `match` on pads
  float reboundSpeed = 5, damping = 0.95f;
  Ref<Object> border;  // a marker; the card that passes it becomes the current one
  // Markers at the sides; if a slow drag ends with the card on one of them, the carousel moves on by one
  // card.
  Ref<Object> leftborder, rightborder;
  Event<Vec2> OnValueChange;
  Action OnUpdate;  // called in each frame after the pictures were loaded or released

  int CurrentIndex() const { return m_currentIndex; }
  // Both functions wait a moment, so that cards can still be added in the same frame.
  void SetIndex(int value);
  // The callback is dropped if another carousel or a later call starts to glide.
  void SetIndexLerp(int value, Action method = {});
  void SetCellScale();
  void RunWork();
  void StopWork();
  void ResetPos();
  static Box RectTransToScreenPos(Object* rt, Camera* cam);

  void Awake() override;
  void Update() override;
  bool TakesTouch(const PointerEvent&) override { return false; }
  void OnBeginDrag(const PointerEvent&) override;
  void OnEndDrag(const PointerEvent&) override;
  void OnDisable() override { isDrag = false; }

 private:
  int FitToScreen();  // adapts the row to the screen's shape and returns its left padding
  void MakeRoom();
  float TargetOf(int index) const;  // the content's anchored x position for this card
  void MoveContent(float x);
  bool Overlaps(Object* item, Object* marker) const;
  void FollowBorder();
  void InternalUpdate();
  void Spring();
  void Settle();
  void StepByOne();
  void LetCardsBeTouched(bool on);
  Task Jump(int value);
  Task Glide(int value, Action method);

  Ref<ScrollView> m_scrollRect;
  Ref<Object> m_content;
  int m_currentIndex = 0, m_lastIndex = 0;
  float padding = 0;  // how far the first card was moved to suit the shape of the screen
  Vec2 lastScrollPos, nextScrollPos;
  float currentVelocityX = 0;
  bool isDrag = false;
  bool isSroll = false;             // true while the marker `border` may change the current card
  float stayTime = 0;               // seconds without scrolling; after 5 seconds, `border` is ignored
  std::optional<float> settleTime;  // seconds since the end of the drag
};

inline AutoCenterLayout* GetLayout(Object* object) { return object->Get<AutoCenterLayout>(); }

}  // namespace sprout
