#pragma once
// Opens levels of the word-shooting game. Downloads, unpacks and checks the level's package, then plays its
// film and starts the game.
#include "navigation/packages/ActivityOpener.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

class ZazariZuviOpener : public ActivityOpener {
 protected:
  // Opens a level. If `fromHome` is true, the films of the lesson are also downloaded, and the child returns
  // to the English home screen at the end.
  void OpenLevel(int levelId, bool fromHome);
  bool isBusy = false;  // true while a level is being opened or the screen is closing

 private:
  void OnQueueComplete(int levelId, bool fromHome);
  std::shared_ptr<LevelQueue> levelQueue;
};

// Opens levels of the word-shooting game from the English home screen. The home screen has already checked
// that the lesson is unlocked.
class EnglishZazariZuviController : public ZazariZuviOpener {
 public:
  void EnterLevel(int levelId) override { OpenLevel(levelId, true); }
  void Start() override;
};

}  // namespace sprout
