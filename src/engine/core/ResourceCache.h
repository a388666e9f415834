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
  // Reads and decodes what is not there yet. A damaged one is logged once and gives nothing.
  std::shared_ptr<Resource> Get(const ResourceKind& kind, const std::string& path,
                                const std::function<Result<std::string>()>& read);
  void End();  // all of them read as empty from now on, also those that are just being loaded

 private:
  void Forget();  // what nobody uses any more

  std::mutex lock;
  std::map<std::pair<std::type_index, std::string>, std::weak_ptr<Resource>> loaded;
  size_t enough = 64;  // the next size at which to forget
  bool hasEnded = false;
};

}  // namespace sprout
