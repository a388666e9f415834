#pragma once
// The way out of pinyin lessons: its button asks in lessons before it leaves, a bar beside it pauses the
// lesson and switches its music.
#include "engine/ui/Image.h"
#include "ui/GameBack.h"

namespace sprout {

class GameBackBehaviourSpell : public GameBackBehaviour {
 public:
  using GameBackBehaviour::ShowBtnBack;
  void ShowBtnBack(bool noAlertMsg) override;  // forgets the way back
  void HideBtnBack() override;
  void HideBtnBackNoStatus() override;
  void ClickBtnBack() override;
  bool ClickBtnBackNew();  // true in lessons, where it pauses and asks
  void exit();             // by its own way back, else to the list from which the lesson was entered
  void OnExit();
  void OnContinue();
  void OnGameState(bool isExit);  // pauses or goes on; with isExit it only pauses
  bool ShowButtonBar(std::string_view sceneName, bool isCourseContent = false);  // only in lessons
  void HideButtonBar();
  void OnClickBgAudio();

 private:
  DESCRIBED;
  Ref<Object> panelBackTips, panelButtonBar;
  Asset<Picture> playSprite, pauseSprite, openAudioSprite, closeAudioSprite;
  Ref<Image> playStateImage, mBackGroundAudioImage;
};

}  // namespace sprout
