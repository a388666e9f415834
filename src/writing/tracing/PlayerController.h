#pragma once
// The marker that the child drags along a stroke. It drops onto the stroke's start, faces the direction in
// which it moves, and runs back when it is let go. Its object needs an Armature, a DeepBox and the tag
// "Player".
#include "engine/physics/HitShapes.h"
#include "engine/skeleton/Armature.h"

namespace sprout {

class WriteControlBehaviour;

enum class Direction { Up, Down, Left, Right };
// Empty if the move is nearly diagonal.
std::optional<Direction> DirectionOf(Vec2 move);

class PlayerController : public Component {
 public:
  bool m_IsDirection = false;  // true: an animation for each direction; false: only the normal one
  std::string m_UpAnimationName, m_DownAnimationName, m_LeftAnimationName, m_RightAnimationName;
  std::string m_NormalAnimationName;
  bool m_IsNewVersion = false;
  Vec3 m_DestionBoxSize;  // size of the marker's touch box while it is held; zero doesn't change it
  Vec3 origin_scale{1, 1, 1}, offest;

  void Show(Vec3 startPos);
  void Hide();
  void WriteAgain();
  void DoWhenDrawOver();
  void SetDirection(Vec3 touchPos);
  // the child can grab the marker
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
  bool m_IsShowPlayer = false;       // the marker is dropping in
  bool m_IsStartGame = false;        // the marker has landed
  bool m_IsChangeDirection = false;  // the marker follows the finger
  bool m_IsTouchUpEnabled = false;   // the marker is held, and its release was not handled yet
  bool m_IsStartAction = false;      // the marker is running back to the start
};

}  // namespace sprout
