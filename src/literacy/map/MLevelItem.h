#pragma once
// One character on the literacy map. It shows how far the child is, and a tap opens its level, after a
// download when that is necessary.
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

// The plates of the map; those that begin with "spt" are for test levels.
struct LevelPlates {
  Asset<Picture> spNormalTop, spNormalBottom, spCurrentBottom, spLightBg, spLearnedTop;
  Asset<Picture> sptNormalTop, sptNormalBottom, sptCurrentBottom, sptLightBg, sptLearnedTop;
  Asset<Picture> spBgBottom;  // of a learned level
  Asset<Picture> spSkippedTop, spSkippedBottom;
  static LevelPlates Load();
};

class MLevelItem : public Component, FetchingCard {
 public:
  void InitInfo(LevelListInfo levelInfo, const LevelPlates& plates);
  void ClickItem();
  void ClickItemWord(LevelListInfo levelInfo, int levelId);  // opens another level in its place
  static void ShowSkipTip();

  // Set by the list before InitInfo.
  Ref<Object> zefObj;  // the mascot, one for the page
  int pages = 0;
  int SerialNumber = 0;  // place among the levels that are no tests, from 0
  int LevelId = 0;
  int StudyLevel = 0;  // where the child is now
  std::string WordId;
  LevelListInfo levelInfo;

  void Awake() override;
  void Start() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  void SetZefState();
  void SetZefPosition();
  void ScrollLocationX();  // brings it into view
  Task ShowZefobj();

  LevelRequest RequestFor(const LevelListInfo& level, int levelId, int studying) const;
  void ShowLocked();
  void BeginLevel();
  bool CheckPermissions(int levelId);
  void ItemClickTips();

  // Levels that come from the server; see FetchingCard.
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
  LevelListInfo opening;  // its own level, or the one that it was asked for
};

}  // namespace sprout
