#pragma once
// Lets a child write a character, stroke by stroke: the pen starts at the touch point, follows the finger
// along the stroke and brings its picture to light. Whoever lets go on the way has the rest written for them;
// whoever only taps, brushes the start or writes backwards starts the stroke again.
#include <functional>

#include "engine/core/Bus.h"
#include "engine/core/Convert.h"
#include "engine/draw/InkSurface.h"
#include "writing/characters/StrokeFollower.h"
#include "writing/characters/StrokeGame.h"

namespace sprout {

enum class EnumStepType { Default, Horizontal };
DESCRIBE_ENUM(EnumStepType, Default, Horizontal);

// The tip `ob` carries the shape "…TouchPoint".
class WriteController : public PathGame {
 public:
  std::vector<EnumStepType> stepTypes;  // one for each stroke

  bool isFinish = false;                 // the present stroke is written
  int threeTimesCount = 1;               // how often the character is written, this time included
  std::function<void(bool)> writeEvent;  // the child begins or stops writing
  // Writes the rest of a stroke of which more than 40 % are covered; else it calls what it is given.
  std::function<void(Action call)> autoFindEvent;

  bool IsTouched() const { return stroke == Stroke::IsWritten || stroke == Stroke::WritesItself; }
  int Step() const { return follower.Passed(); }  // nodes of the present stroke
  int Strokes() const override { return m_totalPath; }
  int CurrentStroke() const override { return isFinish ? 0 : m_currentPath; }
  void ResetGame();  // the character once more
  void ResetTrail();
  void Pause();  // the level is over

  void Start() override;
  void Update() override;

 private:
  void InitGameStatus();
  Task Introduce();
  double SayHint(int index) const;  // gives its length
  void OnLineStep();
  void SetPath(const std::string& value, float speed);
  void NoteFinger();
  bool IsBetweenStrokes() const;
  void Touched();
  bool FindStart();
  void BeginStroke();
  void FollowFinger();
  void HeldUp();
  void TryAgain();
  bool CheckLastTwoPoint();
  void AutoFindingEvent();
  void AutoFinding();
  Task WriteRest(std::vector<Vec2> way, float seconds);
  void NextPath();  // written to its end; the next one comes when the finger is lifted
  void UpdateStatus();
  void FixedShader();
  void NextTexture();
  void LeadPen(Vec2 place);
  void EnableTip(bool on) const;

  enum class Stroke { Waits, IsWritten, Ended, WritesItself };
  Stroke stroke = Stroke::Waits;
  StrokeFollower follower;
  std::vector<Vec2> finger;           // where it was since the pen last followed it
  Vec2 began;                         // where it began the present stroke
  InkSurface::Snapshot temp_texture;  // the strokes that are finished
  Ref<Object> m_traceObj;             // follows the tip and touches what lies on the stroke
  Subscription levelOver;
  float ori_paint_size = 1;
  int m_totalPath = 0, m_currentPath = 1;
  int step = 0;  // strokes reported in this round
  bool skipLevel = false;
  bool hasPieces = false;  // then the last piece of a stroke reports it
};

}  // namespace sprout
