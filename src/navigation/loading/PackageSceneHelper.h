#pragma once
// Opens the main screens of the application. A screen is either loaded behind a loading screen, or opened as
// an overlay over the current scene.
#include <string>

#include "engine/core/Event.h"

namespace sprout::PackageSceneHelper {

// Loads a scene behind the loading screen; scenes that are waiting to be loaded are cancelled.
void LoadScene(std::string sceneName, bool clearResource);
void GoLoading();
// Opens the main screen of the literacy sub-app that ApplicationUtil::mainSceneType names: the level map, the
// settings or the character dictionary.
void LoadMainScene();

void LoadChineseDictionaryScene();
void LoadChineseSkipScene();
void LoadExamGameScene();
void LoadSettingScene();  // opens the settings of the current sub-app

// Opens a scene over the current one. The objects of the current scene are hidden until OnBackScene is
// called.
void LoadSceneNew(std::string sceneName);
void OnBackScene(std::string sceneName);
// Shows the parental gate of the current sub-app; `passed` runs if an adult passes it.
void AskParents(Action passed);
// Shows the parental gate; if an adult passes it, the scene is opened over the current one.
void LoadGatedScene(std::string sceneName);
void GatedBackScene(std::string sceneName);
void LoadWebScene();
void WebBackScene();
void KdvBindBackScene(bool isFinish, std::string sceneName);

}  // namespace sprout::PackageSceneHelper

// Functions of PackageSceneHelper for the English sub-app. Its screens call them by these names.
namespace sprout::EnglishPackageSceneHelper {
using PackageSceneHelper::GoLoading, PackageSceneHelper::LoadScene;
inline void LoadMainScene() { LoadScene("MainScene", false); }
}  // namespace sprout::EnglishPackageSceneHelper
