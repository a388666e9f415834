#pragma once
// The buttons above the literacy map. They open the pages of the current stage and the other stages, and
// show the progress.
#include "engine/core/Task.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"

namespace sprout {

class MainUi;

// The common base of two versions of these buttons. The page buttons are the children of `buttons`, in the
// order of the pages.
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
  virtual bool FillsSlowly() const = 0;  // whether the progress bar fills gradually or at once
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
  bool canClickStageOther = false;  // true while the panel moves; taps are then ignored
  float stageProgress = 0, targetProgress = 0, fillAmountTimer = 0, duration = 0.32f;
  bool isFillAmountPlay = false;
};

class LevelSwitchForMain : public StageSwitch {
 public:
  void ClickStageOther(int stage);
  void ClickStageSwitch(int index);  // `index` is 1 or 2, for the two stages on the panel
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
  void ClickStageSwitch(int index);  // `index` is the stage's number
  void ClickShowMovingObj();         // shows or hides the row of buttons

 private:
  DESCRIBED;
  float Progress(int page) const override;
  bool FillsSlowly() const override { return false; }
  Ref<Object> SwitchMovingObj, imgClickDown, imgClickUp;
};

// An older version with four buttons, for the first eight pages. Each button has a label that disappears
// after a while.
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
  Ref<Object> btnSwitch;             // the highlight on the current button
  Ref<Object> btnSwitchs, btnTexts;  // the parent objects of the buttons and of their labels
  Ref<Object> switchTextObj, switchObj;
  float countDownTime = 0;
  bool isSwitchMoving = false;
};

// The arrows to the previous and the next page.
class LevelSwitchAnimator : public Component {
 public:
  void ClickSwitchAnimator(int index);  // 0 opens the previous page, any other number the next one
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
