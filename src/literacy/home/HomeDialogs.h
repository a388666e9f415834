#pragma once
// Small dialogs of the literacy home.
#include "engine/core/Task.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

// Tells the child that a stage of the map is still locked, and offers the open ones.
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

// Shows for two seconds that the child already knows a character.
class DialogSkipTip : public Component {
 public:
  Action actionClose;
  void ClickClose();
  void OnEnable() override;

 private:
  DESCRIBED;
};

// An announcement that scrolls through a bar. It appears at most twice while the application runs.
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
  float speed = 0.05f;  // the share of the text that scrolls past each second
  float position = 0;   // the scroll position, from 0 at the beginning of the text to 1 at its end
  float deltaScrollTime = 0;
};

}  // namespace sprout
