#include "pinyin/ui/GameManagerSpell.h"

#include "engine/core/Clock.h"
#include "net/Assist.h"
#include "net/ErrorReports.h"
#include "platform/PathHelper.h"
#include "ui/PlayTime.h"

namespace sprout {
namespace {

Ref<GameManagerSpell> instance;

}  // namespace

GameManagerSpell* GameManagerSpell::Instance() {
  if (!instance)
    if (Object* found = FindObject("GameManagerSpell")) instance = found->Get<GameManagerSpell>();
  return instance;
}

void GameManagerSpell::DestoryInstance() {
  if (!instance) return;
  if (Object* margin = FindObject("level_margin_bg")) Destroy(margin);
  Destroy(instance->object);
}

void GameManagerSpell::Awake() {
  GlobalUi::Awake();
  PathHelperSpell::InitPath();
  object->Add<ExceptionBehaviourSpell>();
  if (AppConstSpell::UserDefault_FirstInstallTime.Get().empty())
    AppConstSpell::UserDefault_FirstInstallTime.Set(Clock::Text(Clock::Unix(), "%Y-%m-%d"));
  PresentPlay()->BeginPlay();
  if (!AndroidHelper::IsSpellApp()) AssistServiceSpell::GetSetting();
}

void GameManagerSpell::Update() {
  if (IsTimeToLook()) PresentPlay()->CheckPlayTime();
}

PlayTime* GameManagerSpell::PresentPlay() const { return &PlayTimeOf(AppType::Spell); }

bool GameManagerSpell::ShowButtonBar(std::string_view name, bool isCourseContent) {
  auto* back = dynamic_cast<GameBackBehaviourSpell*>(gameBackBehaviour.get());
  return back && back->ShowButtonBar(name, isCourseContent);
}
void GameManagerSpell::HideButtonBar() {
  if (auto* back = dynamic_cast<GameBackBehaviourSpell*>(gameBackBehaviour.get())) back->HideButtonBar();
}

namespace ApplicationUtilSpell {

void GoMainScene(bool clearRes) {
  if (auto* manager = GameManagerSpell::Instance()) manager->HideBtnBack();
  needClearResources = clearRes;
  AndroidHelper::LoadSceneSpell("MainLoadingScene", false);
}
void GoVideoScene() { AndroidHelper::LoadSceneSpell("VideoScene", false); }
void GoCupScene() { AndroidHelper::LoadSceneSpell("CupScene", false); }

}  // namespace ApplicationUtilSpell

DESCRIBE(GameManagerSpell, Base(GlobalUi), Function(Instance), Function(GetInstance),
         Method(ShowNetworkAlert), Method(ShowButtonBar, bool(std::string), bool(std::string, bool)),
         Method(HideButtonBar));

}  // namespace sprout
