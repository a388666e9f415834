#pragma once
// The loaded bundles of the running lesson, by their full paths. A bundle is loaded only once. One with the
// same file name from another folder, such as another level's, replaces it. At the end of each load, a
// message with the path is sent.
//
// There are four registries: for scenes and for resources, each for pinyin and for all other sub-apps.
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
    std::string_view complete, fail;  // the messages for success and failure
    bool isScenes;
    BundleRegistry& (*twin)();  // another registry that is emptied together with this one; may be null
  };
  using Bundles = std::map<std::string, std::shared_ptr<Bundle>>;
  explicit BundleRegistry(const Kind& kind) : kind(kind) {}
  BundleRegistry(const BundleRegistry&) = delete;
  BundleRegistry& operator=(const BundleRegistry&) = delete;

  // Checks whether a bundle is loaded. If it is one of resources, it becomes the current one for
  // ResourcesUtil::Load.
  bool CheckComplete(const std::string& path);
  bool CheckCompleteList(const std::vector<std::string>& paths) const;
  bool CheckResourcesBundleLoaded(const std::string& path) const { return GetAssetBundle(path) != nullptr; }
  // The loaded bundle of this path, or null.
  std::shared_ptr<Bundle> GetAssetBundle(const std::string& path) const;

  const Bundles& SceneBoundleList() const { return bundles; }  // the loaded bundles by path
  const Bundles& ResourceBoundleList() const { return bundles; }

  Task LoadSceneBundle(std::string path) { return Load(std::move(path)); }
  // Sends one message, with the last path or with the first that has failed.
  Task LoadSceneBundle(std::vector<std::string> paths);
  Task loadResourcesBundle(std::string path) { return Load(std::move(path)); }

  void Remove();  // unloads all bundles and all resources taken from them
  void Remove(const std::string& fileName);

  std::shared_ptr<Bundle> assetBundle() const;  // the current bundle
  void SetAssetBundle(std::shared_ptr<Bundle> bundle);
  void Forget();  // clears the registry without unloading the bundles

  // The part after the last "/"; empty if the only "/" is at the start.
  static std::string FileName(std::string_view path);

 private:
  Task Load(std::string path);
  Task Read(std::string path, std::shared_ptr<Bundle>* read);

  const Kind kind;
  Bundles bundles;
  std::map<std::string, std::string> fileNames;  // the path of the loaded bundle for each file name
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
// Loads a resource from the current bundle only; null if it isn't there.
template <class T>
Asset<T> Load(std::string_view path) {
  auto bundle = AssetBundleManager::getInstance().assetBundle();
  return bundle ? std::static_pointer_cast<T>(bundle->Load(KindOf<T>(), path)) : nullptr;
}
}  // namespace ResourcesUtil

}  // namespace sprout
