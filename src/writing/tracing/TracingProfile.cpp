/*
 * Tells a tracing scene which profile applies, which clip a sound stands for, and whether the
 * lesson is of the newer kind. Present takes the profile from the current GameController. Clips
 * and the version are looked up at each call, so the answers can change with the scene and the
 * lesson.
 */
#include "writing/tracing/TracingProfile.h"

#include "engine/sound/AudioSource.h"
#include "writing/tracing/GameController.h"
#include "writing/tracing/WriteGame.h"

namespace sprout {

const TracingProfile TracingProfile::Pinyin{
    .strokeDone = {.path = "Audios/Write/WriteOver"},
    .finale = {.path = "Audios/Write/GameOver"},
    .pickup = {.path = "Audios/Write/Pickup"},
    .landing = {.path = "Audios/Write/Down"},
    .hasVersions = true,
};
const TracingProfile TracingProfile::English{
    .strokeDone = {.slot = 3},
    .finale = {.slot = 1},
    .pickup = {.slot = 2},
    .landing = {},
    .entryClip = "Audios/EnglishWrite/write_common",
    .hasGoal = true,
    .markerHasCamera = true,
    .pickupsStartHidden = true,
};

TracingLinks& TracingLinks::Get() {
  static TracingLinks links;
  return links;
}

Asset<Clip> TracingSound::Get() const {
  if (path) return Load<Clip>(path);
  WriteGame::AudioList* sounds = WriteGame::AudioList::_instance;
  // A sound with neither path nor slot, such as English.landing, has slot -1 and ends here without
  // a clip.
  if (!sounds || slot < 0 || slot >= std::ssize(sounds->list)) return nullptr;
  return sounds->list[slot];
}

void TracingSound::Play() const { PlayOneShot(Get(), TracingSoundPoint); }

bool TracingProfile::IsNewWriteVersion() const {
  auto& ask = TracingLinks::Get().IsNewWriteVersion;
  // The order matters: calling an empty std::function throws. A profile without versions answers
  // false without asking.
  return hasVersions && ask && ask();
}

const TracingProfile& TracingProfile::Present() {
  return GameController::_instance ? GameController::_instance->Profile() : Pinyin;
}

}  // namespace sprout
