#pragma once
// Plays short sounds. Built-in ones are given by their path below "Audios/". The callback runs after the
// sound's length in game time, even if the source is stopped or destroyed. For a missing built-in sound it
// runs in the next frame.
#include <string>

#include "engine/core/Task.h"
#include "engine/sound/AudioSource.h"

namespace sprout::AudioHelper {

AudioSource* SceneVoice();  // the source on the scene's object "Audio Source"; null if there is none

void PlayAudio(AudioSource* source, std::string_view audioPath, Action callback = {});
template <std::same_as<bool> Loop>  // accepts only bool, because functions would convert to it
void PlayAudio(AudioSource* source, std::string_view audioPath, Loop loop, Action callback = {}) {
  if (source) source->loop = loop;
  PlayAudio(source, audioPath, std::move(callback));
}
void PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action callback = {});

// Downloads a sound once and keeps it in `savePath`, or by default in the folder of the current sub-app. If
// that fails, nothing plays and the callback doesn't run.
void PlayNetworkAudio(AudioSource* source, std::string audioUrl, std::string savePath = {},
                      Action callback = {});
Task PlayDownloadAudio(Ref<AudioSource> source, std::string filePath, Action callback = {});
std::string GetFileName(std::string_view url);  // the name under which the sound of this URL is stored

}  // namespace sprout::AudioHelper
