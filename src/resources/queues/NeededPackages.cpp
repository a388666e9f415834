#include "resources/queues/NeededPackages.h"

#include "platform/AppConst.h"
#include "resources/lists/ExamLists.h"
#include "resources/lists/GenericResService.h"
#include "resources/queues/UnzipStep.h"

namespace sprout {
namespace {

void AddGenericResQueue(std::vector<NeededPackage>& packages, int genericId) {
  auto& shared = GenericResService::getInstance();
  auto record = genericId < 1 ? nullptr : shared.GetResInfo(genericId);
  if (!record) return;
  packages.push_back(
      {shared, record, std::string(AppConst::GenericModuleName), shared.GetItemPath(genericId)});
}

std::vector<NeededPackage> PackagesOfTest(int level) {
  auto& exams = ExamResService::getInstance();
  const ExamListInfo* exam = ExamListService::getInstance().GetInfoBySceneId(level);
  auto record = exam ? exams.GetResInfo(exam->LevelId) : nullptr;
  if (!record) return {};
  std::vector<NeededPackage> packages;
  AddGenericResQueue(packages, exam->GenericId);
  packages.push_back({exams, record, "Exam", exams.GetItemPath(exam->LevelId)});
  return packages;
}

std::vector<NeededPackage> PackagesOfModules(int level) {
  using enum LevelResType;
  std::vector<NeededPackage> packages;
  for (auto& module :
       PackagesOf(LevelResService::getInstance(), level, {Recognize, Study, Practise, Write})) {
    AddGenericResQueue(packages, static_cast<const LevelResInfo&>(*module.record).GenericId);
    packages.push_back(std::move(module));
  }
  return packages;
}

}  // namespace

std::vector<NeededPackage> PackagesOf(const LevelListInfo& level) {
  return level.LevelType == LevelType::Exam ? PackagesOfTest(level.LevelId)
                                            : PackagesOfModules(level.LevelId);
}

std::vector<std::shared_ptr<PackageStep>> StepsFor(const std::vector<NeededPackage>& packages,
                                                   const std::function<void(DownloadStep&)>& prepare,
                                                   StepFamily family) {
  const bool isEnglish = family == StepFamily::English;
  std::vector<std::shared_ptr<PackageStep>> steps;
  auto add = [&](std::shared_ptr<PackageStep> step, PackageList& list) {
    step->ActionSaveConfig = [&list] { list.SaveConfig(); };
    steps.push_back(std::move(step));
  };
  for (const NeededPackage& package : packages) {
    if (package.record->IsComplete()) continue;
    package.record->SavePath = package.Zip();
    std::shared_ptr<DownloadStep> step;
    if (isEnglish) step = std::make_shared<EnglishBatchDownloadItem>(package.record, false);
    else step = std::make_shared<BatchDownloadItem>(package.record, false);
    step->Identify = package.identify;
    prepare(*step);
    add(std::move(step), package.list);
  }
  for (const NeededPackage& package : packages)
    if (isEnglish || !package.record->IsUnZiped)
      add(std::make_shared<BatchUnZipItem>(package.record, false, package.Zip(), package.folder),
          package.list);
  return steps;
}

}  // namespace sprout
