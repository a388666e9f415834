#pragma once
// Reads a level's skeletons before its scene is shown, so that none is parsed while a child watches.
#include <map>
#include <string>

#include "engine/core/Task.h"
#include "engine/skeleton/Skeleton.h"

namespace sprout {

class DragonBonesCache {
 public:
  static DragonBonesCache* getInstance();

  // The skeletons of this level were the last ones to be loaded: nothing to do.
  bool CacheExist(const std::string& moduleName, int levleId) const;
  // Loads what the file's lines list and then sends MsgConst::LoadDragonBonesDataComplete, whatever was
  // missing or damaged. The task itself ends at once.
  Task LoadData(std::string moduleName, int levelId, std::string filePath);
  void ResetGameId() { successLoadId.clear(); }  // when a level is left

  static std::string GetDataCacheKey(const std::string& name);
  static std::string GetExistKey(const std::string& moduleName, int levelId);

 private:
  std::string successLoadId;
};

// The names of the skeletons among the lines of a level's file list.
std::vector<std::string> SkeletonEntries(std::string_view fileList);

// A store whose texts and pictures can also be handed over from memory, as those of downloaded cards are.
// Reads files that it was not given from the built-in folder.
class ZefFactory : public SkeletonStore {
 public:
  static ZefFactory& zefFactory();

  // A path loses its ending, and all up to a folder "Resources" within it.
  void AddTextAsset(const std::string& path, std::string textAsset);
  void AddTexture2D(const std::string& path, Asset<Picture> texture);
  // The text that was handed over under this path, else the built-in file.
  std::optional<std::string> LoadTextAsset(const std::string& path, bool mayMiss = true);
  Asset<Picture> LoadTexture2D(const std::string& path);
  void Clear(bool disposeData = true);  // any thread; armatures keep what they show in either case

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
