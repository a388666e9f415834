#pragma once
// Opens the fish tank, where children spend their coins. It comes in a package of its own, which is fetched
// when it is missing or too old.
//
//   FishModule::Open();
#include <memory>
#include <string>

#include "engine/core/Event.h"
#include "platform/SubApp.h"

namespace sprout {

class FishModule : public std::enable_shared_from_this<FishModule> {
 public:
  static constexpr int FishModuleId = 1;  // in the list of single modules

  static void Open();  // and comes back to the present scene

  Action ActionPlay;  // once the package is ready
  void EnterLevel();
  static void Play();

 private:
  void ReRequestResInfo();
  void OnQueueQuit(const std::string& message);
  bool isRequestResInfo = false;  // the list was fetched anew
  AppType appTypeTemp{};          // the application to which a failure leads back
};

namespace FishSceneHelper {
void LoadScene(const std::string& sceneName, bool immediately);
void GoLoading();
void ActionBack();  // says once that the fish waits for the next visit
void GoBack();
}  // namespace FishSceneHelper

}  // namespace sprout
