// The list of English songs, with six on a page.
#include "engine/scene/Scenes.h"
#include "english/songs/SongLists.h"
#include "navigation/packages/PackageCard.h"
#include "navigation/packages/PackageListScreen.h"
#include "progress/stats/StatsService.h"

namespace sprout {
namespace {

constexpr PackageKind Songs{
    .packages = []() -> PackageSource& { return SongResService::getInstance(); },
    .titles = TitlesOf<SongListService>,
    .listTexts = {"正在获取儿歌信息", "获取儿歌信息失败"},
    .packageTexts = {"正在获取儿歌资源信息", "获取儿歌资源信息失败"},
    .mainFile = "song.mp4",
    .mainFileName = "视频文件",
    .entering = "进入视频中...",
    .countsFailedDownloads = true,
};

constexpr PackageListLook SongLook{
    .app = AppType::English,
    .grid = {.pageTemplate = "EnglishPrefabs/SongList/SongListPage",
             .cardTemplate = "EnglishPrefabs/SongList/SongListItem",
             .columns = 3,
             .pageTop = 40,
             .cardSize = {282, 218},
             .firstCard = {31, 40},
             .step = {313, 258}},
    .guide = FirstCardGuide{.firstVisitKey = {{"UserDefaultKey_FirstSongList"}},
                            .maskTemplate = "EnglishPrefabs/SongList/GuideMask",
                            .voice = "Audios/Song/ListTip",
                            .maskOffset = {-7.5f, -9}},
};

}  // namespace

class SongListItem : public PackageCard {
 public:
  void InitUI(const SongInfo& songInfo) {
    ItemId = songInfo.ItemId;
    textTitle->text = songInfo.SongName;
    thumbFilePath = SongListService::getInstance().GetThumbFilePath(songInfo.Thumb);
    SetImage(songInfo.Thumb, imgThumb);
  }
};
DESCRIBE(SongListItem, Base(PackageCard));

class SongListUI : public PackageListScreen {
 public:
  SongListUI() : PackageListScreen(Songs, SongLook) {}

 private:
  static const std::vector<SongInfo>& songList() { return SongListService::getInstance().GetList(); }
  int CardCount() const override { return int(songList().size()); }
  void CountVisit() const override { EnglishStatsService::getInstance().ModuleClick(StatsModule::Song); }

  PackageCard& Fill(Object& card, int index) const override {
    auto* item = card.Get<SongListItem>();
    item->InitUI(songList()[index]);
    return *item;
  }

  void Open(int songId) override {
    SongSceneHelper::SongId = songId;
    SongSceneHelper::VideoPath = Packages().GetItemPath(songId) + Songs.mainFile;
    Scenes::Load("SongScene");
    EnglishStatsService::getInstance().ModuleClick(StatsModule::Song, songId);
  }
};
DESCRIBE(SongListUI, Base(PackageListScreen));

}  // namespace sprout
