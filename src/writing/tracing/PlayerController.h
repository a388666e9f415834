#pragma once
// The animal (or other figure) that the child drags along a stroke. It drops onto the start of the stroke,
// faces the direction in which it moves, and runs back when the child lets go of it. Its object needs an
// Armature, a DeepBox and the tag "Player".
#include "engine/physics/HitShapes.h"
#include "engine/skeleton/Armature.h"

namespace sprout {

class WriteControlBehaviour;

enum class Direction { Up, Down, Left, Right };
// The main direction of a movement; empty if the movement is nearly diagonal.
std::optional<Direction> DirectionOf(Vec2 move);

class PlayerController : public Component {
 public:
  // Whether the dragged animal has an animation for each direction; otherwise it only has the normal one.
  bool m_IsDirection = false;
  std::string m_UpAnimationName, m_DownAnimationName, m_LeftAnimationName, m_RightAnimationName;
  std::string m_NormalAnimationName;
  bool m_IsNewVersion = false;
  // Size of the dragged animal's touch area while the child holds it; if zero, the size doesn't change.
  Vec3 m_DestionBoxSize;
  Vec3 origin_scale{1, 1, 1}, offest;

  void Show(Vec3 startPos);
  void Hide();
  void WriteAgain();
  void DoWhenDrawOver();
  void SetDirection(Vec3 touchPos);
  // Whether the child can grab the animal now.
  bool IsReady() const { return m_IsStartGame && !m_IsStartAction && IsRunning(); }

  void Awake() override;
  void Start() override;
  void Update() override;
  void LateUpdate() override;

 private:
  void PlayerInto();
  void PlayerMoveBack();
  void PlayerDirection();
  void Grab();
  void Follow(Vec2 finger);
  void stopTouch();
  void Loop(const std::string& animation);
  void ShowCamera(bool shown);
  Vec3 ShownScale() const;
  Vec2 Target() const { return m_StartPos + offest; }

  Ref<Armature> m_DBAnimation;
  Ref<DeepBox> m_BoxCollider;
  Ref<WriteControlBehaviour> writeControlBehaviour;
  Vec3 m_FirstPos, m_StartPos, m_LocalScale, m_PlayerBoxSize;
  Vec2 m_GoPos, m_BackDirection;
  Direction m_Direction = Direction::Down;
  bool m_IsShowPlayer = false;       // whether the animal is dropping onto the start of the stroke
  bool m_IsStartGame = false;        // whether the animal has landed on the start of the stroke
  bool m_IsChangeDirection = false;  // whether the animal follows the finger
  // Whether the child holds the animal; becomes false once the lifted finger has been handled.
  bool m_IsTouchUpEnabled = false;
  bool m_IsStartAction = false;  // whether the animal is running back to the start of the stroke
};

}  // namespace sprout
