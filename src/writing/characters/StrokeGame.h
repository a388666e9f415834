#pragma once
// The base of the games in which a child writes or colours a character or drags something along its strokes.
// It finds the parts of the scene and knows the current stroke.
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

class AreaCache;
class AudioCache;
class DBAccess;
class FingerGesture;
class FlatShape;
class InkPainter;
class OtherSetting;
class PainterProgressChecker;
class TextureCache;
class TweenPath;

class StrokeGame : public Component {
 public:
  // Components of the scene that the game uses. If a scene file leaves one empty, the first component of its
  // type is used.
  Ref<InkPainter> painter;
  Ref<PainterProgressChecker> proChecker;
  Ref<FingerGesture> gesture;
  Ref<DBAccess> dBAccess;
  Ref<OtherSetting> setting;
  Ref<AudioCache> audioCache;
  Ref<TextureCache> textureCache;
  Ref<AreaCache> areaCache;

  bool canTouch = false;  // whether the child can play now
  bool isGuide = false;   // whether the scene first explains the game and then sets `canTouch`
  // Raised with the number of the stroke that was completed, from 1, or with 0 when the character starts
  // again.
  Event<int> strokeWritten;

  virtual int Strokes() const = 0;
  // Number of the stroke that the child writes now, from 1; 0 if there is none.
  virtual int CurrentStroke() const = 0;

  // GetRaycastHit2D returns the first shape under the finger whose object's name ends with `name`;
  // GetRaycastHit2DExcept returns the first whose object's name doesn't.
  static FlatShape* GetRaycastHit2D(const std::string& name);
  static FlatShape* GetRaycastHit2DExcept(const std::string& name);
  static Vec2 GetMousePos();

 protected:
  void FindParts();
  // On tablets with a 4:3 screen, shows more of the scene at the top and bottom, and enlarges the background
  // to fill it. Returns false on other devices.
  static bool FitPad(Vec3 backgroundScale);
  void EnableArea(int index, bool on) const;
  void LoadCheckData(int index) const;
  void Say(int clip) const;  // plays the voice that has the index `clip` in `audioCache`
};

// The base of games in which the child leads a pen along the paths named "1", "2" and so on, one for each
// stroke.
class PathGame : public StrokeGame {
 public:
  Ref<Object> ob;      // the pen's tip
  Ref<Object> end_ob;  // marks the end of the path
  Ref<Object> finger;  // the finger that demonstrates the path
  Ref<TweenPath> tweenPath;

  // Makes `finger` demonstrate the current path again and again.
  void LaunchTween();
  void StopTween();

 protected:
  // Makes the path with the name `value` the current one, puts the pen at its start and returns its points.
  std::vector<Vec2> TakePath(const std::string& value, float speed);
  void MoveTip(Vec2 place) const;

  Ref<Object> m_trail;
  float m_speed = 2;

 private:
  void SetEndObj() const;
  Task Demonstrate();
  TaskHandle demonstration;
};

TweenPath* FindPath(const std::string& value);  // finds the first TweenPath with exactly this name

}  // namespace sprout
