#pragma once
// Opens word-shooting levels: fetches, unpacks and checks the package, then plays its film and its game.
#include "navigation/packages/ActivityOpener.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

class ZazariZuviOpener : public ActivityOpener {
 protected:
  // From the home the lesson's films are fetched as well, and the level leads back there.
  void OpenLevel(int levelId, bool fromHome);
  bool isBusy = false;  // a level is being opened, or the screen is being left

 private:
  void OnQueueComplete(int levelId, bool fromHome);
  std::shared_ptr<LevelQueue> levelQueue;
};

// On the English home, which has checked that the lesson is unlocked.
class EnglishZazariZuviController : public ZazariZuviOpener {
 public:
  void EnterLevel(int levelId) override { OpenLevel(levelId, true); }
  void Start() override;
};

}  // namespace sprout
