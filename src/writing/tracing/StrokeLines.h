#pragma once
// The three lines of a traced stroke, each on an object with a Line: the hint, the finished part, and what
// the finger draws.
#include "engine/core/Frame.h"
#include "engine/draw/Line.h"
#include "engine/sound/Clip.h"
#include "ui/animation/TweenPath.h"

namespace sprout {

// The hint: a line that runs along the stroke once, from a dot and with an arrow at its tip. Then the
// controller starts the stroke.
class DrawTipsLine : public Component {
 public:
  Ref<TweenPath> TipsPath;
  Vec3 m_DotSize{1, 1, 1};

  void StartDrawLine(TweenPath* tipsPath);

 private:
  Task Draw(std::vector<Vec2> drawPath);
  Object* CreateMarker(const char* path, Vec2 place) const;
};

// Shows the first part of a stroke before the child traces it, and the whole stroke afterwards.
class DrawReadyLine : public Component {
 public:
  Ref<TweenPath> m_Path;

  void DrawStart();
  void DrawEnd();
  void Redraw();
  // shows the child object "StartLine" or "EndLine", if it exists
  void ShowMark(const char* child, bool shown = true);
  void Awake() override;

 private:
  void Append(int count);
  int m_CurrentIndex = 0;
};

// The line that the finger draws. It follows the finger from node to node, strictly in order, and shrinks
// back if the finger is lifted too early.
class DrawTouchLine : public Component {
 public:
  Ref<TweenPath> m_TweenPath;
  Vec2 m_RectSize{1, 1};  // size of the area around the finger in which nodes are reached
  bool IsNewVersion = false;
  // When the line has m_StartSkipPoint points, the next m_SkipSize nodes are added at once.
  int m_StartSkipPoint = 0, m_SkipSize = 0;

  void Init(bool isTouchEnabled = true);
  // Extends the line to the nodes that the finger reaches. Without `isDrawLine`, only tells whether the
  // finger is at the line's end.
  bool GetTouchContainsPoint(Vec2 touchPoint, bool isDrawLine = true);
  void DrawLine();
  // draws the line by itself, one node every `time` seconds; returns the number of nodes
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
  std::optional<Vec2> finger;  // the finger's position in the frame before
  Timer drawing;
  TaskHandle clearing;
  int m_WrongTime = 0;
  double currentTime = 0;  // time of the last failed attempt; a second one soon after gets an encouragement
  Asset<Clip> wrongToneClip, UrgeOnToneClip;
};

}  // namespace sprout
