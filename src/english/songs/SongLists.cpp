#include "english/songs/SongLists.h"

#include "platform/AppConst.h"

namespace sprout {

SongListService::SongListService()
    : PicturedListService(AppType::English, EnglishAppConst::SongModuleName, "SongThumb") {}

SongResService::SongResService()
    : ModulePackages(EnglishAppConst::SongModuleName,
                     {&EnglishCacheTimeInfo::SongResTime, SongDal::GetResList}) {}

void SongDal::GetList(ListCallback<SongInfo> callback) {
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + "v1/children-song/list", Typed(callback));
}
void SongDal::GetResList(ListCallback<EnglishModuleResInfo> callback) {
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + "v1/children-song/package", Typed(callback));
}

DESCRIBE(SongInfo, Base(EnglishListItemInfo), ReplyField(ItemId, song_id), ReplyField(SongName, name),
         ReplyField(Thumb, image), ReplyField(VideoUrl, video));

}  // namespace sprout
