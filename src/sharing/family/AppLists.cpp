/*
 * Fetches two lists of applications and turns the JSON replies into typed entries for the
 * callbacks. One entry type reads its fields by hand in JsonMap, the other through its
 * description. The two requests go to different sub-apps' servers.
 */
#include "sharing/family/AppLists.h"

#include "net/ApiClient.h"
#include "platform/DataConverter.h"

namespace sprout {

// Pairs each member with its JSON key. The names differ, so Introl is filled from "description".
DESCRIBE(RecommendAppInfo, Field(AppName, name), Field(AppImage, image), Field(Introl, description),
         Field(Size, size), Field(Link, link));

// Anything but a list gives an empty result, so a missing key means no screenshots. Elements that
// aren't strings are converted to text.
static std::vector<std::string> Texts(const Value& array) {
  std::vector<std::string> texts;
  if (auto* elements = array.AsList())
    for (const Value& element : *elements) texts.push_back(DataConverter::ToString(element));
  return texts;
}

void AppListInfo::JsonMap(const Value& data) {
  using namespace JsonDataConverter;
  appId = GetInt(data, "app_id");
  name = GetString(data, "name");
  image = GetString(data, "image");
  intro = GetString(data, "intro");
  status = GetInt(data, "status");
  file_url = GetString(data, "file_url");
  video_url = GetString(data, "video_url");
  ios_download_url = GetString(data, "ios_download_url");
  android_download_url = GetString(data, "android_download_url");
  // The key is "self", unlike the member's name.
  app_state = GetInt(data, "self");
  package_name = GetString(data, "package_name");
  images1 = Texts(data["images1"]);
  images2 = Texts(data["images2"]);
  images3 = Texts(data["images3"]);
}

void AppListDal::GetList(std::function<void(ApiModelListInfo<AppListInfo>)> callback) {
  ChineseNetworkService().CallAPI(SubApps::Chinese.host + "v1/app-family/list",
                                  [callback](const ApiReply& reply) {
                                    LogInfo("text: {}", reply.text);
                                    // The callback runs for failed replies too, so it must test
                                    // the list before using it, as AppListUi does.
                                    callback(GetModelList<AppListInfo>(reply));
                                  });
}

void RecommendAppDal::GetAppList(std::function<void(ApiModelListInfo<RecommendAppInfo>)> callback) {
  // The platform is fixed in the address, so the same list is requested on all devices.
  NetworkServiceSpell().CallAPI(SubApps::Spell.host + "v1/app?platform=android", Typed(callback));
}

}  // namespace sprout
