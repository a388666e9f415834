#pragma once
// Switches between the application's main screens: with the loading screen, directly, or by opening a scene
// over the current one.
#include <string>

#include "engine/core/Event.h"

namespace sprout::PackageSceneHelper {

void LoadScene(std::string sceneName, bool clearResource);  // cancels all waiting loads
void GoLoading();
void LoadMainScene();  // opens the literacy map, or the screen chosen by ApplicationUtil::mainSceneType

void LoadChineseDictionaryScene();
void LoadChineseSkipScene();
void LoadExamGameScene();
void LoadSettingScene();  // opens the settings of the current sub-app

// Opens a scene over the current one, whose objects are hidden until OnBackScene.
void LoadSceneNew(std::string sceneName);
void OnBackScene(std::string sceneName);
void AskParents(Action passed);              // shows the parental gate of the current sub-app
void LoadGatedScene(std::string sceneName);  // shows the parental gate and then calls LoadSceneNew
void GatedBackScene(std::string sceneName);
void LoadWebScene();
void WebBackScene();
void KdvBindBackScene(bool isFinish, std::string sceneName);

}  // namespace sprout::PackageSceneHelper

// The functions of PackageSceneHelper for the English sub-app, under the names that its screens use.
namespace sprout::EnglishPackageSceneHelper {
using PackageSceneHelper::GoLoading, PackageSceneHelper::LoadScene;
inline void LoadMainScene() { LoadScene("MainScene", false); }
}  // namespace sprout::EnglishPackageSceneHelper
