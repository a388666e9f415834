#pragma once
// The packages of the English levels. Each level has one package for each of its modules; none of them is
// built in.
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
  void RequestResList();   // loads the package list if the server has a newer one
  void RequestResList1();  // like RequestResList, but on Kestrom tablets it always loads the list
  void RequestResList2();  // loads the package list even if it is up to date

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

// The record of English packages that belong to no level: books, songs, paintings.
struct EnglishModuleResInfo : EnglishResInfo {
  void JsonMap(const Value& data) override;
};

}  // namespace sprout
