#pragma once
// Loads a scene of a level together with its files, one after another: the script, the bundles with resources
// and scenes, and the skeletons. If one of them fails, the child sees an error message and then returns to
// the previous screen.
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/StepQueue.h"
#include "resources/queues/PackageStep.h"

namespace sprout {

class LoadHotPatchCtrl : public BaseLoadCtrl {
 public:
  bool clearMainResources = false;  // if true, the skeletons of the last scene are released first
  std::string ModuleName;
  int LevelId = 0;
  // The path of the level script. It can be empty, and so can `AssetPath` and `ScenePath`.
  std::string AssemblyPath;
  std::string AssetPath;
  std::string ScenePath;
  std::string SceneName;
  std::string DragonsCacheFilePath;        // the file with the list of the level's skeletons
  std::vector<std::string> ScenePathList;  // the paths of bundles that contain further scenes
  bool NoAddBackButton = false;
  // Called if a file of the package can't be loaded. It must mark the package, so that it is downloaded
  // again. For literacy levels, it can be empty.
  Action ActionDamaged;
  void Begin() override;
  // Called if the scene needs a class that the level script doesn't contain. The scene could not work without
  // it, so the level is left with an error message.
  void ScriptIsDamaged();

 protected:
  virtual void LoadSceneComplete();

 private:
  void Run();
  void Quit(const std::string& message);
  bool isDamaged = false;
};

// The queue with the steps that load a scene. If a step fails after the queue has ended, the failure is
// ignored.
class LoadQueue : public StepQueue {
 public:
  LoadQueue() { tellsLateFailures = false; }
};

// The error messages for bundles that can't be loaded. They differ between the sub-apps.
struct LoadTexts {
  const char *resources, *scene;
  // If true, a literacy level is downloaded again after an error.
  bool fetchesAgain = false;
};
inline constexpr LoadTexts ChineseLoad{"网络加载出现异常，请返回重试", "场景加载不成功，请返回重试", true},
    EnglishLoad{"资源加载不成功", "场景加载不成功"},
    SpellLoad{"本地资源加载不成功，请返回重试", "场景加载不成功，请返回重试"};

// A step that loads one file of a level. It starts loading and then waits for the message that the file is
// loaded or has failed.
class LoadStep : public ILoadItem {
 public:
  LoadStep(bool canSkinException, std::string path, const LoadTexts& texts = ChineseLoad)
      : ILoadItem(canSkinException), path(std::move(path)), texts(texts) {}
  const std::string path;
  Action ActionDamaged;

 protected:
  const LoadTexts& texts;
  // Ends the step, with an error message if it has failed; further calls do nothing.
  void End(const std::string* failure = nullptr);
  void Await(std::string_view complete, std::string_view fail, std::string message);
  // Marks a level with a damaged file, so that it is downloaded again when it is opened the next time.
  void FetchAgain() const;
  std::vector<Subscription> answers;

 private:
  bool hasEnded = false;
};
struct LoadAssemblyItem : LoadStep {
  using LoadStep::LoadStep;
  void Begin() override;
};
struct LoadAssetBundleItem : LoadStep {
  using LoadStep::LoadStep;
  void Begin() override;
};
struct LoadSceneBundleItem : LoadStep {
  using LoadStep::LoadStep;
  void Begin() override;
};
struct LoadDragonCacheItem : LoadStep {
  LoadDragonCacheItem(std::string moduleName, int levelId, bool canSkinException, std::string path)
      : LoadStep(canSkinException, std::move(path)), moduleName(std::move(moduleName)), levelId(levelId) {}
  const std::string moduleName;
  const int levelId;
  void Begin() override;
};

// Stands for the loading of a pinyin package in a queue of steps. The loading itself is done by
// LevelBehaviour.
struct LoadResQueueItem : PackageStep {
  LoadResQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin)
      : PackageStep(QueueItemType::LoadRes, std::move(res), canSkin) {}
  void Begin() override {}
};

// The steps that load lessons of the English and pinyin sub-apps. They only differ in their error messages.
template <class Item, const LoadTexts& Texts>
struct LoadItemOf : Item {
  LoadItemOf(bool canSkinException, std::string path) : Item(canSkinException, std::move(path), Texts) {}
};
using EnglishLoadAssetBundleItem = LoadItemOf<LoadAssetBundleItem, EnglishLoad>;
using EnglishLoadSceneBundleItem = LoadItemOf<LoadSceneBundleItem, EnglishLoad>;
using LoadAssemblySpell = LoadAssemblyItem;
using LoadAssetBundleSpell = LoadItemOf<LoadAssetBundleItem, SpellLoad>;
using LoadSceneBundleSpell = LoadItemOf<LoadSceneBundleItem, SpellLoad>;

}  // namespace sprout
