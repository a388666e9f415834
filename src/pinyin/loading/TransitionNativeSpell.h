#pragma once
// Pinyin lets the device draw its cover: a mask over everything, which reports when it is shown. The
// component sits on the object "GameManagerSpell", to which the device answers.
#include <string>

#include "engine/core/Bus.h"
#include "engine/core/Object.h"

namespace sprout {

class TransitionNativeSpell : public Component {
 public:
  // `receiver` hears by MsgConstSpell::FinishShowTransition that the screen is covered. With `autoTranstion`
  // the mask goes as soon as another scene is there.
  void ShowTransition(bool autoTranstion, std::string receiver, int showType);
  void ShowTransitionForGame(std::string receiver, int showType);  // and loads the next part of the lesson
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

// Behind such a mask to the pinyin home or its dictionary.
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

// The scene that is seen while a pinyin lesson gets its next part.
class LoadingSceneBehaviour : public Component {
 public:
  void Start() override;

 private:
  Ref<Component> levelBehaviour;
};

}  // namespace sprout
