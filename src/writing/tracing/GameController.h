#pragma once
// Controls a letter-tracing scene: begins one stroke after the other, celebrates each finished stroke, and
// ends the letter.
#include "engine/core/ScenePart.h"
#include "engine/draw/Particles.h"
#include "engine/skeleton/Armature.h"
#include "writing/tracing/TracingProfile.h"

namespace sprout {

class AudioController;
class DrawReadyLine;
class DrawTipsLine;
class DrawTouchLine;
class PickupThingsController;
class PlayerController;
class TipsIndex;
class TweenPath;
class WriteControlBehaviour;

class GameController : public ScenePart<GameController> {
 public:
  // The position from which the game's sounds are played; (0, 0, 0) if the scene has no GameController.
  static Vec3 SoundPoint();

  // Each of the following lists has one entry for every stroke, in writing order. Scenes of the newer kind
  // (see TracingProfile.h) use m_PlayerVectors instead of m_TipsLines.
  std::vector<Ref<TweenPath>> m_Paths;
  std::vector<Ref<sprout::DrawReadyLine>> m_ReadyLine;
  std::vector<Ref<DrawTipsLine>> m_TipsLines;
  std::vector<Ref<DrawTouchLine>> m_TouchLines;
  std::vector<Vec3> m_PlayerVectors;
  Ref<TipsIndex> m_TipsIndex;  // shows the numbers of the strokes; null if the scene has none
  Ref<PlayerController> m_Player;
  // Shows the objects that the child collects; null if the scene has none.
  Ref<PickupThingsController> m_PickupThingsController;
  int m_ParticleIndex = 0;  // which of the particle trails follows the finger, from 0 to 5

  // Whether the child holds the animal that it drags along the strokes, and can go on tracing the current
  // stroke.
  bool IsTouchEnabled = false;
  int CurrentWriteTimes = 0;  // Number of collected pickups. The strokes are counted by m_CurrentWriteTimes.

  virtual const TracingProfile& Profile() const { return TracingProfile::Pinyin; }
  bool IsGameOver() const { return m_IsGameOver; }
  int CurrentStroke() const { return m_CurrentWriteTimes; }
  DrawTouchLine* GetCurTouchLine() const;

  // With `isStart`, lets the child trace the current stroke, after its demonstration. Otherwise, finishes the
  // stroke.
  void DrawReadyLine(bool isStart, Vec3 playerStartPos);
  void PickupThingsShowOverEvent();
  void PickupThingsShowOverEventNew();
  void PlayAgain();

  void Awake() override;
  void Start() override;
  void LateUpdate() override;

 private:
  bool HasAllStrokes() const;
  void FitCameras();
  Task ShowTips(bool isUpdate);
  void DrawOverEvent();
  void ResetComponent();
  void OnRelease(Vec2 finger);
  void Celebrate(Vec2 finger);
  Task GameOver();
  void EndPass();
  void ChangeScene();

  Ref<Armature> m_LiHuaAnimation;
  Ref<AudioController> m_AudioController;
  Ref<WriteControlBehaviour> m_WriteControlBehaviour;
  Ref<Particles> m_TouchingParticle, m_WriteOverParticle;
  Vec3 m_PlayerStartPos;
  int m_MaxWriteTimes = 0, m_CurrentWriteTimes = 0;
  int m_LastWriteTimes = 0;     // number of finished strokes at the time of the last celebration
  int m_OverParticalTimes = 0;  // number of celebrations since the child began the letter
  int m_FinishTime = 0;         // how many times the child has written the whole letter
  bool m_IsGameOver = false, m_IsChangingScene = false, m_IsNewVersion = false;
  bool isCameOverAnimationPlaying = false;
};

}  // namespace sprout
