#pragma once
// The maker's other applications: the family of literacy, and those that pinyin recommends to parents.
#include <functional>
#include <string>
#include <vector>

#include "net/Reply.h"

namespace sprout {

struct AppListInfo {
  int appId = 0;
  std::string name, image, intro;
  int status = 0;  // 1: the card has buttons
  std::string file_url, video_url, ios_download_url, android_download_url;
  int app_state = 0;  // 1: this is the running application
  std::string package_name;
  std::vector<std::string> images1, images2, images3;  // screenshots for 16:9 screens, wider screens and pads
  void JsonMap(const Value& data);
};

struct RecommendAppInfo {
  std::string AppName, AppImage, Introl, Size, Link;
};

namespace AppListDal {
void GetList(std::function<void(ApiModelListInfo<AppListInfo>)> callback);
}
namespace RecommendAppDal {
void GetAppList(std::function<void(ApiModelListInfo<RecommendAppInfo>)> callback);
}

}  // namespace sprout
