#pragma once
// The marker that a child drags along a stroke. It drops onto the stroke's start, faces the way it moves, and
// runs back when it is let go. Its object has an Armature, a DeepBox and the tag "Player".
#include "engine/physics/HitShapes.h"
#include "engine/skeleton/Armature.h"

namespace sprout {

class WriteControlBehaviour;

enum class Direction { Up, Down, Left, Right };
// None for a move that is as good as diagonal.
std::optional<Direction> DirectionOf(Vec2 move);

class PlayerController : public Component {
 public:
  bool m_IsDirection = false;  // it turns, by four animations; else it plays the normal one
  std::string m_UpAnimationName, m_DownAnimationName, m_LeftAnimationName, m_RightAnimationName;
  std::string m_NormalAnimationName;
  bool m_IsNewVersion = false;
  Vec3 m_DestionBoxSize;  // of its box while it is held; zero keeps the size
  Vec3 origin_scale{1, 1, 1}, offest;

  void Show(Vec3 startPos);
  void Hide();
  void WriteAgain();
  void DoWhenDrawOver();
  void SetDirection(Vec3 touchPos);
  bool IsReady() const { return m_IsStartGame && !m_IsStartAction && IsRunning(); }  // it can be grabbed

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
  bool m_IsShowPlayer = false;       // it is dropping in
  bool m_IsStartGame = false;        // it has landed
  bool m_IsChangeDirection = false;  // it follows the finger
  bool m_IsTouchUpEnabled = false;   // a release is still to come
  bool m_IsStartAction = false;      // it is on its way back
};

}  // namespace sprout
