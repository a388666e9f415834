#include "english/speech/AttemptCounts.h"

#include <filesystem>

#include "accounts/Membership.h"
#include "engine/core/Clock.h"
#include "engine/files/Files.h"
#include "net/Reply.h"
#include "platform/PathHelper.h"
#include "resources/FileUtil.h"

namespace sprout {

static std::string Today() { return Clock::Text(Clock::Unix(), "%Y%m%d"); }

DataCreator::DataCreator(const std::string& folderName)
    : configPath(fmt::format("{}{}{}{}.txt", PathHelper::GetConfigPath(), folderName, Today(),
                             EnglishMembership.UserId())) {
  DeleteCacheFile(PathHelper::GetConfigPath() + folderName);
}

void DataCreator::DeleteCacheFile(const std::string& folder) {
  std::error_code failure;
  for (const auto& file : std::filesystem::directory_iterator(folder, failure)) {
    if (file.path().filename().string().starts_with(Today())) continue;
    LogInfo("删除昨天的文件");
    if (auto gone = Delete(file.path()); !gone) LogWarning("{}", gone.error().detail);
  }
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

}  // namespace sprout
