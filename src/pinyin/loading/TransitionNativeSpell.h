#pragma once
// Lets the device show its own loading screen while a pinyin scene loads. The device sends its reports to the
// object "GameManagerSpell", so this component must belong to that object.
#include <string>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"

namespace sprout {

class TransitionNativeSpell : public Component {
 public:
  // Shows the device's loading screen, then sends the message MsgConstSpell::FinishShowTransition. `receiver`
  // is the name of the listener that has to react to the message. With `autoTranstion` the loading screen
  // disappears as soon as another scene has opened.
  void ShowTransition(bool autoTranstion, std::string receiver, int showType);
  // Shows the device's loading screen and loads the lesson's next scene.
  void ShowTransitionForGame(std::string receiver, int showType);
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

// Opens the pinyin home screen or the dictionary behind the device's loading screen.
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
