#pragma once
// Moves between the application's main screens: through the loading screen, directly, or as a scene that lies
// over the present one until it is closed.
#include <string>

#include "engine/core/Event.h"

namespace sprout::PackageSceneHelper {

void LoadScene(std::string sceneName, bool clearResource);  // drops all loads that wait
void GoLoading();
void LoadMainScene();  // the literacy map, or what was asked for by ApplicationUtil::mainSceneType

void LoadChineseDictionaryScene();
void LoadChineseSkipScene();
void LoadExamGameScene();
void LoadSettingScene();  // of the application in use

// Over the present scene, whose objects are hidden until the way back.
void LoadSceneNew(std::string sceneName);
void OnBackScene(std::string sceneName);
void AskParents(Action passed);              // in the boxes of the application in use
void LoadGatedScene(std::string sceneName);  // after that question
void GatedBackScene(std::string sceneName);
void LoadWebScene();
void WebBackScene();
void KdvBindBackScene(bool isFinish, std::string sceneName);

}  // namespace sprout::PackageSceneHelper

// The English application's, by the names its screens know.
namespace sprout::EnglishPackageSceneHelper {
using PackageSceneHelper::GoLoading, PackageSceneHelper::LoadScene;
inline void LoadMainScene() { LoadScene("MainScene", false); }
}  // namespace sprout::EnglishPackageSceneHelper
