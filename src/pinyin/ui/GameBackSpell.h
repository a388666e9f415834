#pragma once
// The back button of pinyin. In lessons it asks before the child leaves, and a bar beside it pauses the
// lesson and switches its music.
#include "engine/ui/Image.h"
#include "ui/GameBack.h"

namespace sprout {

class GameBackBehaviourSpell : public GameBackBehaviour {
 public:
  using GameBackBehaviour::ShowBtnBack;
  void ShowBtnBack(bool noAlertMsg) override;  // shows the back button and resets what it does
  void HideBtnBack() override;
  void HideBtnBackNoStatus() override;
  void ClickBtnBack() override;
  bool ClickBtnBackNew();  // in a lesson, pauses it, asks whether to leave, and returns true
  // runs the action that was set for the button, or returns to the list where the lesson was opened
  void exit();
  void OnExit();
  void OnContinue();
  void OnGameState(bool isExit);  // pauses or resumes the lesson; with `isExit` it only pauses
  // shows the button bar, but only in lessons
  bool ShowButtonBar(std::string_view sceneName, bool isCourseContent = false);
  void HideButtonBar();
  void OnClickBgAudio();

 private:
  DESCRIBED;
  Ref<Object> panelBackTips, panelButtonBar;
  Asset<Picture> playSprite, pauseSprite, openAudioSprite, closeAudioSprite;
  Ref<Image> playStateImage, mBackGroundAudioImage;
};

}  // namespace sprout
