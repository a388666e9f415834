#pragma once
// The packages of the English levels, one for every module of a level. None is part of the application.
#include "resources/lists/ListRequest.h"
#include "resources/lists/ResService.h"

namespace sprout {

enum class EnglishLevelResType { None = -1, Game, Video, Card, Read };

struct EnglishLevelResInfo : EnglishResInfo {
  EnglishLevelResType ResType = EnglishLevelResType::Game;
  void JsonMap(const Value& data) override;
  std::string GetItemName() const override;
};

class EnglishLevelResService : public EnglishResService<EnglishLevelResInfo>,
                               public Singleton<EnglishLevelResService> {
 public:
  EnglishLevelResService();
  void UpdateList(const std::vector<EnglishLevelResInfo>& apiLevelList);
  std::shared_ptr<EnglishLevelResInfo> GetResInfo(int levelId, EnglishLevelResType resType);
  void RequestResList();  // fetches the list when the server has a newer one
  void RequestResList1() { Request(false); }
  void RequestResList2() { Request(true); }  // in any case

  std::string GetItemPath(int itemId) const override;
  std::string GetVideoPath(int levelId) const { return GetItemPath(levelId) + "Video/"; }
  std::string GetCardPath(int levelId) const { return GetItemPath(levelId) + "Card/"; }
  std::string GetReadPath(int levelId) const { return GetItemPath(levelId) + "Read/"; }
  std::string GetGamePath(int levelId) const { return GetItemPath(levelId) + "Game/"; }
  std::string GetPath(int levelId, EnglishLevelResType resType) const;  // of that module

  std::string GetDllFilePath(int itemId) const override { return GetGamePath(itemId) + "dll/ZefProject.dll"; }
  std::string GetAssetBundlePath(int itemId) const override { return GetGamePath(itemId) + Bundles; }
  std::string GetVideoFilePath(int levelId, std::string_view name) const {
    return GetVideoPath(levelId).append(name);
  }
  std::string GetCardFilePath(int levelId, std::string_view name) const {
    return GetCardPath(levelId).append(name);
  }
  std::string GetReadFilePath(int levelId, std::string_view name) const {
    return GetReadPath(levelId).append(name);
  }
  std::string GetCardAssetBundlePath(int itemId) const { return GetCardPath(itemId) + Bundles; }
  std::string GetCardAssetBundleFilePath(int itemId, std::string_view name) const {
    return GetCardAssetBundlePath(itemId).append(name);
  }
  std::string GetReadAssetBundlePath(int itemId) const { return GetReadPath(itemId) + Bundles; }
  std::string GetReadAssetBundleFilePath(int itemId, std::string_view name) const {
    return GetReadAssetBundlePath(itemId).append(name);
  }

  bool NoCheckFileExist() const { return false; }

 private:
  static constexpr const char* Bundles = "resource_android/";
  void Request(bool always);
};

namespace EnglishLevelDal {
void GetResList(ListCallback<EnglishLevelResInfo> callback);
}

// What stands alone in the English application: books, songs, paintings.
struct EnglishModuleResInfo : EnglishResInfo {
  void JsonMap(const Value& data) override;
};

}  // namespace sprout
