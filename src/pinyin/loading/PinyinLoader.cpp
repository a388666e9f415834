#include "pinyin/loading/PinyinLoader.h"

#include "lessons/LoadHotPatchCtrl.h"
#include "navigation/loading/LoadControllers.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "resources/loading/BundleRegistry.h"

namespace sprout {
namespace {

int droppedLessons = 0;

Task Free(Action action, float waitTime, std::string step) {
  const int dropped = droppedLessons;
  co_await Seconds{waitTime};
  // If the child has already opened the next lesson, nothing is freed, because the next lesson needs its
  // resources.
  if (dropped != droppedLessons) {
    if (action) action();
    co_return;
  }
  FreeLevelResources(
      [action = std::move(action)] {
        ResourcesHelper::DropLesson();
        if (action) action();
      },
      step);
}

}  // namespace

void ResourcesHelper::DropLesson() {
  ++droppedLessons;
  DropScriptsAndBundles();
  AssetBundleManagerSpell::getInstance().Remove();
  SceneBundleManagerSpell::getInstance().Remove();
}

void ResourcesHelper::RemoveResources(Action action, float waitTime, std::string step) {
  StartGlobalTask(Free(std::move(action), waitTime, std::move(step)));
}

void ResourceBundleLoader::Load() {
  DropScriptsAndBundles();
  auto begin = [self = shared_from_this()] { self->BeginQueue(); };
  clearMainResources ? FreeSkeletons(begin) : begin();
}

void ResourceBundleLoader::BeginQueue() {
  auto queue = std::make_shared<LoadQueue>();
  if (!AssemblyPath.empty()) queue->AddItem(std::make_shared<LoadAssemblySpell>(false, AssemblyPath));
  if (!AssetPath.empty()) queue->AddItem(std::make_shared<LoadAssetBundleSpell>(false, AssetPath));
  if (!ScenePath.empty()) queue->AddItem(std::make_shared<LoadSceneBundleSpell>(false, ScenePath));
  queue->OnQueueComplete.Add(
      [self = shared_from_this()] { LoadSceneThen(self->SceneName, [self] { self->LoadSceneComplete(); }); });
  queue->OnQueueQuit.Add([self = shared_from_this()](std::string message) { self->Quit(message); });
  queue->Start();
}

void ResourceBundleLoader::LoadSceneComplete() {
  GameManagerSpell* ui = GameManagerSpell::Instance();
  if (!ui) return;
  ui->ShowBtnBack(ActionBack, ActionReset, NoAlertMsg, ActionBackCustom);
  ui->ShowButtonBar(SceneName, false);
}

void ResourceBundleLoader::Quit(const std::string& message) {
  LogInfo("ResourceBundleLoader OnQueueQuit---->{}", message);
  DropScriptsAndBundles();
  if (GameManagerSpell* ui = GameManagerSpell::Instance())
    ui->ShowMsg(message, [self = shared_from_this()] {
      if (self->ActionBackLoadError) self->ActionBackLoadError();
    });
}

}  // namespace sprout
