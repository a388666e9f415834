#pragma once
// The user interface that all pinyin scenes share, such as the back button and message boxes. It exists while
// the pinyin sub-app is open.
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
  // Returns null if the pinyin sub-app's user interface doesn't exist yet.
  static GameManagerSpell* Instance();
  static GameManagerSpell* GetInstance() { return Instance(); }
  // Creates the pinyin sub-app's user interface if it doesn't exist yet.
  static GameManagerSpell& Provide();
  static void DestoryInstance();

  ExceptionBehaviourSpell* GetExceptionBehaviour() const;
  DownloadLevelBehaviour* GetDownloadLevelBehaviour() const;

  void ShowNetworkAlert(std::string msg) { ShowMsg(std::move(msg)); }
  bool ShowButtonBar(std::string_view name, bool isCourseContent = false);
  void HideButtonBar();

  // Shows and hides the device's own loading screen; see TransitionNativeSpell.
  void ShowTransitionNative(bool autoTranstion, std::string receiver, int showType);
  void ShowTransitionNativeForGame(std::string receiver, int showType);
  void HideTransitionNative();
  // Closes a curtain over the screen and loads a scene behind it. The new scene must play the curtain's
  // animation "3" to open it.
  void ShowTransition(std::string transitionSceneName);
  void PlayTransitionAnimation(std::string name);

  // Leaves the pinyin sub-app and opens the app centre. If `isExit` is true, no scene is loaded, because the
  // caller does that.
  void GoBack(bool isExit);

  void Awake() override;
  void Update() override;

 private:
  PlayTime* CurrentPlayClock() const override;
  TransitionNativeSpell& Mask() const;

  Ref<SpellTransition> spellTransition;
};

namespace ApplicationUtilSpell {
void GoMainScene(bool clearRes);
void GoVideoScene();
void GoCupScene();
}  // namespace ApplicationUtilSpell

}  // namespace sprout
