/*
 * Leads a new user to the first card by limiting which taps count. BeginVisit decides whether the
 * tutorial is due and blocks scrolling, ShowGuide starts it or allows touches at once, and
 * TakesTap ends it.
 */
#include "navigation/packages/FirstVisitGuide.h"

#include "engine/scene/Template.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

void FirstVisitGuide::BeginVisit(const FirstCardGuide* look) {
  guide = look;
  isFirstVisit = guide && guide->firstVisitKey.Get() != 1;
  SetScrolling(!isFirstVisit);
}

void FirstVisitGuide::ShowGuide(Component* screen, Object* firstCard, AudioSource* voice) {
  if (!isFirstVisit) canTouch = true;
  else if (!guideMask) screen->StartTask(Point(screen->object, firstCard, voice));
}

// Runs over several frames, so it holds references instead of plain pointers to the objects.
Task FirstVisitGuide::Point(Ref<Object> screen, Ref<Object> firstCard, Ref<AudioSource> voice) {
  const auto place = [&](const char* path, Vec2 offset) {
    Object* made = Create(path, screen);
    made->SetPosition(firstCard->ToWorld(offset));
    return made;
  };
  guideMask = place(guide->maskTemplate, guide->maskOffset);
  DrTip = place("Prefabs/Common/Guidefinger", guide->fingerOffset);
  DrTip->SetLocalScale({100, 100, 1});
  voice->Play(Load<Clip>(guide->voice));
  co_await Seconds{LengthOf(voice->clip.get())};
  canTouch = true;
}

bool FirstVisitGuide::TakesTap(bool isFirstCard) {
  if (!canTouch || (isFirstVisit && !isFirstCard)) return false;
  isFirstVisit = false;
  // The visit is stored at the accepted tap, not when the tutorial appears. If the child leaves
  // before that, the tutorial comes again next time.
  if (guide) guide->firstVisitKey.Set(1);
  SetScrolling(true);
  for (Object* part : {guideMask, DrTip})
    if (part) Destroy(part);
  return true;
}

}  // namespace sprout
