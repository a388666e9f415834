#pragma once
// The controls that stay while a literacy level runs: pause, the module before and after, the way out, and
// the speaker. The lesson runner makes one for each level.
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
  void HideSteps();  // the module before and the next, until the next status: a film is no module
  bool HasPause() const { return btnPause->IsActiveItself(); }
  void ShowSpeaker(int wordIndex, bool showWord);
  void StopSpell();
  void HideSpell();
  void PlayAudioPath(AudioSource* source, std::string audioPath, Action actionPlayEnd);
  void PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action actionPlayEnd);

  void ClickPause();
  void ClickPre();
  void ClickNext();
  void ClickBack();      // asks first while the level is new
  void ClickGoBack();    // "leave"
  void ClickContinue();  // "stay"

  void Start() override;
  void Update() override;
  void OnDisable() override;  // a rest begins: nobody has answered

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

  Ref<Object> statusLesson;  // the strip of modules; its children mark their places
  Ref<Object> current;       // the mark on it
  Ref<Object> controls;      // pause, the module before and the next; they go while a reward is given
  Ref<Object> paused;        // dims the lesson and offers to go on
  Ref<Object> btnPause, btnPre, btnNext, toolBarSpeaker, PanelConfirm;
  Asset<Picture> spritePlay, spritePause;
  Ref<AudioSource> audioDub;

  bool mayHaveNext = false;  // the present layout has a place for it
  bool hasControls = true;
  bool isPause = false, isFirstStudy = false;
  int passTeaching = 0;
};

// Whether a module may be skipped. The setting: 0 not in a level's first study, once a parent has chosen;
// 1 never; 2 always.
bool MaySkipModule(int passTeaching, bool isFirstStudy, bool parentHasChosen);

// A parent chooses that setting. One dialog for all applications.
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
  Ref<Object> UnSkip, IsSkip, IsSkipFirst;  // the marks of the choices
};

}  // namespace sprout
