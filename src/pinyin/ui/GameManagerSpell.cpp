/*
 * Keeps one shared object for the user interface of the pinyin scenes and passes their requests on
 * to helper components. Provide creates the object from a prefab, Awake adds the helpers, and the
 * getters and Mask look them up there, so they depend on Awake having run. A scene change can be
 * covered in two ways: Mask drives the device's own screen, while ShowTransition puts a curtain
 * under this object. GoBack logs the learner out and clears what the sub-app has loaded.
 */
#include "pinyin/ui/GameManagerSpell.h"

#include "accounts/Membership.h"
#include "engine/core/Clock.h"
#include "engine/scene/Template.h"
#include "net/Assist.h"
#include "net/ErrorReports.h"
#include "pinyin/downloads/PinyinBackground.h"
#include "pinyin/loading/PinyinLoader.h"
#include "pinyin/loading/SpellTransition.h"
#include "pinyin/loading/TransitionNativeSpell.h"
#include "platform/PathHelper.h"
#include "platform/PreferenceKeys.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "ui/PlayTime.h"

namespace sprout {
namespace {

// Filled by Instance after a successful search, so that later calls needn't search by name again.
Ref<GameManagerSpell> instance;

}  // namespace

GameManagerSpell* GameManagerSpell::Instance() {
  if (!instance)
    if (Object* found = FindObject("GameManagerSpell")) instance = found->Get<GameManagerSpell>();
  return instance;
}

GameManagerSpell& GameManagerSpell::Provide() {
  // The object must get the name that Instance searches for, because the next line finds it by
  // that search.
  if (!Instance()) Create("Prefabs/GameManagerSpell")->SetName("GameManagerSpell");
  return *Instance();
}

void GameManagerSpell::DestoryInstance() {
  if (!Instance()) return;
  // The level's margin picture is looked up and destroyed separately; it may be absent.
  if (Object* margin = FindObject("level_margin_bg")) Destroy(margin);
  Destroy(instance->object);
}

void GameManagerSpell::Awake() {
  GlobalUi::Awake();
  PathHelperSpell::InitPath();
  object->Add<ExceptionBehaviourSpell>();
  object->Add<DownloadLevelBehaviour>();
  object->Add<TransitionNativeSpell>();
  // The day is written only while none is stored, so later starts keep the first one.
  if (AppConstSpell::UserDefault_FirstInstallTime.Get().empty())
    AppConstSpell::UserDefault_FirstInstallTime.Set(Clock::Text(Clock::Unix(), "%Y-%m-%d"));
  CurrentPlayClock()->BeginPlay();
  if (!AndroidHelper::IsSpellApp()) AssistServiceSpell::GetSetting();
}

void GameManagerSpell::Update() {
  if (IsPlayCheckDue()) CurrentPlayClock()->CheckPlayTime();
}

PlayTime* GameManagerSpell::CurrentPlayClock() const { return &PlayTimeOf(AppType::Spell); }

bool GameManagerSpell::ShowButtonBar(std::string_view name, bool isCourseContent) {
  // The cast gives null both when there is no back behaviour and when it is of another type; the
  // result is then false.
  auto* back = dynamic_cast<GameBackBehaviourSpell*>(gameBackBehaviour.get());
  return back && back->ShowButtonBar(name, isCourseContent);
}
void GameManagerSpell::HideButtonBar() {
  if (auto* back = dynamic_cast<GameBackBehaviourSpell*>(gameBackBehaviour.get())) back->HideButtonBar();
}

ExceptionBehaviourSpell* GameManagerSpell::GetExceptionBehaviour() const {
  return object->Get<ExceptionBehaviourSpell>();
}
DownloadLevelBehaviour* GameManagerSpell::GetDownloadLevelBehaviour() const {
  return object->Get<DownloadLevelBehaviour>();
}
// Dereferences the component without a test, so it may be called only after Awake has added it.
TransitionNativeSpell& GameManagerSpell::Mask() const { return *object->Get<TransitionNativeSpell>(); }

void GameManagerSpell::ShowTransitionNative(bool autoTranstion, std::string receiver, int showType) {
  Mask().ShowTransition(autoTranstion, std::move(receiver), showType);
}
void GameManagerSpell::ShowTransitionNativeForGame(std::string receiver, int showType) {
  Mask().ShowTransitionForGame(std::move(receiver), showType);
}
void GameManagerSpell::HideTransitionNative() { Mask().HideTransition(); }

void GameManagerSpell::ShowTransition(std::string transitionSceneName) {
  // While a curtain exists, a further request is ignored together with its scene name, so the
  // first request wins.
  if (FindObject("SpellTransitionUGUI")) return;
  Object* curtain = Create("Prefabs/Loading/SpellTransitionUGUI", object);
  curtain->SetName("SpellTransitionUGUI");
  // Message boxes are drawn in front of the picture that covers the scene change.
  curtain->SetSiblingIndex(2);
  curtain->SetLocalScale(AndroidHelper::IsPad() ? 1.5f : 1);
  spellTransition = curtain->Get<SpellTransition>();
  spellTransition->transitionSceneName = std::move(transitionSceneName);
}

void GameManagerSpell::PlayTransitionAnimation(std::string name) {
  // Without a curtain this does nothing, so a scene may call it however it was entered.
  if (spellTransition) spellTransition->PlayAnimation(std::move(name));
}

void GameManagerSpell::GoBack(bool isExit) {
  ResourcesHelper::RemoveResources(
      [isExit] {
        // The callback holds its own copy of `isExit`, so the value stays valid even if GoBack has
        // already returned.
        if (!isExit) Scenes::Load(ApplicationUtil::GetMainSceneName());
      },
      0);
  // Logs the learner out of the pinyin sub-app, which also unloads the progress and stops the play time.
  MembershipPinYin.Leave();
  AsyncImageBehaviourSpell::DestroyInstance();
}

namespace ApplicationUtilSpell {

void GoMainScene(bool clearRes) {
  if (auto* manager = GameManagerSpell::Instance()) manager->HideBtnBack();
  // Set before the load begins, so that the next scene finds the flag in place.
  needClearResources = clearRes;
  AndroidHelper::LoadSceneSpell("MainLoadingScene", false);
}
// LoadSceneSpell treats this name specially: it first tells the device which scene is active.
// GetSceneName then turns the name into "SpellVideoScene", whereas "CupScene" below keeps its
// name.
void GoVideoScene() { AndroidHelper::LoadSceneSpell("VideoScene", false); }
void GoCupScene() { AndroidHelper::LoadSceneSpell("CupScene", false); }

}  // namespace ApplicationUtilSpell

// A default argument isn't part of a function's type, so the form of ShowButtonBar with one
// parameter is registered separately.
DESCRIBE(GameManagerSpell, Base(GlobalUi), Function(Instance), Function(GetInstance),
         Method(ShowNetworkAlert), Method(ShowButtonBar, bool(std::string), bool(std::string, bool)),
         Method(HideButtonBar), Method(ShowTransitionNative), Method(ShowTransitionNativeForGame),
         Method(HideTransitionNative), Method(ShowTransition), Method(PlayTransitionAnimation),
         Method(GoBack));

}  // namespace sprout
