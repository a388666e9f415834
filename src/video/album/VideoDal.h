#pragma once
// Requests to the server for the categories and videos of the literacy album of poems.
#include "resources/lists/ListRequest.h"
#include "resources/lists/ListService.h"

namespace sprout {

struct VideoClassModel {
  std::string category_id, videoname, normal_image, active_image, rank;
};

struct VideoListModel {
  std::string image, videoname, category_id, video, play_num, size_byte, rank;
};

namespace VideoDal {
void GetClassList(ListCallback<VideoClassModel> callback);
void GetVideoList(const std::string& category_id, ListCallback<VideoListModel> callback);
}  // namespace VideoDal

class VideoCategories : public ListService<VideoClassModel>, public Singleton<VideoCategories> {
 public:
  VideoCategories() : ListService(AppType::Chinese, "VideoClass") {}
};
template <>
inline constexpr ListSource SourceOf<VideoCategories>{&CacheTimeInfo::VideoCategoryTime,
                                                      VideoDal::GetClassList};

}  // namespace sprout
