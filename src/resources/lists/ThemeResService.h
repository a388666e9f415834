#pragma once
// Themes: the look of each category of literacy levels.
#include "resources/lists/LevelResService.h"

namespace sprout {

struct ThemeResInfo : ResInfo {
  int CategoryId = 0;
  std::string BundleVersion;  // the first version of the application that brings the theme along
  bool InBundle = false;
  void JsonMap(const Value& data) override;
};
class ThemeResService : public ResService<ThemeResInfo>, public Singleton<ThemeResService> {
 public:
  static constexpr std::string_view AssetBundleName = "mainthemesources";
  ThemeResService();
  void UpdateList(const std::vector<ThemeResInfo>& apiLevelList);
  // The folder of the theme's bundle; a category without a theme of its own has one of three common ones.
  std::string GetResPath(int categoryId);
  std::string GetCommonThemePath(int categoryId) const;
  // The sounds of the map's pages. Empty when the page has no theme.
  std::string GetLevelAudioResPath(int pages, int itemIndex);
  std::string GetLevelDbResPath(int pages, int itemIndex);
  bool IsNotCurrency(int categoryId);  // it has a theme of its own

 private:
  std::string BaseFolder(int categoryId);
  void CheckInBundle();
};

}  // namespace sprout
