#pragma once
// Requests to a sub-app's back end that fetch, save and reset the learner's progress in the levels. The back
// ends differ in their URLs and in the fields of a level. A failed request isn't repeated. Each callback is
// called exactly once.
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "net/ApiClient.h"
#include "platform/SubApp.h"
#include "progress/stores/CourseReset.h"

namespace sprout {

template <class Record>
struct ProgressApi {
  struct Part {
    std::string_view sent;  // name of the field in the form that is sent
    int Record::* value;    // the value to send; 0 isn't sent
  };
  AppType app;
  std::string_view listPath, savePath, resetPath, batchPath;
  std::vector<Part> parts;
  bool logsReplies = true;
  const char* listLog = "GetStudyProgress text=";

  // Fetches the learner's progress. `callback` also gets the id of the learner to whom it belongs, or 0 if
  // the back end hasn't answered.
  void GetStudyProgress(std::function<void(ApiModelListInfo<Record>, int)> callback) const {
    Client().CallAPI(Address(listPath), [app = app, logs = logsReplies, label = listLog,
                                         callback = std::move(callback)](ApiReply reply) {
      if (logs) LogInfo("{}{}", label, reply.text);
      HeedReset(app, reply);
      callback(GetModelList<Record>(reply),
               reply.ok ? JsonDataConverter::GetInt(reply.Json(), "user_id") : 0);
    });
  }
  void UpdateProgress(const Record& level, std::function<void(ApiModelInfo<Record>)> callback) const {
    ApiForm form{{"user_id", LearnerOf(app).id}, {"scene_id", std::to_string(level.LevelId)}};
    for (const Part& part : parts)
      if (level.*part.value > 0) form.fields.emplace_back(part.sent, std::to_string(level.*part.value));
    Client().PostAPI(Host() + std::string(savePath), std::move(form),
                     [logs = logsReplies, callback = std::move(callback)](ApiReply reply) {
                       if (logs) LogInfo("UpdateProgress text={}", reply.text);
                       callback(GetModel<Record>(reply));
                     });
  }
  // Saves the progress in several levels with one request. `callback` gets the number of levels that the
  // server has accepted.
  void BatchAddProgress(std::string strJson, std::function<void(ApiIntValueInfo)> callback) const {
    Client().PostAPI(Host() + std::string(batchPath),
                     {{"user_id", LearnerOf(app).id}, {"data", std::move(strJson)}},
                     Typed(std::move(callback)));
  }
  void ResetProgress(std::function<void(ApiBoolValueInfo)> callback) const {
    Client().CallAPI(Address(resetPath), [app = app, learner = LearnerOf(app).id,
                                          callback = std::move(callback)](ApiReply reply) {
      HeedOwnReset(app, learner, reply);
      callback(WithoutMessage(reply, GetBoolValue(reply)));
    });
  }

 private:
  std::string Host() const { return SubApps::Of(app).host.Text(); }
  std::string Address(std::string_view path) const {
    return fmt::format("{}{}?user_id={}", Host(), path, LearnerOf(app).id);
  }
  // Returns the network client that sends the requests. The literacy sub-app uses the client of the sub-app
  // that is in use.
  ApiClient Client() const { return app == AppType::Chinese ? NetworkService() : ClientOf(app); }
};

}  // namespace sprout
