#pragma once
// A character on the literacy map. It shows the child's progress. A tap opens its level, if necessary after
// a download.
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

// The pictures of the plates on which the map's levels stand. Names with "spt" are for tests.
struct LevelPlates {
  Asset<Picture> spNormalTop, spNormalBottom, spCurrentBottom, spLightBg, spLearnedTop;
  Asset<Picture> sptNormalTop, sptNormalBottom, sptCurrentBottom, sptLightBg, sptLearnedTop;
  Asset<Picture> spBgBottom;  // the lower plate of a learned level
  Asset<Picture> spSkippedTop, spSkippedBottom;
  static LevelPlates Load();
};

class MLevelItem : public Component, FetchingCard {
 public:
  void InitInfo(LevelListInfo levelInfo, const LevelPlates& plates);
  void ClickItem();
  void ClickItemWord(LevelListInfo levelInfo, int levelId);  // opens another level instead of this one
  static void ShowSkipTip();

  // The map's list sets these members before it calls InitInfo.
  Ref<Object> zefObj;  // the mascot, which all levels of a page share
  int pages = 0;
  int SerialNumber = 0;  // the level's position among those that aren't tests, from 0
  int LevelId = 0;
  int StudyLevel = 0;  // the child's current level
  std::string WordId;
  LevelListInfo levelInfo;

  void Awake() override;
  void Start() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  void SetZefState();
  void SetZefPosition();
  void ScrollLocationX();  // scrolls the map until the level is visible
  Task ShowZefobj();

  LevelRequest RequestFor(const LevelListInfo& level, int levelId, int studying) const;
  void ShowLocked();
  void BeginLevel();
  bool CheckPermissions(int levelId);
  void ItemClickTips();

  // These functions download the level; FetchingCard calls them.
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
  LevelListInfo opening;  // the level that is being opened: this one, or the one given to ClickItemWord
};

}  // namespace sprout
