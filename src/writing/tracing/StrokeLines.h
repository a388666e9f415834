#pragma once
// The three lines that are drawn along a stroke in letter tracing: the demonstration, the finished part, and
// the line that the child draws.
#include "engine/core/Frame.h"
#include "engine/draw/Line.h"
#include "engine/sound/Clip.h"
#include "ui/animation/TweenPath.h"

namespace sprout {

// Demonstrates a stroke: a line with a dot at its start and an arrow at its tip runs along the stroke once.
// Then the child can begin.
class DrawTipsLine : public Component {
 public:
  Ref<TweenPath> TipsPath;
  Vec3 m_DotSize{1, 1, 1};

  void StartDrawLine(TweenPath* tipsPath);

 private:
  Task Draw(std::vector<Vec2> drawPath);
  Object* CreateMarker(const char* path, Vec2 place) const;
};

// Shows the beginning of a stroke before the child traces it, and the whole stroke afterwards.
class DrawReadyLine : public Component {
 public:
  Ref<TweenPath> m_Path;

  void DrawStart();
  void DrawEnd();
  void Redraw();
  // Shows or hides the child object "StartLine" or "EndLine", if there is one.
  void ShowMark(const char* child, bool shown = true);
  void Awake() override;

 private:
  void Append(int count);
  int m_CurrentIndex = 0;
};

// The line that the child draws. It follows the finger through the nodes of the stroke, strictly in order,
// and shrinks back if the finger is lifted too early.
class DrawTouchLine : public Component {
 public:
  Ref<TweenPath> m_TweenPath;
  Vec2 m_RectSize{1, 1};  // size of the area around the finger; the line grows to the nodes inside it
  bool IsNewVersion = false;
  // When the line has m_StartSkipPoint nodes, it grows by the next m_SkipSize nodes at once, so that the
  // child needn't trace them.
  int m_StartSkipPoint = 0, m_SkipSize = 0;

  void Init(bool isTouchEnabled = true);
  // Extends the line to the nodes that the finger reaches. If `isDrawLine` is false, the line stays as it is,
  // and the result says whether the finger is at the line's end.
  bool GetTouchContainsPoint(Vec2 touchPoint, bool isDrawLine = true);
  void DrawLine();
  // Draws the whole line without the child, one node every `time` seconds. Returns the number of nodes.
  int DrawStart(float time);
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
  std::optional<Vec2> finger;  // where the finger was in the previous frame
  Timer drawing;
  TaskHandle clearing;
  int m_WrongTime = 0;
  // When the child's last attempt failed. A second failure soon after it plays an encouragement.
  double currentTime = 0;
  Asset<Clip> wrongToneClip, UrgeOnToneClip;
};

}  // namespace sprout
