// Plays the films of a literacy level, below the level's toolbar. Before the film that teaches the lesson,
// the mascot speaks a tip. The child earns coins for watching this film.
#include "engine/core/Type.h"
#include "engine/scene/Template.h"
#include "lessons/LevelSceneHelper.h"
#include "lessons/modules/Toolbar.h"
#include "platform/AppConst.h"
#include "platform/MsgConst.h"
#include "video/lessons/LessonTips.h"
#include "video/lessons/LessonVideo.h"

namespace sprout {

class VideoBehaviour : public LessonVideo {
 public:
  void ClickSkin() override {
    // Closes the toolbar's pause panel, which has stopped the game's clock. Otherwise the clock would still
    // be stopped during the next film.
    if (!isOver && Time::Scale() == 0 && LevelSceneHelper::toolbarScript)
      LevelSceneHelper::toolbarScript->ClickPause();
    LessonVideo::ClickSkin();
  }

 private:
  void Begin() override { LevelSceneHelper::AddToolbar(); }
  bool IsLesson(const std::string& name) const override {
    return name.starts_with(AppConst::LessonVideoName);
  }
  void EntryStarted() override;
  void PlayFirstFrameCallback() override;
  void EndList() override;
  Task ShowTips(std::string path, std::string state);
  Task ShowBeginTips() { return ShowTips("Prefabs/Level/LessonBeginTips", "1"); }
  void DropTips();

  Ref<Object> tips;
};

void VideoBehaviour::EntryStarted() {
  DropTips();
  if (isLesson) LevelSceneHelper::SetToolbarStatus(ToolbarStatus::Study);
  Toolbar* toolbar = LevelSceneHelper::toolbarScript;
  if (toolbar) toolbar->HideSteps();
  btnPlay->object->SetActive(!toolbar || !toolbar->HasPause());
}

void VideoBehaviour::PlayFirstFrameCallback() {
  if (!isLesson || LevelSceneHelper::playType != LevelPlayType::Normal) return;
  const int index = LevelSceneHelper::ChineseIndex;
  if (index == 1) StartTask(ShowBeginTips());
  else if (levelId == 1 && (index == 2 || index == 5))
    StartTask(ShowTips("Prefabs/Level/lessonTps", index == 5 ? "2" : "1"));
}

Task VideoBehaviour::ShowTips(std::string path, std::string state) {
  if (!TemplateExists(path)) co_return;
  PauseVideo();
  co_await Seconds{1};
  tips = Create(path);
  auto* tip = tips->Get<LessonTips>();
  tip->actionComplete = [self = Ref(this)] {
    if (self) self->ResetVideo();
  };
  tip->PlayAnim(state);
}

void VideoBehaviour::DropTips() {
  StopTasks();
  if (tips) Destroy(tips);
}

void VideoBehaviour::EndList() {
  using namespace LevelSceneHelper;
  DropTips();
  btnSkin->SetActive(false);
  if (levelId <= 0 || !haveVideoFile) return ChangeScene();
  if (isEndVideo) {
    // Closes the loading screen, which is still visible if the film couldn't be played.
    Bus::Send(MsgConst::LoadSceneComplete);
    return CompleteLevel();
  }
  const bool isLearned = isLesson && isWatched;
  if (isLearned) AddLessonProgress();
  if (playType == LevelPlayType::Dictionary) return ActionBack();
  if (playType != LevelPlayType::Normal || !isLearned) return ChangeScene();
  auto goOn = [self = Ref(this)] {
    if (self) self->ChangeScene();
  };
  ShowGoldCollector(10, 0, goOn, false, true);
}

DESCRIBE(VideoBehaviour, Base(LessonVideo));

}  // namespace sprout
