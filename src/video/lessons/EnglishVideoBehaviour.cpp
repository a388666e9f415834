// Plays the films of an English lesson. Parents decide whether the child can skip them.
#include "engine/core/Type.h"
#include "lessons/LessonFlow.h"
#include "lessons/modules/Toolbar.h"
#include "platform/PreferenceKeys.h"
#include "video/lessons/LessonVideo.h"

namespace sprout {

// The skip button depends on the parents' choice, on whether the level is new to the child and on
// a stored setting. It is checked again for each film and whenever the buttons appear.
class EnglishVideoBehaviour : public FullScreenLessonVideo {
 public:
  void ClickSkin() override;

 private:
  DESCRIBED;
  void Begin() override {
    passTeaching = EnglishUserDefaultKey::PassTeaching.Get();
    // Films without a level never count as a first study.
    isFirstStudy = levelId > 0 && !LessonFlow::Current().HasCompleted(levelId);
  }
  void EntryStarted() override { CheckButtonSkin(); }
  void ShowControls(bool shown) override {
    // The base class shows the skip button together with the others, so the check must come
    // afterwards to hide it again where skipping isn't allowed.
    FullScreenLessonVideo::ShowControls(shown);
    if (shown) CheckButtonSkin();
  }
  void CheckButtonSkin() {
    btnSkin->SetActive(
        MaySkipModule(passTeaching, isFirstStudy, UserDefaultKey::IsLevelFirstSkipAbc.Get() == 1));
  }

  Ref<Object> CanvasBtn;
  int passTeaching = 0;
  bool isFirstStudy = false;
};

void EnglishVideoBehaviour::ClickSkin() {
  if (isOver) return;
  // Any value but 0 skips at once; with 0 the parents are asked first.
  if (UserDefaultKey::IsLevelFirstSkipAbc.Get() != 0) return PlayNextVideo();
  PauseVideo();
  AskAboutSkipping("Prefabs/Level/LevelFirstSkipAbc", CanvasBtn,
                   [self = Ref(this)](std::optional<int> choice) {
                     if (!self) return;
                     if (choice) self->passTeaching = *choice;
                     // In full screen the buttons are hidden, and the check could bring the skip
                     // button back alone.
                     if (!self->fullScreen) self->CheckButtonSkin();
                     self->ResetVideo();
                   });
}

DESCRIBE(EnglishVideoBehaviour, Base(LessonVideo), Field(CanvasBtn));

// Shows or hides the player's buttons when the child taps on the film.
class EnglisjVideoButtonClick : public Component {
 public:
  Ref<EnglishVideoBehaviour> englishVideo;
  void Update() override {
    if (Pointer::WentDownOnWorld()) englishVideo->CheckFullScreen();
  }
};
DESCRIBE(EnglisjVideoButtonClick, Field(englishVideo));

}  // namespace sprout
