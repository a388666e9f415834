#include "ui/Standstill.h"

#include "engine/core/Frame.h"
#include "engine/core/World.h"
#include "engine/video/Video.h"

namespace sprout {

Standstill::Standstill(bool allowsBreak) : speed(Time::Scale()) {
  isBreakAllowed = allowsBreak;
  Time::SetScale(0);
  Video::areHeld = true;
  for (AudioSource* source : FindAll<AudioSource>()) {
    if (!source->IsPlaying() || source->pitch <= 0) continue;
    source->pitch = 0;
    sounds.emplace_back(source);
  }
}

Standstill::~Standstill() {
  isBreakAllowed = false;
  Time::SetScale(speed);
  Video::areHeld = false;
  for (AudioSource* source : sounds)
    if (source) source->pitch = 1;
}

void Standstill::Abandon() const {
  for (Video* film : FindAll<Video>()) film->Pause();
  for (AudioSource* source : sounds)
    if (source && !source->loop) source->Stop();
}

}  // namespace sprout
