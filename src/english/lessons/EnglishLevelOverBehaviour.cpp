// The screen after the main part of an English lesson. It saves the progress and gives the coins. Then the
// child can go home, play again or share the lesson.
#include "engine/draw/Canvas.h"
#include "engine/files/Files.h"
#include "engine/scene/Template.h"
#include "english/lessons/EnglishLessons.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "english/sharing/EnglishImageHC.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/LessonState.h"
#include "platform/PathHelper.h"
#include "platform/PreferenceKeys.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "progress/rewards/GoldBehaviour.h"
#include "sharing/Share.h"
#include "ui/GameManager.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {

using LevelSceneHelper::LevelId;

class EnglishLevelOverBehaviour : public Component {
 public:
  void Start() override {
    auto& progress = EnglishStudyProgressService::getInstance();
    if (!progress.CompleteGame(LevelId)) EnglishStudyTimeService::getInstance().SetLastCompleteTime();
    progress.UpdateProgressForLevel(LevelId, EnglishStudyType::Game, 1);
    ShowGold();
    UserDefaultKey::NeedShowFreeClass.Set(0);
  }

  void ClickReturn() {
    if (IsLeaving()) return;
    GameManager::Instance().HideBtnBack();
    OpenHomeOf(AppType::English);
  }
  void ClickRePlay() {
    if (!IsLeaving()) LevelSceneHelper::LoadCardScene();
  }
  void ClickShare() {
    if (!std::exchange(isSharing, true)) StartTask(ShareLesson());
  }

 private:
  DESCRIBED;
  static bool IsLeaving() { return LoadingCtrl::getInstance().IsLoading; }

  void ShowGold() {
    // A child who says nothing during the lesson still gets five coins. So a child who has tried gets at
    // least as many.
    LevelSceneHelper::Gold = std::max(LevelSceneHelper::Gold, 5);
    auto* gold = Create("Prefabs/Gold/CanvasGold")->Get<GoldBehaviour>();
    // Draws the coins behind the other panels of the screen. The coins aren't removed, so they would
    // otherwise cover these panels.
    gold->object->Get<Canvas>()->sortingLayer = 0;
    gold->object->Get<Canvas>()->order = 15;
    gold->AddType = AddGoldType::Game;
    gold->LevelId = LevelId;
    gold->ShowGoldPig();
  }

  Task ShareLesson() {
    const std::string path = EnglishLevelResService::getInstance().GetGamePath(LevelId) + "Share/share.png";
    LogInfo("ClickShare~~~  {}", path);
    const Asset<Picture> picture = co_await FetchPicture(PathHelper::AddFileProtocol(path), 0);
    isSharing = false;
    if (!picture) {
      LogWarning("error");
      co_return;
    }
    if (ihc) ihc->SyntheticGameShareImage(picture);
    shareCs->ShowShareImageUI(
        obj, Paths::Join(Folders::Data(), fmt::format("GameShare/GameShare{}.png", LevelId)));
  }

  Ref<EnglishImageHC> ihc;
  Ref<Share> shareCs;
  Ref<Object> obj;  // the parent object of the share panel
  bool isSharing = false;
};

DESCRIBE(EnglishLevelOverBehaviour, Field(ihc), Field(shareCs), Field(obj), Method(ClickReturn),
         Method(ClickRePlay), Method(ClickShare));

}  // namespace sprout
