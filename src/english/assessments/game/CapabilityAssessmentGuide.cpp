// The tutorial in the child's first English assessment. It explains how to choose a picture, hear the
// question again, confirm the choice, record again, and use the score sheet.
#include "english/assessments/game/CapabilityAssessment.h"

namespace sprout {

// Stores the finger in DrTip for ClearGuide. The canvas is a parameter because the score sheet has
// its own.
void CapabilityAssessment::ShowFinger(Object* target, std::string_view canvas) {
  DrTip = Create("Prefabs/Common/Guidefinger", Part(canvas));
  DrTip->SetLocalScale({100, 100, 1});
  DrTip->SetPosition(target->Position());
}

void CapabilityAssessment::PointAt(Object* target, const char* mask, float maskScale, bool withFinger) {
  guideMask = Create(mask, Part("Canvas2"));
  guideMask->SetLocalScale({maskScale, maskScale, 1});
  guideMask->SetPosition(target->Position());
  if (withFinger) ShowFinger(target, "Canvas2");
}

// Also makes the button touchable again, because the tutorial disables it until its explanation is
// due.
void CapabilityAssessment::PointAtButton(std::string_view name, bool withFinger) {
  SetTouchable(name, true);
  PointAt(Part(name), "EnglishPrefabs/EnglishAssessment/BoFangMask2", 0.5f, withFinger);
}

void CapabilityAssessment::ClearGuide() {
  for (Object* part : {DrTip, guideMask})
    if (part) Destroy(part);
}

// Sets firsttips, which makes the next Choose continue with GuideToReplayAndConfirm.
void CapabilityAssessment::GuideToPicture() {
  firsttips = true;
  PointAt(Part("Hearings1"), "EnglishPrefabs/EnglishAssessment/XuanXiangMask", 1, true);
}

Task CapabilityAssessment::GuideToReplayAndConfirm() {
  // Cleared first, so that choosing another picture doesn't start this task again.
  firsttips = false;
  firsttips2 = true;
  // Keeps the child from confirming or replaying before the buttons are explained. In the three
  // seconds for the replay button, confirming is still blocked.
  SetTouchable("queding", false);
  SetTouchable("bf", false);
  ClearGuide();
  isWorking = false;
  co_await Seconds{0.5};
  PlayVoice(AboutReplay);
  co_await Seconds{3};
  isWorking = true;
  PointAtButton("bf", true);
  co_await Seconds{3};
  firsttips2 = false;
  ClearGuide();

  isWorking = false;
  co_await Seconds{1};
  PlayVoice(AboutConfirm);
  co_await Seconds{5};
  // Confirm sees firsttips3, removes the finger and mask, and sets firsttips4 for the first
  // recording.
  isWorking = firsttips3 = true;
  PointAtButton("queding", true);
}

// EndRecording waits for this task while firsttips4 is set. Clearing that flag here makes it run
// once, and setting firsttips5 hands over to the score sheet.
Task CapabilityAssessment::GuideToRerecord() {
  SetTouchable("complete", false);
  SetTouchable("Rerecord", false);
  isWorking = false;
  co_await Seconds{1};
  PlayVoice(AboutRerecord);
  co_await Seconds{2};
  PointAtButton("Rerecord", false);
  co_await Seconds{2.5};
  firsttips4 = false;
  isWorking = firsttips5 = true;
  ClearGuide();
  SetTouchable("complete", true);
}

Task CapabilityAssessment::GuideToRetakes() {
  // Stored before the first wait, so the tutorial doesn't return if the child leaves during this
  // explanation.
  GuideIsDone.Set(1);
  isWorking = false;
  co_await Seconds{1};
  PlayVoice(AboutRetakes);
  // From now on a tap on a row repeats its question, even while the finger is still shown.
  isWorking = isRetest = true;
  ShowFinger(Part("dingwei"), "Canvasbj2");
  co_await Seconds{3.5};
  firsttips5 = false;
  ClearGuide();
}

}  // namespace sprout
