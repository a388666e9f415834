/*
 * Preloads the skeletons named in a level's file list, and serves skeleton files that were added
 * from memory. LoadData turns the list into entries and cache keys, gives them to the shared
 * SkeletonStore, then records the level's key and sends a message. ZefFactory looks among the
 * added files first and otherwise reads through SkeletonStore; givenLock guards its two maps.
 * ScriptFactory passes calls from scripts on to the single ZefFactory.
 */
#include "ui/animation/DragonBonesCache.h"

#include "engine/core/Bus.h"
#include "engine/core/Words.h"
#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "engine/skeleton/Armature.h"
#include "platform/MsgConst.h"
#include "platform/SubApp.h"

namespace sprout {

std::vector<std::string> SkeletonEntries(std::string_view fileList) {
  std::vector<std::string> entries;
  // The first character and the extension are cut off: "/cat/skeleton.json" has its last point at
  // index 13, so substr(1, 12) gives "cat/skeleton".
  for (std::string_view line : Split(fileList, '\n'))
    if (line.find("skeleton.json") != line.npos) entries.emplace_back(line.substr(1, line.rfind('.') - 1));
  return entries;
}

DragonBonesCache* DragonBonesCache::getInstance() {
  static auto& cache = *new DragonBonesCache;
  return &cache;
}
// The level number is read from LevelSceneHelper::LevelId at the time of the call, so the same
// name gets a different key in another level.
std::string DragonBonesCache::GetDataCacheKey(const std::string& name) {
  return fmt::format("Level{}_{}", LevelSceneHelper::LevelId, name);
}
std::string DragonBonesCache::GetExistKey(const std::string& moduleName, int levelId) {
  return fmt::format("{}_{}", moduleName, levelId);
}
// Every key contains an underscore, so the empty successLoadId after ResetGameId matches no level.
bool DragonBonesCache::CacheExist(const std::string& moduleName, int levleId) const {
  return successLoadId == GetExistKey(moduleName, levleId);
}

Task DragonBonesCache::LoadData(std::string moduleName, int levelId, std::string filePath) {
  auto done = [this, key = GetExistKey(moduleName, levelId)] {
    // The key is stored before the message goes out, so that a listener that asks CacheExist
    // already gets true.
    successLoadId = key;
    Bus::Send(MsgConst::LoadDragonBonesDataComplete);
  };
  // A list that can't be read becomes an empty text without entries. LoadSkeletons is called even
  // then, because `done` is handed on only there.
  Work([filePath] { return ReadFile(filePath).ValueOr(""); },
       [done](std::string list) {
         std::vector<SkeletonStore::Wanted> wanted;
         for (auto& entry : SkeletonEntries(list)) wanted.push_back({entry, GetDataCacheKey(entry)});
         SkeletonStore::Shared().LoadSkeletons(std::move(wanted), done);
       });
  co_return;
}

ZefFactory& ZefFactory::zefFactory() {
  static auto& factory = *new ZefFactory;
  return factory;
}

namespace {
// Makes the key for both maps: "Assets/Resources/cat/skeleton.json" has "Resources" at 7, so 7 + 9
// + 1 = 17 characters go, and without the extension "cat/skeleton" is left. A "Resources" at the
// very start of the path stays.
std::string ShortPath(std::string path) {
  constexpr std::string_view Root = "Resources";
  if (size_t at = path.rfind(Root); at != path.npos && at > 0)
    path.erase(0, std::min(path.size(), at + Root.size() + 1));
  if (size_t dot = path.rfind('.'); dot != path.npos && dot > 0) path.erase(dot);
  return path;
}
// The result points into the map, so the caller must hold givenLock for as long as it uses it.
template <class Map>
auto* FindByShortPath(Map& map, const std::string& path) {
  auto found = map.find(ShortPath(path));
  return found == map.end() ? nullptr : &found->second;
}
}  // namespace

void ZefFactory::AddTextAsset(const std::string& path, std::string textAsset) {
  std::lock_guard guard(givenLock);
  textAssetList[ShortPath(path)] = std::move(textAsset);
}
void ZefFactory::AddTexture2D(const std::string& path, Asset<Picture> texture) {
  std::lock_guard guard(givenLock);
  texture2DList[ShortPath(path)] = std::move(texture);
}
void ZefFactory::Clear(bool) {
  std::lock_guard guard(givenLock);
  textAssetList.clear();
  texture2DList.clear();
  SkeletonStore::Clear();
}
std::optional<std::string> ZefFactory::LoadTextAsset(const std::string& path, bool mayMiss) {
  std::lock_guard guard(givenLock);
  auto* given = FindByShortPath(textAssetList, path);
  // The call names SkeletonStore to bypass the override of ReadText, which would come back to this
  // method and lock givenLock a second time. A std::mutex doesn't allow that.
  return given ? std::optional(*given) : SkeletonStore::ReadText(path, mayMiss);
}
Asset<Picture> ZefFactory::LoadTexture2D(const std::string& path) {
  std::lock_guard guard(givenLock);
  auto* given = FindByShortPath(texture2DList, path);
  return given ? *given : SkeletonStore::ReadPicture(path);
}

// Lets level scripts add skeleton files to the ZefFactory, which creates animated skeletons from them.
struct ScriptFactory : Entity {
  static ScriptFactory& zefFactory() {
    static auto& one = *new ScriptFactory;
    return one;
  }
  void AddTextAsset(std::string path, std::string textAsset) {
    factory.AddTextAsset(path, std::move(textAsset));
  }
  void AddTexture2D(std::string path, Asset<Picture> texture) {
    factory.AddTexture2D(path, std::move(texture));
  }
  std::optional<std::string> LoadTextAsset(std::string path) { return factory.LoadTextAsset(path); }
  Asset<Picture> LoadTexture2D(std::string path) { return factory.LoadTexture2D(path); }
  bool LoadSkeleton(std::string path, std::string name) {
    return factory.LoadSkeleton(path, name) != nullptr;
  }
  bool LoadAtlas(std::string path, std::string name) { return factory.LoadAtlas(path, name); }
  Armature* Build(std::string armature, std::string name, Object* onto) {
    return onto ? factory.Build(armature, name, onto) : nullptr;
  }
  void Clear(bool disposeData) { factory.Clear(disposeData); }
  // Returns a copy made under the lock, so scripts can go through it while other threads add
  // files.
  std::map<std::string, std::string> textAssetList() {
    std::lock_guard guard(factory.givenLock);
    return factory.textAssetList;
  }
  std::map<std::string, Asset<Picture>> texture2DList() {
    std::lock_guard guard(factory.givenLock);
    return factory.texture2DList;
  }
  ZefFactory& factory = ZefFactory::zefFactory();
};
DESCRIBE(ScriptFactory, Alias(ZefFactory), Function(zefFactory), Method(AddTextAsset), Method(AddTexture2D),
         Method(LoadTextAsset), Method(LoadTexture2D), Method(LoadSkeleton), Method(LoadAtlas), Method(Build),
         Method(Clear), Method(textAssetList), Method(texture2DList));

}  // namespace sprout
