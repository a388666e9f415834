#pragma once
// Sends the records of finished trainings to the server. Until the server has accepted a record, it waits
// in a file of its learner. Only the server keeps the history.
#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "pinyin/training/TrainingResults.h"
#include "platform/Singleton.h"

namespace sprout {

class SpellTrainResultService : public Singleton<SpellTrainResultService> {
 public:
  using Records = std::vector<TrainingRecordDataItem>;
  struct Counts {
    int rightCount, errCount;
  };

  // Saves a record of the current level, if `result` isn't empty, and sends all waiting records. Uploads
  // run one after another, and continue after the calling screen has closed.
  void UpLoadTrainResult(std::optional<Counts> result, bool isShowLoading, Action callBack = {});
  void UpLoadTrainResultModel(std::optional<Counts> result, bool isShowLoading, Action callBack = {});

  static std::string PathOf(const std::string& userId);
  static Records GetLocalTrainResult(const std::string& userId);
  static bool SaveLocalTrainResult(const std::string& userId, Records records);
  static void DeleteLocalTrainResult(const std::string& userId);

 private:
  struct Request {
    std::string userId;
    std::optional<TrainingRecordDataItem> unsaved;  // a record that couldn't be written to the file
    bool isShowLoading = false;
    std::string_view logText;
    Action callBack;
  };
  void Begin(std::optional<Counts> result, Request request);
  Task Upload(Request request);

  bool isUploading = false;
};

}  // namespace sprout
