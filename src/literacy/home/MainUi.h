#pragma once
// The home screen of the literacy sub-app. It shows the level map, one page at a time, and has the buttons
// for everything else.
#include "engine/core/Task.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

class MainUi : public Component {
 public:
  int pages = 0;                     // the number of the map's page that is shown, 0 to 11
  bool isLoadLevelAndScene = false;  // true while the map changes its page; taps are then ignored

  // The names by which MainClickEvent recognises the home screen's buttons. Three of these buttons have no
  // function.
  static constexpr std::string_view typeBack = "back", typeFree = "free", typeWelfare = "welfare",
                                    typeMoreApp = "more_app", typeSetting = "setting",
                                    typeAncient = "ancient", typeRadical = "radical",
                                    typeWordCard = "word_card", typefishTank = "fish_tank",
                                    typeTrophy = "trophy", typeTrain = "train", typeMatch = "match",
                                    typePinyin = "pinyin", typeDraw = "draw", typeTrainNew = "trainnew",
                                    typeFingerpost = "fingerpost", typeActivity = "activity";

  int GetLevelPages(int indexId) const;
  void StartSelectLevelAndScene(int pagesIndex);
  void UpdateBtnStatus();
  void ShowLevelMaskFinger();
  void ShowGuideDraw();
  void MainClickEvent(std::string type);  // called when a button is tapped; `type` is the name of the button
  void ClickQuickReturn();
  void ShowOneLockDialog();
  void AudioBgSwitch(bool isPlay);
  void UnListLock();
  void CloseBootstrapVideo();  // called when the film for new learners has ended
  void LoadBtnSwitch(const std::string& path);

  void Awake() override;
  void OnEnable() override;
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  void OnOpenShowCanvasTop();
  void FirstLoadLevelAndScene();
  void LoadPage();
  static Task SelectLevelAndScene(Ref<MainUi> self);
  static Task PlayZefTimingAnimator(Ref<MainUi> self);
  void ShowArrow(Ref<Object>& arrow);
  void HideArrows();
  Object* Board() const { return scrollMainList->Content(); }
  Object* PointAt(Object* parent, std::optional<Vec3> world, Action arrived = {});
  std::string SwitcherOf(int page) const;

  Ref<Object> CanvasTop, CommonStartViedo;
  Ref<AudioSource> audioDub, audioBg, audioDubZef;
  Ref<ScrollView> scrollMainList;
  Ref<Text> textGold;
  Ref<Object> zefObj, drawGuide;
  Ref<Object> cover;  // an object that covers the map while the map changes its page
  int nextPage = 0;
  Ref<Object> imgQuickReturnLeft, imgQuickReturnRight;
  Ref<Object> btnDraw, btnActivity, btnActivityAnim, btnFree, objFingerpost;
  std::string switchStagePage1 = "switchStage1", switchStagePage2 = "switchStage2",
              switchStagePage3 = "switchStage3";
  int maxLevelId = 0, minLevelId = 0, studyLevel = 0;
  float zefActionTime = 0;  // for how many seconds the mascot has been standing still
  bool isPlayingZef = false;
  int random = 0;  // the number of the animation that the mascot plays next
};

namespace newMainUi {
using sprout::MainUi;
}

}  // namespace sprout
