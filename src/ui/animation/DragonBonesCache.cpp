#include "ui/animation/DragonBonesCache.h"

#include "engine/core/Bus.h"
#include "engine/core/Words.h"
#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "platform/MsgConst.h"
#include "platform/SubApp.h"

namespace sprout {

std::vector<std::string> SkeletonEntries(std::string_view fileList) {
  std::vector<std::string> entries;
  for (std::string_view line : Split(fileList, '\n'))
    if (line.find("skeleton.json") != line.npos) entries.emplace_back(line.substr(1, line.rfind('.') - 1));
  return entries;
}

DragonBonesCache* DragonBonesCache::getInstance() {
  static auto& cache = *new DragonBonesCache;
  return &cache;
}
std::string DragonBonesCache::GetDataCacheKey(const std::string& name) {
  return fmt::format("Level{}_{}", LevelSceneHelper::LevelId, name);
}
std::string DragonBonesCache::GetExistKey(const std::string& moduleName, int levelId) {
  return fmt::format("{}_{}", moduleName, levelId);
}
bool DragonBonesCache::CacheExist(const std::string& moduleName, int levleId) const {
  return successLoadId == GetExistKey(moduleName, levleId);
}

Task DragonBonesCache::LoadData(std::string moduleName, int levelId, std::string filePath) {
  auto done = [this, key = GetExistKey(moduleName, levelId)] {
    successLoadId = key;
    Bus::Send(MsgConst::LoadDragonBonesDataComplete);
  };
  Work([filePath] { return ReadFile(filePath).ValueOr(""); },
       [done](std::string list) {
         std::vector<SkeletonStore::Wanted> wanted;
         for (auto& entry : SkeletonEntries(list)) wanted.push_back({entry, GetDataCacheKey(entry)});
         SkeletonStore::Shared().LoadSkeletons(std::move(wanted), done);
       });
  co_return;
}

DragonBonesCacheSpell* DragonBonesCacheSpell::getInstance() {
  static auto& cache = *new DragonBonesCacheSpell;
  return &cache;
}
Task DragonBonesCacheSpell::LoadData() {
  Lesson now = lesson ? lesson() : Lesson{};
  for (auto& entry : SkeletonEntries(ReadFile(now.listPath).ValueOr(""))) {
    co_await NextFrame{};
    SkeletonStore::Shared().LoadSkeleton(entry, now.levelName + "_" + entry);
  }
  Bus::Send(MsgConstSpell::LoadDragonBonesDataComplete);
}

ZefFactory& ZefFactory::zefFactory() {
  static auto& factory = *new ZefFactory;
  return factory;
}

namespace {
std::string ShortPath(std::string path) {
  constexpr std::string_view Root = "Resources";
  if (size_t at = path.rfind(Root); at != path.npos && at > 0)
    path.erase(0, std::min(path.size(), at + Root.size() + 1));
  if (size_t dot = path.rfind('.'); dot != path.npos && dot > 0) path.erase(dot);
  return path;
}
template <class Map>
auto* Given(Map& map, const std::string& path) {
  auto found = map.find(ShortPath(path));
  return found == map.end() ? nullptr : &found->second;
}
}  // namespace

void ZefFactory::AddTextAsset(const std::string& path, std::string textAsset) {
  textAssetList[ShortPath(path)] = std::move(textAsset);
}
void ZefFactory::AddTexture2D(const std::string& path, Asset<Picture> texture) {
  texture2DList[ShortPath(path)] = std::move(texture);
}
void ZefFactory::Clear(bool disposeData) {
  textAssetList.clear();
  texture2DList.clear();
  if (disposeData) SkeletonStore::Clear();
}
std::optional<std::string> ZefFactory::ReadText(const std::string& path, bool mayMiss) {
  auto* given = Given(textAssetList, path);
  return given ? std::optional(*given) : SkeletonStore::ReadText(path, mayMiss);
}
Asset<Picture> ZefFactory::ReadPicture(const std::string& path) {
  auto* given = Given(texture2DList, path);
  return given ? *given : SkeletonStore::ReadPicture(path);
}

// For level scripts: skeletons that they bring themselves.
namespace ScriptSkeletons {
static void AddTextAsset(std::string path, std::string textAsset) {
  ZefFactory::zefFactory().AddTextAsset(path, std::move(textAsset));
}
static void AddTexture2D(std::string path, Asset<Picture> texture) {
  ZefFactory::zefFactory().AddTexture2D(path, std::move(texture));
}
}  // namespace ScriptSkeletons
DESCRIBE_NAMESPACE(ScriptSkeletons, Alias(ZefFactory), Function(AddTextAsset), Function(AddTexture2D));

}  // namespace sprout
