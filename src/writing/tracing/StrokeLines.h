#pragma once
// The three lines of a stroke, each on an object with a Line: the hint, what stays, and what the finger
// draws.
#include "engine/core/Frame.h"
#include "engine/draw/Line.h"
#include "engine/sound/Clip.h"
#include "ui/animation/TweenPath.h"

namespace sprout {

// Runs along the stroke once, from a dot and behind an arrow, then hands the stroke to the controller.
class DrawTipsLine : public Component {
 public:
  Ref<TweenPath> TipsPath;
  Vec3 m_DotSize{1, 1, 1};

  void StartDrawLine(TweenPath* tipsPath);

 private:
  Task Draw(std::vector<Vec2> drawPath);
  Object* CreateMarker(const char* path, Vec2 place) const;
};

// The first piece of a stroke that waits to be written, and all of it afterwards.
class DrawReadyLine : public Component {
 public:
  Ref<TweenPath> m_Path;

  void DrawStart();
  void DrawEnd();
  void Redraw();
  void ShowMark(const char* child, bool shown = true);  // "StartLine" or "EndLine", where there is one
  void Awake() override;

 private:
  void Append(int count);
  int m_CurrentIndex = 0;
};

// Follows the finger from node to node, strictly in order, and runs back when it is lifted too early.
class DrawTouchLine : public Component {
 public:
  Ref<TweenPath> m_TweenPath;
  Vec2 m_RectSize{1, 1};  // how far a finger reaches
  bool IsNewVersion = false;
  // When the line has so many points, so many more nodes come at once.
  int m_StartSkipPoint = 0, m_SkipSize = 0;

  void Init(bool isTouchEnabled = true);
  // Draws what the finger reaches. Without `isDrawLine` it only tells whether it is at the line's end.
  bool GetTouchContainsPoint(Vec2 touchPoint, bool isDrawLine = true);
  void DrawLine();
  int DrawStart(float time);  // draws itself, a node every `time` seconds; gives their number
  void Redraw(bool isFirst);
  int Count() const { return m_Count; }

  void Start() override;
  void Update() override;

 private:
  int NodeCount() const { return int(m_TweenPath->nodes.size()); }
  void FollowFinger();
  void Draw();
  Task ClearDrawLine();
  void EndClearing();
  void PlayTones();

  bool m_IsTouchEnabled = false, IsTouchPlayer = false;
  int m_Count = 0;
  std::optional<Vec2> finger;  // where it was in the frame before
  Timer drawing;
  TaskHandle clearing;
  int m_WrongTime = 0;
  double currentTime = 0;  // of the failed attempt that waits for a second one
  Asset<Clip> wrongToneClip, UrgeOnToneClip;
};

}  // namespace sprout
