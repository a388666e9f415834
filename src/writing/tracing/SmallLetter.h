#pragma once
// Two helpers beside the large letter of pinyin tracing: a small model letter, which is written again and
// again, and the numbers of the strokes.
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

// Writes the small model letter again and again. Its object needs three siblings: the card "SmallBack1", the
// letter "SmallWord" on that card, and the "Camera" that shows both.
class SmallLineController : public ScenePart<SmallLineController> {
 public:
  std::vector<Ref<TweenPath>> m_Paths;
  std::vector<Ref<DrawSmallLine>> m_SmallLines;
  float m_TimesDeltaTime = 0;  // pause before each stroke, in seconds
  float smallWordOffsetX = 0, smallWordOffsetY = 0;
  // Position of the card with the small letter on tablets, in older scenes. If zero, the card stays in its
  // usual place.
  Vec3 smallBack1Position;
  bool m_IsNewVersion = false;

  void DrawOverEvent();
  void Awake() override;
  void Start() override;
  void Update() override;

 private:
  void dispatch();
  void setPathOffset(bool isPad);

  int m_MaxTimes = 0, m_CurrentTimes = 0, m_LastTimes = -1;
  float m_DeltaTime = 0;  // what is left of the pause after the last stroke, in seconds
  bool m_IsClear = true;
};

// Draws the whole small model letter in black. The strokes of the demonstration are drawn over it.
class SmallLetterDraw : public Component {
 public:
  Asset<Template> m_DrawLetterLineTemplate;
  void Awake() override { DrawLetter(); }

 private:
  void DrawLetter();
  void GenLetterTemplate(int num, const std::vector<Vec2>& mNodes);
  std::vector<Line*> lineRenderers;  // the lines with which the strokes of the model letter are demonstrated
};

// Reveals the numbers of the strokes one by one, one with each call of ShowIndex. The numbers are the sprites
// below this component's object.
class TipsIndex : public Component {
 public:
  void ShowIndex();
  void Awake() override;
  void Update() override;

 private:
  std::vector<Ref<Object>> m_TipsIndexs;
  size_t m_CurrentIndex = 0;
  Ref<Object> m_CurrentTips;  // the number that is growing to its full size
};

}  // namespace sprout
