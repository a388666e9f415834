#pragma once
// The list of packages for the levels of the English sub-app. Each level has one package for each of its
// modules. None of them ships with the application.
#include "resources/lists/LevelPackageList.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

enum class EnglishLevelResType { None = -1, Game, Video, Card, Read };

inline constexpr LevelModuleRow<EnglishLevelResType> EnglishLevelModules[] = {
    {"game", EnglishLevelResType::Game, "Game/", "练习资源"},
    {"video", EnglishLevelResType::Video, "Video/", "教学资源"},
    {"card", EnglishLevelResType::Card, "Card/", "卡片资源"},
    {"read_game", EnglishLevelResType::Read, "Read/", "跟读资源"},
};

struct EnglishLevelResInfo : LevelPackageRecord<EnglishResInfo, EnglishLevelModules> {};

class EnglishLevelResService : public LevelPackageList<EnglishLevelResInfo>,
                               public Singleton<EnglishLevelResService> {
 public:
  EnglishLevelResService();
  // Loads the package list if the server has another one. On tablets of the partner Kestrom, it is always
  // loaded.
  void RequestResList();
  void RequestResList1();  // loads the package list only if the server has another one than the stored one
  void RequestResList2();  // loads the package list from the server even if the stored one is up to date

  std::string GetCardPath(int levelId) const { return GetItemPath(levelId) + "Card/"; }
  std::string GetReadPath(int levelId) const { return GetItemPath(levelId) + "Read/"; }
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
};

namespace EnglishLevelDal {
void GetResList(ListCallback<EnglishLevelResInfo> callback);
}
template <>
inline constexpr ListSource SourceOf<EnglishLevelResService>{&EnglishCacheTimeInfo::ResTime,
                                                             EnglishLevelDal::GetResList};

// Describes an English package that belongs to no level, for example a book, a song or a painting.
struct EnglishModuleResInfo : EnglishResInfo {
  void JsonMap(const Value& data) override;
};

}  // namespace sprout
