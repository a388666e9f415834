// Rows of the developers' menu for the mathematics sub-app: the pages of its settings, and options for people
// who make quizzes.
#include "accounts/identity/RealNameManager.h"
#include "developer/MakersMenu.h"
#include "engine/scene/Scenes.h"
#include "math/progress/MathStudyProgressService.h"
#include "math/quizzes/game/MathGameManager.h"
#include "platform/ApplicationUtil.h"
#include "ui/Say.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

// Opens one page of the settings without the settings screen around it.
Object* Open(const std::string& path) {
  // The sub-app changes before anything is created, so that the page starts in mathematics.
  SwitchTo(AppType::Math);
  Object* screen = Object::Create("MathSettings");
  // The page gets a canvas of its own with order 1, to lie above canvases of a lower order. The
  // cover is created before the page, so the page comes after it among the children of this
  // canvas.
  screen->Add<Canvas>()->order = 1;
  Create("ui/Cover", screen);
  Object* page = Create(path, screen);
  // Names the page after the last part of its path: "MathPrefabs/Setting/cacheManager" gives
  // "cacheManager". For a path without a slash, rfind returns npos, adding 1 wraps to 0, and the
  // whole path becomes the name.
  page->SetName(path.substr(path.rfind('/') + 1));
  return page;
}

Action OpensMathScene(std::string name) {
  return [name] {
    SwitchTo(AppType::Math);
    Scenes::Load(name);
  };
}

void OpenRealNameLogin() {
  auto* form = Open("MathPrefabs/RealName/realNameLogin")->Get<MathRealNameManager>();
  form->moduleName = "onelogin";
  form->tempToken = ApplicationUtil::GetDeviceUniqueIdentifier();
  // Shows the nickname if an account came back, and otherwise the message that came with the
  // result.
  form->loginCallback = [](bool, std::string msg, std::optional<UserInfo> user) {
    ShowMsg(user ? "Logged in " + std::string(user->NickName) : msg);
  };
}

void ResetCourse() {
  SwitchTo(AppType::Math);
  MathStudyProgressService::getInstance().ResetProgress();
}

Task AddSwitchesToNextTest() {
  // ProxyFace is null until a test has set it, so the task waits for that before it calls anything
  // on it.
  co_await Until{[] { return !!MathTest::MathGameManager::ProxyFace; }};
  MathTest::MathGameManager::ProxyFace->LoadTestMode();
  MathTest::MathGameManager::ProxyFace->InitBack();
}

void OpenAllTests() {
  // The page action is set before the scene loads, so that the list of tests can find it when it
  // starts.
  ApplicationUtil::KdvPageAction = "math_exam";
  OpensMathScene("MathExamListScene")();
}

void OpenTestsWithRetry() {
  // The waiting task starts first and is global, so it outlives the change of scenes. It goes on
  // waiting while the developer picks a test from the list.
  StartGlobalTask(AddSwitchesToNextTest());
  OpenAllTests();
}

const MakersPage page("Math parents",
                      {
                          {"Report", OpensMathScene("MathProgressScene")},
                          {"Account", OpensMathScene("MathSettingScene")},
                          {"Real name at login", OpenRealNameLogin, "Mathematics has no login of its own"},
                          {"Agreements", [] { Open("MathPrefabs/Setting/protocolCenter"); }},
                          {"Storage", [] { Open("MathPrefabs/Setting/cacheManager"); }},
                          {"Reset the course", ResetCourse},
                          {"All tests", OpenAllTests},
                          {"Test with retry", OpenTestsWithRetry, OnlyHere::ForTests},
                      });

}  // namespace
}  // namespace sprout
