#include "pinyin/loading/TransitionNativeSpell.h"

#include "engine/core/World.h"
#include "engine/scene/Scenes.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/MsgConst.h"

namespace sprout {
namespace {

// the name of the component that loads the next scene of a pinyin lesson
constexpr const char* LessonLoader = "LevelBehaviour";

void GoOn(Component* loader) {
  if (loader) CallMethod(*loader, "ChangeSceneForLoadingScene");  // not an asset
}

}  // namespace

void TransitionNativeSpell::Show(std::string receiver, int showType) {
  receiverName = std::move(receiver);
  SpellMergeManager::getInstance().Call("showMaskView", std::array{Value(std::to_string(showType))});
}
void TransitionNativeSpell::ShowTransition(bool autoTranstion, std::string receiver, int showType) {
  isAutoTranstion = autoTranstion;
  isLoadScene = false;
  if (autoTranstion) preSceneName = Scenes::ActiveName();
  Show(std::move(receiver), showType);
}
void TransitionNativeSpell::ShowTransitionForGame(std::string receiver, int showType) {
  isAutoTranstion = false;
  isLoadScene = true;
  Show(std::move(receiver), showType);
}
void TransitionNativeSpell::HideTransition() { SpellMergeManager::getInstance().Call("removeMaskView"); }

void TransitionNativeSpell::FinishShowTransitionCallback() {
  beginCheckScene = isAutoTranstion;
  if (isLoadScene) BeginLoadScene();
  Bus::Send(MsgConstSpell::FinishShowTransition, receiverName);
}

void TransitionNativeSpell::Update() {
  if (!beginCheckScene || Scenes::ActiveName() == preSceneName) return;
  beginCheckScene = false;
  HideTransition();
}

void TransitionNativeSpell::BeginLoadScene() {
  loaded = Bus::Listen(MsgConstSpell::LoadAllResourceComplete, [this] { LoadResourceComplete(); });
  // Adds the loader only after the listener, because the loader may report at once that it is ready.
  object->Add(LessonLoader);
}
void TransitionNativeSpell::LoadResourceComplete() {
  NextFrameDo([this] { loaded.Cancel(); }, this);
  for (auto& component : object->Components()) {
    const Type* type = Type::Of(*component);
    if (!type || !type->Is(LessonLoader)) continue;
    GoOn(component.get());
    Destroy(component.get());
    break;
  }
  HideTransition();
}

DESCRIBE(TransitionNativeSpell, Method(ShowTransition), Method(ShowTransitionForGame), Method(HideTransition),
         Method(FinishShowTransitionCallback), Method(FinishHideTransitionCallback));

TransitionUtil& TransitionUtil::getInstance() {
  static auto* instance = new TransitionUtil;
  return *instance;
}
TransitionUtil::TransitionUtil()
    : shown(Bus::Listen(MsgConstSpell::FinishShowTransition,
                        [this](const std::string& receiver) { FinishShowTransition(receiver); })) {}

static void ShowMask(const char* receiver) {
  auto* manager = GameManagerSpell::Instance();
  if (manager) manager->object->GetOrAdd<TransitionNativeSpell>()->ShowTransition(true, receiver, 3);
}
void TransitionUtil::GoMainScene(bool clearRes) {
  needClearRes = clearRes;
  ShowMask("MainScene");
}
void TransitionUtil::GoDictionary() { ShowMask("DictionaryScene"); }
void TransitionUtil::FinishShowTransition(const std::string& receiver) const {
  if (receiver == "MainScene") ApplicationUtilSpell::GoMainScene(needClearRes);
  else if (receiver == "DictionaryScene") AndroidHelper::LoadScene("DictionaryScene");
}

void LoadingSceneBehaviour::Start() {
  Object* camera = FindObject("Main Camera");
  levelBehaviour = camera ? camera->Add(LessonLoader) : nullptr;
  GoOn(levelBehaviour);
  Every(1, [this] { GoOn(levelBehaviour); }, this);
}
DESCRIBE(LoadingSceneBehaviour);

}  // namespace sprout
