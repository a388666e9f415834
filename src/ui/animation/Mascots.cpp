/*
 * Lets map figures act after random pauses, and resets Animator parameters when a state is far
 * enough. IdleFigure counts the time and calls Act; a subclass must call Rest when its animation
 * or movement has ended, or the figure never acts again.
 */
#include "ui/animation/Mascots.h"

#include "engine/core/Clock.h"
#include "engine/files/Preferences.h"
#include "engine/motion/Animator.h"
#include "ui/AudioHelper.h"
#include "ui/animation/TweenUtil.h"

namespace sprout {

void IdleFigure::Start() { randNum = Chance::Float(3, 20); }
void IdleFigure::Update() {
  if (isplay || VisibleMapPage.Get() != page) return;
  curtime += Time::Delta();
  if (curtime <= randNum) return;
  // Set before Act, so that a Rest called during Act isn't overwritten.
  isplay = true;
  Act();
}
void IdleFigure::Rest() {
  isplay = false;
  curtime = 0;
  randNum = Chance::Float(8, 25);
}

void DbAutoPlay::Start() {
  // The override must call the base, which draws the first waiting time. With randNum at 0, the
  // figure would act almost at once.
  IdleFigure::Start();
  thisdb = object->Get<Armature>();
  if (!thisdb) return;
  thisdb->complete.Add([self = Ref(this)](std::string name) {
    // The waiting animation reports its end here too, so only the end of `pnum` may start a new
    // pause.
    if (!self || name != self->pnum) return;
    if (!self->isone) self->Stand();
    self->Rest();
  });
  if (isloop) Stand();
}
// A count of 0 repeats the animation without end.
void DbAutoPlay::Stand() { thisdb->Play(snum, isloop ? 0 : 1); }
void DbAutoPlay::Act() {
  if (thisdb) thisdb->Play(pnum, 1);
}

void DbAutoPlayMove::Fade(float alpha) {
  if (isaplhe) TweenUtil::FadeTo(object, object, alpha, 0.35f);
}
void DbAutoPlayMove::Start() {
  IdleFigure::Start();
  Fade(0.01f);
}
void DbAutoPlayMove::Act() {
  Fade(1);
  TweenUtil::MoveTo(object, object, endP->Position(), timeed, 0, "move1");
}
void DbAutoPlayMove::TweenOncomplete(const std::string& param) {
  // Act gives its movement this name; the end of any other tween is ignored.
  if (param != "move1") return;
  object->SetPosition(startP->Position());
  Rest();
  Fade(0.01f);
}

void SimpleAnimState::Reset(const char* parameter, float share) {
  auto* animator = object->Get<Animator>();
  // Update calls this in each frame, so the parameter is cleared again for as long as the
  // condition holds.
  if (animator && (state.empty() || animator->StateName() == state) && animator->Share() >= share)
    animator->Set(parameter, false);
}

void GuideMaskClick::Start() { AudioHelper::PlayAudio(audioDub, "Common/click_free"); }

DESCRIBE(IdleFigure, Field(page));
DESCRIBE(DbAutoPlay, Base(IdleFigure), Field(pnum), Field(snum), Field(isloop), Field(isone));
DESCRIBE(DbAutoPlayMove, Base(IdleFigure), Field(isaplhe), Field(timeed), Field(startP), Field(endP),
         Method(TweenOncomplete));
DESCRIBE(SimpleAnimState, Field(state), Field(normalizedTime));
DESCRIBE(SimpleOutAnimState, Base(SimpleAnimState));
DESCRIBE(GuideMaskClick, Field(audioDub));

}  // namespace sprout
