#pragma once
// Loads the skeletons of a level before its scene is shown. Otherwise the game would stop for a moment while
// they are parsed.
#include <map>
#include <string>

#include "engine/core/Task.h"
#include "engine/skeleton/Skeleton.h"

namespace sprout {

class DragonBonesCache {
 public:
  static DragonBonesCache* getInstance();

  // True if this level's skeletons were the last ones loaded. Then they need not be loaded again.
  bool CacheExist(const std::string& moduleName, int levleId) const;
  // Loads the skeletons that are listed in the file `filePath`. At the end,
  // MsgConst::LoadDragonBonesDataComplete is sent, even if some files were missing or damaged.
  Task LoadData(std::string moduleName, int levelId, std::string filePath);
  // Forgets which level's skeletons were loaded last. Call it when a level is left.
  void ResetGameId() { successLoadId.clear(); }

  static std::string GetDataCacheKey(const std::string& name);
  static std::string GetExistKey(const std::string& moduleName, int levelId);

 private:
  std::string successLoadId;
};

// Returns the names of the skeletons in a level's file list, which has one file in each line.
std::vector<std::string> SkeletonEntries(std::string_view fileList);

// Stores skeletons. Other code can add their texts and pictures from memory, for example those of downloaded
// cards. All other files are read from the built-in folder.
class ZefFactory : public SkeletonStore {
 public:
  static ZefFactory& zefFactory();

  // Adds the text of a skeleton file. It is stored under `path` without the extension. If the path contains a
  // folder "Resources", everything up to that folder is removed, too.
  void AddTextAsset(const std::string& path, std::string textAsset);
  void AddTexture2D(const std::string& path, Asset<Picture> texture);
  // Returns the text that was added with AddTextAsset under this path. If there is none, the built-in file is
  // read.
  std::optional<std::string> LoadTextAsset(const std::string& path, bool mayMiss = true);
  Asset<Picture> LoadTexture2D(const std::string& path);
  // Removes the stored skeletons; armatures on the screen keep their data. Any thread may call it.
  void Clear(bool disposeData = true);

 protected:
  std::optional<std::string> ReadText(const std::string& path, bool mayMiss) override {
    return LoadTextAsset(path, mayMiss);
  }
  Asset<Picture> ReadPicture(const std::string& path) override { return LoadTexture2D(path); }

 private:
  friend struct ScriptFactory;
  std::mutex givenLock;
  std::map<std::string, std::string> textAssetList;
  std::map<std::string, Asset<Picture>> texture2DList;
};

}  // namespace sprout
