#pragma once
// Small dialogs of the literacy home screen.
#include "engine/core/Task.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

// Tells the child that a stage of the map is still locked, and offers the stages that are open.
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

// Tells the child for two seconds that it already knows this character.
class DialogSkipTip : public Component {
 public:
  Action actionClose;
  void ClickClose();
  void OnEnable() override;

 private:
  DESCRIBED;
};

// An announcement that scrolls through a bar on the literacy home screen. It is shown at most twice until the
// application is closed.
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
  float speed = 0.05f;  // how much of the text scrolls past in a second, as a fraction of its length
  float position = 0;   // how far the text has scrolled, from 0 at its beginning to 1 at its end
  float deltaScrollTime = 0;
};

}  // namespace sprout
