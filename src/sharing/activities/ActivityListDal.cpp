/*
 * Sends requests to the literacy back end, reads activities from its answers, and chooses how a
 * tapped activity opens. Clicks and feedback are reported without a callback, so nothing waits for
 * them or learns of a failure.
 */
#include "sharing/activities/ActivityListDal.h"

#include "accounts/Membership.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Digest.h"
#include "net/ApiClient.h"
#include "platform/DataConverter.h"
#include "sharing/activities/GiftCtl.h"

namespace sprout {

bool ActivityListInfo::JsonMap(const Value& data) {
  using namespace JsonDataConverter;
  image = GetString(data, "image");
  showRule = GetString(data, "show_rule");
  linkType = GetString(data, "link_type");
  activityId = GetString(data, "activity_id");
  enableMina = GetInt(data, "enable_mina");
  const Value* link = data.AsRecord()->Find("link_data");
  // The fields above are already filled when this returns false.
  if (!link) return false;
  linkUrl = GetString(*link, "link_url");
  appId = GetString(*link, "app_id");
  page = GetString(*link, "page");
  return true;
}

// `path` is appended to the host as it stands, so callers must escape the values they put into it,
// as ActivityClick does with the activity's ID.
static void Ask(const std::string& path, ApiCallback callback = {}) {
  ChineseNetworkService().CallAPI(SubApps::Chinese.host + path, std::move(callback));
}

void ActivityListDal::GetActivityList(std::function<void(ApiModelListInfo<ActivityListInfo>)> callback) {
  Ask("v1/activity/list", Typed(callback));
}

void ActivityListDal::ActivityClick(const std::string& activityId) {
  Ask(fmt::format("v1/stats/activity-click?user_id={}&activity_id={}", Membership.UserId(),
                  EscapeUrl(activityId)));
}

void ActivityListDal::AppFeedback(int type) {
  Ask(fmt::format("v1/stats/app-feedback?user_id={}&type={}", Membership.UserId(), type));
}

bool IsWeChatInstalled() {
  HostDevice& device = HostDevice::Get();
  // The platform is tested first, so other devices aren't asked and count as having no WeChat.
  return device.IsAndroid() && DataConverter::ToBool(device.Call("IsInstalled", std::array{Value("Wechat")}));
}

void OpenActivity(const ActivityListInfo& activity) {
  ActivityListDal::ActivityClick(activity.activityId);
  // All three conditions must hold. An activity of type "mina" with `enableMina` 0, for example,
  // opens through GiftCtl with its `linkUrl`.
  if (activity.linkType == "mina" && activity.enableMina == 1 && IsWeChatInstalled())
    HostDevice::TellAndroid("WXLaunchMiniProgram", {activity.appId, activity.page});
  else GiftCtl::Open(activity.linkType, activity.linkUrl);
}

}  // namespace sprout
