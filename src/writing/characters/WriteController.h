#pragma once
// Lets a child write a character, stroke by stroke: the pen starts at the touch point, follows the finger
// along the stroke and brings its picture to light. Whoever lets go on the way has the rest written for them;
// whoever only taps starts the stroke again.
#include <functional>
#include <vector>

#include "engine/core/Bus.h"
#include "engine/core/Convert.h"
#include "engine/core/Object.h"
#include "engine/draw/InkSurface.h"
#include "writing/characters/StrokeFollower.h"

namespace sprout {

class AreaCache;
class AudioCache;
class AudioSource;
class DBAccess;
class FingerGesture;
class InkPainter;
class OtherSetting;
class PainterProgressChecker;
class TextureCache;

enum class EnumStepType { Default, Horizontal };
DESCRIBE_ENUM(EnumStepType, Default, Horizontal);

class WriteController : public Component {
 public:
  // Set in the scene, or the first of their kind in it.
  Ref<Object> ob;      // the pen's tip, which carries the shape "…TouchPoint"
  Ref<Object> end_ob;  // marks the stroke's end
  Ref<InkPainter> painter;
  Ref<PainterProgressChecker> proChecker;
  Ref<FingerGesture> gesture;
  Ref<DBAccess> dBAccess;
  Ref<OtherSetting> setting;
  Ref<AudioCache> audioCache;
  Ref<TextureCache> textureCache;
  Ref<AreaCache> areaCache;
  std::vector<EnumStepType> stepTypes;  // one for each stroke

  bool canTouch = false;                 // touches are accepted
  bool isFinish = false;                 // the present stroke is written
  int threeTimesCount = 1;               // how often the character is written, this time included
  std::function<void(bool)> writeEvent;  // the child begins or stops writing
  Event<int> strokeWritten;              // its number, from 1; 0 when the character begins again

  bool IsTouched() const { return stroke == Stroke::IsWritten; }
  int Strokes() const { return m_totalPath; }
  int CurrentStroke() const { return m_currentPath; }  // from 1
  void ResetGame();                                    // the character once more
  void ResetTrail();
  void Pause() { skipLevel = true; }  // the level is over

  void Start() override;
  void Update() override;

 private:
  void FitScreen() const;
  void SetPath(int stroke);
  bool TouchesStart() const;
  void BeginStroke();
  void FollowFinger();
  void LetGo();
  void TryAgain();
  void EndStroke();  // written to its end; the next one comes when the finger is lifted
  void HandOver();
  void PrepareNext();
  Task Introduce();
  Task WriteRest();
  void Ink(Vec2 at);
  void ShowPen(bool shown);
  AudioSource* Voice() const;

  enum class Stroke { Waits, IsWritten, Ended, WritesItself };
  Stroke stroke = Stroke::Waits;
  StrokeFollower follower;
  Vec2 fingerAt;
  InkSurface::Snapshot written;  // the strokes that are finished
  Ref<Object> trail;
  Subscription levelOver;
  float penScale = 1;
  int m_totalPath = 0, m_currentPath = 1;
  int step = 0;  // strokes written in this round
  bool skipLevel = false;
};

}  // namespace sprout
