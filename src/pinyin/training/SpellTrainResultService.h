#pragma once
// Sends the results of the syllable training to the server. A result waits in the learner's file until the
// server has accepted it. The history of all results is only kept by the server.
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

  // If `result` isn't empty, saves it as the result of the current training level. Then sends all waiting
  // results. Uploads run one after another, and continue even if the child leaves the screen.
  void UpLoadTrainResult(std::optional<Counts> result, bool isShowLoading, Action callBack = {});
  void UpLoadTrainResultModel(std::optional<Counts> result, bool isShowLoading, Action callBack = {});

  static std::string PathOf(const std::string& userId);
  static Records GetLocalTrainResult(const std::string& userId);
  static bool SaveLocalTrainResult(const std::string& userId, Records records);
  static void DeleteLocalTrainResult(const std::string& userId);

 private:
  struct Request {
    std::string userId;
    std::optional<TrainingRecordDataItem> unsaved;  // a result that couldn't be written to the learner's file
    bool isShowLoading = false;
    std::string_view logText;
    Action callBack;
  };
  void Begin(std::optional<Counts> result, Request request);
  Task Upload(Request request);

  bool isUploading = false;
};

}  // namespace sprout
