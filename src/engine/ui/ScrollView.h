#pragma once
// A scroll view. Its first child is the window, whose first child is
// the content. Other components on the object that want touches hear of the drags as well.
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
  Ref<Object> bar;      // as long as the visible part, along the object that it lies on
  Event<Vec2> changed;  // the content has moved, by a finger or by code; with the position

  Object* Viewport() const { return object->Child(0); }
  Object* Content() const { return Viewport() ? Viewport()->Child(0) : nullptr; }

  // From 0 (left, bottom) to 1 (right, top), beyond that while the content is pulled over its edge.
  Vec2 Position() const;
  void SetPosition(Vec2 to);  // at once; stops any motion
  void SetHorizontal(float to) { SetPosition({to, Position().y}); }
  void SetVertical(float to) { SetPosition({Position().x, to}); }
  void GlideTo(Vec2 position, float seconds);
  // Moves an object of the content, or a part of it, into the middle of the window, as far as the edges
  // allow.
  void Center(Object* item, float seconds = 0);
  void Center(Box part, float seconds = 0);      // in the content's own coordinates
  void Reveal(Object* item, float seconds = 0);  // moves only as far as necessary

  Vec2 velocity;  // of the content, in design pixels a second
  void Stop();
  void PutInside();  // within its edges, at once
  bool IsDragged() const { return isDragged; }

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
  Box Inside() const;   // the content, in coordinates of the window
  Vec2 Excess() const;  // how far it has to move to lie within its edges
  void MoveBy(Vec2 way);
  void MoveTo(Vec2 corner, float seconds);  // the content's lower left corner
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
