#include "engine/files/Bundles.h"

#include <atomic>
#include <mutex>

#include "engine/core/ResourceCache.h"
#include "engine/files/Archive.h"
#include "engine/files/Files.h"
#include "engine/files/NameIndex.h"

namespace sprout {
namespace {
constexpr std::string_view AssetFolder = "Assets/Resources/", SceneFolder = "Scenes/", SceneEnding = ".json";

struct Slots {
  std::mutex lock;
  std::shared_ptr<Bundle> current;
  std::vector<std::shared_ptr<Bundle>> mounted;
};
Slots& slots() {
  static Slots& one = *new Slots;
  return one;
}
}  // namespace

struct Bundle::Body {
  std::string path;
  Archive archive;
  NameIndex index;
  ResourceCache loaded;
  std::atomic<bool> isLoaded = true;
};

Bundle::~Bundle() = default;

Result<std::shared_ptr<Bundle>> Bundle::Open(const std::string& path) {
  auto archive = Archive::Open(path);
  if (!archive) return archive.error();
  auto bundle = std::make_shared<Bundle>();
  bundle->body = std::make_unique<Body>();
  bundle->body->path = path;
  bundle->body->archive = *archive;
  for (const std::string& name : archive->Names()) bundle->body->index.Add(name);
  // All scenes are read while the bundle is opened. A scene that can't be read would leave a child stuck
  // later, while a missing picture does little harm.
  for (const std::string& name : archive->Names())
    if (name.starts_with(SceneFolder) && name.ends_with(SceneEnding))
      if (auto read = archive->Read(name); !read) return read.error();
  return bundle;
}

const std::string& Bundle::Path() const { return body->path; }
Result<std::string> Bundle::Read(std::string_view entry) const { return body->archive.Read(entry); }
std::string Bundle::Find(std::string_view entry, std::span<const char* const> endings) const {
  return body->index.Find(entry, endings);
}

std::vector<std::string> Bundle::SceneNames() const {
  std::vector<std::string> names;
  for (const std::string& name : body->archive.Names())
    if (name.starts_with(SceneFolder) && name.ends_with(SceneEnding))
      names.push_back(name.substr(SceneFolder.size(), name.size() - SceneFolder.size() - SceneEnding.size()));
  return names;
}

std::shared_ptr<Resource> Bundle::Load(const ResourceKind& kind, std::string_view path) {
  std::string entry = Find(std::string(AssetFolder).append(path), kind.endings);
  return entry.empty() ? nullptr : body->loaded.Get(kind, entry, [&] { return Read(entry); });
}

bool Bundle::IsLoaded() const { return body->isLoaded; }

void Bundle::Unload() {
  body->isLoaded = false;
  body->loaded.End();
  std::lock_guard guard(slots().lock);
  if (slots().current.get() == this) slots().current = nullptr;
  std::erase_if(slots().mounted, [&](auto& bundle) { return bundle.get() == this; });
}

void Bundle::SetCurrent(std::shared_ptr<Bundle> bundle) {
  std::lock_guard guard(slots().lock);
  slots().current.swap(bundle);
}
std::shared_ptr<Bundle> Bundle::Current() {
  std::lock_guard guard(slots().lock);
  return slots().current;
}

void Bundle::Mount(std::shared_ptr<Bundle> bundle) {
  Unmount(bundle->Path());
  std::lock_guard guard(slots().lock);
  slots().mounted.push_back(std::move(bundle));
}
void Bundle::Unmount(std::string_view path) {
  std::lock_guard guard(slots().lock);
  std::erase_if(slots().mounted, [&](auto& bundle) { return bundle->Path() == path; });
}
std::shared_ptr<Bundle> Bundle::WithScene(std::string_view scene) {
  std::string entry = fmt::format("{}{}{}", SceneFolder, scene, SceneEnding);
  std::lock_guard guard(slots().lock);
  auto& mounted = slots().mounted;
  auto found = std::find_if(mounted.rbegin(), mounted.rend(),
                            [&](auto& bundle) { return !bundle->Find(entry, {}).empty(); });
  return found == mounted.rend() ? nullptr : *found;
}

Result<std::shared_ptr<TextFile>> TextFile::Decode(std::string bytes, const std::string&) {
  auto file = std::make_shared<TextFile>();
  file->text = std::move(bytes);
  return file;
}

}  // namespace sprout
