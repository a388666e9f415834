#pragma once
// Opens the fish tank, a game in which children spend their coins. The game has its own package, which is
// downloaded when it is missing or outdated.
//
//   FishModule::Open();
#include <memory>
#include <string>

#include "engine/core/Event.h"
#include "platform/SubApp.h"

namespace sprout {

class FishModule : public std::enable_shared_from_this<FishModule> {
 public:
  // The fish tank's id in the list of packages that don't belong to a level.
  static constexpr int FishModuleId = 1;

  // Opens the fish tank. Its back button returns to the current scene.
  static void Open();

  Action ActionPlay;  // called when the fish tank's package is downloaded and unpacked
  void EnterLevel();
  static void Play();

 private:
  void ReRequestResInfo();
  void OnQueueQuit(const std::string& message);
  // True if the list of packages was already downloaded again, so that this is tried only once.
  bool isRequestResInfo = false;
  AppType appTypeTemp{};  // the sub-app to which the child returns after an error
};

namespace FishSceneHelper {
void LoadScene(const std::string& sceneName, bool immediately);
void GoLoading();
// Leaves the fish tank. When the child does this for the first time, a voice first says that the fish will
// wait for it.
void ActionBack();
void GoBack();
}  // namespace FishSceneHelper

}  // namespace sprout
