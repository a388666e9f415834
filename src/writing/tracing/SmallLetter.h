#pragma once
// Two helpers beside the large letter of pinyin tracing: a small model letter that is written again and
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

// Its object's siblings are the card "SmallBack1", the letter "SmallWord" on the card, and the "Camera" that
// shows them.
class SmallLineController : public ScenePart<SmallLineController> {
 public:
  std::vector<Ref<TweenPath>> m_Paths;
  std::vector<Ref<DrawSmallLine>> m_SmallLines;
  float m_TimesDeltaTime = 0;  // pause before each stroke in seconds
  float smallWordOffsetX = 0, smallWordOffsetY = 0;
  Vec3 smallBack1Position;  // position of the card on pads, in older scenes; zero: the usual position
  bool m_IsNewVersion = false;

  void DrawOverEvent();
  void Awake() override;
  void Start() override;
  void Update() override;

 private:
  void dispatch();
  void setPathOffset(bool isPad);

  int m_MaxTimes = 0, m_CurrentTimes = 0, m_LastTimes = -1;
  float m_DeltaTime = 0;  // seconds left of the pause after the whole letter
  bool m_IsClear = true;
};

// Draws the whole small letter in black, below the strokes of the demonstration.
class SmallLetterDraw : public Component {
 public:
  Asset<Template> m_DrawLetterLineTemplate;
  void Awake() override { DrawLetter(); }

 private:
  void DrawLetter();
  void GenLetterTemplate(int num, const std::vector<Vec2>& mNodes);
  std::vector<Line*> lineRenderers;  // the small letter's lines, used only by DrawLetter
};

// Shows the numbers of the strokes, which are the sprites below its object. Each call of ShowIndex reveals
// one more.
class TipsIndex : public Component {
 public:
  void ShowIndex();
  void Awake() override;
  void Update() override;

 private:
  std::vector<Ref<Object>> m_TipsIndexs;
  size_t m_CurrentIndex = 0;
  Ref<Object> m_CurrentTips;  // the number that is being revealed
};

}  // namespace sprout
