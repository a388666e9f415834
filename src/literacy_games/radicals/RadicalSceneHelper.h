#pragma once
// Opens the game of a radical's lesson and offers functions to the game's script. The script's callbacks
// don't run if loading fails or the game was left.
#include <functional>
#include <string>

#include "engine/draw/Picture.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout::RadicalSceneHelper {

inline int ItemId = 0;  // id of the radical's lesson that is running

void LoadScene(std::string sceneName, bool immediately);
void GoLoading();
void ActionBack();  // returns from the game to the lesson's film
void Complete();

bool EnablePlayBgAudio();
int UserId();
// Returns the lesson's own folder, even if its scene comes from a shared package.
std::string GetConfigPath();
// Marks the lesson's package as damaged, so that the next tap on the lesson downloads it again.
void FetchAgain();
// Returns the text of a file in the lesson's folder; empty if the file is missing.
std::string ReadText(std::string name);
void PlayAudioStreamingAssets(AudioSource* source, std::string audioPath, Action callback);
void AudioEffectCallback(float time, Action callback);
void CreateSprite(std::function<void(Asset<Picture>)> callback);
void CreateCard(int cardIndex, std::function<void(int, Armature*)> callback);
void ShowGoldCollector(int gold_count, int anim, Action sender);

}  // namespace sprout::RadicalSceneHelper
