/*
 * Uploads zip files of levels one at a time and shows how many succeeded and failed. The buttons
 * read a range of levels, collect the matching packages from a resource list and hand them to
 * StartUpload, which resets the counters and starts the UploadAll coroutine. That waits for each
 * Upload, which reports through a bool owned by its caller. The counters are shared between these
 * steps and reset at each start.
 */
#include "developer/UploadResBehaviour.h"

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "resources/lists/ExamLists.h"
#include "ui/Say.h"

namespace sprout {

DESCRIBE(UploadResBehaviour, Field(inputBeginLevel), Field(inputEndLevel), Field(inputPlatform),
         Field(imgProgress), Field(textProgress), Field(textFail), Method(ClickRecognize), Method(ClickStudy),
         Method(ClickPractise), Method(ClickWrite), Method(ClickExam), Method(ClickUpload));

namespace {

constexpr int Android = 1, Ios = 2;

std::string Uploads() { return Paths::Join(Paths::Folder(Folders::Data()), "Uploads"); }
void Say(std::string message) { ShowMsg(std::move(message)); }

// Uploads a package. Sets `done` to true if the server has accepted it, otherwise to false.
Task Upload(int packageId, std::string path, std::string kind, bool* done) {
  Awaited<Result<std::string>> read;
  // Reading goes through Work and the coroutine waits for the result, so a large zip doesn't hold
  // up the caller.
  Work([path] { return ReadFile(path); }, read);
  auto bytes = co_await read;
  // Nothing is sent without a file or with package id 0. `done` then keeps the false that the
  // caller has set.
  if (!bytes || packageId == 0) {
    LogWarning("{}，path={}", bytes ? "packageId为0" : "文件未找到", path);
    co_return;
  }
  ApiForm form({}, {{"data", Paths::Name(path), "multipart/form-data", std::move(*bytes)}});
  ApiReply reply = co_await ChineseNetworkService().Post(
      AppConst::ApiHost + fmt::format("admin-api/v1/server/upload?package_id={}&type={}", packageId, kind),
      std::move(form));
  auto answer = GetStringValue(reply);
  if (!answer) LogWarning("error:{},resPath={}", answer.ErrMsg, path);
  *done = bool(answer);
}

Task TryUpload(std::string path, std::string kind) {
  bool done = false;
  co_await Upload(1510, path, kind, &done);
  if (done) Say("上传成功");
}

}  // namespace

std::optional<UploadResBehaviour::Range> UploadResBehaviour::ReadRange() {
  const Range range{DataConverter::ToInt(inputBeginLevel->text.get()),
                    DataConverter::ToInt(inputEndLevel->text.get())};
  // The first condition that holds decides the message, and 0 counts as no input. Levels 5 to 3
  // are refused, while 5 to 5 is valid and means one level.
  const char* wrong = DataConverter::ToInt(inputPlatform->text.get()) == Ios
                          ? "请先切换到iOS平台获取接口，再来上传"
                      : !range.first             ? "请输入开始关卡"
                      : !range.last              ? "请输入结束关卡"
                      : range.last < range.first ? "开始关卡不能大于结束关卡"
                                                 : nullptr;
  if (!wrong) return range;
  Say(wrong);
  return std::nullopt;
}

void UploadResBehaviour::UploadLevels(LevelResType type, std::string folder) {
  auto range = ReadRange();
  if (!range) return;
  std::vector<Package> packages;
  for (auto&& level : LevelResService::getInstance().GetList())
    if (level->ResType == type && level->LevelId >= range->first && level->LevelId <= range->last)
      packages.push_back({level->LevelId, level->PackageId});
  StartUpload(std::move(packages), std::move(folder), "res");
}

void UploadResBehaviour::ClickExam() {
  auto range = ReadRange();
  if (!range) return;
  std::vector<Package> packages;
  for (auto&& exam : ExamResService::getInstance().GetList())
    if (exam->LevelId >= range->first && exam->LevelId <= range->last)
      packages.push_back({exam->LevelId, exam->PackageId});
  StartUpload(std::move(packages), "Exam", "test");
}

// Uses the kind of the latest StartUpload call, or "res" if there was none.
void UploadResBehaviour::ClickUpload() { StartTask(TryUpload(Uploads() + "/Practise/11.zip", moduleType)); }

void UploadResBehaviour::StartUpload(std::vector<Package> packages, std::string folder, std::string kind) {
  moduleType = kind;
  totalCount = static_cast<int>(packages.size());
  successCount = failCount = 0;
  textProgress->text = fmt::format("进度：0/{}", totalCount);
  // Returning here also keeps UpdateProgress from dividing by a total of 0.
  if (packages.empty()) return Say("没有对应关卡资源包数据");
  // Android packages have their own folder, so level 12 of "Study" is read from
  // "Study_Android/12.zip".
  if (DataConverter::ToInt(inputPlatform->text.get()) == Android) folder += "_Android";
  StartTask(UploadAll(std::move(packages), std::move(folder), std::move(kind)));
}

Task UploadResBehaviour::UploadAll(std::vector<Package> packages, std::string folder, std::string kind) {
  for (const Package& package : packages) {
    bool done = false;
    co_await Upload(package.packageId, fmt::format("{}/{}/{}.zip", Uploads(), folder, package.levelId), kind,
                    &done);
    // A failed package is counted and the loop goes on with the next.
    ++(done ? successCount : failCount);
    UpdateProgress();
  }
  Say("所有资源包上传完毕");
}

void UploadResBehaviour::UpdateProgress() {
  // The text counts successes, but the bar counts failures too. With 10 packages, 6 uploaded and 2
  // failed, the text shows 6/10 and the bar stands at 0.8.
  textProgress->text = fmt::format("进度：{}/{}", successCount, totalCount);
  textFail->text = fmt::format("失败数：{}", failCount);
  imgProgress->SetFill(float(failCount + successCount) / float(totalCount));
}

}  // namespace sprout
