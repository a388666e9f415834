#include "ui/GameManager.h"

#include "engine/core/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/text/TextAnchorNames.h"
#include "net/ErrorReports.h"
#include "platform/ApplicationUtil.h"
#include "platform/PathHelper.h"
#include "platform/PreferenceKeys.h"
#include "ui/NetworkAlert.h"
#include "ui/ParentalGate.h"
#include "ui/PlayTime.h"
#include "ui/Say.h"
#include "ui/Transition.h"

namespace sprout {
namespace {

bool IsAtHome() { return Scenes::ActiveName().starts_with(ApplicationUtil::GetMainSceneName()); }

}  // namespace

GameManager& GameManager::Instance() {
  if (instance) return *instance;
  Object* made = Create(SubApps::Current().look.manager);
  if (!made) made = Object::Create("GameManager");
  made->SetName("GameManager");
  instance = made->GetOrAdd<GameManager>();
  return *instance;
}

bool GameManager::Exists() { return instance != nullptr; }
void GameManager::DestoryInstance() {
  if (!instance) return;
  instance->CountPlay(false);
  Destroy(instance->object);
}

void ShowMsg(std::string msg, Action actionCancel, TextAnchor textAlign, std::string cancelTitle,
             std::string title) {
  GameManager::Instance().ShowMsg(std::move(msg), std::move(actionCancel), textAlign, std::move(cancelTitle),
                                  std::move(title));
}
void ShowLoading(std::string msg) { GameManager::Instance().ShowLoading(std::move(msg)); }
void HideLoading() { GameManager::Instance().HideLoading(); }

void GameManager::Awake() {
  GlobalUi::Awake();
  isForPad = ApplicationUtil::IsDeviceForPad();
  PathHelper::InitPath(app);
  object->Add<ExceptionBehaviour>();
}

ExceptionBehaviour* GameManager::GetExceptionBehaviour() const { return object->Get<ExceptionBehaviour>(); }

void GameManager::Start() {
  if (UserDefaultKey::FirstInstallTime.Get().empty())
    UserDefaultKey::FirstInstallTime.Set(Clock::Text(Clock::Unix(), "%Y-%m-%d"));
  if (app != AppType::Spell) PlayTimeOf(app).BeginPlay();
}

void GameManager::Update() {
  if (!IsPlayCheckDue()) return;
  if (promotionTime) promotionTime->CheckPlayTime();
  if (!IsAtHome() && app != AppType::Spell) PlayTimeOf(app).CheckPlayTime();
}

PlayTime* GameManager::CurrentPlayClock() const {
  return app == AppType::Spell || (app == AppType::Chinese && IsAtHome()) ? nullptr : &PlayTimeOf(app);
}

void GameManager::ShowParentalgate2(Action correctAction, Action cancelAction, std::string msg,
                                    std::string txt) {
  if (!parentalgateUI) return ShowParentalgate(std::move(correctAction), std::move(cancelAction));
  parentalgateUI->ShowParentalgate2(std::move(correctAction), std::move(cancelAction), std::move(msg),
                                    std::move(txt));
}

void GameManager::ShowNetworkAlert(std::string msg, std::string alertSettingKey, Action actionConfirm,
                                   std::string audio, TextAnchor textAlign, std::string confirmTitle,
                                   std::string title) {
  if (FindObject("NetworkAlert")) return;
  Object* made = Create("Prefabs/Common/NetworkAlert", object);
  if (!made) return;
  made->SetName("NetworkAlert");
  made->Stretch();
  made->Get<NetworkAlertBehaviour>()->ShowAlert(std::move(msg), std::move(alertSettingKey),
                                                std::move(actionConfirm), std::move(audio), textAlign,
                                                std::move(confirmTitle), std::move(title));
}

void GameManager::ShowTransition(bool, LoadingType loadingType) {
  if (transition) {
    auto* cover = transition->Get<TransitionScreen>();
    if (cover && cover->IsShow) cover->FinishShowTransition();
    return;
  }
  transition = CreateLoadingScreen(NameOf(loadingType), object);
  if (!transition) return;
  transition->SetSiblingIndex(1);  // draws the loading screen behind the message boxes
}

Object* CreateLoadingScreen(std::string_view name, Object* parent) {
  // If the current sub-app has no loading screen called `name`, that of another sub-app is used. A loading
  // screen is always needed, because it starts the loading of the next scene.
  const std::string_view folders[] = {SubApps::Current().look.covers, "Prefabs/Loading/",
                                      "MathPrefabs/MathLoading/", "EnglishPrefabs/EnglishLoading/"};
  auto folder =
      std::ranges::find_if(folders, [&](auto f) { return TemplateExists(fmt::format("{}{}", f, name)); });
  Object* made =
      Create(fmt::format("{}{}", folder == std::end(folders) ? folders[0] : *folder, name), parent);
  if (made) made->SetName(std::string(name));
  return made;
}

void GameManager::HideTransition() {
  if (!transition) return;
  if (auto* cover = transition->Get<TransitionScreen>()) cover->HideTransition();
}

DESCRIBE(GameManager, Base(GlobalUi), Function(Instance), Function(GetInstance), Function(DestoryInstance),
         Method(Init),
         Method(ShowParentalgate2, void(Action), void(Action, Action), void(Action, Action, std::string),
                void(Action, Action, std::string, std::string)),
         Method(ShowNetworkAlert, void(std::string), void(std::string, std::string),
                void(std::string, std::string, Action), void(std::string, std::string, Action, std::string),
                void(std::string, std::string, Action, std::string, TextAnchor),
                void(std::string, std::string, Action, std::string, TextAnchor, std::string),
                void(std::string, std::string, Action, std::string, TextAnchor, std::string, std::string)),
         Method(GetExceptionBehaviour), Method(ShowTransition), Method(HideTransition),
         Method(BackIsInstallation), Field(IsShowTransition));

}  // namespace sprout
