#pragma once
// Brings up a level's scene: its script, its bundles, its skeletons, then the scene itself. A step that fails
// leads back, after its message.
#include <string>
#include <vector>

#include "engine/core/Bus.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/StepQueue.h"
#include "resources/queues/PackageStep.h"

namespace sprout {

class LoadHotPatchCtrl : public BaseLoadCtrl {
 public:
  bool clearMainResources = false;  // drop the skeletons of the scene before
  std::string ModuleName;
  int LevelId = 0;
  std::string AssemblyPath;  // of the script; any path may be empty
  std::string AssetPath;
  std::string ScenePath;
  std::string SceneName;
  std::string DragonsCacheFilePath;        // the list of the level's skeletons
  std::vector<std::string> ScenePathList;  // further scenes' bundles
  bool NoAddBackButton = false;
  // Fetches the package again when one of its files cannot be loaded. Literacy levels need none.
  Action ActionDamaged;
  void Begin() override;
  // The scene is there, but names a class that the script lacks: it would never begin.
  void ScriptIsDamaged();

 protected:
  virtual void LoadSceneComplete();

 private:
  void Run();
  void Quit(const std::string& message);
  bool isDamaged = false;
};

// Silent once it has ended.
class LoadQueue : public StepQueue {
 public:
  LoadQueue() { tellsLateFailures = false; }
};

// The messages for a bundle that cannot be loaded.
struct LoadTexts {
  const char *resources, *scene;
  bool fetchesAgain = false;  // the literacy level that is being entered
};
inline constexpr LoadTexts ChineseLoad{"网络加载出现异常，请返回重试", "场景加载不成功，请返回重试", true},
    EnglishLoad{"资源加载不成功", "场景加载不成功"},
    SpellLoad{"本地资源加载不成功，请返回重试", "场景加载不成功，请返回重试"};

// Each asks the owner of what it loads, and waits on the message bus for the answer about its own path.
class LoadStep : public ILoadItem {
 public:
  LoadStep(bool canSkinException, std::string path, const LoadTexts& texts = ChineseLoad)
      : ILoadItem(canSkinException), path(std::move(path)), texts(texts) {}
  const std::string path;
  Action ActionDamaged;

 protected:
  const LoadTexts& texts;
  void End(const std::string* failure = nullptr);  // once
  void Await(std::string_view complete, std::string_view fail, std::string message);
  void FetchAgain() const;  // a damaged level, when it is opened next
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

// Stands for the loading of a pinyin package among the steps that fetch it; LevelBehaviour does the work.
struct LoadResQueueItem : PackageStep {
  LoadResQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin)
      : PackageStep(QueueItemType::LoadRes, std::move(res), canSkin) {}
  void Begin() override {}
};

// The English and the pinyin lessons load alike.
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
