#pragma once
// The toolbar of a running mathematics level: the title, the stage, and buttons for pause, previous and next
// scene. The lesson runner creates one for each level.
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
  void ClickNext();  // if no parent has decided yet whether scenes can be skipped, asks for that first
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
  float filmRise = 0;  // how far btnPre moves up during films, when the mascot covers its corner on pads
  bool isRaised = false;
  Ref<Object> panelPre, panelNext;  // the same buttons on the pause panel
  Ref<Text> textTitle;
  Ref<Object> backPanel;
  Ref<Object> skipDialog;
  int passTeaching = 0;
  bool isFirstStudy = false;
};

}  // namespace sprout
