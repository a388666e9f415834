#pragma once
// A picture in the world that can be clicked. It reports which half was pressed, for example to show the next
// or the previous question.
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

enum class TouchPointType { Left, Right, Up, Down, None };
DESCRIBE_ENUM(TouchPointType, Left, Right, Up, Down, None);

class SpriteEventListener : public Component {
 public:
  // Returns the listener of the object; adds one if there is none.
  static SpriteEventListener* Get(Object* go);

  bool ButtonClickEnabled = true;
  Event<Object*> onClick;  // raised when the picture is clicked, with the picture's object

  bool IsContainsRect() const { return m_IsContainsRect; }  // true while the pointer is over the picture
  // The half of the picture under the pointer; None if the pointer is not over the picture.
  TouchPointType RightOrLeft() const { return m_RightOrLeft; }
  // The upper or lower half of the picture, whichever was touched last. It is kept even after the pointer has
  // left the picture.
  TouchPointType UpOrDown() const { return m_UpOrDown; }
  // Measures the picture again; call it after the picture was moved or resized.
  void ResetRect() { m_rect = GetRect(); }
  Box GetRect() const;

  void Start() override { ResetRect(); }
  void Update() override;

 private:
  Box m_rect;
  bool m_IsContainsRect = false;
  TouchPointType m_RightOrLeft = TouchPointType::None, m_UpOrDown = TouchPointType::None;
};

}  // namespace sprout
