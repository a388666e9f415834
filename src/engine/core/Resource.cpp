/*
 * Finds a resource by its path and shares one loaded copy among its users. A request first picks a
 * source, the current bundle or the built-in folder; built-in files then go through a cache that
 * reads and decodes only if no copy is in use. The cache holds weak pointers, so the handles
 * outside decide how long a resource lives.
 */
#include "engine/core/Resource.h"

#include "engine/core/Log.h"
#include "engine/core/ResourceCache.h"
#include "engine/files/Bundles.h"
#include "engine/files/Files.h"

namespace sprout {

std::shared_ptr<Resource> ResourceCache::Get(const ResourceKind& kind, const std::string& path,
                                             const std::function<Result<std::string>()>& read) {
  std::pair key(kind.type, path);
  {
    std::lock_guard guard(lock);
    auto found = loaded.find(key);
    if (auto resource = found == loaded.end() ? nullptr : found->second.lock()) return resource;
  }
  // The lock is free while reading and decoding, so two threads may load the same file at once;
  // the later one drops its copy below.
  auto bytes = read();
  auto made = bytes ? kind.decode(std::move(*bytes), path) : bytes.error();
  if (!made) {
    LogOnce(LogKind::Warning, fmt::format("{} is not usable: {}", path, made.error().detail));
    return nullptr;
  }
  (*made)->name = Paths::Stem(path);
  std::lock_guard guard(lock);
  // End could mark only what was in the map, so a resource that finishes loading afterwards is
  // dropped here.
  if (hasEnded) return nullptr;
  std::weak_ptr<Resource>& place = loaded[key];
  // Uses the resource that another thread has loaded in the meantime.
  if (auto earlier = place.lock()) return earlier;
  place = *made;
  if (loaded.size() >= enough) Forget();
  return *made;
}

void ResourceCache::End() {
  std::lock_guard guard(lock);
  hasEnded = true;
  for (auto& [key, held] : loaded)
    if (auto resource = held.lock()) resource->live = false;
  loaded.clear();
}

void ResourceCache::Forget() {
  std::erase_if(loaded, [](auto& entry) { return entry.second.expired(); });
  // With 40 survivors, the next cleanup comes at 144 entries.
  enough = 2 * loaded.size() + 64;
}

std::shared_ptr<Resource> LoadResource(const ResourceKind& kind, std::string_view path, bool mayMiss) {
  static ResourceCache& builtIn = *new ResourceCache;
  // A downloaded bundle may contain its own templates, but must not replace those of the application.
  const bool isTemplate = std::string_view(kind.endings.back()) == ".json";
  std::string file = isTemplate ? FindBuiltIn(path, kind.endings) : "";
  // A template found in the built-in folder skips the bundle.
  if (auto bundle = file.empty() ? Bundle::Current() : nullptr)
    if (auto resource = bundle->Load(kind, path)) return resource;
  if (file.empty()) file = FindBuiltIn(path, kind.endings);
  if (!file.empty()) return builtIn.Get(kind, file, [&] { return ReadFile(file); });
  if (!mayMiss)
    LogOnce(LogKind::Warning, fmt::format("there is no {} ({})", path, fmt::join(kind.endings, ", ")));
  return nullptr;
}

}  // namespace sprout
