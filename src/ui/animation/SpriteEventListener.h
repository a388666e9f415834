#pragma once
// A clickable picture in the world that reports which half was pressed, for example to go to the next
// question or back.
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

enum class TouchPointType { Left, Right, Up, Down, None };
DESCRIBE_ENUM(TouchPointType, Left, Right, Up, Down, None);

class SpriteEventListener : public Component {
 public:
  static SpriteEventListener* Get(Object* go);  // returns the object's listener; adds one if it is missing

  bool ButtonClickEnabled = true;
  Event<Object*> onClick;  // raised with the picture's object

  bool IsContainsRect() const { return m_IsContainsRect; }      // true while the pointer is over the picture
  TouchPointType RightOrLeft() const { return m_RightOrLeft; }  // None if the pointer is not over the picture
  // The half that was touched last, even after the pointer has left the picture.
  TouchPointType UpOrDown() const { return m_UpOrDown; }
  void ResetRect() { m_rect = GetRect(); }  // call it after the picture has moved or changed its size
  Box GetRect() const;

  void Start() override { ResetRect(); }
  void Update() override;

 private:
  Box m_rect;
  bool m_IsContainsRect = false;
  TouchPointType m_RightOrLeft = TouchPointType::None, m_UpOrDown = TouchPointType::None;
};

}  // namespace sprout
