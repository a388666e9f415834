#pragma once
// The bundles of the running lesson, by their full paths. A path is read once while its bundle stays loaded;
// a file of the same name from another folder, such as another level's, takes the place of the first. Each
// load ends with an event on the message bus that carries the path.
//
// There are four of them: scenes and resources, for pinyin and for all other applications.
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
    std::string_view complete, fail;  // the events
    bool isScenes;
    BundleRegistry& (*twin)();  // emptied together with this one; none without
  };
  using Bundles = std::map<std::string, std::shared_ptr<Bundle>>;
  explicit BundleRegistry(const Kind& kind) : kind(kind) {}
  BundleRegistry(const BundleRegistry&) = delete;
  BundleRegistry& operator=(const BundleRegistry&) = delete;

  // Loaded bundles of resources become the current one, from which ResourcesUtil::Load reads.
  bool CheckComplete(const std::string& path);
  bool CheckCompleteList(const std::vector<std::string>& paths) const;
  bool CheckResourcesBundleLoaded(const std::string& path) const { return GetAssetBundle(path) != nullptr; }
  std::shared_ptr<Bundle> GetAssetBundle(const std::string& path) const;  // none when it is not loaded

  const Bundles& SceneBoundleList() const { return bundles; }  // by path
  const Bundles& ResourceBoundleList() const { return bundles; }

  Task LoadSceneBundle(std::string path) { return Load(std::move(path)); }
  Task LoadSceneBundle(std::vector<std::string> paths);  // one event: the last path, or the first that failed
  Task loadResourcesBundle(std::string path) { return Load(std::move(path)); }

  void Remove();  // unloads all, with everything that was taken from them
  void Remove(const std::string& fileName);

  std::shared_ptr<Bundle> assetBundle() const;  // the current one
  void SetAssetBundle(std::shared_ptr<Bundle> bundle);
  void Forget();  // everything, without unloading it

  // The part behind the last "/"; nothing when that is the path's first letter.
  static std::string FileName(std::string_view path);

 private:
  Task Load(std::string path);
  Task Read(std::string path, std::shared_ptr<Bundle>* read);

  const Kind kind;
  Bundles bundles;
  std::map<std::string, std::string> fileNames;  // to the path under which one is loaded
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
// From the current bundle alone; none when there is no such thing in it.
template <class T>
Asset<T> Load(std::string_view path) {
  auto bundle = AssetBundleManager::getInstance().assetBundle();
  return bundle ? std::static_pointer_cast<T>(bundle->Load(KindOf<T>(), path)) : nullptr;
}
}  // namespace ResourcesUtil

}  // namespace sprout
