#pragma once
// A scroll view. Its first child is the viewport, whose first child is the content. Other components on the
// same object also receive the drags.
#include "engine/core/Event.h"
#include "engine/draw/Visual.h"
#include "engine/ui/Control.h"

namespace sprout {

enum class ScrollEdges { Elastic, Hard, None };

class ScrollView : public Component, public PointerTarget {
 public:
  bool horizontal = true, vertical = true;
  ScrollEdges edges = ScrollEdges::Elastic;
  bool inertia = true;
  Ref<Object> bar;      // the scroll bar; its length and position show which part of the content is visible
  Event<Vec2> changed;  // raised with the new scroll position whenever the content has moved

  Object* Viewport() const { return object->Child(0); }
  Object* Content() const { return Viewport() ? Viewport()->Child(0) : nullptr; }

  // The scroll position from 0 (left, bottom) to 1 (right, top). It is outside that range while the content
  // is pulled over its edge.
  Vec2 Position() const;
  void SetPosition(Vec2 to);  // moves the content to the scroll position at once and stops any scrolling
  void SetHorizontal(float to) { SetPosition({to, Position().y}); }
  void SetVertical(float to) { SetPosition({Position().x, to}); }
  void GlideTo(Vec2 position, float seconds);
  // Scrolls until an object is in the middle of the view, as far as the edges allow.
  void Center(Object* item, float seconds = 0);
  // Centres a part of the content, given in the content's own coordinates.
  void Center(Box part, float seconds = 0);

  Vec2 velocity;  // the content's speed in design pixels a second
  void Stop();
  void PutInside();  // if the content is pulled over its edge, moves it back at once

  void Awake() override;
  void Update() override;
  void LateUpdate() override;
  void OnDisable() override;
  bool TakesTouch(const PointerEvent&) override { return false; }
  bool TakesDrag(const PointerEvent& event) override;
  void OnBeginDrag(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;
  void OnEndDrag(const PointerEvent&) override { isDragged = false; }
  bool OnWheel(Vec2 turns) override;

 private:
  Box View() const { return Viewport()->LocalBox(); }
  Box Inside() const;   // the content's bounding box in the viewport's coordinates
  Vec2 Excess() const;  // how far the content is pulled over its edges
  void MoveBy(Vec2 way);
  void MoveTo(Vec2 corner, float seconds);  // moves the content's lower left corner to the point `corner`
  void ShowBar();

  struct Glide {
    Vec2 from, to;
    float seconds = 0, passed = 0;
  };
  std::optional<Glide> glide;
  bool isDragged = false;
  Vec2 dragFrom, contentFrom, lastCorner, reported;
};

}  // namespace sprout
