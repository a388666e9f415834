#pragma once
// Opens word-shooting levels. Downloads, unzips and checks the level's package, then plays its film and
// starts its game.
#include "navigation/packages/ActivityOpener.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

class ZazariZuviOpener : public ActivityOpener {
 protected:
  // If the level is opened from the English home, the lesson's films are downloaded too, and the level
  // returns there at its end.
  void OpenLevel(int levelId, bool fromHome);
  bool isBusy = false;  // a level is being opened, or the screen is closing

 private:
  void OnQueueComplete(int levelId, bool fromHome);
  std::shared_ptr<LevelQueue> levelQueue;
};

// Opens word-shooting levels from the English home, which has already checked that the lesson is unlocked.
class EnglishZazariZuviController : public ZazariZuviOpener {
 public:
  void EnterLevel(int levelId) override { OpenLevel(levelId, true); }
  void Start() override;
};

}  // namespace sprout
