#pragma once
// Loads a scene of a level in steps: its script, its bundles, its skeletons, and the scene itself. If a step
// fails, a message is shown and the child goes back.
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/StepQueue.h"
#include "resources/queues/PackageStep.h"

namespace sprout {

class LoadHotPatchCtrl : public BaseLoadCtrl {
 public:
  bool clearMainResources = false;  // releases the skeletons of the last scene first
  std::string ModuleName;
  int LevelId = 0;
  std::string AssemblyPath;  // path of the script; each of the paths can be empty
  std::string AssetPath;
  std::string ScenePath;
  std::string SceneName;
  std::string DragonsCacheFilePath;        // file that lists the level's skeletons
  std::vector<std::string> ScenePathList;  // bundles of additional scenes
  bool NoAddBackButton = false;
  // Marks the package to be downloaded again if one of its files can't be loaded. Not needed for literacy
  // levels.
  Action ActionDamaged;
  void Begin() override;
  // Called if the scene uses a class that the script doesn't define. Such a scene would never start.
  void ScriptIsDamaged();

 protected:
  virtual void LoadSceneComplete();

 private:
  void Run();
  void Quit(const std::string& message);
  bool isDamaged = false;
};

// The steps of a load. Failures after its end are ignored.
class LoadQueue : public StepQueue {
 public:
  LoadQueue() { tellsLateFailures = false; }
};

// The error messages for bundles that can't be loaded.
struct LoadTexts {
  const char *resources, *scene;
  // Downloads the current literacy level again after an error.
  bool fetchesAgain = false;
};
inline constexpr LoadTexts ChineseLoad{"网络加载出现异常，请返回重试", "场景加载不成功，请返回重试", true},
    EnglishLoad{"资源加载不成功", "场景加载不成功"},
    SpellLoad{"本地资源加载不成功，请返回重试", "场景加载不成功，请返回重试"};

// A step of a load. Each starts loading a file and waits for the message on the bus that this file is ready
// or has failed.
class LoadStep : public ILoadItem {
 public:
  LoadStep(bool canSkinException, std::string path, const LoadTexts& texts = ChineseLoad)
      : ILoadItem(canSkinException), path(std::move(path)), texts(texts) {}
  const std::string path;
  Action ActionDamaged;

 protected:
  const LoadTexts& texts;
  void End(const std::string* failure = nullptr);  // ends the step; later calls do nothing
  void Await(std::string_view complete, std::string_view fail, std::string message);
  void FetchAgain() const;  // marks a damaged level, so that it is downloaded again when it is next opened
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

// Represents the loading of a pinyin package in its list of steps. LevelBehaviour does the actual loading.
struct LoadResQueueItem : PackageStep {
  LoadResQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin)
      : PackageStep(QueueItemType::LoadRes, std::move(res), canSkin) {}
  void Begin() override {}
};

// The steps of English and pinyin lessons; only their error messages differ.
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
