#pragma once
// The controls that stay while a mathematics level runs: its title and stage, pause, the scene before and the
// next one. The lesson runner makes one for each level.
#include "engine/core/Frame.h"
#include "engine/text/Text.h"

namespace sprout {

enum class LevelToolStatus { Know, Lesson, Game, End };

class MathLevelTool : public Component {
 public:
  Action ActionBack, ActionReset, ActionPre, ActionNext;

  void Show(std::string title) { textTitle->text = std::move(title); }
  void SetStatus(LevelToolStatus status, int sceneNum);
  void SetBtnStatus();
  bool IsShowToolPanel() const { return backPanel->IsActiveItself(); }
  bool HasDialog() const { return IsShowToolPanel() || skipDialog; }

  void ClickPause();
  void ClickContinue();
  void ClickPre();
  void ClickNext();  // the first time, a parent chooses whether scenes may be skipped
  void ClickReturn();

  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  void GoOn();
  void AskParents();
  void MakeRoomForFilm(bool isFilm);

  Ref<Object> imgKnow, imgLesson, imgGame;
  Ref<Object> btnPre, btnNext;
  float filmRise = 0;  // of btnPre during a film, which has the mascot in that corner on pads
  bool isRaised = false;
  Ref<Object> panelPre, panelNext;  // the same two on the pause panel
  Ref<Text> textTitle;
  Ref<Object> backPanel;
  Ref<Object> skipDialog;
  int passTeaching = 0;
  bool isFirstStudy = false;
};

}  // namespace sprout
