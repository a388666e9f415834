// The button that skips the speaking exercise after the child has confirmed. It only works while the child is
// being recorded, and the recording pauses until the child has answered.
#include "english/follow_talk/GlobalManager.h"
#include "english/follow_talk/MicManager.h"
#include "english/lessons/SkipControl.h"
#include "english/progress/EnglishStudyProgressService.h"

namespace sprout {
namespace FollowTalk {

class SkipRecord : public SkipControl {
 public:
  Ref<Object> panel;

  void Touch() {
    if (CanTouch()) Ask(true);
  }
  void Cancel() {
    panel->SetActive(false);
    if (CanTouch()) Ask(false);
  }
  void Confirm() {
    if (!CanTouch() || !MaySkipNow()) return;
    panel->SetActive(false);
    MicManager::_instance->forSkip();
    Game().GameSetToScene();
  }

  // Hides the skip button if the parents' setting `level` forbids it. 1: skipping is never allowed; 0: only
  // in lessons that were finished before.
  void SetLockLevel(int level) {
    const bool isDone = EnglishStudyProgressService::getInstance().CompleteGame(Game().id);
    if (level == 1 || (level == 0 && !isDone)) objButton->SetActive(false);
  }
  void ShowSkip() { objButton->SetActive(true); }

 protected:
  void Refused() override { Cancel(); }

 private:
  static bool CanTouch() { return Game().record && !Game().isOver; }
  void Ask(bool isAsking) {
    panel->SetActive(isAsking);
    Game().stop = isAsking;
    MicManager::_instance->isStartRecord = !isAsking;
  }
};

}  // namespace FollowTalk

DESCRIBE(FollowTalk::SkipRecord, Base(SkipControl), Field(panel), Method(Touch), Method(Cancel),
         Method(Confirm), Method(SetLockLevel), Method(ShowSkip));

}  // namespace sprout
