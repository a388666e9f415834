#include "literacy/map/LevelPackages.h"

#include <algorithm>

#include "resources/lists/CacheTimes.h"
#include "resources/lists/ExamDal.h"
#include "resources/lists/ExamLists.h"
#include "resources/lists/GenericResService.h"
#include "resources/queues/NeededPackages.h"

namespace sprout {
namespace {

template <class Service>
Error TryLater(const char* message) {
  Refresh<Service>({}, Refetch::Always);
  return {message, {}};
}

// The scene with which a level begins, and the package that contains it.
struct FirstScene {
  std::string folder;
  // If several levels share the package with this scene, the number of that package; 0 if the scene is in the
  // level's own package.
  int genericId = 0;
  std::string_view name;
  const char* description = "";  // the name of the package, as it is shown to the user
};

Result<FirstScene> FindStudy(const LevelListInfo& info) {
  const int level = info.LevelId;
  constexpr const char* Unknown = "未获取到关卡资源信息，点击后重试";
  auto& levels = LevelResService::getInstance();
  if (!levels.GetResInfo(level, LevelResType::Study)) return TryLater<LevelResService>(Unknown);
  auto& shared = GenericResService::getInstance();
  const bool shares = std::ranges::any_of(PackagesOf(info), [&](const NeededPackage& package) {
    return &package.list == &levels && static_cast<const LevelResInfo&>(*package.record).GenericId > 0;
  });
  // The list of shared packages is missing because it wasn't loaded at the login.
  if (shares && shared.GetList().empty()) return TryLater<GenericResService>(Unknown);
  auto recognize = levels.GetResInfo(level, LevelResType::Recognize);
  if (!recognize) return FirstScene{};
  return FirstScene{levels.GetRecognizeAssetBundlePath(level), recognize->GenericId, "recognizescene",
                    "关卡资源"};
}

Result<FirstScene> FindTest(int level) {
  const ExamListInfo* exam = ExamListService::getInstance().GetInfoBySceneId(level);
  if (!exam) return TryLater<ExamListService>("未获取到测试列表信息，点击后重试");
  auto& exams = ExamResService::getInstance();
  if (!exams.GetResInfo(exam->LevelId)) return TryLater<ExamResService>("未获取到测试资源信息，点击后重试");
  return FirstScene{exams.GetAssetBundlePath(exam->LevelId), exam->GenericId, "scene_1", "测试资源"};
}

void AddCheck(BatchDownloadQueue& queue, const FirstScene& scene, const NeededPackage& package) {
  auto& shared = GenericResService::getInstance();
  const bool isShared = scene.genericId > 0;
  if (scene.name.empty() || (isShared && !shared.GetResInfo(scene.genericId))) return;
  std::string file = isShared ? shared.GetAssetBundleFilePath(scene.genericId, scene.name)
                              : scene.folder + std::string(scene.name);
  auto step = std::make_shared<BatchFileExistItem>(package.record, false, std::move(file), scene.description);
  step->ActionSaveConfig = [&list = package.list] { list.SaveConfig(); };
  queue.AddItem(std::move(step));
}

}  // namespace

void RefreshLevelPackages() {
  CacheTimeService::getInstance().RequestCacheTime([] {
    Refresh<LevelResService>();
    Refresh<GenericResService>();
    // Only devices that have opened a test level have this list.
    if (!ExamResService::getInstance().GetList().empty()) Refresh<ExamResService>();
  });
}

Result<void> AddLevelPackages(BatchDownloadQueue& queue, const LevelListInfo& level,
                              const DownloadStep::Progress& progress) {
  const auto scene = level.LevelType == LevelType::Exam ? FindTest(level.LevelId) : FindStudy(level);
  if (!scene) return scene.error();
  const std::vector<NeededPackage> packages = PackagesOf(level);
  for (auto& step : StepsFor(packages, [&](DownloadStep& step) { step.ActionProgress = progress; }))
    queue.AddItem(step);
  AddCheck(queue, *scene, packages.back());
  return {};
}

}  // namespace sprout
