#pragma once
// The list of packages with themes. A theme contains the pictures and sounds for one category of literacy
// levels.
#include "resources/lists/LevelResService.h"

namespace sprout {

struct ThemeResInfo : ResInfo {
  int CategoryId = 0;
  std::string BundleVersion;  // the first version of the application that ships with this theme
  bool InBundle = false;
  void JsonMap(const Value& data) override;
};
class ThemeResService : public ResService<ThemeResInfo>, public Singleton<ThemeResService> {
 public:
  static constexpr std::string_view AssetBundleName = "mainthemesources";
  ThemeResService();
  void UpdateList(const std::vector<ThemeResInfo>& apiLevelList);
  // Returns the folder with the bundle of a category's theme. Categories without their own theme use one of
  // three common ones.
  std::string GetResPath(int categoryId);
  std::string GetCommonThemePath(int categoryId) const;
  // Returns the path of the file with the sounds for a page of the map. If the page has no theme, the path is
  // empty.
  std::string GetLevelAudioResPath(int pages, int itemIndex);
  std::string GetLevelDbResPath(int pages, int itemIndex);
  bool IsNotCurrency(int categoryId);  // true if the category has a theme of its own

 private:
  std::string BaseFolder(int categoryId);
  void CheckInBundle();
};

}  // namespace sprout
