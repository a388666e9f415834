#pragma once
// The packages of themes, which give each category of literacy levels its look.
#include "resources/lists/LevelResService.h"

namespace sprout {

struct ThemeResInfo : ResInfo {
  int CategoryId = 0;
  std::string BundleVersion;  // the first version of the application with this theme built in
  bool InBundle = false;
  void JsonMap(const Value& data) override;
};
class ThemeResService : public ResService<ThemeResInfo>, public Singleton<ThemeResService> {
 public:
  static constexpr std::string_view AssetBundleName = "mainthemesources";
  ThemeResService();
  void UpdateList(const std::vector<ThemeResInfo>& apiLevelList);
  // The folder of the theme's bundle. Categories without a theme of their own use one of three common ones.
  std::string GetResPath(int categoryId);
  std::string GetCommonThemePath(int categoryId) const;
  // The file with the sounds for a page of the map; empty if the page has no theme.
  std::string GetLevelAudioResPath(int pages, int itemIndex);
  std::string GetLevelDbResPath(int pages, int itemIndex);
  bool IsNotCurrency(int categoryId);  // true if the category has a theme of its own

 private:
  std::string BaseFolder(int categoryId);
  void CheckInBundle();
};

}  // namespace sprout
