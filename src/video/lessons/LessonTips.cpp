/*
 * PlayAnim starts the animation and its sounds together, then Update watches the animator until
 * state "1" or "2" has run to its end. Only the animation decides when the tip is over; the sounds
 * aren't consulted.
 */
#include "video/lessons/LessonTips.h"

#include "engine/core/World.h"
#include "ui/AudioHelper.h"

namespace sprout {

void LessonTips::PlayAnim(std::string name) {
  animator->Play(name);
  PlaySounds(name);
}

void LessonTips::PlaySounds(const std::string& name) {
  AudioHelper::PlayAudio(audioDub, name == "1" ? "Lesson/lesson_tips_dub1" : "Lesson/lesson_tips_dub2");
  AudioHelper::PlayAudio(audioEffect, name == "1" ? "Lesson/lesson_tips1" : "Lesson/lesson_tips2");
}

void LessonBeginTips::PlaySounds(const std::string&) {
  AudioHelper::PlayAudio(audioDub, "Lesson/lesson_begintips_dub");
}

void LessonTips::Update() {
  const std::string& state = animator->StateName();
  if ((state != "1" && state != "2") || animator->Share() < 1) return;
  // Runs before the object is destroyed, while the action still exists.
  if (actionComplete) actionComplete();
  Destroy(object);
}

DESCRIBE(LessonTips, Field(animator), Field(audioDub), Field(audioEffect), Method(PlayAnim));
DESCRIBE(LessonBeginTips, Base(LessonTips));

}  // namespace sprout
