// Starts the stages of a knowledge course, goes on from one to the next, and closes them.
#include "accounts/centre/CommonMergeManager.h"
#include "knowledge/api/RequestBase.h"
#include "knowledge/player/CourseRules.h"
#include "knowledge/player/MainProcess.h"
#include "platform/ApplicationUtil.h"
#include "platform/GoldTypes.h"
#include "platform/PreferenceKeys.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "resources/kit/CGObject.h"
#include "ui/Say.h"

namespace sprout::PicbookV2 {
namespace {

struct StagePlace {
  const char *pattern, *name;
  Level level;
};
constexpr StagePlace Places[] = {{"Picbook/Video", "Video", Level::Play},
                                 {"Picbook/Question", "Question", Level::Question},
                                 {"Picbook/Summary", "Summary", Level::Summary}};
constexpr int FirstEntry = 2;  // The number in the name of the first stage's button, "item2".

// Returns whether the child must wait until tomorrow to begin this course. This is only the case if the
// parents allow just one new course a day. A course that was already begun can always be finished.
bool IsEnoughForToday(const ProgressData& course) {
  return KnowledgeUserDefaultKey::LevelLimit.Get() == 1 && !IsDone(Stage::Video, course) &&
         KnowStudyTimeService::getInstance().IsCompleteOnce();
}

}  // namespace

void MainProcess::EndingLevel3(Object* entry) {
  CGObject::DestroyImmediate("block_unLearning_audio");
  if (!entry) return BackToItems();
  if (isLoading || leaving.IsRunning() || level != Level::Level_3) return;
  CGObject::DestroyImmediate("item_clip");
  const auto stage = static_cast<Stage>(NumberOf(*entry) - FirstEntry);
  if (!IsUnlocked(stage, cache_net_progress.data))
    return CGObject::PlaySingleAudio("block_unLearning_audio", other_clip.at(Locked));
  if (IsEnoughForToday(cache_net_progress.data)) {
    CGObject::PlaySingleAudio("block_unLearning_audio", Load<Clip>("Audios/Level/level_daycomplete"));
    return ShowMsg("今天的学习任务完成了，明天再继续学习哦");
  }
  CGObject::StartTask(
      this,
      [this] {
        level3->object->SetActive(false);
        title1->object->Get<Image>()->SetEnabled(false);
      },
      0.02);
  PlayAudio(ItemClick);
  BGAudio->Pause();
  LoadStage(stage).Init();
  ShowLoadingBG(true);
  SetLevel(stage);
  if (stage == Stage::Video) CommonMergeManager::CenterAppStartKnow();
}

IPerformance& MainProcess::LoadStage(Stage kind) {
  const StagePlace& place = Places[static_cast<int>(kind)];
  Ref<IPerformance>& stage = stages[static_cast<int>(kind)];
  if (!stage) {
    stage = Create(place.pattern, stageParents.at(static_cast<int>(kind)))->Get<IPerformance>();
    stage->object->SetName(place.name);
  }
  stage->host = this;
  stage->completePanel = completePanel;
  return *stage;
}

void MainProcess::UnloadStage(IPerformance& stage) {
  if (!isMouduleExist) Destroy(stage.object);
}

IPerformance* MainProcess::RunningStage() const {
  for (size_t i = 0; i < stages.size(); ++i)
    if (Places[i].level == level) return stages[i];
  return nullptr;
}

void MainProcess::GoOnFrom(IPerformance& stage) {
  IPerformance& next = LoadStage(static_cast<Stage>(static_cast<int>(stage.Kind()) + 1));
  stage.Close();
  next.Init();
  loadingBG->PlayAt("content_loading_appear", 1);
  UnloadStage(stage);
}

// Closes a stage. Closes the panel with the countdown before, because the countdown could start another stage
// in the meantime.
Task MainProcess::LeaveStage(Ref<IPerformance> stage) {
  completePanel->Close();
  co_await Seconds{0.4};
  stage->Close();
  completePanel->Close();
  ShowLoadingBG(false);
  PlayMusic();
  UnloadStage(*stage);
}

void MainProcess::SetLevel(Stage stage) {
  level = Places[static_cast<int>(stage)].level;
  LogInfo("level: {}", Places[static_cast<int>(stage)].name);
}

void MainProcess::PlayTitle(Stage stage) { PlayAudio(StageTitles + static_cast<int>(stage)); }

void MainProcess::ShowLoadingBG(bool value) {
  loadingBG->object->SetActive(value);
  if (value) loadingBG->Play("content_loading_appear");
  ShowDialog(false);
}

// Saves that the child has finished a stage. The coins for it are added in the same frame, so that both are
// saved together.
void MainProcess::Post(Stage stage) {
  const char* module = StageNames[static_cast<int>(stage)];
  LogInfo("send to album_id: {}, item_id: {}, module: {}", selected.album_id, selected.item_id, module);
  if (stage == Stage::Video && !IsDone(stage, cache_net_progress.data))
    KnowStudyTimeService::getInstance().SetLastCompleteTime();
  RequestBase::PostProgress(selected.album_id, selected.item_id, module);
  ApplicationUtil::SetGoldNumTemp(ApplicationUtil::GoldTypeKnowGame, ApplicationUtil::GoldNum05,
                                  selected.item_id);
}

}  // namespace sprout::PicbookV2
