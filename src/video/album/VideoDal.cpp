/*
 * Describes the fields of the two models and sends the requests that return lists of them.
 * GetClassList serves as the source of VideoCategories, while GetVideoList is called directly with
 * a category.
 */
#include "video/album/VideoDal.h"

#include "engine/files/Digest.h"
#include "platform/AppConst.h"

namespace sprout {

DESCRIBE(VideoClassModel, Field(category_id), ReplyField(videoname, name), Field(normal_image),
         Field(active_image), Field(rank));
DESCRIBE(VideoListModel, Field(image), Field(videoname, name), Field(category_id), Field(video),
         Field(play_num), Field(size_byte), Field(rank));

namespace VideoDal {

void GetClassList(ListCallback<VideoClassModel> callback) {
  ChineseNetworkService().CallAPI(AppConst::ApiHost + "v1/video/category", Typed(std::move(callback)));
}

void GetVideoList(const std::string& category_id, ListCallback<VideoListModel> callback) {
  // Without the escaping, an & in the id would begin another parameter.
  ChineseNetworkService().CallAPI(AppConst::ApiHost + "v1/video/list?category_id=" + EscapeUrl(category_id),
                                  Typed(std::move(callback)));
}

}  // namespace VideoDal
}  // namespace sprout
