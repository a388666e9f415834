/*
 * Opens a lesson module in one of three ways. Levels up to AppConst::InBundleLevel load at once, a
 * module without a record shows a message, and the others load when a queue has downloaded and
 * unpacked their packages. PackagesOfModule collects what is needed, and AddSteps turns it into
 * the steps of the queue.
 */
#include "literacy_games/dictionary/SingleModule.h"

#include "lessons/LevelSceneHelper.h"
#include "navigation/packages/PackageFailure.h"
#include "platform/AppConst.h"
#include "resources/lists/GenericResService.h"
#include "resources/queues/LevelBGDownload.h"
#include "resources/queues/NeededPackages.h"
#include "resources/queues/PackageSteps.h"
#include "ui/Say.h"

namespace sprout {
namespace {

struct Module {
  LevelResType type;
  const char* missing;
  void (*load)(int levelId);
};
// EnterSingleModule looks up its row by type and uses the result directly, so each type passed to
// it needs a row here.
constexpr Module Modules[] = {
    {LevelResType::Recognize, "未找到该汉字认一认资源", LevelSceneHelper::LoadRecognizeForDictionary},
    {LevelResType::Study, "未找到该汉字学一学资源", LevelSceneHelper::LoadStudyForDictionary},
    {LevelResType::Practise, "未找到该汉字练一练资源", LevelSceneHelper::LoadPractiseForDictionary},
    {LevelResType::Write, "未找到该汉字写一写资源", LevelSceneHelper::LoadWriteForDictionary}};

// The requested module's own package goes last, because AddSteps treats the last entry
// differently.
std::vector<NeededPackage> PackagesOfModule(int levelId, const std::shared_ptr<LevelResInfo>& record) {
  auto& levels = LevelResService::getInstance();
  auto& shared = GenericResService::getInstance();
  const LevelResType type = record->ResType;
  std::vector<NeededPackage> packages;
  if (type != LevelResType::Write && record->GenericId > 0)
    if (auto generic = shared.GetResInfo(record->GenericId))
      packages.push_back({shared, generic, {}, shared.GetItemPath(record->GenericId)});
  // Each lesson module also needs the study package, since it contains the recording of the character's name.
  if (auto study = levels.GetResInfo(levelId, LevelResType::Study); study && type != LevelResType::Study)
    packages.push_back({levels, study, {}, levels.GetStudyPath(levelId)});
  packages.push_back({levels, record, {}, levels.GetPath(levelId, type)});
  return packages;
}

// All downloads are queued before the first unpacking. Packages that are already unpacked are
// skipped, except the last one, which is recognised by its address. If the generic, study and
// practise packages are all unpacked, only the practise package is unpacked again.
void AddSteps(LevelQueue& queue, const std::vector<NeededPackage>& packages) {
  for (const NeededPackage& package : packages) PackageSteps{queue, package.list, package.record}.Download();
  for (const NeededPackage& package : packages)
    if (!package.record->IsUnZiped || &package == &packages.back())
      PackageSteps{queue, package.list, package.record}.UnpackInto(package.folder);
}

void OnQueQuit(std::string message) { ShowPackageFailure(message, TextAnchor::MiddleLeft); }

}  // namespace

std::shared_ptr<LevelQueue> EnterSingleModule(int levelId, LevelResType type, Ref<Component> owner) {
  const Module& module = *std::ranges::find(Modules, type, &Module::type);
  if (levelId <= AppConst::InBundleLevel) {
    module.load(levelId);
    return nullptr;
  }
  auto record = LevelResService::getInstance().GetResInfo(levelId, type);
  if (!record) {
    ShowMsg(module.missing, {}, TextAnchor::MiddleLeft);
    return nullptr;
  }
  LevelBGDownload::getInstance().StopDownload();
  auto queue = std::make_shared<LevelQueue>();
  queue->LevelId = levelId;
  AddSteps(*queue, PackagesOfModule(levelId, record));
  // The function returns before the queue completes, so the callback keeps its own copies of the
  // loader and the level. It tests `owner` only at that moment.
  queue->OnQueueComplete.Add([owner, load = module.load, levelId] {
    if (owner) load(levelId);
  });
  queue->OnQueueQuit.Add(OnQueQuit);
  queue->Start();
  return queue;
}

}  // namespace sprout
