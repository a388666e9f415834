/*
 * Holds the game still while a Standstill object lives: the constructor sets the time scale and
 * the pitch of playing sounds to 0 and holds films; the destructor sets both to 1 and releases the
 * films.
 */
#include "ui/Standstill.h"

#include "engine/core/Frame.h"
#include "engine/core/World.h"
#include "engine/video/Video.h"

namespace sprout {

Standstill::Standstill() {
  Time::SetScale(0);
  Video::areHeld = true;
  for (AudioSource* source : FindAll<AudioSource>()) {
    if (!source->IsPlaying() || source->pitch <= 0) continue;
    source->pitch = 0;
    sounds.emplace_back(source);
  }
}

Standstill::~Standstill() {
  Time::SetScale(1);
  Video::areHeld = false;
  for (AudioSource* source : sounds)
    if (source) source->pitch = 1;
}

// Looping sources play on, so background music that loops isn't cut off.
void EndFilmsAndVoices() {
  for (Video* film : FindAll<Video>()) film->Pause();
  for (AudioSource* source : FindAll<AudioSource>())
    if (!source->loop) source->Stop();
}

}  // namespace sprout
