#pragma once
// Lets the device cover the screen while pinyin loads. The device reports to the object "GameManagerSpell"
// when its cover is shown, so this component sits there.
#include <string>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"

namespace sprout {

class TransitionNativeSpell : public Component {
 public:
  // Covers the screen, then sends MsgConstSpell::FinishShowTransition with the name `receiver`. With
  // `autoTranstion` the cover disappears when another scene has opened.
  void ShowTransition(bool autoTranstion, std::string receiver, int showType);
  void ShowTransitionForGame(std::string receiver, int showType);  // also loads the lesson's next scene
  void HideTransition();
  void FinishShowTransitionCallback();
  void FinishHideTransitionCallback() {}

  void Update() override;

 private:
  void Show(std::string receiver, int showType);
  void BeginLoadScene();
  void LoadResourceComplete();

  bool isAutoTranstion = false, beginCheckScene = false, isLoadScene = false;
  std::string preSceneName, receiverName;
  Subscription loaded;
};

// Opens the pinyin home or the dictionary while the device covers the screen.
class TransitionUtil {
 public:
  static TransitionUtil& getInstance();
  void GoMainScene(bool clearRes);
  void GoDictionary();

 private:
  TransitionUtil();
  void FinishShowTransition(const std::string& receiver) const;
  bool needClearRes = false;
  Subscription shown;
};

// The loading scene between two parts of a pinyin lesson.
class LoadingSceneBehaviour : public Component {
 public:
  void Start() override;

 private:
  Ref<Component> levelBehaviour;
};

}  // namespace sprout
