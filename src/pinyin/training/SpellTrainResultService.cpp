/*
 * Stores training results in an encrypted file for each learner and sends them to the server in
 * the background. Both public upload methods go through Begin, which writes the new result to the
 * file first and then starts Upload as a global task. Upload reads the file again, sends its
 * records and removes them once they are accepted. `isUploading` is shared by all these tasks and
 * lets only one request run at a time.
 */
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

constexpr std::string_view TRAIN_RESULT_CONFIG_NAME = "TrainResult";

std::string SpellTrainResultService::PathOf(const std::string& userId) {
  std::string name = fmt::format("{}_{}.txt", TRAIN_RESULT_CONFIG_NAME, userId);
  // The user id comes from the server, and a "/" in it would lead into another folder.
  std::ranges::replace(name, '/', '_');
  return PathHelperSpell::GetConfigPath() + name;
}

SpellTrainResultService::Records SpellTrainResultService::GetLocalTrainResult(const std::string& userId) {
  const std::string path = PathOf(userId);
  std::string stored = FileUtil::LoadFile(path);
  // If the file holds nothing but line breaks, the search returns `npos`; adding 1 wraps it to 0,
  // and the whole text is erased.
  stored.erase(stored.find_last_not_of("\r\n") + 1);
  if (stored.empty()) return {};
  auto read = JsonHelper::getModel<TrainingLocalResult>(DataUtil::AesDecrypt(stored).ValueOr(""));
  if (read) return read->localResult;
  LogError("获取本地训练成果失败！");
  // Renames the damaged file, because the next saved result would overwrite it.
  (void)MoveFile(path, path + ".damaged");
  return {};
}

bool SpellTrainResultService::SaveLocalTrainResult(const std::string& userId, Records records) {
  const std::string json = JsonHelper::toJson(TrainingLocalResult{std::move(records)});
  // The line break added here is stripped again by GetLocalTrainResult before decryption.
  const bool isSaved = bool(WriteFile(PathOf(userId), DataUtil::AesEncrypt(json) + "\n"));
  if (!isSaved) LogError("本地保存训练成果失败！");
  return isSaved;
}

void SpellTrainResultService::DeleteLocalTrainResult(const std::string& userId) {
  for (const std::string& path : {PathOf(userId), PathOf(userId) + ".temp"})
    if (FileExists(path) && !Delete(path)) LogError("删除文件失败，文件路径={}", path);
}

void SpellTrainResultService::UpLoadTrainResult(std::optional<Counts> result, bool isShowLoading,
                                                Action callBack) {
  Begin(
      result,
      {.isShowLoading = isShowLoading, .logText = "本地训练记录上传结果：", .callBack = std::move(callBack)});
}

void SpellTrainResultService::UpLoadTrainResultModel(std::optional<Counts> result, bool isShowLoading,
                                                     Action callBack) {
  Begin(
      result,
      {.isShowLoading = isShowLoading, .logText = "训练完成记录上传结果：", .callBack = std::move(callBack)});
}

void SpellTrainResultService::Begin(std::optional<Counts> result, Request request) {
  // Fixes the learner now, because another one may have logged in by the time Upload gets its
  // turn.
  request.userId = MembershipPinYin.UserId();
  if (result) {
    Records records = GetLocalTrainResult(request.userId);
    records.push_back(
        {.scene_id = std::to_string(TrainLevelManager::LEVELID),
         .user_id = request.userId,
         .right_num = std::to_string(result->rightCount),
         .wrong_num = std::to_string(result->errCount),
         .create_time = DataConverter::TimeToTimeStamp() - ApplicationUtilSpell::ServerTimespan()});
    // Save receives a copy of the list, so `records.back()` is still valid here. After a failed
    // write, the new result travels in memory with the request.
    if (!SaveLocalTrainResult(request.userId, records)) request.unsaved = records.back();
  }
  StartGlobalTask(Upload(std::move(request)), "upload of trainings");
}

Task SpellTrainResultService::Upload(Request request) {
  // The names are bound by position and must follow the order of the fields in Request.
  const auto& [userId, unsaved, isShowLoading, logText, callBack] = request;
  while (isUploading) co_await NextFrame{};
  // Reads the file only after the wait, since the upload before this one may have removed records
  // from it.
  Records sent = GetLocalTrainResult(userId);
  if (unsaved) sent.push_back(*unsaved);
  // Sends only results of the learner who is logged in, because the request is signed with this learner's
  // token.
  if (!sent.empty() && userId == MembershipPinYin.UserId()) {
    // No `co_await` may come between the waiting loop and this line, or two waiting uploads could
    // both go on.
    isUploading = true;
    if (isShowLoading) GameManagerSpell::Provide().ShowLoading("正在加载中...");
    // The callback shares ownership of the answer. The optional stays empty until the reply comes,
    // which tells "no reply yet" from a refusal.
    const auto answer = std::make_shared<std::optional<bool>>();
    LevelDalSpell::SaveTrainingRecordList({sent}, [answer](bool isOk) { *answer = isOk; });
    while (!answer->has_value()) co_await NextFrame{};
    // The next upload can't read the file before the code below has updated it, because this task
    // doesn't pause again.
    isUploading = false;
    if (auto* ui = GameManagerSpell::Instance(); ui && isShowLoading) ui->HideLoading();

    const bool isAccepted = answer->value();
    LogInfo("{}{}", logText, isAccepted ? "True" : "False");
    if (isAccepted) {
      // Reads the file once more, because Begin may have added a result during the request. If A
      // and B were sent and C was saved meanwhile, only C stays. After a refusal the file is left
      // as it is, for a later upload.
      Records waiting = GetLocalTrainResult(userId);
      std::erase_if(waiting, [&](auto& record) { return std::ranges::count(sent, record) > 0; });
      if (waiting.empty()) DeleteLocalTrainResult(userId);
      else SaveLocalTrainResult(userId, std::move(waiting));
    }
  }
  // Runs even if nothing was sent or the server refused the records.
  if (callBack) callBack();
}

}  // namespace sprout
