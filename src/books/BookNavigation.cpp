#include "books/BookNavigation.h"

#include "lessons/LessonFlow.h"
#include "lessons/LoadHotPatchCtrl.h"
#include "lessons/script/AppDomainBll.h"
#include "resources/lists/ResService.h"
#include "ui/GameManager.h"

namespace sprout {

static int englishLevelId = 0;
BookNavigation BookSceneHelper(OpenBook::LevelId), EnglishBookSceneHelper(englishLevelId);

void BookNavigation::LoadScene(std::string sceneName, bool immediately) {
  curSceneName = sceneName;
  AppDomainBll::getInstance().IsReady = false;  // a lesson's script may still be loaded
  const PackageList& books = packages.list();
  auto load = std::make_shared<LoadHotPatchCtrl>();
  load->ModuleName = books.ModuleName;
  load->LevelId = LevelId;
  load->AssetPath = books.GetAssetBundleFilePath(LevelId, "levelresources");
  load->AssemblyPath = books.GetDllFilePath(LevelId);
  load->SceneName = std::move(sceneName);
  load->ActionBack = [this] { ActionBack(); };
  load->ActionReset = [this] { ActionReset(); };
  load->ActionDamaged = [bookId = LevelId] { packages.forget(bookId); };
  load->LoadSceneType = LoadingType::TransitionEnglish;
  LoadingCtrl::getInstance().AddScene(load);
  if (immediately) GoLoading();
}

void BookNavigation::GoLoading() { LoadingCtrl::getInstance().GoLoading(); }

void BookNavigation::GoBack() {
  const char* target = IsStudy ? "StudyProgressScene" : "EnglishBookListScene";
  if (std::exchange(IsNewMainScene, false)) target = "EnglishMainSceneNew";
  GameManager::Instance().HideBtnBack();
  LeaveLessonTo(target, LoadingType::TransitionEnglish);
}

void BookNavigation::ActionReset() {
  if (curSceneName.empty()) GoBack();
  else LoadScene(curSceneName, true);
}

void BookNavigation::LeaveDamaged() {
  LogWarning("book {} is incomplete", LevelId);
  packages.forget(LevelId);
  GameManager::Instance().ShowMsg("这本书的文件坏了，请返回重试", [this] { GoBack(); });
}

}  // namespace sprout
