#pragma once
// A carousel: a row of cards in which the current card is centred and larger than the others. Only the
// current card and two cards on either side of it load their pictures.
//
// The component belongs on a ScrollView whose `edges` are None and whose content is a grid with one row. For
// cells of width w with a gap of s, the cards rest in the middle with offsetPaddingLeft = -w / 2 and offset =
// -w / 2 - s. Three invisible objects, the markers, lie at the left, in the middle and at the right. A card
// touches a marker when its first child overlaps it.
#include "engine/ui/ScrollView.h"
#include "ui/lists/AutoCenterByDoTween.h"

namespace sprout {

class Camera;

enum class CanvasType { MatchWidthOrHeigth };
DESCRIBE_ENUM(CanvasType, MatchWidthOrHeigth);

class AutoCenterLayout : public Component, public PointerTarget {
 public:
  // The direction in which the cards glide back to their resting position.
  AutoCenterLayoutDirection direction = AutoCenterLayoutDirection::Horizontal;
  CanvasType canvasType = CanvasType::MatchWidthOrHeigth;
  float centerScale = 1, non_centerScale = 0.9f;
  float offset = 0;  // a distance that is added to the position of the content for all cards except the first
  int offsetPaddingLeft = 0;  // the space to the left of the first card on wide screens
  bool supportPad = false;
  int padOffset = 110;
  // `padOffset` is divided by this number on screens whose shape is between 4:3 and 16:9.
  float coefficient = 1.875f;
  float targetScale = 0.45f;  // the value of the canvas's `match` on tablets
  float reboundSpeed = 5, damping = 0.95f;
  Ref<Object> border;  // the marker in the middle; the card that passes it becomes the current one
  // The markers at the left and right. If a slow drag ends while the current card touches one of them, the
  // carousel moves on by one card.
  Ref<Object> leftborder, rightborder;
  Event<Vec2> OnValueChange;
  Action OnUpdate;  // called in each frame, after the cards have loaded or released their pictures

  int CurrentIndex() const { return m_currentIndex; }
  // SetIndex and SetIndexLerp start after a short delay, so that cards can still be added in the same frame.
  void SetIndex(int value);
  // Glides to a card and then calls `method`. If another carousel starts to glide before the end, `method` is
  // not called.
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
  // Adapts the row of cards to the shape of the screen and returns the space to the left of the first card.
  int FitToScreen();
  void MakeRoom();
  // Returns the anchored x position of the content at which this card is the centred one.
  float TargetOf(int index) const;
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
  float padding = 0;  // how far the first card was moved because of the shape of the screen
  Vec2 lastScrollPos, nextScrollPos;
  float currentVelocityX = 0;
  bool isDrag = false;
  bool isSroll = false;  // if true, the card that passes the marker `border` becomes the current one
  // The seconds since the carousel was last scrolled; from 5 seconds on, the marker `border` is ignored.
  float stayTime = 0;
  // The seconds since the child ended a drag; empty once the carousel has come to rest.
  std::optional<float> settleTime;
};

inline AutoCenterLayout* GetLayout(Object* object) { return object->Get<AutoCenterLayout>(); }

}  // namespace sprout
