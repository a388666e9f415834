#pragma once
// Opens the fish tank, where children spend their coins. It has its own package, which is downloaded when it
// is missing or outdated.
//
//   FishModule::Open();
#include <memory>
#include <string>

#include "engine/core/Event.h"
#include "platform/SubApp.h"

namespace sprout {

class FishModule : public std::enable_shared_from_this<FishModule> {
 public:
  static constexpr int FishModuleId = 1;  // number of the fish tank in the list of single modules

  static void Open();  // opens the tank; its back button returns to the present scene

  Action ActionPlay;  // runs when the package is ready
  void EnterLevel();
  static void Play();

 private:
  void ReRequestResInfo();
  void OnQueueQuit(const std::string& message);
  bool isRequestResInfo = false;  // the list of modules was already downloaded again
  AppType appTypeTemp{};          // the sub-app to return to after an error
};

namespace FishSceneHelper {
void LoadScene(const std::string& sceneName, bool immediately);
void GoLoading();
void ActionBack();  // on the first visit, first plays a voice that says the fish will wait
void GoBack();
}  // namespace FishSceneHelper

}  // namespace sprout
