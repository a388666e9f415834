#pragma once
// The carousel: a strip of cards that springs to rest with the current one in the middle, larger than the
// others. Only the cards within two places of it show and hold their pictures.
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
  AutoCenterLayoutDirection direction = AutoCenterLayoutDirection::Horizontal;  // only this one springs back
  CanvasType canvasType = CanvasType::MatchWidthOrHeigth;
  float centerScale = 1, non_centerScale = 0.9f;
  float offset = 0;           // added to the content's position for every card but the first
  int offsetPaddingLeft = 0;  // on wide screens
  bool supportPad = false;
  int padOffset = 110;
  float coefficient = 1.875f;  // divides padOffset between 4:3 and 16:9
  float targetScale = 0.45f;   // the canvas's match on pads
  float reboundSpeed = 5, damping = 0.95f;
  Ref<Object> border;                   // the card that passes it becomes the current one
  Ref<Object> leftborder, rightborder;  // a slow drag that leaves the card on one of them steps by one
  Event<Vec2> OnValueChange;
  Action OnUpdate;  // in every frame, after the pictures were seen to

  int CurrentIndex() const { return m_currentIndex; }
  // Both wait a moment, so that cards may still be added in the same frame.
  void SetIndex(int value);
  void SetIndexLerp(int value, Action method = {});  // a later call, on any carousel, abandons `method`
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
  int FitToScreen();  // answers the left padding
  void MakeRoom();
  float TargetOf(int index) const;  // the content's anchored x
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
  float padding = 0;  // by how much the room for the screen's shape has moved the first card
  Vec2 lastScrollPos, nextScrollPos;
  float currentVelocityX = 0;
  bool isDrag = false;
  bool isSroll = false;             // the border may change the current card
  float stayTime = 0;               // seconds without scrolling; from 5 on the border is left alone
  std::optional<float> settleTime;  // since the end of the drag
};

inline AutoCenterLayout* GetLayout(Object* object) { return object->Get<AutoCenterLayout>(); }

}  // namespace sprout
