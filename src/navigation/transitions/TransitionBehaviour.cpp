#include "navigation/transitions/TransitionBehaviour.h"

#include "engine/core/World.h"
#include "engine/scene/Scenes.h"
#include "navigation/loading/LoadingCtrl.h"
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
  sceneComplete = Bus::Listen(MsgConst::LoadSceneComplete, [this] { HideTransition(); });
  After(10, [this] { ShowBtnBack(); }, this);
  if (animator) animator->Play("1");
  TransitionInit();
}

void TransitionBehaviour::ShowComplete(float pause) {
  isCovering = true;
  if (pause > 0) {
    After(pause, [this] { ShowComplete(); }, this);
    return;
  }
  if (isHiding) return;  // the child has turned back meanwhile
  Scenes::Load("TransitionScene");
  FinishShowTransition();
}

void TransitionBehaviour::FinishShowTransition() {
  IsShow = true;
  LoadingCtrl::getInstance().LoadScene();
}

void TransitionBehaviour::HideTransition() {
  isHiding = true;
  if (animator && animator->StateName() != "3") animator->Play("3");
  if (GameManager::Exists()) GameManager::Instance().IsShowTransition = false;
}

void TransitionBehaviour::HideComplete() { Destroy(object); }

void TransitionBehaviour::OnDestroy() {
  if (GameManager::Exists()) GameManager::Instance().IsShowTransition = false;
}

void TransitionBehaviour::Say(std::string_view voice) const {
  if (!voice.empty()) AudioHelper::PlayAudio(audioDub, fmt::format("Loading/{}", voice));
}

void TransitionBehaviour::ShowBtnBack() { CreateLoadingScreen(SubApps::Current().look.coverBack, object); }

void TransitionBack::ClickBack() { LoadingCtrl::getInstance().GoBack(); }
DESCRIBE(TransitionBack, Method(ClickBack));

}  // namespace sprout
