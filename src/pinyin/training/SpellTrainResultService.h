#pragma once
// Records of finished trainings. Each waits in a file of its learner until the server has accepted it; the
// history is the server's alone.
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

  // Stores a record of the present level at once, if there is a result, and sends all that wait. Uploads
  // follow one another, and outlive the screen that asked.
  void UpLoadTrainResult(std::optional<Counts> result, bool isShowLoading, Action callBack = {});
  void UpLoadTrainResultModel(std::optional<Counts> result, bool isShowLoading, Action callBack = {});

  static std::string PathOf(const std::string& userId);
  static Records GetLocalTrainResult(const std::string& userId);
  static bool SaveLocalTrainResult(const std::string& userId, Records records);
  static void DeleteLocalTrainResult(const std::string& userId);

 private:
  struct Request {
    std::string userId;
    std::optional<TrainingRecordDataItem> unsaved;  // the file could not take it
    bool isShowLoading = false;
    std::string_view logText;
    Action callBack;
  };
  void Begin(std::optional<Counts> result, Request request);
  Task Upload(Request request);

  bool isUploading = false;
};

}  // namespace sprout
