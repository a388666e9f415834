#pragma once
// The lists of other applications by the same company: those that the literacy sub-app shows, and those that
// the pinyin sub-app recommends to parents.
#include <functional>
#include <string>
#include <vector>

#include "net/Reply.h"

namespace sprout {

struct AppListInfo {
  int appId = 0;
  std::string name, image, intro;
  int status = 0;  // 1 if the application's card has buttons, otherwise 0
  std::string file_url, video_url, ios_download_url, android_download_url;
  int app_state = 0;  // 1 if this entry is the running application itself, otherwise 0
  std::string package_name;
  // URLs of screenshots: for 16:9 screens, for wider screens and for tablets.
  std::vector<std::string> images1, images2, images3;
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
