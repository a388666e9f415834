#pragma once
// The global user interface of pinyin. The pinyin loading scene creates it, from the template
// "Prefabs/GameManagerSpell", and it lives until the learner logs out there.
#include "pinyin/PinyinState.h"
#include "pinyin/ui/GameBackSpell.h"
#include "platform/AndroidHelper.h"
#include "platform/ApplicationUtil.h"
#include "ui/GlobalUi.h"

namespace sprout {

class DownloadLevelBehaviour;
class ExceptionBehaviourSpell;
class SpellTransition;
class TransitionNativeSpell;

class GameManagerSpell : public GlobalUi {
 public:
  static GameManagerSpell* Instance();  // none before it was created
  static GameManagerSpell* GetInstance() { return Instance(); }
  static GameManagerSpell& Provide();  // creates it if there is none
  static void DestoryInstance();

  ExceptionBehaviourSpell* GetExceptionBehaviour() const;
  DownloadLevelBehaviour* GetDownloadLevelBehaviour() const;

  void ShowNetworkAlert(std::string msg) { ShowMsg(std::move(msg)); }
  bool ShowButtonBar(std::string_view name, bool isCourseContent = false);
  void HideButtonBar();

  // The device's mask; see TransitionNativeSpell.
  void ShowTransitionNative(bool autoTranstion, std::string receiver, int showType);
  void ShowTransitionNativeForGame(std::string receiver, int showType);
  void HideTransitionNative();
  // The curtain, behind which that scene is loaded. It stays closed until its animation "3" is played.
  void ShowTransition(std::string transitionSceneName);
  void PlayTransitionAnimation(std::string name);

  // Leaves pinyin for the app centre; with `isExit` the caller loads a scene of its own.
  void GoBack(bool isExit);

  void Awake() override;
  void Update() override;

 private:
  PlayTime* PresentPlay() const override;
  TransitionNativeSpell& Mask() const;

  Ref<SpellTransition> spellTransition;
};

namespace ApplicationUtilSpell {
void GoMainScene(bool clearRes);
void GoVideoScene();
void GoCupScene();
}  // namespace ApplicationUtilSpell

}  // namespace sprout
