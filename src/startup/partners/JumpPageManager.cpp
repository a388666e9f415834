/*
 * Turns the page name that a tablet's launcher supplies into a login and then a scene.
 * OnKdvJumpPage logs the learner in to the app centre, KdvLoginJump picks the sub-app by a word
 * within the name, and LoadPageScene looks up the exact name in the table Pages. The static
 * KdvPageAction carries the name between these steps, because the logins answer later through
 * callbacks.
 */
#include "startup/partners/JumpPageManager.h"

#include "accounts/AccountClient.h"
#include "accounts/ExpiredLogin.h"
#include "accounts/Membership.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "pinyin/login/SpellChannelHelper.h"
#include "pinyin/training/TrainLevelManager.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/DeepLink.h"
#include "platform/PathHelper.h"
#include "platform/PreferenceKeys.h"
#include "progress/stores/StudyProgressService.h"
#include "ui/Say.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

using Scene = const std::string&;
void Directly(Scene scene) { Scenes::Load(scene); }
// On a pad, "ChineseDictionaryScene" becomes "ChineseDictionaryScenePad", so a scene opened this
// way needs both versions.
void ForDevice(Scene scene) { Scenes::Load(ApplicationUtil::IsDeviceForPad() ? scene + "Pad" : scene); }
void ByLoader(Scene scene) { PackageSceneHelper::LoadScene(scene, true); }
void LiteracyHome(Scene) { PackageSceneHelper::LoadMainScene(); }
void MathHome(Scene) { OpenHomeOf(AppType::Math); }
void EnglishHome(Scene) { OpenHomeOf(AppType::English); }
void LiteracyTest(Scene scene) {
  constexpr int LevelsForTheGame = 5;
  // With a count of 4, the scene from the table opens; from 5 on, the exam game opens instead.
  if (StudyProgressService::getInstance().GetListNoExamCount() < LevelsForTheGame) ByLoader(scene);
  else PackageSceneHelper::LoadExamGameScene();
}
void OfPinyin(Scene scene) { AndroidHelper::LoadScene(scene); }
void Training(Scene scene) { TrainLevelManager::getInstance().LoadTransitionScene(scene); }

// The openers share one signature so that a row can point to any of them. Those that find their
// scene themselves ignore the argument, and their rows hold an empty string.
struct Page {
  std::string_view action;
  const char* scene;
  void (*open)(Scene);
};
constexpr Page Pages[] = {
    {"chinese_main", "", LiteracyHome},
    {"chinese_lesson1", "", LiteracyHome},
    {"chinese_paragon", "ChineseRadical", Directly},
    {"chinese_exam", "ExamScene", LiteracyTest},
    {"chinese_training", "ChineseTraining", Directly},
    {"chinese_picbooks", "BookList", Directly},
    {"chinese_dictionary", "ChineseDictionaryScene", ForDevice},
    {"math_main", "", MathHome},
    {"math_lesson1", "", MathHome},
    {"math_classify1", "", MathHome},
    {"math_classify2", "", MathHome},
    {"math_classify3", "", MathHome},
    {"math_classify4", "", MathHome},
    {"math_exam", "MathExamListScene", Directly},
    {"math_expansion", "MathKnowledgeListScene", Directly},
    {"abc_main", "", EnglishHome},
    {"abc_lesson1", "", EnglishHome},
    {"abc_zazarizuvi", "EnglishZazariZuviListScene", Directly},
    {"abc_picbooks", "EnglishBookListScene", Directly},
    {"abc_paint", "EnglishPaintListScene", Directly},
    {"abc_song", "SongListScene", Directly},
    {"spell_main", "MainLoadingScene", OfPinyin},
    {"spell_lesson1", "MainLoadingScene", OfPinyin},
    {"spell_training", "SpellTrainingScene", Training},
    {"spell_write", "WriteListScene", OfPinyin},
    {"spell_read", "ReadListScene", OfPinyin},
    {"spell_exam", "SpellExamListScene", OfPinyin},
    {"spell_dictionary", "DictionaryScene", OfPinyin},
};

// The tablet's system can request a page by name. Pages whose names contain one of these words receive the
// whole name, because it tells which lesson or tab they have to open.
constexpr std::string_view HandedOn[] = {"classify",    "lesson1",    "math_exam",
                                         "spell_write", "spell_read", "spell_exam"};

