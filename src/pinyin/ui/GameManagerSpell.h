#pragma once
// The user interface that all pinyin scenes share. The pinyin loading scene creates it from the template
// "Prefabs/GameManagerSpell". It exists until the learner leaves pinyin.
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
  static GameManagerSpell* Instance();  // null if pinyin's user interface doesn't exist yet
  static GameManagerSpell* GetInstance() { return Instance(); }
  static GameManagerSpell& Provide();  // creates pinyin's user interface if it doesn't exist yet
  static void DestoryInstance();

  ExceptionBehaviourSpell* GetExceptionBehaviour() const;
  DownloadLevelBehaviour* GetDownloadLevelBehaviour() const;

  void ShowNetworkAlert(std::string msg) { ShowMsg(std::move(msg)); }
  bool ShowButtonBar(std::string_view name, bool isCourseContent = false);
  void HideButtonBar();

  // Controls the cover that the device draws over the screen; see TransitionNativeSpell.
  void ShowTransitionNative(bool autoTranstion, std::string receiver, int showType);
  void ShowTransitionNativeForGame(std::string receiver, int showType);
  void HideTransitionNative();
  // Closes a curtain and loads a scene behind it. The curtain stays closed until its animation "3" is
  // played.
  void ShowTransition(std::string transitionSceneName);
  void PlayTransitionAnimation(std::string name);

  // Leaves pinyin for the app centre. With `isExit` the caller loads the next scene itself.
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
