#pragma once
// A cache of the assets from one place (the built-in folder, a bundle) that are still in use. Thread-safe.
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <typeindex>

#include "engine/core/Resource.h"

namespace sprout {

class ResourceCache {
 public:
  // Returns a cached resource, or reads and decodes it. A damaged one is logged once and gives null.
  std::shared_ptr<Resource> Get(const ResourceKind& kind, const std::string& path,
                                const std::function<Result<std::string>()>& read);
  void End();  // makes all handles to the cache's resources empty, even to those that are still loading

 private:
  void Forget();  // removes resources that are no longer used

  std::mutex lock;
  std::map<std::pair<std::type_index, std::string>, std::weak_ptr<Resource>> loaded;
  size_t enough = 64;  // once the cache has so many entries, those that nobody uses are removed
  bool hasEnded = false;
};

}  // namespace sprout
