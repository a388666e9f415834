#include "navigation/transitions/TransitionBehaviour.h"

#include "engine/core/World.h"
#include "engine/scene/Scenes.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/AndroidHelper.h"
#include "platform/MsgConst.h"
#include "platform/SubApp.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"

namespace sprout {

void TransitionBehaviour::Awake() {
  if (Object* child = object->Child("transitionAnim")) animator = child->Get<Animator>();
  if (Object* child = object->FindBelow("LoadingAudioDub")) audioDub = child->Get<AudioSource>();
}

void TransitionBehaviour::Start() {
  GameManager::Instance().IsShowTransition = true;
  tips = FindObject("loadingTips");
  if (tips) tips->SetActive(false);
  sceneComplete = Bus::Listen(MsgConst::LoadSceneComplete, [this] { LoadSceneComplete(); });
  After(10, [this] { ShowBtnBack(); }, this);
  TransitionInit();
}

bool TransitionBehaviour::HasFinished(std::string_view state) const {
  return animator && animator->StateName() == state && animator->Share() >= 1;
}

void TransitionBehaviour::ShowComplete(float pause) {
  animStep = std::max(animStep, Step::Shown);
  if (pause > 0) {
    After(pause, [this] { ShowComplete(); }, this);
    return;
  }
  if (isHiding) return;  // if the child has gone back in the meantime, the next scene isn't loaded
  Scenes::Load("TransitionScene");
  FinishShowTransition();
}

void TransitionBehaviour::FinishShowTransition() {
  IsShow = true;
  BeginLoadScene();
}
void TransitionBehaviour::BeginLoadScene() { LoadingCtrl::getInstance().LoadScene(); }

void TransitionBehaviour::HideTransition() {
  isHiding = true;
  if (GameManager::Exists()) GameManager::Instance().IsShowTransition = false;
}

void TransitionBehaviour::HideComplete() {
  if (std::exchange(animStep, Step::Hidden) != Step::Hidden) FinishHideTransition();
}

void TransitionBehaviour::OnDestroy() {
  if (GameManager::Exists()) GameManager::Instance().IsShowTransition = false;
}

void TransitionBehaviour::Say(std::string_view voice) const {
  if (!voice.empty()) AudioHelper::PlayAudio(audioDub, fmt::format("Loading/{}", voice));
}

void TransitionBehaviour::ShowBtnBack() {
  if (!isHiding) CreateLoadingScreen(SubApps::Current().look.coverBack, object);
}

void TransitionBack::ClickBack() { LoadingCtrl::getInstance().GoBack(); }
DESCRIBE(TransitionBack, Method(ClickBack));

void TransitionPinYinBack::ClickBack() { AndroidHelper::LoadScene("MainScene"); }
DESCRIBE(TransitionPinYinBack, Method(ClickBack));

}  // namespace sprout
