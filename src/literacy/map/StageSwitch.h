#pragma once
// The buttons above the literacy map. They open the other pages of the present stage and the other stages of
// the course, and show the child's progress.
#include "engine/core/Task.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"

namespace sprout {

class MainUi;

// The common base of two versions of the buttons above the map. The object `buttons` contains one button for
// each page of the stage.
class StageSwitch : public Component {
 public:
  void ClickPageEvent(int index);
  void TweenOncomplete(std::string param);
  void DestroyImmediateObj();

  void Awake() override;
  void OnEnable() override;
  void Start() override;
  void Update() override;

 protected:
  DESCRIBED;
  virtual float Progress(int page) const = 0;
  virtual bool FillsSlowly() const = 0;  // returns true if the progress bar fills gradually, false if at once
  void Click();
  void GoTo(int page);
  MainUi* Home() const;
  Object* ButtonOf(int page) const;
  Vec3 PlaceOf(const Object& button) const;
  static Task ChangePage(Ref<StageSwitch> self);

  Ref<AudioSource> audioDub;
  Ref<Image> progress1;
  Ref<Object> btnSwitchMove, buttons, levelHint, stageOther;
  Ref<Text> textLevelNum;
  Vec3 switchPosAwake;
  int nextPage = 0;
  bool isSwitchMoving = false;
  // Despite its name, true while the panel with the other stages moves; taps are then ignored.
  bool canClickStageOther = false;
  float stageProgress = 0, targetProgress = 0, fillAmountTimer = 0, duration = 0.32f;
  bool isFillAmountPlay = false;
};

class LevelSwitchForMain : public StageSwitch {
 public:
  void ClickStageOther(int stage);
  void ClickStageSwitch(int index);  // opens one of the two stages on the panel; `index` is 1 or 2
  int GethideQuickReturnLeft() const { return hideQuickReturnLeft ? 0 : 1; }

 private:
  DESCRIBED;
  float Progress(int page) const override;
  bool FillsSlowly() const override { return true; }
  void HoldArrow();
  Ref<Object> stageOtherBg1;
  Ref<Image> stageOther1, stageOther2;
  bool hideQuickReturnLeft = false;
};

class LevelSwitchNew : public StageSwitch {
 public:
  void ClickStageOther();
  void ClickStageSwitch(int index);  // opens a stage; `index` is its number
  void ClickShowMovingObj();         // shows the row of buttons, or hides it if it is shown

 private:
  DESCRIBED;
  float Progress(int page) const override;
  bool FillsSlowly() const override { return false; }
  Ref<Object> SwitchMovingObj, imgClickDown, imgClickUp;
};

// An older version of the buttons above the map. It has four buttons, for the first eight pages. Each button
// has a label that disappears after a while.
class LevelSwitch : public Component {
 public:
  void ClickEvent(int index);
  void ResetTextObj();
  void DestroyImmediateObj();
  void Awake() override;
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  static int ButtonOf(int page) { return page < 2 ? page : page < 6 ? page - 2 : page < 8 ? page - 6 : -1; }
  static Task ChangePage(Ref<LevelSwitch> self, int page);
  void Choose(int button);
  Ref<AudioSource> audioDub;
  Ref<Object> btnSwitch;             // the highlight behind the selected button
  Ref<Object> btnSwitchs, btnTexts;  // `btnSwitchs` contains the buttons, `btnTexts` their labels
  Ref<Object> switchTextObj, switchObj;
  float countDownTime = 0;
  bool isSwitchMoving = false;
};

// The arrows that open the previous and the next page of the map.
class LevelSwitchAnimator : public Component {
 public:
  void ClickSwitchAnimator(int index);  // opens the previous page if `index` is 0, otherwise the next one
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  Ref<AudioSource> audioDub;
  Ref<Object> levelSwitchLeft, levelSwitchRight;
  int pages = 0;
  bool canClick = false;
};

}  // namespace sprout
