#pragma once
// Plays built-in sounds and remembers the length of the last one.
#include <string>

#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

namespace MusicManager {
extern float time;
extern Asset<Clip> current;
void Play(const std::string& path, AudioSource* component, bool loop, bool mute);
// Plays a built-in sound and calls `events` when it starts.
void Play2(const std::string& path, AudioSource* component, bool loop, bool mute, Action events);
void Play3(Asset<Clip> clip, AudioSource* component, bool loop, bool mute, Action events);
void Stop(AudioSource* component);
}  // namespace MusicManager

}  // namespace sprout
