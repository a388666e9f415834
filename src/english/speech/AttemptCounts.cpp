#include "english/speech/AttemptCounts.h"

#include <filesystem>

#include "accounts/Membership.h"
#include "engine/core/Clock.h"
#include "engine/files/Files.h"
#include "net/Reply.h"
#include "platform/AppConst.h"
#include "platform/PathHelper.h"
#include "resources/FileUtil.h"

namespace sprout::FollowTalk {

static std::string Today() { return Clock::Text(Clock::Unix(), "%Y%m%d"); }

void DataGetter(int id, EvaluationCountSet::ListCallback callback, Component* sender) {
  const std::string url = EnglishAppConst::ApiHost + fmt::format("v1/game/api-count?user_id={}", id);
  LogInfo("{}", url);
  EnglishNetworkService().CallAPI(url, [callback, sender = Ref(sender)](const ApiReply& reply) {
    if (!sender) return;
    LogInfo("json: {}", reply.text);
    auto counts = GetModelList<EvaluationCountList>(reply);
    callback(static_cast<bool>(counts), counts.ErrMsg, reply.text, std::move(counts.Data));
  });
}

void DataUpload::ISync(int id, int scene_id, std::span<const int> arr,
                       EvaluationCountSet::Callback callback) {
  ApiForm form{{"user_id", std::to_string(id)}, {"scene_id", std::to_string(scene_id)}};
  for (const int count : arr) form.fields.emplace_back("data[]", std::to_string(count));
  const auto answered = [callback](const ApiReply& reply) {
    if (const Envelope saved = OpenReply(reply))
      callback(true, JsonDataConverter::GetString(reply.Json(), "data"));
    else callback(false, saved.ErrMsg);
  };
  EnglishNetworkService().PostAPI(EnglishAppConst::ApiHost + "v1/game/sync-api-count", std::move(form),
                                  answered);
}

DataCreator::DataCreator(const std::string& folderName)
    : UserId(EnglishMembership.UserId()),
      configPath(fmt::format("{}{}{}{}.txt", PathHelper::GetConfigPath(AppType::English), folderName, Today(),
                             UserId)) {
  DeleteCacheFile(folderName);
}

void DataCreator::DeleteCacheFile(const std::string& folderName) {
  std::error_code failure;
  for (const auto& file : std::filesystem::directory_iterator(
           PathHelper::GetConfigPath(AppType::English) + folderName, failure)) {
    if (file.path().filename().string().starts_with(Today())) continue;
    LogInfo("删除昨天的文件");
    DeleteFile(file.path());
  }
}

void DataCreator::DeleteFile(const std::string& path) {
  if (auto gone = Delete(path); !gone) LogWarning("{}", gone.error().detail);
}

void DataCreator::InitNameList(std::vector<EvaluationCountList> server) {
  auto rows = JsonHelper::getListForJson<EvaluationCountList>(FileUtil::LoadFile(configPath)).ValueOr({});
  progressList = rows;
  if (!rows.empty() && server.empty()) return;
  progressList = MergeCounts(std::move(rows), server);
  SaveConfig();
}

void DataCreator::SaveConfig() const {
  FileUtil::WriteToFile(JsonHelper::toJson(progressList), configPath, true);
}

}  // namespace sprout::FollowTalk
