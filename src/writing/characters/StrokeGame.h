#pragma once
// The base of the games in which a child writes, colours or drags along a character. It finds the parts of
// the scene and knows the current stroke.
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
  // Parts of the scene. A scene can set them; otherwise the first component of each type is used.
  Ref<InkPainter> painter;
  Ref<PainterProgressChecker> proChecker;
  Ref<FingerGesture> gesture;
  Ref<DBAccess> dBAccess;
  Ref<OtherSetting> setting;
  Ref<AudioCache> audioCache;
  Ref<TextureCache> textureCache;
  Ref<AreaCache> areaCache;

  bool canTouch = false;  // whether the game accepts touches
  bool isGuide = false;   // a guide speaks first, and then sets `canTouch` itself
  // sends the number of the written stroke, from 1, or 0 when the character is started again
  Event<int> strokeWritten;

  virtual int Strokes() const = 0;
  virtual int CurrentStroke() const = 0;  // the stroke's number, from 1; 0 if there is none to write

  // The first shape under the finger whose object's name ends with `name`, or doesn't end with it.
  static FlatShape* GetRaycastHit2D(const std::string& name);
  static FlatShape* GetRaycastHit2DExcept(const std::string& name);
  static Vec2 GetMousePos();

 protected:
  void FindParts();
  // On pads, shows more of the scene at the top and bottom, and enlarges the background to fill it. Returns
  // false on other devices.
  static bool FitPad(Vec3 backgroundScale);
  void EnableArea(int index, bool on) const;
  void LoadCheckData(int index) const;
  void Say(int clip) const;  // plays a voice of `audioCache`
};

// A game in which a pen is led along the paths "1", "2", …
class PathGame : public StrokeGame {
 public:
  Ref<Object> ob;      // the pen's tip
  Ref<Object> end_ob;  // marks the path's end
  Ref<Object> finger;  // the finger that demonstrates the path
  Ref<TweenPath> tweenPath;

  // Demonstrates the current path with `finger` again and again.
  void LaunchTween();
  void StopTween();

 protected:
  // takes the path of this name and puts the pen at its start
  std::vector<Vec2> TakePath(const std::string& value, float speed);
  void MoveTip(Vec2 place) const;

  Ref<Object> m_trail;
  float m_speed = 2;

 private:
  void SetEndObj() const;
  Task Demonstrate();
  TaskHandle demonstration;
};

TweenPath* FindPath(const std::string& value);  // the first TweenPath with exactly this name

}  // namespace sprout
