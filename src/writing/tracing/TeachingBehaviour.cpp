/*
 * Plays a lesson as a chain in which the end of one step starts the next: the spoken introduction,
 * the letter animation "2", then for each stroke a point animation, the timed drawing and
 * DrawLineEnd. Start sets the chain off after a second, and the handlers added in Awake carry it
 * on when an animation ends. After the last stroke the letter is spoken and the next scene opens.
 */
#include "writing/tracing/TeachingBehaviour.h"

#include "engine/core/Type.h"
#include "writing/tracing/LetterWriteHelper.h"
#include "writing/tracing/TracingProfile.h"

namespace sprout {

DESCRIBE(TeachingBehaviour, Field(letterSprite), Field(letterArmature), Field(letterPointArmature),
         Field(m_Paths), Field(m_ReadyLine), Field(m_TouchLines), Field(m_AudioController), Field(teachClip));

namespace {
constexpr float SecondsPerNode = 0.1f;
}

void TeachingBehaviour::Awake() {
  // m_Paths only limits the number of strokes here; the ready and touch lines draw along paths of
  // their own.
  m_MaxWriteTimes = int(std::min({m_Paths.size(), m_ReadyLine.size(), m_TouchLines.size()}));
  Ref self(this);
  letterArmature->complete.Add(
      [self](std::string animation) { self->animationLetterEventHandler(animation); });
  letterPointArmature->start.Add(
      [self](std::string) { PlayOneShot(TracingProfile::Pinyin.landing.Get(), self->object->Position()); });
  letterPointArmature->complete.Add([self](std::string) { self->DrawLineStart(SecondsPerNode); });
}

void TeachingBehaviour::Start() {
  LetterWriteHelper::GetInstance().InvokeDelay(this, 1, [this] { begin(); });
}

void TeachingBehaviour::begin() {
  LetterWriteHelper::GetInstance().PlayAudio(this, teachClip, object->Position(), [this] {
    letterArmature->object->SetLocalScale(1);
    letterSprite->SetActive(false);
    letterArmature->Play("2");
  });
}

void TeachingBehaviour::animationLetterEventHandler(const std::string& animation) {
  if (animation != "2") return;
  LetterWriteHelper::GetInstance().InvokeDelay(this, 0.3f, [this] {
    letterPointArmature->object->SetLocalScale(1);
    letterPointArmature->Play("1");
  });
}

void TeachingBehaviour::DrawLineStart(float time) {
  if (m_CurrentWriteTimes >= m_MaxWriteTimes) return;
  m_ReadyLine[m_CurrentWriteTimes]->ShowMark("StartLine");
  m_ReadyLine[m_CurrentWriteTimes]->DrawStart();
  int nodes = m_TouchLines[m_CurrentWriteTimes]->DrawStart(time);
  // With 20 nodes at 0.1 seconds each, DrawLineEnd comes after 21 * 0.1 = 2.1 seconds, one
  // interval more than the nodes need.
  LetterWriteHelper::GetInstance().InvokeDelay(this, float(nodes + 1) * time, [this] { DrawLineEnd(); });
}

void TeachingBehaviour::DrawLineEnd() {
  m_ReadyLine[m_CurrentWriteTimes]->DrawEnd();
  m_ReadyLine[m_CurrentWriteTimes]->ShowMark("EndLine");
  if (++m_CurrentWriteTimes < m_MaxWriteTimes) {
    // The index counts from 0 but the animations from 1: after the first stroke it is 1, and "2"
    // is played. The end of that animation calls DrawLineStart again.
    letterPointArmature->Play(std::to_string(m_CurrentWriteTimes + 1));
    return;
  }
  m_AudioController->PlayerLetterAudio();
  double rest = LengthOf(m_AudioController->m_LetterAudio) + 0.5f;
  LetterWriteHelper::GetInstance().InvokeDelay(this, rest, [this] { GotoNextScene(); });
}

void TeachingBehaviour::GotoNextScene() {
  if (auto next = TracingLinks::Get().ChangeScene) next();
}

}  // namespace sprout
