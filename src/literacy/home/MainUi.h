#pragma once
// The home screen of literacy: the level map, one page at a time, and the ways to everything else.
#include "engine/core/Task.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

class MainUi : public Component {
 public:
  int pages = 0;                     // on show, from 0 to 11
  bool isLoadLevelAndScene = false;  // a page change runs; taps wait

  int GetLevelPages(int indexId) const;
  void StartSelectLevelAndScene(int pagesIndex);
  void UpdateBtnStatus();
  void ShowLevelMaskFinger();
  void ShowGuideDraw();
  void MainClickEvent(std::string type);  // an entry button, by its tag
  void ClickQuickReturn();
  void ShowOneLockDialog();
  void AudioBgSwitch(bool isPlay);
  void UnListLock();
  void CloseBootstrapVideo();  // the film for newcomers is over
  void LoadBtnSwitch(const std::string& path);

  void Awake() override;
  void OnEnable() override;
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  void OnOpenShowCanvasTop();
  void FixedCanvas();
  void FirstLoadLevelAndScene();
  void LoadPage();
  static Task SelectLevelAndScene(Ref<MainUi> self, int pagesIndex);
  static Task PlayZefTimingAnimator(Ref<MainUi> self);
  void ShowArrow(Ref<Object>& arrow);
  void HideArrows();
  Object* Board() const { return scrollMainList->Content(); }
  Object* PointAt(Object* parent, Vec3 world, float scale);

  Ref<Object> CanvasTop, CommonStartViedo;
  Ref<AudioSource> audioDub, audioBg, audioDubZef;
  Ref<ScrollView> scrollMainList;
  Ref<Text> textGold;
  Ref<Object> zefObj;
  Ref<Object> imgQuickReturnLeft, imgQuickReturnRight;
  Ref<Object> btnDraw, btnActivity, btnActivityAnim, btnFree, objFingerpost;
  int maxLevelId = 0, minLevelId = 0, studyLevel = 0;
  float zefActionTime = 0;  // seconds that the mascot has stood in view without doing anything
  bool isPlayingZef = false;
  int random = 0;  // the mascot's next action
};

namespace newMainUi {
using sprout::MainUi;
}

}  // namespace sprout
