#pragma once
// The top of the literacy home screen. It shows the learner and how many characters it has learned. When the
// home screen opens, it also shows hints and new medals.
#include "engine/core/Task.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"

namespace sprout {

class MainUserUi : public Component {
 public:
  void InitUserInfo();
  void GetAnnouncement();
  Task GetlearnTotalCount();
  void ShowExamHintDialog();
  void ShowTrophy();
  void ClickHead(int type);
  void ClickLearnToday();
  void ClickBinding();
  void ClickPinyin() {}

  void Awake() override;
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  void PointAtMedals();
  Object* OpenDialog(const char* name, float padScale);
  Ref<AudioSource> audioDub;
  Ref<Text> textLoginStatus;
  Ref<Image> imgHead;
  Ref<Object> userHead;
  Ref<Text> learnedTextToday, learnedTextTotal;
  Ref<Object> horn;
  Ref<Object> imgTrophy, imgTrain;
  Ref<Animator> btnDraw;
  int dayCompleteNum = 0, studyProgressCount = 0;
  float countTimeDraw = 0;
};

// Returns whether the home screen should suggest the next test. `suggested` is the number of tests that were
// suggested before.
bool IsTestDue(int learnedSinceTest, int suggested);

// A card with the learner's name, picture, coins and progress.
class UserDataUpdate : public Component {
 public:
  void UpdateData();
  void UpdateProcess(float value);
  void DownLoadTexture(std::string url, std::function<void(Asset<Picture>)> result);

 private:
  DESCRIBED;
  static Task IGetTexture(std::string url, std::function<void(Asset<Picture>)> result);
  Ref<Image> imgHead, process;
  Ref<Text> speedOfProgress, textProgress, textName, textGoldCoin;
};

class MainRequesst : public Component {};

}  // namespace sprout
