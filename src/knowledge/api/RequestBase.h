#pragma once
// Requests to the knowledge courses' server. Each one is a task, which ends together with the component
// that started it, including its retries. A reply with an error code doesn't count as a failure; it is read
// as default values. Requests about a learner need a login.
#include <functional>

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "knowledge/api/CourseRecords.h"
#include "net/ApiClient.h"

namespace sprout::PicbookV2 {

inline constexpr const char* ConnectionLost = "与服务器断开连接，请重试";
inline constexpr const char* ContentMissing = "检测到与服务器连接出现网络异常，请返回重试";

void ShowNetworkAlert(const std::string& message = ConnectionLost, Action confirm = {});
// Shows the network alert and waits until it is closed. If one is open already, waits for that.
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

  static Awaited<ApiReply> Get(const std::string& path);  // sends the request once, without retries

  static Task RequestSetting(TextCallback callback);    // after a failure, pauses and then reloads the scene
  static Task RequestLevelList(TextCallback callback);  // repeats the request until it succeeds
  // after a failure, shows an alert; closing it reloads the scene
  static Task RequestLevel2List(int id, TextCallback callback);
  // These requests are repeated until they succeed, and show the network alert meanwhile. Finished stages
  // that the server doesn't know yet count as finished.
  static Task GetProgress(int album_id, int item_id, std::function<void(ProgressModel)> callback);
  static Task GetAlbumProgress(int album_id, std::function<void(AlbumProgressModel)> callback);
  static Task RequestShare(int id, TextCallback callback);
  // After a failure, shows the network alert and repeats the request when it is closed. After more failures
  // the alert returns; until then the child can go back.
  static Task RequestOnConfirm(std::string path,
                               std::function<void(const std::string& reply, bool wasRetried)> callback);

  // reports a finished stage; see StageOutbox
  static void PostProgress(int album_id, int item_id, const std::string& module);
};

}  // namespace sprout::PicbookV2
