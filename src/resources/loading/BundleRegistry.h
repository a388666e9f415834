#pragma once
// Holds the bundles that the running lesson has loaded. Each bundle is loaded only once. If a bundle with the
// same file name is loaded from another folder, for example that of the next level, it replaces the first
// one. After each loading, a message with the bundle's path is sent on the message bus.
//
// There are four registries: one for scenes and one for other resources in the pinyin sub-app, and the same
// two for all other sub-apps.
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Task.h"
#include "engine/files/Bundles.h"

namespace sprout {

class BundleRegistry {
 public:
  struct Kind {
    // The names of the messages that are sent after success and after failure.
    std::string_view complete, fail;
    bool isScenes;
    // Returns the registry that is emptied together with this one. The function pointer can be null.
    BundleRegistry& (*twin)();
  };
  using Bundles = std::map<std::string, std::shared_ptr<Bundle>>;
  explicit BundleRegistry(const Kind& kind) : kind(kind) {}
  BundleRegistry(const BundleRegistry&) = delete;
  BundleRegistry& operator=(const BundleRegistry&) = delete;

  // Tells whether a bundle is loaded. If it contains resources, it also becomes the current bundle, from
  // which ResourcesUtil::Load reads.
  bool CheckComplete(const std::string& path);
  bool CheckCompleteList(const std::vector<std::string>& paths) const;
  bool CheckResourcesBundleLoaded(const std::string& path) const { return GetAssetBundle(path) != nullptr; }
  // Returns the loaded bundle with this path; null if it is not loaded.
  std::shared_ptr<Bundle> GetAssetBundle(const std::string& path) const;

  const Bundles& SceneBoundleList() const { return bundles; }  // the loaded bundles by path
  const Bundles& ResourceBoundleList() const { return bundles; }

  Task LoadSceneBundle(std::string path) { return Load(std::move(path)); }
  // Loads several bundles. At the end, only one message is sent. It contains the last path or, after a
  // failure, the first path that could not be loaded.
  Task LoadSceneBundle(std::vector<std::string> paths);
  Task loadResourcesBundle(std::string path) { return Load(std::move(path)); }

  void Remove();  // unloads all bundles and the resources that were loaded from them
  void Remove(const std::string& fileName);

  // Returns the current bundle, from which ResourcesUtil::Load reads.
  std::shared_ptr<Bundle> assetBundle() const;
  void SetAssetBundle(std::shared_ptr<Bundle> bundle);
  void Forget();  // empties the registry, but the bundles stay loaded

  // Returns the part of a path after the last "/". If the only "/" is at the start, the result is empty.
  static std::string FileName(std::string_view path);

 private:
  Task Load(std::string path);
  Task Read(std::string path, std::shared_ptr<Bundle>* read);

  const Kind kind;
  Bundles bundles;
  std::map<std::string, std::string> fileNames;  // for each file name, the full path of the loaded bundle
  std::weak_ptr<Bundle> current;
};

#define REGISTRY(Name)                    \
  struct Name {                           \
    static BundleRegistry& getInstance(); \
    static void DestoryInstance();        \
  }
REGISTRY(SceneBundleManager);
REGISTRY(AssetBundleManager);
REGISTRY(SceneBundleManagerSpell);
REGISTRY(AssetBundleManagerSpell);
#undef REGISTRY

namespace ResourcesUtil {
// Loads a resource from the current bundle. If the bundle doesn't contain it, the result is null.
template <class T>
Asset<T> Load(std::string_view path) {
  auto bundle = AssetBundleManager::getInstance().assetBundle();
  return bundle ? std::static_pointer_cast<T>(bundle->Load(KindOf<T>(), path)) : nullptr;
}
}  // namespace ResourcesUtil

}  // namespace sprout
