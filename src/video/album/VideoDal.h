#pragma once
// The categories and videos of the literacy album, from its back end.
#include "resources/lists/ListRequest.h"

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

// The categories that this device has kept, unless the server has newer ones and hands them over. None when
// there are neither.
void GetCategories(std::function<void(std::vector<VideoClassModel>)> callback);
}  // namespace VideoDal

}  // namespace sprout