// Finds the word anywhere in the name, so "classify" matches "math_classify2", and "lesson1"
// matches "abc_lesson1" as well as "spell_lesson1".
bool Names(std::string_view word) { return JumpPageManager::KdvPageAction.find(word) != std::string::npos; }

void OpenHome() {
  DeepLink::Forget();
  Scenes::Load(ApplicationUtil::GetMainSceneName());
}

}  // namespace

JumpPageManager& JumpPageManager::getInstance() {
  static JumpPageManager instance;
  if (HostDevice::Get().IsAndroid() && ApplicationUtil::IsKdvChannel())
    KdvPageAction = HostDevice::Ask("GetKdvChineseAction");
  return instance;
}

void JumpPageManager::OnKdvJumpPage(const std::string& action) {
  // A name that is already stored wins; `action` counts only if there is none.
  if (KdvPageAction.empty()) KdvPageAction = action;
  ShowLoading("正在加载...");
  const bool isPartners = UserDefaultKey::IsKdvLogin.Get() == 1;
  auto answer = [this, isPartners](LoginResult<UserInfo> login) {
    HideLoading();
    if (!login.isOk || !login.userInfo) {
      KdvLoginOut();
      return ShowMsg(login.msg.empty() ? "网络异常，请重试！" : login.msg);
    }
    if (isPartners) UserDefaultKey::IsKdvLogin.Set(1);
    Membership.Renew(*login.userInfo);
    KdvLoginJump();
  };
  // The manufacturer's account takes precedence. Without it, a known phone number is used, and a
  // guest login if there is no number.
  if (isPartners) UserDal().CorBalEntLogin(UserDefaultKey::KdvLoginData.Get(), answer);
  else if (Membership.Mobile().empty()) UserDal().GuestLogin(answer);
  else UserDal().MobileLoginByOther(Membership.Mobile(), answer);
}

void JumpPageManager::KdvLoginJump() {
  SwitchTo(AppType::Chinese, UiChange::Always);
  if (KdvPageAction.empty()) return LoadLoginScene();
  // This copy has to be made before the branches below, because LoadPageScene can open the page at
  // once.
  if (std::ranges::any_of(HandedOn, Names)) ApplicationUtil::KdvPageAction = KdvPageAction;
  // Chinese pages open directly, since SwitchTo has just selected that sub-app. The other three
  // subjects go through EnterSubApp, which receives LoadPageScene as the way to open the page.
  if (Names("chinese")) LoadPageScene();
  else if (Names("math")) OnMathLoginOpen();
  else if (Names("abc")) OnEnglishLoginOpen();
  else if (Names("spell")) OnSpellLoginOpen();
  else OpenHome();
}

void JumpPageManager::OnChineseLoginOpen() {
  UserDefaultKey::MainNewScenePageIndex.Set(SubApps::Chinese.homePage);
  LoadPageScene();
}

void JumpPageManager::Open(AppType app) {
  EnterSubApp(app, {.openPage = LoadPageScene, .failed = [](const std::string&) { LoadLoginScene(); }});
}

void JumpPageManager::LoadLoginScene() {
  DeepLink::Forget();
  GoLoginScene();
}

void JumpPageManager::KdvLoginOut() { ApplicationUtil::LoginOutAll(); }

void JumpPageManager::LoadPageScene() {
  const Page* page = std::ranges::find(Pages, KdvPageAction, &Page::action);
  // Here the whole name must match. "math_classify9" contains "math" and therefore enters the
  // maths sub-app first, but no row has that name, so the home screen opens.
  if (page == std::end(Pages)) return OpenHome();
  if (Names("spell")) {
    if (KdvPageAction == "spell_lesson1") SpellChannelHelper::getInstance().Init();
    // The paths and the game manager are set up before any pinyin page opens, since a requested
    // page skips the usual way through the sub-app.
    PathHelperSpell::InitPath();
    GameManagerSpell::Provide();
  }
  // The scene name becomes a temporary string that lives until `open` returns, so an opener that
  // works on later needs its own copy.
  page->open(page->scene);
}

}  // namespace sprout
