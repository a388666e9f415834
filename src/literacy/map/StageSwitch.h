#pragma once
// The buttons above the map: the pages of the present stage, how far it goes, and the other stages.
#include "engine/core/Task.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"

namespace sprout {

class MainUi;

// The base of both looks. The page buttons are the children of `buttons`, in their order.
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
  virtual bool FillsSlowly() const = 0;  // else the bar is full at once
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
  bool canClickStageOther = false;  // the panel is moving
  float stageProgress = 0, targetProgress = 0, fillAmountTimer = 0, duration = 0.32f;
  bool isFillAmountPlay = false;
};

class LevelSwitchForMain : public StageSwitch {
 public:
  void ClickStageOther(int stage);
  void ClickStageSwitch(int index);  // 1 the first of the two stages on the panel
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
  void ClickStageSwitch(int index);  // the stage
  void ClickShowMovingObj();         // the strip of buttons comes and goes

 private:
  DESCRIBED;
  float Progress(int page) const override;
  bool FillsSlowly() const override { return false; }
  Ref<Object> SwitchMovingObj, imgClickDown, imgClickUp;
};

// An older one with four buttons, for the first eight pages. Each button has a label that comes and goes.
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
  Ref<Object> btnSwitch;             // the mark
  Ref<Object> btnSwitchs, btnTexts;  // the buttons and their labels, in their order
  Ref<Object> switchTextObj, switchObj;
  float countDownTime = 0;
  bool isSwitchMoving = false;
};

// Arrows to the page before and after.
class LevelSwitchAnimator : public Component {
 public:
  void ClickSwitchAnimator(int index);  // 0 goes back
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
