#include "resources/lists/ExamDal.h"

#include "platform/AppConst.h"
#include "platform/DataConverter.h"

namespace sprout {

DESCRIBE(ExamInfo, Field(wordProgress, word_progress));

namespace ExamDal {
namespace {
std::string Address(std::string_view path) {
  return fmt::format("{}{}?user_id={}", AppConst::ApiHost.Text(), path, LearnerOf(AppType::Chinese).id);
}
}  // namespace

void GetList(ListCallback<ExamListInfo> callback) {
  ChineseNetworkService().CallAPI(Address("v1/test/list"), Typed(std::move(callback)));
}
void GetResList(ListCallback<ExamResInfo> callback) {
  ChineseNetworkService().CallAPI(AppConst::ApiHost + "v1/test/package", Typed(std::move(callback)));
}
void GetExamProgress(std::function<void(ApiModelInfo<ExamInfo>)> callback) {
  ChineseNetworkService().CallAPI(Address("v1/user/get-word-progress"), Typed(std::move(callback)));
}
void SetExamProgress(int progress, int word_progress_temp, std::function<void(ApiResultInfo)> callback) {
  ChineseNetworkService().CallAPI(
      fmt::format("{}&word_progress={}&word_progress_temp={}", Address("v1/user/save-word-progress"),
                  progress, word_progress_temp),
      [callback = std::move(callback)](ApiReply reply) {
        if (callback) callback(OpenReply(reply));
      });
}
void TellLearned(int sinceTest) {
  SetExamProgress(sinceTest, sinceTest / LevelsPerTest, [](ApiResultInfo answer) {
    LogInfo("SetExamProgress 更新进度{}", answer ? "成功" : "失败");
  });
}
void GetTYWords(std::function<void(bool, std::string, std::vector<std::string>)> callback) {
  ChineseNetworkService().CallAPI(AppConst::ApiHost + "v1/tongyinzi/list?debugxx=ZEF",
                                  [callback = std::move(callback)](ApiReply reply) {
                                    const Value& json = reply.Json();
                                    const Value::List* groups = json["data"].AsList();
                                    if (!reply.ok || !groups) return;
                                    std::vector<std::string> words;
                                    for (const Value& group : *groups)
                                      words.push_back(DataConverter::ToString(group));
                                    callback(JsonDataConverter::GetInt(json, "err_code", -1) == 0,
                                             JsonDataConverter::GetString(json, "err_msg"), std::move(words));
                                  });
}

}  // namespace ExamDal

}  // namespace sprout
