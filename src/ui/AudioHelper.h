#pragma once
// Plays short sounds. A built-in sound is given by its path below "Audios/". `callback` runs after the
// sound's length in game time, even if the audio source is stopped or destroyed. If a built-in sound is
// missing, `callback` runs in the next frame.
#include <string>

#include "engine/core/Task.h"
#include "engine/sound/AudioSource.h"

namespace sprout::AudioHelper {

// The audio source on the scene's object "Audio Source"; null if the scene has none.
AudioSource* SceneVoice();

void PlayAudio(AudioSource* source, std::string_view audioPath, Action callback = {});
// Accepts only bool for `loop`. Otherwise a lambda passed as `callback` would be converted to bool and select
// this overload.
template <std::same_as<bool> Loop>
void PlayAudio(AudioSource* source, std::string_view audioPath, Loop loop, Action callback = {}) {
  if (source) source->loop = loop;
  PlayAudio(source, audioPath, std::move(callback));
}
void PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action callback = {});
// Plays a sentence that asks the child to wait, but only if the wait lasts: if `panel`, which shows the
// progress, is still open after a second. Otherwise the sentence would be cut off after a word.
Timer AskToWait(AudioSource* source, std::string audioPath, Entity* panel);

// Plays a sound from the web. The sound is downloaded once and stored in `savePath`, by default in the folder
// of the current sub-app. If the download fails, nothing is played and `callback` doesn't run.
void PlayNetworkAudio(AudioSource* source, std::string audioUrl, std::string savePath = {},
                      Action callback = {});
Task PlayDownloadAudio(Ref<AudioSource> source, std::string filePath, Action callback = {});
// Returns the file name under which the sound of this URL is stored.
std::string GetFileName(std::string_view url);

}  // namespace sprout::AudioHelper
