/*
 * Loads bundles and keeps them in two maps: `bundles` finds a bundle by its full path, and
 * `fileNames` finds the path that currently holds a file name. Both ways of loading go through
 * Read, which uses the second map to unload a predecessor, and send their message afterwards.
 * `current` is a weak pointer beside the maps, so it doesn't keep a bundle in memory. The
 * registries are created by the macro at the end; those of the pinyin sub-app have a twin, to
 * which they pass on their current bundle and their emptying.
 */
#include "resources/loading/BundleRegistry.h"

#include "engine/core/Bus.h"
#include "engine/core/Workers.h"
#include "platform/MsgConst.h"

namespace sprout {
namespace {

// An entry in `bundles` can outlive its bundle, for example when Load unloads the old current
// bundle directly. So being listed is not enough.
bool IsLive(const std::shared_ptr<Bundle>& bundle) { return bundle && bundle->IsLoaded(); }

}  // namespace

std::string BundleRegistry::FileName(std::string_view path) {
  const size_t slash = path.rfind('/');
  // "a/b.ab" gives "b.ab", while "/b.ab" and "b.ab" both give an empty name.
  return slash == path.npos || slash == 0 ? "" : std::string(path.substr(slash + 1));
}

std::shared_ptr<Bundle> BundleRegistry::GetAssetBundle(const std::string& path) const {
  auto found = bundles.find(path);
  return found != bundles.end() && IsLive(found->second) ? found->second : nullptr;
}

bool BundleRegistry::CheckComplete(const std::string& path) {
  auto bundle = GetAssetBundle(path);
  if (bundle && !kind.isScenes) SetAssetBundle(bundle);
  return bundle != nullptr;
}

bool BundleRegistry::CheckCompleteList(const std::vector<std::string>& paths) const {
  return std::ranges::all_of(paths, [&](const std::string& path) { return GetAssetBundle(path) != nullptr; });
}

std::shared_ptr<Bundle> BundleRegistry::assetBundle() const {
  auto bundle = current.lock();
  return IsLive(bundle) ? bundle : nullptr;
}
void BundleRegistry::SetAssetBundle(std::shared_ptr<Bundle> bundle) {
  current = bundle;
  Bundle::SetCurrent(std::move(bundle));
}

// Loads a bundle. If a bundle with the same file name was loaded before, it is unloaded first, even if the
// new one then turns out to be damaged.
Task BundleRegistry::Read(std::string path, std::shared_ptr<Bundle>* read) {
  const std::string name = FileName(path);
  // Read is called only if the path has no loaded bundle, so this drops at most an entry that is
  // already unloaded. Remove then looks for the same file name under another path.
  bundles.erase(path);
  Remove(name);
  Awaited<Result<std::shared_ptr<Bundle>>> answer;
  Work([path] { return Bundle::Open(path); }, answer);
  auto opened = co_await answer;
  if (!opened) {
    // `*read` is left untouched, so the caller sees its null pointer and reports the failure.
    LogWarning("{}", opened.error().detail);
    co_return;
  }
  *read = *opened;
  bundles[path] = *opened;
  fileNames.try_emplace(name, path);
  if (kind.isScenes) Bundle::Mount(*opened);
}

Task BundleRegistry::Load(std::string path) {
  // The message is sent, but the current bundle doesn't change here. CheckComplete does that for a
  // loaded bundle.
  if (GetAssetBundle(path)) {
    Bus::Send(kind.complete, path);
    co_return;
  }
  // The current bundle may have been set through SetAssetBundle without being listed in the maps.
  // Remove wouldn't find it then.
  if (auto old = assetBundle(); old && kind.twin && FileName(old->Path()) == FileName(path)) old->Unload();
  std::shared_ptr<Bundle> read;
  co_await Read(path, &read);
  if (!kind.isScenes) {
    // After a failure `read` is null, so no current bundle remains. The twin must get the same
    // value because ResourcesUtil::Load asks AssetBundleManager, also for bundles of the pinyin
    // sub-app.
    SetAssetBundle(read);
    if (kind.twin) kind.twin().SetAssetBundle(read);
  }
  Bus::Send(read ? kind.complete : kind.fail, path);
}

Task BundleRegistry::LoadSceneBundle(std::vector<std::string> paths) {
  std::string last, failed;
  for (const std::string& path : paths) {
    auto bundle = GetAssetBundle(path);
    if (!bundle) co_await Read(path, &bundle);
    if (bundle) last = path;
    else if (failed.empty()) failed = path;
  }
  // If an empty path has failed, `failed` is still empty and doesn't show the failure. So all paths are
  // checked again.
  const bool all = CheckCompleteList(paths);
  // An empty list counts as complete; the path in the message is then empty.
  Bus::Send(all ? kind.complete : kind.fail, all ? last : failed);
}

void BundleRegistry::Remove(const std::string& fileName) {
  auto name = fileNames.find(fileName);
  if (name == fileNames.end()) return;
  if (auto bundle = GetAssetBundle(name->second)) {
    bundle->Unload();
    bundles.erase(name->second);
  }
  fileNames.erase(name);
}

void BundleRegistry::Remove() {
  // The map is emptied first and the loop runs over its former content, so changes to `bundles`
  // during Unload can't disturb the loop.
  for (auto& [path, bundle] : std::exchange(bundles, {}))
    if (IsLive(bundle)) bundle->Unload();
  fileNames.clear();
  if (!kind.twin) return;
  if (auto bundle = assetBundle()) bundle->Unload();
  // The twin has no twin itself, so this goes one step deep.
  kind.twin().Remove();
}

void BundleRegistry::Forget() {
  bundles.clear();
  fileNames.clear();
  current.reset();
}

// The twin is given as a function, so the other registry is created when it is first needed,
// whatever the order of first use.
#define REGISTRY(Name, ...)                   \
  BundleRegistry& Name::getInstance() {       \
    static BundleRegistry one({__VA_ARGS__}); \
    return one;                               \
  }                                           \
  void Name::DestoryInstance() { getInstance().Forget(); }
REGISTRY(SceneBundleManager, MsgConst::LoadSceneBundleComplete, MsgConst::LoadSceneBundleFail, true, nullptr)
REGISTRY(AssetBundleManager, MsgConst::LoadAssetBundleComplete, MsgConst::LoadAssetBundleFail, false, nullptr)
REGISTRY(SceneBundleManagerSpell, MsgConst::LoadSceneBundleComplete, MsgConst::LoadSceneBundleFail, true,
         SceneBundleManager::getInstance)
REGISTRY(AssetBundleManagerSpell, MsgConst::LoadAssetBundleComplete, MsgConst::LoadAssetBundleFail, false,
         AssetBundleManager::getInstance)

}  // namespace sprout
