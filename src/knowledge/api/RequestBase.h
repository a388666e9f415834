#pragma once
// The course API. Each operation is a task, which ends with whoever has started it, retries included. A reply
// with an error code is no failure here: it arrives as a record of defaults. Nothing of a learner is asked
// without a login.
#include <functional>

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "knowledge/api/CourseRecords.h"
#include "net/ApiClient.h"

namespace sprout::PicbookV2 {

inline constexpr const char* ConnectionLost = "与服务器断开连接，请重试";
inline constexpr const char* ContentMissing = "检测到与服务器连接出现网络异常，请返回重试";

void ShowNetworkAlert(const std::string& message = ConnectionLost, Action confirm = {});
// Shows it and waits until it is gone; while another one is up, that one counts.
Task AwaitNetworkAlert();

class RequestBase {
 public:
  static constexpr const char *level_uri = "v1/album/all", *level2_uri = "v1/album-item/list?album_id=",
                              *question_uri = "v1/question/all?item_id=",
                              *summary_uri = "v1/summary/all?item_id=", *setting_uri = "v1/server/setting",
                              *get_progress_uri = "v1/progress/get-course-progress",
                              *save_progress_uri = "v1/progress/save-course-progress",
                              *album_progress_uri = "v1/progress/get-album-progress",
                              *share_uri = "v1/share/item-data",
                              *report_uri = "v1/progress/get-report?user_id=";
  using TextCallback = std::function<void(const std::string& reply)>;

  static Awaited<ApiReply> Get(const std::string& path);  // one try

  static Task RequestSetting(TextCallback callback);    // a failure loads the scene anew, after a pause
  static Task RequestLevelList(TextCallback callback);  // until it comes
  static Task RequestLevel2List(int id, TextCallback callback);  // confirming its alert loads the scene anew
  // The progress requests show the alert and go on trying meanwhile. Stages that the server does not know of
  // yet count as done.
  static Task GetProgress(int album_id, int item_id, std::function<void(ProgressModel)> callback);
  static Task GetAlbumProgress(int album_id, std::function<void(AlbumProgressModel)> callback);
  static Task RequestShare(int id, TextCallback callback);
  // Shows the alert and asks again when it is confirmed. Until the next alert, some tries later, the child
  // can go back.
  static Task RequestOnConfirm(std::string path,
                               std::function<void(const std::string& reply, bool wasRetried)> callback);

  static void PostProgress(int album_id, int item_id, const std::string& module);  // see StageOutbox
};

}  // namespace sprout::PicbookV2
