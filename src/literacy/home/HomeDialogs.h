#pragma once
// Small dialogs of the literacy home.
#include "engine/core/Task.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

// Says that a stage is not open yet, and offers those that are.
class MainOneDialog : public Component {
 public:
  Action OnClose;
  Task ShowThis(int index);
  void ClickLevelIndex(int index);
  void HideClose() { imgClose->SetActive(false); }
  void ClickClose();
  void Awake() override;

 private:
  DESCRIBED;
  Ref<AudioSource> audioDub;
  Ref<Object> imgClose, guideFinger;
  Ref<Image> dialogLevel1, dialogLevel2, dialogLevel3;
  int studyLevel = 0;
};

// Tells for two seconds that a character is known already.
class DialogSkipTip : public Component {
 public:
  Action actionClose;
  void ClickClose();
  void OnEnable() override;

 private:
  DESCRIBED;
};

// The announcement runs through its bar, twice in a run of the application at most.
class TextScroll : public Component {
 public:
  void ScrollValue();
  float CalcTextWidth(Text* text) const;
  void Awake() override;
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  void CountPass();
  Ref<Text> textBroadcast;
  Ref<ScrollView> rect;
  float speed = 0.05f;  // of the whole way, a second
  float position = 0;   // 0 to 1
  float deltaScrollTime = 0;
};

}  // namespace sprout
