#include "english/songs/SongLists.h"

#include "platform/AppConst.h"

namespace sprout {

void SongInfo::JsonMap(const Value& data) {
  using namespace JsonDataConverter;
  ItemId = GetInt(data, "song_id");
  SongName = GetString(data, "name");
  Thumb = GetString(data, "image");
  VideoUrl = GetString(data, "video");
}

SongListService::SongListService() : PicturedListService(EnglishAppConst::SongModuleName) {}
std::string SongListService::GetThumbPath() const { return PathHelper::GetSaveDirectory() + "SongThumb/"; }

SongResService::SongResService()
    : ModulePackages(EnglishAppConst::SongModuleName, &EnglishCacheTimeInfo::SongResTime,
                     SongDal::GetResList) {}

void SongDal::GetList(ListCallback<SongInfo> callback) {
  FetchList(EnglishNetworkService(), EnglishAppConst::ApiHost + "v1/children-song/list", callback);
}
void SongDal::GetResList(ListCallback<EnglishModuleResInfo> callback) {
  FetchList(EnglishNetworkService(), EnglishAppConst::ApiHost + "v1/children-song/package", callback);
}

DESCRIBE(SongInfo, Base(EnglishListItemInfo), Field(SongName), Field(Thumb), Field(VideoUrl));

}  // namespace sprout
