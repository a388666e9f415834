#include "literacy/map/LevelPackages.h"

#include <algorithm>

#include "resources/lists/CacheTimes.h"
#include "resources/lists/ExamDal.h"
#include "resources/lists/ModuleLists.h"

namespace sprout {
namespace {

struct Module {
  LevelResType type;
  const char* name;
};
constexpr Module Modules[] = {{LevelResType::Recognize, "Recognize"},
                              {LevelResType::Study, "Study"},
                              {LevelResType::Practise, "Practise"},
                              {LevelResType::Write, "Write"}};

// One package on its way: first all are downloaded, then all are unpacked.
struct Package {
  std::shared_ptr<ResInfo> record;
  std::string identify, zip, folder;
  Action save;
};

class Packages {
 public:
  Packages(BatchDownloadQueue& queue, const DownloadStep::Progress& progress)
      : queue(queue), progress(progress) {}

  template <class Service>
  void Add(Service& service, std::shared_ptr<ResInfo> record, std::string identify, std::string folder) {
    std::string zip = service.GetDownloadSavePath(record->LevelFile);
    if (!record->IsComplete()) record->SavePath = zip;
    packages.push_back(
        {record, std::move(identify), zip, std::move(folder), [&service] { service.SaveConfig(); }});
  }
  void AddShared(int genericId) {
    auto& shared = GenericResService::getInstance();
    if (genericId < 1) return;
    if (auto record = shared.GetResInfo(genericId))
      Add(shared, record, "NewGenericRes", shared.GetItemPath(genericId));
  }

  void Queue() {
    for (const Package& package : packages) {
      if (package.record->IsComplete()) continue;
      auto step = std::make_shared<BatchDownloadItem>(package.record, false);
      step->Identify = package.identify;
      step->ActionProgress = progress;
      AddStep(step, package);
    }
    for (const Package& package : packages)
      AddStep(std::make_shared<BatchUnZipItem>(package.record, false, package.zip, package.folder), package);
  }
  void Check(std::string file, std::string name) {
    AddStep(
        std::make_shared<BatchFileExistItem>(packages.back().record, false, std::move(file), std::move(name)),
        packages.back());
  }

 private:
  void AddStep(std::shared_ptr<PackageStep> step, const Package& package) {
    step->ActionSaveConfig = package.save;
    queue.AddItem(std::move(step));
  }
  BatchDownloadQueue& queue;
  const DownloadStep::Progress& progress;
  std::vector<Package> packages;
};

template <class Record>
void FetchAgain(void (*fetch)(ListCallback<Record>), int64_t CacheTimeInfo::* time,
                std::function<void(const std::vector<Record>&)> take) {
  fetch([time, take = std::move(take)](ApiModelListInfo<Record> list) {
    if (!list) return;
    CacheTimeService::getInstance().SetFetched(time);
    take(list.Data);
  });
}

Result<void> AddStudyPackages(Packages& packages, int level) {
  auto& levels = LevelResService::getInstance();
  if (!levels.GetResInfo(level, LevelResType::Study)) {
    FetchAgain<LevelResInfo>(LevelDal::GetResList, &CacheTimeInfo::ResTime,
                             [](auto& list) { LevelResService::getInstance().UpdateList(list); });
    return Error{"未获取到关卡资源信息，点击后重试", {}};
  }
  auto& shared = GenericResService::getInstance();
  bool shares = std::ranges::any_of(Modules, [&](const Module& module) {
    auto record = levels.GetResInfo(level, module.type);
    return record && record->GenericId > 0;
  });
  if (shares && shared.GetList().empty()) {  // it did not come with the login
    FetchAgain<GenericResInfo>(GenericResDal::GetResList, &CacheTimeInfo::GenericResTime,
                               [&shared](auto& list) { shared.UpdateList(list); });
    return Error{"未获取到关卡资源信息，点击后重试", {}};
  }
  std::shared_ptr<LevelResInfo> recognize;
  for (const Module& module : Modules) {
    auto record = levels.GetResInfo(level, module.type);
    if (!record) continue;
    packages.AddShared(record->GenericId);
    packages.Add(levels, record, module.name, levels.GetPath(level, module.type));
    if (module.type == LevelResType::Recognize) recognize = record;
  }
  packages.Queue();
  if (!recognize) return {};
  if (recognize->GenericId < 1)
    packages.Check(levels.GetRecognizeAssetBundlePath(level) + "recognizescene", "关卡资源");
  else if (shared.GetResInfo(recognize->GenericId))
    packages.Check(shared.GetAssetBundleFilePath(recognize->GenericId, "recognizescene"), "关卡资源");
  return {};
}

Result<void> AddExamPackages(Packages& packages, int level) {
  const ExamListInfo* exam = ExamListService::getInstance().GetInfoBySceneId(level);
  if (!exam) {
    FetchAgain<ExamListInfo>(ExamDal::GetList, &CacheTimeInfo::ExamTime,
                             [](auto& list) { ExamListService::getInstance().SetList(list); });
    return Error{"未获取到测试列表信息，点击后重试", {}};
  }
  auto& exams = ExamResService::getInstance();
  auto record = exams.GetResInfo(exam->LevelId);
  if (!record) {
    FetchAgain<ExamResInfo>(ExamDal::GetResList, &CacheTimeInfo::ExamResTime,
                            [](auto& list) { ExamResService::getInstance().UpdateList(list); });
    return Error{"未获取到测试资源信息，点击后重试", {}};
  }
  packages.AddShared(exam->GenericId);
  packages.Add(exams, record, "Exam", exams.GetItemPath(exam->LevelId));
  packages.Queue();
  auto& shared = GenericResService::getInstance();
  if (exam->GenericId < 1) packages.Check(exams.GetAssetBundleFilePath(exam->LevelId, "scene_1"), "测试资源");
  else if (shared.GetResInfo(exam->GenericId))
    packages.Check(shared.GetAssetBundleFilePath(exam->GenericId, "scene_1"), "测试资源");
  return {};
}

}  // namespace

Result<void> AddLevelPackages(BatchDownloadQueue& queue, const LevelListInfo& level,
                              const DownloadStep::Progress& progress) {
  Packages packages(queue, progress);
  return level.LevelType == LevelType::Exam ? AddExamPackages(packages, level.LevelId)
                                            : AddStudyPackages(packages, level.LevelId);
}

}  // namespace sprout
