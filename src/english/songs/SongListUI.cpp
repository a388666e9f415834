// The list of songs, six on a page.
#include "engine/scene/Scenes.h"
#include "english/packages/PackageCard.h"
#include "english/packages/PackageListScreen.h"
#include "english/songs/SongLists.h"

namespace sprout {
namespace {

constexpr PackageKind Songs{
    .packages = []() -> ModulePackages& { return SongResService::getInstance(); },
    .isListEmpty = [] { return SongListService::getInstance().GetList().empty(); },
    .fetchList = FetchListInto<SongListService, SongDal::GetList, &EnglishCacheTimeInfo::SongListTime>,
    .listTime = &EnglishCacheTimeInfo::SongListTime,
    .listTexts = {"正在获取儿歌信息", "获取儿歌信息失败"},
    .packageTexts = {"正在获取儿歌资源信息", "获取儿歌资源信息失败"},
    .mainFile = "song.mp4",
    .mainFileName = "视频文件",
    .entering = "进入视频中...",
};

constexpr PackageListLook SongLook{
    .module = StatsModule::Song,
    .pageTemplate = "EnglishPrefabs/SongList/SongListPage",
    .cardTemplate = "EnglishPrefabs/SongList/SongListItem",
    .maskTemplate = "EnglishPrefabs/SongList/GuideMask",
    .columns = 3,
    .pageTop = 40,
    .cardSize = {282, 218},
    .firstCard = {31, 40},
    .step = {313, 258},
    .firstVisitKey = {{"UserDefaultKey_FirstSongList"}},
    .maskOffset = {-7.5f, -9},
    .guideVoice = "Audios/Song/ListTip",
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
