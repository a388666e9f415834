#pragma once
// The back button of the pinyin sub-app. In a lesson it first asks whether the child really wants to leave.
// Beside it, a lesson has buttons to pause and to switch the music on or off.
#include "engine/ui/Image.h"
#include "ui/GameBack.h"

namespace sprout {

class GameBackBehaviourSpell : public GameBackBehaviour {
 public:
  using GameBackBehaviour::ShowBtnBack;
  void ShowBtnBack(bool noAlertMsg) override;  // shows the back button, and resets it to its normal action
  void HideBtnBack() override;
  void HideBtnBackNoStatus() override;
  void ClickBtnBack() override;
  bool ClickBtnBackNew();  // if a lesson is running, pauses it, asks whether to leave, and returns true
  // runs the action that was set for the back button; without one, returns to the screen where the child
  // opened the lesson
  void exit();
  void OnExit();
  void OnContinue();
  // If `isExit` is true, pauses the lesson. Otherwise pauses it, or resumes it if it is already paused.
  void OnGameState(bool isExit);
  // shows the lesson's buttons for pause and music, if the scene belongs to a lesson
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
