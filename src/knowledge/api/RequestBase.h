#pragma once
// Requests to the server for the knowledge courses. Each request is a task, which stops when the component
// that has started it is destroyed. If the server replies with an error code, the caller gets default values.
// Requests about a learner only work after a login.
#include <functional>

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "knowledge/api/CourseRecords.h"
#include "net/ApiClient.h"

namespace sprout::PicbookV2 {

inline constexpr const char* ConnectionLost = "与服务器断开连接，请重试";
inline constexpr const char* ContentMissing = "检测到与服务器连接出现网络异常，请返回重试";

void ShowNetworkAlert(const std::string& message = ConnectionLost, Action confirm = {});
// Shows the alert about the network, and waits until the user closes it. If the alert is already open, only
// waits.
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

  static Awaited<ApiReply> Get(const std::string& path);  // sends a request; doesn't repeat it if it fails

  // Loads the settings; if that fails, reloads the scene after a pause.
  static Task RequestSetting(TextCallback callback);
  // Loads the list of albums; repeats the request until it succeeds.
  static Task RequestLevelList(TextCallback callback);
  // Loads the courses of the album `id`. If that fails, shows an alert, and reloads the scene when the alert
  // is closed.
  static Task RequestLevel2List(int id, TextCallback callback);
  // GetProgress, GetAlbumProgress and RequestShare repeat their request until it succeeds, and show the alert
  // about the network in the meantime. Finished stages that the server doesn't know yet also count as
  // finished.
  static Task GetProgress(int album_id, int item_id, std::function<void(ProgressModel)> callback);
  static Task GetAlbumProgress(int album_id, std::function<void(AlbumProgressModel)> callback);
  static Task RequestShare(int id, TextCallback callback);
  // Sends a request. After a failure, shows the alert about the network, and repeats the request when the
  // user closes it. The alert comes again after several more failures, so that the child has time to go back.
  static Task RequestOnConfirm(std::string path,
                               std::function<void(const std::string& reply, bool wasRetried)> callback);

  // reports to the server that the learner has finished a stage; see StageOutbox
  static void PostProgress(int album_id, int item_id, const std::string& module);
};

}  // namespace sprout::PicbookV2
