#pragma once
// Loads a level's skeletons before its scene is shown, so that parsing them doesn't interrupt the game.
#include <map>
#include <string>

#include "engine/core/Task.h"
#include "engine/skeleton/Skeleton.h"

namespace sprout {

class DragonBonesCache {
 public:
  static DragonBonesCache* getInstance();

  // True if this level's skeletons were the last ones loaded, so that they need not be loaded again.
  bool CacheExist(const std::string& moduleName, int levleId) const;
  // Starts loading the skeletons listed in a file and returns. MsgConst::LoadDragonBonesDataComplete is sent
  // at the end, even if files were missing or damaged.
  Task LoadData(std::string moduleName, int levelId, std::string filePath);
  // Forgets which level was loaded last; call it when a level is left.
  void ResetGameId() { successLoadId.clear(); }

  static std::string GetDataCacheKey(const std::string& name);
  static std::string GetExistKey(const std::string& moduleName, int levelId);

 private:
  std::string successLoadId;
};

// The names of the skeletons in a level's file list, which has one file in each line.
std::vector<std::string> SkeletonEntries(std::string_view fileList);

// A skeleton store that also accepts texts and pictures from memory, for example those of downloaded cards.
// Other files are read from the built-in folder.
class ZefFactory : public SkeletonStore {
 public:
  static ZefFactory& zefFactory();

  // Adds a file from memory. Its path is stored without the extension and without everything up to a folder
  // "Resources".
  void AddTextAsset(const std::string& path, std::string textAsset);
  void AddTexture2D(const std::string& path, Asset<Picture> texture);
  // Returns the text that was added under this path, or else the built-in file.
  std::optional<std::string> LoadTextAsset(const std::string& path, bool mayMiss = true);
  Asset<Picture> LoadTexture2D(const std::string& path);
  void Clear(bool disposeData = true);  // may be called from any thread; visible armatures keep their data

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
