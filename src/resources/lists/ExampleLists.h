#pragma once
// The lists of the strokes course's examples and their packages.
#include "resources/lists/LevelResService.h"
#include "resources/lists/PicturedListService.h"

namespace sprout {

struct Exampleinfo : ListItemInfo {
  std::string category_id, name, rank;
  std::vector<std::string> images1;
  bool JsonMap(const Value& data);
};
class ExampleService : public PicturedListService<Exampleinfo>, public Singleton<ExampleService> {
 public:
  ExampleService();
};

struct ExamplePackageinfo : ResInfo {
  void JsonMap(const Value& data) override;
};
class ExamplePackageService : public ResService<ExamplePackageinfo>, public Singleton<ExamplePackageService> {
 public:
  ExamplePackageService();
  std::vector<std::string> GetConfig(int levelId) const;     // the entries of the example's "config.txt"
  std::string GetSceneName(int itemId, int position) const;  // `position` is the scene's number, from 1
};

}  // namespace sprout
