#pragma once
// A level on the literacy map, which shows its character and the child's progress. A tap opens the level,
// after a download if necessary.
#include "engine/draw/SpriteView.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "literacy/map/LevelRules.h"
#include "literacy/map/MapViews.h"
#include "navigation/packages/FetchingCard.h"
#include "resources/lists/LevelCatalogue.h"
#include "resources/queues/DownloadPanel.h"

namespace sprout {

// The pictures of the plates on which the levels stand on the map. The names that begin with "spt" are for
// tests.
struct LevelPlates {
  Asset<Picture> spNormalTop, spNormalBottom, spCurrentBottom, spLightBg, spLearnedTop;
  Asset<Picture> sptNormalTop, sptNormalBottom, sptCurrentBottom, sptLightBg, sptLearnedTop;
  Asset<Picture> spBgBottom;  // the lower plate of a level that the child has learned
  Asset<Picture> spSkippedTop, spSkippedBottom;
  static LevelPlates Load();
};

class MLevelItem : public Component, FetchingCard {
 public:
  void InitInfo(LevelListInfo levelInfo, const LevelPlates& plates);
  void ClickItem();
  // opens the level `levelInfo` in place of the level that was tapped
  void ClickItemWord(LevelListInfo levelInfo, int levelId);
  static void ShowSkipTip();

  // Members that must be set before InitInfo is called.
  Ref<Object> zefObj;  // the mascot; there is only one on each page of the map
  int pages = 0;
  int SerialNumber = 0;  // the position of this level among the levels that aren't tests, from 0
  int LevelId = 0;
  int StudyLevel = 0;  // the number of the child's current level
  std::string WordId;
  LevelListInfo levelInfo;

  void Awake() override;
  void Start() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  void SetZefState();
  void SetZefPosition();
  void ScrollLocationX();  // scrolls the map until this level is visible
  Task ShowZefobj();

  LevelRequest RequestFor(const LevelListInfo& level, int levelId, int studying) const;
  void ShowLocked();
  void BeginLevel();
  bool CheckPermissions(int levelId);
  void ItemClickTips();

  // Functions that download the packages of the level. The base class FetchingCard calls most of them.
  void Prepare();
  void SetDownloading();
  void HidePanel();
  int CountDownloads(int change) override;
  void ShowReady() override { HidePanel(); }
  void ShowSlow() override {
    if (downloadPanel) downloadPanel->ShowSlow();
  }
  void ShowFailed() override { HidePanel(); }
  void Open() override;

  Ref<Text> textNum, textTitle;
  Ref<LateImage> spTitle;
  Ref<Image> stateBg, sLightBg;
  Ref<SpriteView> stateBottomBg;
  Ref<Object> levelSkip, levelLock;
  Ref<AudioSource> audioDub;
  Ref<DownloadPanel> downloadPanel;
  // The level that is being opened: either this one, or the one that ClickItemWord has received.
  LevelListInfo opening;
};

}  // namespace sprout
