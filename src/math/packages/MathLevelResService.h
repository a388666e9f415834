#pragma once
// The packages of the mathematics levels: each level has one with its game and one with its film.
#include "resources/lists/LevelResService.h"
#include "resources/queues/NeededPackages.h"

namespace sprout {

struct MathLevelResInfo : MathResInfo {
  LevelResType ResType = LevelResType::Game;
  void JsonMap(const Value& data) override;
  std::string GetItemName() const override {
    return ResType == LevelResType::Video ? "动画资源" : "游戏资源";
  }
};

class MathLevelResService : public MathResService<MathLevelResInfo>, public Singleton<MathLevelResService> {
 public:
  MathLevelResService();
  void UpdateList(const std::vector<MathLevelResInfo>& apiList);
  std::shared_ptr<MathLevelResInfo> GetResInfo(int levelId, LevelResType resType);
  std::vector<NeededPackage> PackagesOf(int levelId);  // the film first; without those that the list lacks
  void FetchAgain(int levelId, LevelResType resType);  // it is damaged: the next opening downloads it

  // Each runs `then` once the list is as new as it can be had.
  void RequestResList();
  void RequestResList1(Action then = {});  // when the server has a newer list
  void RequestResList2(Action then = {});  // in any case

  std::string GetItemPath(int itemId) const override;
  std::string GetGamePath(int levelId) const { return GetItemPath(levelId) + "Game/"; }
  std::string GetDllFilePath(int itemId) const override { return GetGamePath(itemId) + "dll/ZefProject.dll"; }
  std::string GetAssetBundlePath(int itemId) const override {
    return GetGamePath(itemId) + "resource_android/";
  }
  std::string GetVideoPath(int levelId) const { return GetItemPath(levelId) + "Video/"; }
  std::string GetVideoFilePath(int levelId, std::string_view videoName) const {
    return GetVideoPath(levelId).append(videoName);
  }

  bool NoCheckFileExist() const { return false; }
  int SetDownloadCount(int count) { return downloadCount += count; }  // levels that are being downloaded
  void ResetDownloadCount() { downloadCount = 0; }

 private:
  int downloadCount = 0;
};

namespace MathLevelDal {
void GetResList(ListCallback<MathLevelResInfo> callback);
}

}  // namespace sprout
