#pragma once
// Shared by writing, colouring and dragging a character: the parts of their scenes, and how far the child
// is.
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
  // Set in the scene, or the first of their kind in it.
  Ref<InkPainter> painter;
  Ref<PainterProgressChecker> proChecker;
  Ref<FingerGesture> gesture;
  Ref<DBAccess> dBAccess;
  Ref<OtherSetting> setting;
  Ref<AudioCache> audioCache;
  Ref<TextureCache> textureCache;
  Ref<AreaCache> areaCache;

  bool canTouch = false;     // touches are accepted
  bool isGuide = false;      // a guide speaks first and allows them itself
  Event<int> strokeWritten;  // its number, from 1; 0 when the character begins again

  virtual int Strokes() const = 0;
  virtual int CurrentStroke() const = 0;  // from 1; 0 while none is to be done

  // At the finger: the first shape whose object's name ends like this, or does not.
  static FlatShape* GetRaycastHit2D(const std::string& name);
  static FlatShape* GetRaycastHit2DExcept(const std::string& name);
  static Vec2 GetMousePos();

 protected:
  void FindParts();
  // Pads see more of the scene's upper and lower parts, so the background has to reach further.
  static bool FitPad(Vec3 backgroundScale);
  void EnableArea(int index, bool on) const;
  void LoadCheckData(int index) const;
  void Say(int clip) const;  // of the audio cache
};

// A game in which a pen is led along the paths "1", "2", …
class PathGame : public StrokeGame {
 public:
  Ref<Object> ob;      // the pen's tip
  Ref<Object> end_ob;  // marks the path's end
  Ref<Object> finger;  // of the demonstration
  Ref<TweenPath> tweenPath;

  // Shows the present path with `finger`, over and over.
  void LaunchTween();
  void StopTween();

 protected:
  std::vector<Vec2> TakePath(const std::string& value, float speed);  // the pen goes to its start
  void MoveTip(Vec2 place) const;

  Ref<Object> m_trail;
  float m_speed = 2;

 private:
  void SetEndObj() const;
  Task Demonstrate();
  TaskHandle demonstration;
};

TweenPath* FindPath(const std::string& value);  // the first of exactly this name

}  // namespace sprout
