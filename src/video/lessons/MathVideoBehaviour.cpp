// Plays the films of a mathematics level. During the film that teaches the lesson, the level's toolbar
// replaces the player's buttons.
#include "engine/core/Type.h"
#include "lessons/LessonFlow.h"
#include "lessons/LevelSceneHelper.h"
#include "ui/Say.h"
#include "video/lessons/LessonVideo.h"

namespace sprout {

// Begin, EntryStarted and EndList are called by the base class. isLesson decides whether showing
// and hiding the controls affects the toolbar or the player's buttons.
class MathVideoBehaviour : public FullScreenLessonVideo {
 public:
  void CheckFullScreen() override {
    if (!LevelSceneHelper::IsShowToolPanel()) FullScreenLessonVideo::CheckFullScreen();
  }
  void Update() override {
    // A tap on a selected interface element belongs to that element and doesn't toggle the
    // controls.
    if (Pointer::WentDown() && !Pointer::Selected()) CheckFullScreen();
  }

 private:
  void Begin() override {
    if (levelId > 0) LevelSceneHelper::SetLevelToolStatus("MathVideoScene");
  }
  void EntryStarted() override {
    btnPlay->object->SetActive(!isLesson);
    btnSkin->SetActive(!isLesson);
  }
  void ShowControls(bool shown) override {
    if (!isLesson) FullScreenLessonVideo::ShowControls(shown);
    else if (shown) LevelSceneHelper::ShowLevelTool();
    else LevelSceneHelper::HideLevelTool();
  }
  void EndList() override {
    // Without a level there is neither a reward nor a message about damage.
    if (levelId < 1) return ChangeScene();
    const auto goOn = [self = Ref(this)] {
      if (self) self->ChangeScene();
    };
    // This concerns the film started last. If it failed, or if none was found, the level is
    // reported as damaged and the message replaces the coins.
    if (isWatched) return LevelSceneHelper::ShowGoldCollector(10, 0, goOn);
    LessonFlow::Current().VideoDamaged();
    ShowMsg("视频无法播放，下次打开时会重新下载", goOn);
  }
};
DESCRIBE(MathVideoBehaviour, Base(LessonVideo));

}  // namespace sprout
