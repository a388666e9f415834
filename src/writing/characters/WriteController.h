#pragma once
// Lets a child write a character, stroke by stroke: the pen starts at the touch point, follows the finger
// along the stroke and reveals the stroke's picture. If the finger is lifted on the way, the game writes the
// rest of the stroke. A tap, a dab at the start or a movement backwards starts the stroke again.
#include <functional>

#include "engine/core/Bus.h"
#include "engine/core/Convert.h"
#include "engine/draw/InkSurface.h"
#include "writing/characters/StrokeFollower.h"
#include "writing/characters/StrokeGame.h"

namespace sprout {

enum class EnumStepType { Default, Horizontal };
DESCRIBE_ENUM(EnumStepType, Default, Horizontal);

// The pen's tip `ob` needs a HitCircle and a name that ends with "TouchPoint".
class WriteController : public PathGame {
 public:
  std::vector<EnumStepType> stepTypes;  // the direction of each stroke: horizontal or not

  bool isFinish = false;    // the current stroke is complete
  int threeTimesCount = 1;  // the current round, from 1; in each round the character is written once
  // called with true when the child begins to write, with false when it stops
  std::function<void(bool)> writeEvent;
  // Writes the rest of a stroke if more than 40 % of it are covered; otherwise runs `call`.
  std::function<void(Action call)> autoFindEvent;

  bool IsTouched() const { return stroke == Stroke::IsWritten || stroke == Stroke::WritesItself; }
  int Step() const { return follower.Passed(); }  // number of nodes that were passed on the current stroke
  int Strokes() const override { return m_totalPath; }
  int CurrentStroke() const override { return isFinish ? 0 : m_currentPath; }
  void ResetGame();  // starts the character again
  void ResetTrail();
  void Pause();  // stops the game at the end of the level

  void Start() override;
  void Update() override;

 private:
  void InitGameStatus();
  Task Introduce();
  double SayHint(int index) const;  // plays an instruction and returns its length in seconds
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
  void NextPath();  // ends the current stroke; the next one begins when the finger is lifted
  void UpdateStatus();
  void FixedShader();
  void NextTexture();
  void LeadPen(Vec2 place);
  void EnableTip(bool on) const;

  enum class Stroke { Waits, IsWritten, Ended, WritesItself };
  Stroke stroke = Stroke::Waits;
  StrokeFollower follower;
  std::vector<Vec2> finger;           // the finger's positions since the pen last moved
  Vec2 began;                         // where the finger came down for the current stroke
  InkSurface::Snapshot temp_texture;  // the canvas with all finished strokes
  Ref<Object> m_traceObj;             // follows the pen's tip and triggers the pieces that lie on the stroke
  Subscription levelOver;
  float ori_paint_size = 1;
  int m_totalPath = 0, m_currentPath = 1;
  int step = 0;  // number of strokes that were reported in this round
  bool skipLevel = false;
  bool hasPieces = false;  // the scene has flying pieces; then a stroke is reported by its last piece
};

}  // namespace sprout
