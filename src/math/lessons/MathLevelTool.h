#pragma once
// The toolbar of a running mathematics level: the title, the stage of the level (introduction, film or game),
// and buttons for pause, previous scene and next scene.
#include "engine/core/Frame.h"
#include "engine/text/Text.h"
#include "ui/Standstill.h"

namespace sprout {

enum class LevelToolStatus { Know, Lesson, Game, End };

class MathLevelTool : public Component {
 public:
  Action ActionBack, ActionReset, ActionPre, ActionNext;

  void Show(std::string title) { textTitle->text = std::move(title); }
  void SetStatus(LevelToolStatus status, int sceneNum);
  void SetBtnStatus();
  bool IsShowToolPanel() const { return backPanel->IsActiveItself(); }
  bool HasDialog() const { return standstill.has_value(); }

  void ClickPause();
  void ClickContinue();
  void ClickPre();
  // Goes on to the next scene. If no parent has decided yet whether the child may skip scenes, asks a parent
  // first.
  void ClickNext();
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
  // How far the "previous" button moves up during films on tablets, where the mascot would cover it.
  float filmRise = 0;
  bool isRaised = false;
  Ref<Object> panelPre, panelNext;  // the buttons "previous" and "next" on the pause panel
  Ref<Text> textTitle;
  Ref<Object> backPanel;                 // the pause panel
  std::optional<Standstill> standstill;  // exists while the pause panel is open or parents are asked
  int passTeaching = 0;
  bool isFirstStudy = false;
};

}  // namespace sprout
