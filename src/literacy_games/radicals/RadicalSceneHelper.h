#pragma once
// Opens the game of a radical's lesson and offers functions to its script. Callbacks don't run if loading
// fails or the scene was left.
#include <functional>
#include <string>

#include "engine/draw/Picture.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout::RadicalSceneHelper {

inline int ItemId = 0;  // id of the running lesson

void LoadScene(std::string sceneName, bool immediately);
void GoLoading();
void ActionBack();  // returns to the lesson's film
void Complete();

bool EnablePlayBgAudio();
int UserId();
std::string GetConfigPath();  // the lesson's own folder, even if its scene comes from a shared package
void FetchAgain();  // marks a damaged package, so that the next tap on the lesson downloads it again
std::string ReadText(std::string name);  // reads a file of the lesson's folder; empty if it is missing
void PlayAudioStreamingAssets(AudioSource* source, std::string audioPath, Action callback);
void AudioEffectCallback(float time, Action callback);
void CreateSprite(std::function<void(Asset<Picture>)> callback);
void CreateCard(int cardIndex, std::function<void(int, Armature*)> callback);
void ShowGoldCollector(int gold_count, int anim, Action sender);

}  // namespace sprout::RadicalSceneHelper
