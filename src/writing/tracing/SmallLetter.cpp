/*
 * Demonstrates a small letter stroke by stroke over a black copy of it, and lets stroke numbers
 * grow into view. SmallLineController's Update starts one DrawSmallLine at a time; when that line
 * is finished, its task calls DrawOverEvent, which moves m_CurrentTimes on, so that a later Update
 * starts the next stroke. SmallLetterDraw and TipsIndex work outside this cycle.
 */
#include "writing/tracing/SmallLetter.h"

#include "engine/core/Type.h"
#include "engine/draw/Camera.h"
#include "engine/draw/SpriteView.h"
#include "writing/tracing/DrawPath.h"
#include "writing/tracing/LetterWriteHelper.h"
#include "writing/tracing/TracingProfile.h"

namespace sprout {

DESCRIBE(DrawSmallLine, Field(SPath), Method(StartDrawLine), Method(ClearLine));
DESCRIBE(SmallLineController, Field(m_Paths), Field(m_SmallLines), Field(m_TimesDeltaTime),
         Field(smallWordOffsetX), Field(smallWordOffsetY), Field(smallBack1Position), Field(m_IsNewVersion));
DESCRIBE(SmallLetterDraw, Field(m_DrawLetterLineTemplate));
DESCRIBE(TipsIndex, Method(ShowIndex));

void DrawSmallLine::StartDrawLine(TweenPath* path) {
  SPath = path;
  StartTask(Draw());
}

Task DrawSmallLine::Draw() {
  co_await GrowLine(object->Get<Line>(), GetDrawPath(SPath->WorldPoints()), SmallLineSpeed(SPath->nodeCount));
  SmallLineController::_instance->DrawOverEvent();
}

void SmallLineController::Awake() {
  ScenePart::Awake();
  // Paths or lines without a partner are ignored.
  m_MaxTimes = int(std::min(m_Paths.size(), m_SmallLines.size()));
}

void SmallLineController::Start() {
  if (TracingProfile::Present().IsNewWriteVersion()) dispatch();
}

void SmallLineController::Update() {
  if (m_DeltaTime > 0) {
    m_DeltaTime -= Time::Delta();
    return;
  }
  // m_LastTimes keeps a stroke from being started again in each frame while it is still being
  // drawn. DrawOverEvent makes the two numbers differ again.
  if (m_CurrentTimes != m_LastTimes && m_CurrentTimes < m_MaxTimes) {
    m_LastTimes = m_CurrentTimes;
    LetterWriteHelper::GetInstance().InvokeDelay(this, m_TimesDeltaTime, [this] {
      m_SmallLines[m_CurrentTimes]->StartDrawLine(m_Paths[m_CurrentTimes]);
    });
  }
  if (m_IsClear) return;
  for (auto& line : m_SmallLines) line->ClearLine();
  m_IsClear = true;
}

// With three strokes, m_CurrentTimes goes from 0 to 1 and 2, and the third call sets it back to 0.
// The finished letter then stays for ten seconds, because Update returns early until m_DeltaTime
// is used up. After that, m_IsClear makes Update empty the lines.
void SmallLineController::DrawOverEvent() {
  if (++m_CurrentTimes < m_MaxTimes) return;
  m_CurrentTimes = 0;
  // Needed for letters with a single stroke: both numbers would otherwise be 0, and Update
  // wouldn't start the stroke again.
  m_LastTimes = -1;
  m_DeltaTime = 10;
  m_IsClear = false;
}

void SmallLineController::dispatch() {
  Object& model = *object->Parent();
  Object* card = model.Child("SmallBack1") ? model.Child("SmallBack1") : model.Child(1);
  bool isPad = LetterWriteHelper::GetInstance().IsIpad();
  if (!m_IsNewVersion && card) {
    if (Object* first = card->Child(0)) first->SetLocalScale(NewWriteVersionScale);
    if (isPad) {
      constexpr float Depth = 5.427734f;
      card->SetLocalScale(0.8f);
      card->SetLocalPosition(smallBack1Position == Vec3{} ? Vec3{-3.356932f, 2.329379f, Depth}
                                                          : smallBack1Position);
      if (Object* camera = model.Child("Camera")) camera->GetOrAdd<Camera>()->size = 4.8f;
      if (Object* letter = model.Child("SmallWord")) letter->SetLocalPosition({-3.35f, 2.32f, Depth});
    }
  }
  setPathOffset(isPad);
}

// Moves the path nodes themselves, so a second call would shift them again. Older scenes are moved
// only on tablets, by an extra (-1.15, 0.78): an offset of (0.15, 0) gives (-1, 0.78).
void SmallLineController::setPathOffset(bool isPad) {
  Vec2 shift{smallWordOffsetX, smallWordOffsetY};
  if (m_IsNewVersion ? shift == Vec2{} : !isPad) return;
  if (!m_IsNewVersion) shift += {-1.15f, 0.78f};
  for (auto& path : m_Paths)
    for (Vec3& node : path->nodes) node = Vec2(node) + shift;
}

void SmallLetterDraw::DrawLetter() {
  auto m_SPathList = object->GetAllBelow<TweenPath>();
  // The lines are gathered before GenLetterTemplate adds the black copies, so the copies can't get
  // into this list and upset the pairing by index.
  lineRenderers = object->GetAllBelow<Line>();
  for (size_t i = 0; i < std::min(m_SPathList.size(), lineRenderers.size()); ++i)
    GenLetterTemplate(int(i), GetDrawPath(m_SPathList[i]->WorldPoints()));
  lineRenderers.clear();
}

void SmallLetterDraw::GenLetterTemplate(int num, const std::vector<Vec2>& mNodes) {
  if (!m_DrawLetterLineTemplate) return;
  Line& animated = *lineRenderers[num];
  Object* copy = m_DrawLetterLineTemplate->Create(object, animated.object->Name() + std::to_string(num));
  copy->SetLocalScale(1);
  copy->SetSiblingIndex(num);
  animated.order = 1;
  auto* line = copy->GetOrAdd<Line>();
  line->color = Color{0, 0, 0, 1};
  auto* controller = object->Get<SmallLineController>();
  Vec2 shift = controller ? Vec2{controller->smallWordOffsetX, controller->smallWordOffsetY} : Vec2{};
  for (Vec2 point : mNodes) line->AddPoint(point + shift);
}

void TipsIndex::Awake() {
  for (auto* mark : object->GetAllBelow<SpriteView>()) m_TipsIndexs.push_back(mark->object);
}

void TipsIndex::ShowIndex() {
  if (m_CurrentIndex < m_TipsIndexs.size()) m_CurrentTips = m_TipsIndexs[m_CurrentIndex++];
}

void TipsIndex::Update() {
  if (!m_CurrentTips) return;
  Vec3 full = TracingProfile::Present().IsNewWriteVersion() ? NewWriteVersionScale : FullScale;
  // At 0.02 seconds per frame, a tenth of the remaining difference is covered in each frame. The
  // cap of 1 keeps a frame longer than 0.2 seconds from overshooting the full scale.
  Vec3 scale = Lerp(m_CurrentTips->LocalScale(), full, std::min(5 * Time::Delta(), 1.f));
  bool isGrown = ScaleDistance(scale, full) < 0.05f;
  m_CurrentTips->SetLocalScale(isGrown ? full : scale);
  if (isGrown) m_CurrentTips = nullptr;
}

}  // namespace sprout
