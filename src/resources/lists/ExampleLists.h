#pragma once
// Two lists for the course about strokes: the example characters, and their packages.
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
  // Returns the lines of the file "config.txt" in the package of an example.
  std::vector<std::string> GetConfig(int levelId) const;
  // Returns the name of a scene of the example; `position` is 1 for the first scene.
  std::string GetSceneName(int itemId, int position) const;
};

}  // namespace sprout
