#include "english/songs/SongLists.h"

#include "platform/AppConst.h"

namespace sprout {

SongListService::SongListService()
    : PicturedListService(AppType::English, EnglishAppConst::SongModuleName, "SongThumb") {}

SongResService::SongResService()
    : ModulePackages(EnglishAppConst::SongModuleName,
                     {&EnglishCacheTimeInfo::SongResTime, SongDal::GetResList}) {}

void SongDal::GetList(ListCallback<SongInfo> callback) {
  FetchList(EnglishNetworkService(), EnglishAppConst::ApiHost + "v1/children-song/list", callback);
}
void SongDal::GetResList(ListCallback<EnglishModuleResInfo> callback) {
  FetchList(EnglishNetworkService(), EnglishAppConst::ApiHost + "v1/children-song/package", callback);
}

DESCRIBE(SongInfo, Base(EnglishListItemInfo), ReplyField(ItemId, song_id), ReplyField(SongName, name),
         ReplyField(Thumb, image), ReplyField(VideoUrl, video));

}  // namespace sprout
