#pragma once
// The cells of the radicals and strokes course. A cell shows a radical's lesson, a stroke, or an example
// character to write.
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "literacy_games/radicals/RadicalLists.h"
#include "navigation/packages/FetchingCard.h"
#include "navigation/packages/PackageCard.h"

namespace sprout {

using CellPictureLoader = void (*)(const std::string& url, Image* image);

// A cell with a picture, a caption, and the download state of the package that it opens.
class CourseCell : public Component, public PackageMarks {
 public:
  std::function<void(int id, int rank)> actionClick;
  int LevelId = 0;

  void InitDataWithScore(const std::string& ids, const std::string& name, const std::string& rank,
                         const std::string& url, CellPictureLoader loader);
  void InitStaticData(const std::string& context) { namestr->text = context; }
  void InitUI(const SidePackageinfo& examListInfo) { LevelId = examListInfo.LevelId; }
  virtual void ClickItem();

  // Shows that the package is downloaded and can be opened.
  void UpdateBtn();
  void UpdateBtnStatus(const PackageRecord* resInfo) override;
  void SetDownloading() override { ShowMarks({.progress = true}); }
  void SetDownloadPause() override { ShowMarks({.download = true, .paused = true}); }
  void SetDownloadError() override { ShowMarks({.download = true}); }
  void SetLoading() override { ShowMarks({.loading = true}); }
  void SetDownloadComplete() override { ShowMarks({}); }
  void SetProgress(float progress, int64_t downloadLength, int64_t totalLength) override;
  void SetSlow() override { textProgress->text = SlowNetwork; }
  void SetStatusText(const std::string& text) const override { LogInfo("{}", text); }

 protected:
  DESCRIBED;
  struct Marks {
    bool progress = false, download = false, paused = false, loading = false;
  };
  void ShowMarks(Marks marks);

  Ref<Text> namestr, textProgress;
  Ref<Image> imgThumbnail, imgProgress;
  Ref<Object> panelLock;  // covers the cell until its package is downloaded
  Ref<Object> goLock;     // visible if the cell has no package to open
  Ref<Object> goProgressBg, goDownload, goLoading, goFloor;
  int place = 0;  // the cell's position in the grid
};

// The cell of a stroke. RadicalBehaviour downloads its package.
using RadicalItem = CourseCell;

// The cell of a radical's lesson. It downloads the lesson's packages itself.
class SideLevelItem : public CourseCell, FetchingCard {
 public:
  void ClickItem() override;
  void OnDestroy() override { LeaveFetching(); }

 private:
  DESCRIBED;
  void BeginLevel();
  void Progress(const std::string& moduleName, int itemId, float progress, int64_t downloadLength,
                int64_t totalLength);
  int CountDownloads(int change) override { return SideResService::getInstance().SetDownloadCount(change); }
  void ShowReady() override;
  void ShowSlow() override { SetSlow(); }
  void ShowFailed() override;
  void Open() override;

  Ref<Object> textTitle;  // the lesson's title; hidden while the download progress is shown
  // False while the screen with the lesson's film is about to open; further taps are ignored.
  bool istime = true;
  int64_t totalSize = 0, downloadSize = 0;
};

class ExampleItem : public Component {
 public:
  // Shows a stroke (`newRank` 0) or one of its three example characters (1 to 3).
  void InitDataWithScore2(int newIds, int newRank, const std::string& url, CellPictureLoader loader);
  void ClickItem();

 private:
  DESCRIBED;
  Ref<Image> Iron;
  int ids = 0, rank = 0;
};

}  // namespace sprout
