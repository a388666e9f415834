#pragma once
// Controls a letter-tracing scene: starts stroke after stroke, celebrates each one and ends the letter.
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
  // the controller's position, from which sounds are played; (0, 0, 0) without a controller
  static Vec3 SoundPoint();

  // Each list has one entry per stroke, in writing order. Scenes of the new version use m_PlayerVectors
  // instead of m_TipsLines.
  std::vector<Ref<TweenPath>> m_Paths;
  std::vector<Ref<sprout::DrawReadyLine>> m_ReadyLine;
  std::vector<Ref<DrawTipsLine>> m_TipsLines;
  std::vector<Ref<DrawTouchLine>> m_TouchLines;
  std::vector<Vec3> m_PlayerVectors;
  Ref<TipsIndex> m_TipsIndex;  // null if the scene shows no numbers
  Ref<PlayerController> m_Player;
  Ref<PickupThingsController> m_PickupThingsController;  // null if the scene has no pickups
  int m_ParticleIndex = 0;  // number of the particle trail behind the finger, 0 to 5

  bool IsTouchEnabled = false;  // the child holds the marker, and the stroke is not finished
  int CurrentWriteTimes = 0;    // number of collected pickups; m_CurrentWriteTimes counts the strokes

  virtual const TracingProfile& Profile() const { return TracingProfile::Pinyin; }
  bool IsGameOver() const { return m_IsGameOver; }
  int CurrentStroke() const { return m_CurrentWriteTimes; }
  DrawTouchLine* GetCurTouchLine() const;

  // If `isStart`, begins the current stroke after its hint; otherwise finishes it.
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
  int m_LastWriteTimes = 0;     // number of the stroke that was celebrated last
  int m_OverParticalTimes = 0;  // number of celebrations since the letter was begun
  int m_FinishTime = 0;         // how many times the letter was written
  bool m_IsGameOver = false, m_IsChangingScene = false, m_IsNewVersion = false;
  bool isCameOverAnimationPlaying = false;
};

}  // namespace sprout
