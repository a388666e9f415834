#pragma once
// A picture in the world that knows on which half of it a press was: to the next question, or back.
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

enum class TouchPointType { Left, Right, Up, Down, None };
DESCRIBE_ENUM(TouchPointType, Left, Right, Up, Down, None);

class SpriteEventListener : public Component {
 public:
  static SpriteEventListener* Get(Object* go);  // added when there is none

  bool ButtonClickEnabled = true;
  Event<Object*> onClick;  // with its object

  bool IsContainsRect() const { return m_IsContainsRect; }      // the pointer is over it
  TouchPointType RightOrLeft() const { return m_RightOrLeft; }  // None beside it
  TouchPointType UpOrDown() const { return m_UpOrDown; }        // as it last was
  void ResetRect() { m_rect = GetRect(); }                      // after the picture has moved or grown
  Box GetRect() const;

  void Start() override { ResetRect(); }
  void Update() override;

 private:
  Box m_rect;
  bool m_IsContainsRect = false;
  TouchPointType m_RightOrLeft = TouchPointType::None, m_UpOrDown = TouchPointType::None;
};

}  // namespace sprout
