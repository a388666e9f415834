/*
 * Records the end of a level and then runs the closing screen on timers. Start keeps the level's
 * id in `levelId` and asks whether the level was completed before; only then does it count,
 * celebrate and send the progress, because these later steps change what the earlier ones read.
 * Celebrate starts a chain of delays that leads through ShowReturnButton to ClickReturn, which can
 * also be called directly. A flag in each of these two methods makes a second call do nothing.
 */
#include "literacy/lesson/LevelOverBehaviour.h"

#include "engine/core/Bus.h"
#include "lessons/LevelSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/Delays.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "progress/stores/StudyProgressService.h"
#include "resources/lists/ExamDal.h"
#include "resources/lists/LevelCatalogue.h"
#include "ui/AudioHelper.h"

namespace sprout {

void LevelOverBehaviour::Awake() {
  if (objScale && ApplicationUtil::IsDeviceForPad()) objScale->SetLocalScale({0.78f, 0.78f, 1});
}

void LevelOverBehaviour::Start() {
  Bus::Send(MsgConst::ShowingLevelOver);
  levelId = LevelSceneHelper::LevelId;
  auto& progress = StudyProgressService::getInstance();
  // Asked before UpdateProgressForLevel reports this completion, because the answer could be
  // different afterwards.
  bool isFirst = !progress.CompleteGame(levelId);
  if (isFirst) CountFirstCompletion();
  Celebrate();
  LogInfo("LevelOverBehaviour  id>>>{}", levelId);

  progress.UpdateProgressForLevel(levelId, StudyType::Game, 1, newStar, false, [](bool isSent) {
    if (isSent) LogInfo("UpdateProgressForLevel 更新进度成功");
  });
  if (LevelSceneHelper::Gold > 0) ApplicationUtil::SetGoldNumTemp("ChineseGame", 20, levelId);
  // Marks the character as mastered. This is saved on the device, and sent to the server as soon as the
  // server can be reached.
  if (isFirst) {
    int wordId = StudyProgressService::GetWordIdForLevleId(levelId);
    ChineseDictionaryService::getInstance().UpdateStatus(
        {ChineseDictionaryUserInfo::Mastered(wordId)}, [](bool isSent) {
          if (isSent) LogInfo("UChineseDictionaryService 更新进度成功");
        });
  }
}

// Sets the shared LevelId to 0, so whatever runs after this must use the member `levelId`, as
// Start does.
void LevelOverBehaviour::CountFirstCompletion() {
  LevelSceneHelper::TempLevelSpeed = 0;
  LevelSceneHelper::LevelId = 0;
  // Returns the raised value: a stored 4 becomes 5, and 5 is what TellLearned receives.
  auto raise = [](PreferenceKey<int> key) {
    key.Set(key.Get() + 1);
    return key.Get();
  };
  raise(UserDefaultKey::LearnTodayCount);
  raise(UserDefaultKey::LearnTotalCount);
  ExamDal::TellLearned(raise(UserDefaultKey::LearnTotalTemp));
  // `level` can be null. Level 1 sets the time even then.
  const LevelListInfo* level = LevelListInfoService::getInstance().GetInfo(levelId);
  if (levelId == 1 || (level && level->LevelType == LevelType::Study))
    ChineseStudyTimeService::getInstance().SetLastCompleteTime();
}

void LevelOverBehaviour::Celebrate() {
  if (armatureGold) armatureGold->Play("1", 1);
  // If this animation takes 2 seconds, "2" follows after 2 seconds, ShowReturnButton after 3 and
  // the return to the map after 6. Without `armatureGoBack`, the return comes after 4.
  float seconds = armatureGoBack ? armatureGoBack->Play("1", 1).duration : 0;
  AsyncEvent::Create(
      [self = Ref(this)] {
        if (self) self->ShowReturnButton();
      },
      seconds + 1);
  AsyncEvent::Create(
      [self = Ref(this)] {
        if (self && self->armatureGoBack) self->armatureGoBack->Play("2", 0);
      },
      seconds);
  AudioHelper::PlayAudio(audioDub, "Level/levelover_open", [self = Ref(this)] {
    if (self) self->playDubComplete = true;
  });
}

void LevelOverBehaviour::ShowReturnButton() {
  if (std::exchange(isShowButton, true)) return;
  AsyncEvent::Create(
      [self = Ref(this)] {
        if (self) self->AutoGoBack();
      },
      3);
}

void LevelOverBehaviour::ClickReturn() {
  if (std::exchange(isReturning, true)) return;
  LevelSceneHelper::ActionBack();
}

DESCRIBE(LevelOverBehaviour, Field(audioEffects), Field(audioDub), Field(btnGoBack), Field(objScale),
         Field(armatureGold), Field(armatureGoBack), Method(ClickReturn));

}  // namespace sprout
