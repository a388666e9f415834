#pragma once
// Helps beside the large letter of pinyin tracing: a small model that writes itself again and again, and the
// numbers of the strokes.
#include "engine/core/ScenePart.h"
#include "engine/draw/Line.h"
#include "engine/scene/Template.h"
#include "ui/animation/TweenPath.h"

namespace sprout {

class DrawSmallLine : public Component {
 public:
  Ref<TweenPath> SPath;

  void StartDrawLine(TweenPath* path);
  void ClearLine() { object->Get<Line>()->SetCount(0); }

 private:
  Task Draw();
};

// The object's siblings are the card "SmallBack1", the letter on it "SmallWord", and their "Camera".
class SmallLineController : public ScenePart<SmallLineController> {
 public:
  std::vector<Ref<TweenPath>> m_Paths;
  std::vector<Ref<DrawSmallLine>> m_SmallLines;
  float m_TimesDeltaTime = 0;  // seconds before each stroke
  float smallWordOffsetX = 0, smallWordOffsetY = 0;
  Vec3 smallBack1Position;  // of the card of an older scene on pads; zero: the usual place
  bool m_IsNewVersion = false;

  void DrawOverEvent();
  void Awake() override;
  void Start() override;
  void Update() override;

 private:
  void dispatch();
  void setPathOffset(bool isPad);

  int m_MaxTimes = 0, m_CurrentTimes = 0, m_LastTimes = -1;
  float m_DeltaTime = 0;  // what is left of the rest after the whole letter
  bool m_IsClear = true;
};

// The whole small letter in black, under the strokes that write themselves.
class SmallLetterDraw : public Component {
 public:
  Asset<Template> m_DrawLetterLineTemplate;
  void Awake() override { DrawLetter(); }

 private:
  void DrawLetter();
  void GenLetterTemplate(int num, const std::vector<Vec2>& mNodes);
  std::vector<Line*> lineRenderers;  // while it wakes
};

// The sprites below it are the strokes' numbers; one more grows with each call.
class TipsIndex : public Component {
 public:
  void ShowIndex();
  void Awake() override;
  void Update() override;

 private:
  std::vector<Ref<Object>> m_TipsIndexs;
  size_t m_CurrentIndex = 0;
  Ref<Object> m_CurrentTips;  // while it grows
};

}  // namespace sprout
