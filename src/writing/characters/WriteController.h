#pragma once
// A game in which the pen follows the child's finger along each stroke of a character and reveals the stroke.
// If the child lifts the finger on the way, the game writes the rest; after a mere tap or a movement
// backwards, the stroke starts again.
#include <functional>

#include "engine/core/Bus.h"
#include "engine/core/Convert.h"
#include "engine/draw/InkSurface.h"
#include "writing/characters/StrokeFollower.h"
#include "writing/characters/StrokeGame.h"

namespace sprout {

enum class EnumStepType { Default, Horizontal };
DESCRIBE_ENUM(EnumStepType, Default, Horizontal);

// The object `ob` is the pen's tip. It needs a HitCircle and a name that ends with "TouchPoint".
class WriteController : public PathGame {
 public:
  std::vector<EnumStepType> stepTypes;  // tells for each stroke whether it is horizontal

  bool isFinish = false;  // whether the current stroke is complete
  // 1 while the child writes the character for the first time, 2 for the second time, and so on.
  int threeTimesCount = 1;
  // Called with true when the child begins to write, and with false when the child stops.
  std::function<void(bool)> writeEvent;
  // Writes the rest of a stroke if the child has covered more than 40 % of it; otherwise runs `call`.
  std::function<void(Action call)> autoFindEvent;

  bool IsTouched() const { return stroke == Stroke::IsWritten || stroke == Stroke::WritesItself; }
  // Number of nodes that the pen has passed on the current stroke.
  int Step() const { return follower.Passed(); }
  int Strokes() const override { return m_totalPath; }
  int CurrentStroke() const override { return isFinish ? 0 : m_currentPath; }
  void ResetGame();  // starts the character again from its first stroke
  void ResetTrail();
  void Pause();  // stops the game because the level has ended

  void Start() override;
  void Update() override;

 private:
  void InitGameStatus();
  Task Introduce();
  double SayHint(int index) const;  // plays a spoken instruction and returns its length in seconds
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
  Vec2 began;                         // where the finger touched the screen to write the current stroke
  InkSurface::Snapshot temp_texture;  // the canvas with all finished strokes
  // An invisible object that follows the pen's tip. The collectable pictures that it touches fly off; see
  // ItemReplace.h.
  Ref<Object> m_traceObj;
  Subscription levelOver;
  float ori_paint_size = 1;
  int m_totalPath = 0, m_currentPath = 1;
  int step = 0;  // number of strokes that were completed since the character was started
  bool skipLevel = false;
  // Whether the scene has collectable pictures along the strokes; see ItemReplace.h. A stroke is then
  // complete when its last picture has flown off.
  bool hasPieces = false;
};

}  // namespace sprout
