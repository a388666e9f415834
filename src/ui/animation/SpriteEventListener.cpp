/*
 * Compares the pointer with a stored box in each frame, notes the halves it is in and raises
 * `onClick` for a press. The box is measured in Start and ResetRect, not in Update, which
 * therefore doesn't notice that the picture has moved.
 */
#include "ui/animation/SpriteEventListener.h"

#include "engine/draw/SpriteView.h"
#include "engine/ui/Pointer.h"

namespace sprout {

SpriteEventListener* SpriteEventListener::Get(Object* go) { return Ref(go)->GetOrAdd<SpriteEventListener>(); }

Box SpriteEventListener::GetRect() const {
  auto* sprite = object->Get<SpriteView>();
  return sprite ? sprite->WorldBounds() : Box{};
}

void SpriteEventListener::Update() {
  Vec2 point = Pointer::World();
  // The left and lower edges belong to the box, the right and upper ones don't, so boxes side by
  // side never share a point.
  m_IsContainsRect =
      point.x >= m_rect.x && point.x < m_rect.Right() && point.y >= m_rect.y && point.y < m_rect.Top();
  if (!m_IsContainsRect) {
    m_RightOrLeft = TouchPointType::None;
    return;
  }
  m_RightOrLeft = point.x >= m_rect.Center().x ? TouchPointType::Right : TouchPointType::Left;
  m_UpOrDown = point.y < m_rect.Center().y ? TouchPointType::Down : TouchPointType::Up;
  // The halves are already set here, so listeners can ask for them.
  if (ButtonClickEnabled && Pointer::WentDownOnWorld()) onClick.Raise(object);
}

DESCRIBE(SpriteEventListener, Function(Get), Field(ButtonClickEnabled), Field(onClick), Method(ResetRect),
         Method(IsContainsRect), Method(RightOrLeft), Method(UpOrDown));

}  // namespace sprout
