#pragma once
// The toolbar of a running literacy level: pause, previous and next module, back, and the speaker. The lesson
// runner creates one for each level.
#include "engine/core/Frame.h"
#include "engine/sound/AudioSource.h"
#include "lessons/modules/PromptSpeaker.h"
#include "platform/LessonState.h"

namespace sprout {

class Toolbar : public Component {
 public:
  Action ActionBack, ActionReset, ActionPre, ActionNext;
  LevelPlayType playType = LevelPlayType::Normal;

  void SetStatus(ToolbarStatus status);
  // hides the buttons for the previous and next module until SetStatus is called; used for films, which
  // aren't modules
  void HideSteps();
  bool HasPause() const { return btnPause->IsActiveItself(); }
  void ShowSpeaker(int wordIndex, bool showWord);
  void StopSpell();
  void HideSpell();
  void PlayAudioPath(AudioSource* source, std::string audioPath, Action actionPlayEnd);
  void PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action actionPlayEnd);

  void ClickPause();
  void ClickPre();
  void ClickNext();
  void ClickBack();      // asks before leaving, if the level wasn't completed before
  void ClickGoBack();    // answers the question with "leave"
  void ClickContinue();  // answers the question with "stay"

  void Start() override;
  void Update() override;
  void OnDisable() override;  // hides an unanswered question when a rest begins

 private:
  DESCRIBED;
  ToolBarSpeaker* Speaker() const;
  void SetNormalStatus(ToolbarStatus status);
  void SetDictionaryStatus();
  void SetCurStatus(std::string_view mark, const char* letter);
  void SetBtnStatus();
  void SetPause();
  void SetPlay();
  void GoBack();

  Ref<Object> statusLesson;  // the strip of modules; its children mark the position of each
  Ref<Object> current;       // marks the current module on the strip
  Ref<Object> controls;      // buttons for pause, previous and next module; hidden while a reward is shown
  Ref<Object> paused;        // darkens the paused lesson and offers to continue
  Ref<Object> btnPause, btnPre, btnNext, toolBarSpeaker, PanelConfirm;
  Asset<Picture> spritePlay, spritePause;
  Ref<AudioSource> audioDub;

  bool mayHaveNext = false;  // whether the current module can have a "next" button
  bool hasControls = true;
  bool isPause = false, isFirstStudy = false;
  int passTeaching = 0;
};

// Whether the child may skip a module. `passTeaching` is the parents' setting: 0 not when a level is played
// for the first time (applies only once a parent has chosen), 1 never, 2 always.
bool MaySkipModule(int passTeaching, bool isFirstStudy, bool parentHasChosen);

// The dialog in which a parent chooses this setting, for all sub-apps.
class LevelFirstSkipSet : public Component {
 public:
  std::function<void(int)> ActionDetermine;
  Action ActionClose;
  void SelectSkipImg(int type);
  void ClickDetermine();
  void ClickClose();
  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  Ref<Object> UnSkip, IsSkip, IsSkipFirst;  // check marks of the choices
};

}  // namespace sprout
