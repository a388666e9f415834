/*
 * Opens a book's scene as a package scene and finds the way back out of it. LoadScene() remembers
 * the scene's name so that ActionReset() can load it again; without a name, a reset leaves the
 * book.
 */
#include "books/BookNavigation.h"

#include "lessons/LessonFlow.h"
#include "lessons/PackageScene.h"
#include "lessons/script/AppDomainBll.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {

static int englishLevelId = 0;
BookNavigation BookSceneHelper(OpenBook::LevelId), EnglishBookSceneHelper(englishLevelId);

void BookNavigation::LoadScene(std::string sceneName, bool immediately) {
  curSceneName = sceneName;
  // The book needs a script of its own, so the script of a lesson that was opened before can't be reused.
  AppDomainBll::getInstance().IsReady = false;
  // UsePackages() must have been called before. The callbacks capture `this`, so the object has to
  // outlive the scene, as the two global ones do.
  PackageScene{.packages = packages(),
               .itemId = LevelId,
               .sceneName = std::move(sceneName),
               .isBuiltIn = true,
               .hasScript = true,
               .cover = LoadingType::TransitionEnglish,
               .back = [this] { ActionBack(); },
               .reset = [this] { ActionReset(); }}
      .Queue(immediately);
}

void BookNavigation::GoLoading() { LoadingCtrl::getInstance().GoLoading(); }

void BookNavigation::GoBack() {
  std::string_view target = IsStudy ? "StudyProgressScene" : "EnglishBookListScene";
  // The home screen takes precedence over the study report. exchange() clears the flag, so it
  // applies to one return.
  if (std::exchange(IsNewMainScene, false)) target = SubApps::English.homeScene;
  GameManager::Instance().HideBtnBack();
  LeaveLessonTo(target, LoadingType::TransitionEnglish);
}

void BookNavigation::ActionReset() {
  if (curSceneName.empty()) GoBack();
  else LoadScene(curSceneName, true);
}

void BookNavigation::LeaveDamaged() {
  LogWarning("book {} is incomplete", LevelId);
  packages().Forget(LevelId);
  ShowMsg("这本书的文件坏了，请返回重试", [this] { GoBack(); });
}

}  // namespace sprout
