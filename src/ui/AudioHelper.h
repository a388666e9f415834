#pragma once
// Plays the application's short sounds, built-in ones by their path below "Audios/". A callback comes once
// the sound's length has passed in game time, whatever becomes of the source; a missing built-in sound has no
// length, so that its callback comes with the next frame.
#include <string>

#include "engine/core/Task.h"
#include "engine/sound/AudioSource.h"

namespace sprout::AudioHelper {

AudioSource* SceneVoice();  // on the scene's object "Audio Source"; none without it

void PlayAudio(AudioSource* source, std::string_view audioPath, Action callback = {});
template <std::same_as<bool> Loop>  // else functions would be taken for flags
void PlayAudio(AudioSource* source, std::string_view audioPath, Loop loop, Action callback = {}) {
  if (source) source->loop = loop;
  PlayAudio(source, audioPath, std::move(callback));
}
void PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action callback = {});

// Fetched once and kept in the folder, without one in that of the application in use. When it cannot be had,
// nothing plays and the callback does not come.
void PlayNetworkAudio(AudioSource* source, std::string audioUrl, std::string savePath = {},
                      Action callback = {});
Task PlayDownloadAudio(Ref<AudioSource> source, std::string filePath, Action callback = {});
std::string GetFileName(std::string_view url);  // in that folder

}  // namespace sprout::AudioHelper
