#pragma once
// Controls the scene of the knowledge courses, with its menus of albums, courses and stages. A running stage
// or the learning report covers the menus.
#include "knowledge/player/CardStrip.h"
#include "knowledge/report/ReportPerformance.h"
#include "knowledge/stages/IPerformance.h"
#include "ui/Standstill.h"

namespace sprout::PicbookV2 {

enum class Level { Level_1, Level_2, Level_3, Play, Question, Summary, Report };

class MainProcess : public StageHost {
 public:
  // Functions that are called by buttons. `EndingLevel1` to `EndingLevel3` are called when the child has
  // tapped an entry of a menu. If the argument of `EndingLevel2` or `EndingLevel3` is null, they return to
  // the previous menu.
  void BackClick();
  void ConfirmBackToMenu(bool value);
  void OpenReport();
  void UserCenter();
  void UserSetting();
  void OpenInformation();
  void EndingLevel1(Object* card);
  void EndingLevel2(Object* card);
  void EndingLevel3(Object* entry);

  void OpenReportedCollect(int itemID);  // opens the panel on which parents can share the course `itemID`
  static Task CleanProgress(std::function<void(bool isCleared)> answer = {});

  const Level2Data& SelectedItem() const override { return selected; }
  void SetLevel(Stage stage) override;
  void PlayTitle(Stage stage) override;
  void Post(Stage stage) override;
  void ShowLoading(bool value) override;
  void ShowLoadingBG(bool value) override;
  void FadeLoadingBG() override { loadingBG->Play("content_loading_disappear"); }
  void HideBackButton(const std::string& tag) override { backCanvas->Play(tag); }
  void GoOnFrom(IPerformance& stage) override;
  void BackToLevel3(IPerformance& stage) override;

  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  // The sounds in the list `other_clip`, by their positions.
  enum Sound { AlbumTitle, AlbumClick, ItemTitle, ItemClick, StageTitles, SceneOpens = 7, Locked = 9 };
  void PlayAudio(int sound) const;
  void PlayMusic() const;
  void InitUserInfo();
  void ShowDialog(bool on);
  void BackToHome();
  void Go(Task way);  // opens another menu; if a change of menus is already running, stops that one

  Task Opening();
  Task AwaitNetwork();
  Task InitLevel1Info(Level1Model albums);
  Task OpeningLevel2(bool keepsSelection);
  Task InitLevel2Info(int centred);
  void RequestLevel2Png(int position);
  void PlayTitleAnimation(CardStrip& strip, Sound sound);
  void PlayDisappear() { title1->Play("title_disappear"); }
  void BackToAlbums();

  Task OpeningLevel3(double time);
  void ShowEntries(const ProgressData& progress);
  Object* Entry(int child) const { return level3->object->Get<ScrollView>()->Content()->Child(child); }
  void BackToItems();
  IPerformance* RunningStage() const;
  IPerformance& LoadStage(Stage stage);
  void UnloadStage(IPerformance& stage);
  Task LeaveStage(Ref<IPerformance> stage);

  Ref<CardStrip> level1, level2;
  Ref<Animator> level3, title1, BG, loadingBG, backCanvas;
  Ref<Object> loading, Dialog, UserHead, blockFrame, backbtn, CommonStartViedo;
  Ref<AudioSource> BGAudio;
  Ref<CompletePanel> completePanel;
  Ref<ReportPerformance> report;
  std::vector<Ref<Object>> stageParents;
  std::vector<Asset<Picture>> completePng, uncompletePng;
  Asset<Picture> defalutLevel2Img, defaultLevel3Img;
  std::vector<Asset<Clip>> other_clip;

  Level level = Level::Level_1;
  int request_index = 0;  // the id of the album that is open
  int select_index = 0;   // the position of the selected course in its album
  Level2Data selected;
  std::optional<Standstill> standstill;  // exists while the child is asked whether to leave a stage
  bool isLoading = false;
  // True if the scene itself contains the stages. Then they aren't destroyed when they close.
  bool isMouduleExist = false;
  std::array<Ref<IPerformance>, 3> stages;
  TaskHandle way, leaving, level3Picture, request_share;
  std::optional<ServerModel> server;
  Level2Model cache_data;
  AlbumProgressModel cache_album_progress;
  ProgressModel cache_net_progress;
};

}  // namespace sprout::PicbookV2
