#pragma once
// The toolbar of a literacy level. It has buttons for pause, for the previous and the next module, and for
// leaving the level, and a loudspeaker that repeats what the child has to do. Each level gets a new toolbar.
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
  // Hides the buttons for the previous and the next module until SetStatus is called. This is used during
  // films, because a film isn't a module.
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
  void ClickBack();      // leaves the level; if the child has never completed it, a question is shown first
  void ClickGoBack();    // the child has answered the question with "leave", so the level is closed
  void ClickContinue();  // the child has answered the question with "stay", so the lesson continues

  void Start() override;
  void Update() override;
  // Called when the toolbar is hidden, for example because the allowed play time is used up. Closes the
  // question whether to leave the level.
  void OnDisable() override;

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

  // A strip that shows the modules of the level; its child objects mark the position of each module.
  Ref<Object> statusLesson;
  Ref<Object> current;  // the mark on the strip that shows which module is open
  // The buttons for pause, previous and next module; they are hidden while the child gets a reward.
  Ref<Object> controls;
  Ref<Object> paused;  // the dark overlay over a paused lesson, with a button to continue
  Ref<Object> btnPause, btnPre, btnNext, toolBarSpeaker, PanelConfirm;
  Asset<Picture> spritePlay, spritePause;
  Ref<AudioSource> audioDub;

  // True if another module can follow the current one, so that the button for the next module may be shown.
  bool mayHaveNext = false;
  bool hasControls = true;
  bool isPause = false, isFirstStudy = false;
  int passTeaching = 0;
};

// Pauses a lesson with its films and sounds, or continues it. The toolbar can speak during the pause.
void PauseLesson(bool isPaused);

// Returns whether the child may skip a part of a level. `passTeaching` is the parents' choice. 0: only in
// levels that the child has completed before, or in all levels while no parent has chosen. 1: never. 2:
// always.
bool MaySkipModule(int passTeaching, bool isFirstStudy, bool parentHasChosen);

// The dialog in which a parent chooses whether children may skip modules. All sub-apps use it.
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
  Ref<Object> UnSkip, IsSkip, IsSkipFirst;  // the check marks of the three choices
};

// Asks whether the child may skip modules: first shows the parental gate, then the dialog, as a child of
// `parent`. Afterwards calls `answered` with the parent's choice, or with nothing if no parent has chosen.
// The caller pauses the lesson in the meantime.
void AskAboutSkipping(std::string dialog, Ref<Object> parent,
                      std::function<void(std::optional<int>)> answered);

}  // namespace sprout
