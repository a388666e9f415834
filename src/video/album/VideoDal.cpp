#include "video/album/VideoDal.h"

#include "engine/files/Digest.h"
#include "platform/AppConst.h"
#include "platform/PathHelper.h"
#include "resources/FileUtil.h"

namespace sprout {

DESCRIBE(VideoClassModel, Field(category_id), ReplyField(videoname, name), Field(normal_image),
         Field(active_image), Field(rank));
DESCRIBE(VideoListModel, Field(image), Field(videoname, name), Field(category_id), Field(video),
         Field(play_num), Field(size_byte), Field(rank));

namespace VideoDal {

void GetClassList(ListCallback<VideoClassModel> callback) {
  FetchList(ChineseNetworkService(), AppConst::ApiHost + "v1/video/category", std::move(callback));
}

void GetVideoList(const std::string& category_id, ListCallback<VideoListModel> callback) {
  FetchList(ChineseNetworkService(),
            AppConst::ApiHost + "v1/video/list?category_id=" + EscapeUrl(category_id), std::move(callback));
}

static void SetClassList(const std::vector<VideoClassModel>& categories, const std::string& file) {
  FileUtil::WriteToFile(JsonHelper::toJson(categories), file, true);
}

void GetCategories(std::function<void(std::vector<VideoClassModel>)> callback) {
  constexpr auto Changed = &CacheTimeInfo::VideoCategoryTime;
  const std::string file = PathHelper::GetConfigPath(AppType::Chinese) + "VideoClassList.txt";
  auto kept = JsonHelper::getListForJson<VideoClassModel>(FileUtil::LoadFile(file)).ValueOr({});
  if (!CacheTimeService::getInstance().MustFetch(Changed, kept.empty())) return callback(std::move(kept));
  GetClassList([=](ApiModelListInfo<VideoClassModel> list) {
    if (!list) return callback(kept);
    SetClassList(list.Data, file);
    CacheTimeService::getInstance().SetFetched(Changed);
    callback(std::move(list.Data));
  });
}

}  // namespace VideoDal
}  // namespace sprout
