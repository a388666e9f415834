#pragma once
// Leads a tracing scene from stroke to stroke, celebrates each, and ends the letter.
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
  static Vec3 SoundPoint();  // where the controller stands; the origin without one

  // One of each for every stroke, in writing order. New-version scenes have start points instead of tip
  // lines.
  std::vector<Ref<TweenPath>> m_Paths;
  std::vector<Ref<sprout::DrawReadyLine>> m_ReadyLine;
  std::vector<Ref<DrawTipsLine>> m_TipsLines;
  std::vector<Ref<DrawTouchLine>> m_TouchLines;
  std::vector<Vec3> m_PlayerVectors;
  Ref<TipsIndex> m_TipsIndex;  // optional
  Ref<PlayerController> m_Player;
  Ref<PickupThingsController> m_PickupThingsController;  // optional
  int m_ParticleIndex = 0;                               // 0 to 5: the trail behind the finger

  bool IsTouchEnabled = false;  // the marker is held and the stroke is not finished
  int CurrentWriteTimes = 0;    // pickups that are gone; the stroke is counted apart from them

  virtual const TracingProfile& Profile() const { return TracingProfile::Pinyin; }
  bool IsGameOver() const { return m_IsGameOver; }
  int CurrentStroke() const { return m_CurrentWriteTimes; }
  DrawTouchLine* GetCurTouchLine() const;

  // Begins the present stroke when its hint has run, or finishes it.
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
  int m_LastWriteTimes = 0;     // the stroke at the last celebration
  int m_OverParticalTimes = 0;  // celebrations so far
  int m_FinishTime = 0;         // passes over the letter
  bool m_IsGameOver = false, m_IsChangingScene = false, m_IsNewVersion = false;
  bool isCameOverAnimationPlaying = false;
};

}  // namespace sprout
