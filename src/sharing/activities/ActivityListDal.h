#pragma once
// Requests the list of promotional activities from the literacy back end, and opens an activity.
#include <functional>
#include <string>

#include "net/Reply.h"
#include "resources/lists/ResInfo.h"

namespace sprout {

struct ActivityListInfo : ListItemInfo {
  std::string image, showRule, linkType, activityId;
  int enableMina = 0;
  std::string linkUrl, appId, page;
  bool JsonMap(const Value& data);
};

namespace ActivityListDal {
void GetActivityList(std::function<void(ApiModelListInfo<ActivityListInfo>)> callback);
void ActivityClick(const std::string& activityId);
void AppFeedback(int type);
}  // namespace ActivityListDal

bool IsWeChatInstalled();
// Opens an activity as a mini program in WeChat if possible, otherwise as a web page.
void OpenActivity(const ActivityListInfo& activity);

}  // namespace sprout
