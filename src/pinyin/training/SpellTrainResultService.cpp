#include "pinyin/training/SpellTrainResultService.h"

#include "accounts/Membership.h"
#include "engine/core/Type.h"
#include "net/Reply.h"
#include "pinyin/lessons/LevelDalSpell.h"
#include "pinyin/training/TrainLevelManager.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/Encryption.h"
#include "platform/PathHelper.h"
#include "resources/FileUtil.h"

namespace sprout {

std::string SpellTrainResultService::PathOf(const std::string& userId) {
  std::string name = "TrainResult_" + userId + ".txt";
  std::ranges::replace(name, '/', '_');  // the server chooses the id
  return PathHelperSpell::GetConfigPath() + name;
}

SpellTrainResultService::Records SpellTrainResultService::GetLocalTrainResult(const std::string& userId) {
  const std::string path = PathOf(userId);
  std::string stored = FileUtil::LoadFile(path);
  stored.erase(stored.find_last_not_of("\r\n") + 1);
  if (stored.empty()) return {};
  auto read = JsonHelper::getModel<TrainingLocalResult>(DataUtil::AesDecrypt(stored).ValueOr(""));
  if (read) return read->localResult;
  LogError("获取本地训练成果失败！");
  (void)MoveFile(path, path + ".damaged");  // else the next record would overwrite it
  return {};
}

void SpellTrainResultService::SaveLocalTrainResult(const std::string& userId, Records records) {
  const std::string path = PathOf(userId);
  if (records.empty()) {
    if (!Delete(path)) LogError("删除文件失败，文件路径={}", path);
    return;
  }
  const std::string json = JsonHelper::toJson(TrainingLocalResult{std::move(records)});
  if (!WriteFile(path, DataUtil::AesEncrypt(json) + "\n")) LogError("本地保存训练成果失败！");
}

void SpellTrainResultService::UpLoadTrainResult(std::optional<Counts> result, bool isShowLoading,
                                                Action callBack) {
  const std::string userId = MembershipPinYin.UserId();
  if (result) {
    Records records = GetLocalTrainResult(userId);
    records.push_back(
        {.scene_id = std::to_string(TrainLevelManager::LEVELID),
         .user_id = userId,
         .right_num = std::to_string(result->rightCount),
         .wrong_num = std::to_string(result->errCount),
         .create_time = DataConverter::TimeToTimeStamp() - ApplicationUtilSpell::ServerTimespan()});
    SaveLocalTrainResult(userId, std::move(records));
  }
  StartGlobalTask(Upload(userId, isShowLoading, std::move(callBack)), "upload of trainings");
}

Task SpellTrainResultService::Upload(std::string userId, bool isShowLoading, Action callBack) {
  while (isUploading) co_await NextFrame{};
  // The request is signed for whoever is logged in now.
  const Records sent = userId == MembershipPinYin.UserId() ? GetLocalTrainResult(userId) : Records{};
  if (!sent.empty()) {
    isUploading = true;
    if (isShowLoading) GameManagerSpell::Provide().ShowLoading("正在加载中...");
    const auto answer = std::make_shared<std::optional<bool>>();
    LevelDalSpell::SaveTrainingRecordList({sent}, [answer](bool isOk) { *answer = isOk; });
    while (!answer->has_value()) co_await NextFrame{};
    isUploading = false;
    if (auto* ui = GameManagerSpell::Instance(); ui && isShowLoading) ui->HideLoading();

    const bool isAccepted = answer->value();
    LogInfo("本地训练记录上传结果：{}", isAccepted ? "True" : "False");
    if (isAccepted) {
      Records waiting = GetLocalTrainResult(userId);
      std::erase_if(waiting, [&](auto& record) { return std::ranges::count(sent, record) > 0; });
      SaveLocalTrainResult(userId, std::move(waiting));
    }
  }
  if (callBack) callBack();
}

}  // namespace sprout
