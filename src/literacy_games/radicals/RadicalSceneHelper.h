#pragma once
// Opens the game of a radical's lesson, and serves its script. What cannot be loaded never calls back, and
// neither does anything once the scene is gone.
#include <functional>
#include <string>

#include "engine/draw/Picture.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout::RadicalSceneHelper {

inline int ItemId = 0;  // the lesson

void LoadScene(std::string sceneName, bool immediately);
void GoLoading();
void ActionBack();  // to the lesson's film
void Complete();

bool EnablePlayBgAudio();
int UserId();
std::string GetConfigPath();  // the lesson's own folder, also when its scene is a shared one
void FetchAgain();            // its package is damaged: the next tap on the lesson brings a new one
std::string ReadText(std::string name);  // of a file in that folder; empty when there is none
void PlayAudioStreamingAssets(AudioSource* source, std::string audioPath, Action callback);
void AudioEffectCallback(float time, Action callback);
void CreateSprite(std::function<void(Asset<Picture>)> callback);
void CreateCard(int cardIndex, std::function<void(int, Armature*)> callback);
void ShowGoldCollector(int gold_count, int anim, Action sender);

}  // namespace sprout::RadicalSceneHelper
