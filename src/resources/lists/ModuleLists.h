#pragma once
// Literacy's other packages and lists: shared libraries, themes, tests, examples, single activities.
#include "platform/TextHash.h"
#include "resources/lists/LevelResService.h"

namespace sprout {

// A package that several levels share.
struct GenericResInfo : ResInfo {
  int GenericId = 0;
  void JsonMap(const Value& data) override;
  std::string GetItemName() const override { return "通用资源"; }
};
class GenericResService : public ResService<GenericResInfo>, public Singleton<GenericResService> {
 public:
  GenericResService();
  void UpdateList(const std::vector<GenericResInfo>& list);
  void RequestResList();
  int SetDownloadCount(int count) { return downloadCount += count; }

 private:
  int downloadCount = 0;
};
namespace GenericResDal {
void GetResList(ListCallback<GenericResInfo> callback);
}

// The look of one category of levels.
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
  // Of the theme's bundle; a category without a theme of its own has one of three common ones.
  std::string GetResPath(int categoryId);
  std::string GetCommonThemePath(int categoryId) const;
  // Of the pages of the map. Empty when the page has no theme.
  std::string GetLevelAudioResPath(int pages, int itemIndex);
  std::string GetLevelDbResPath(int pages, int itemIndex);
  bool IsNotCurrency(int categoryId);  // it has a theme of its own

 private:
  std::string BaseFolder(int categoryId);
  void CheckInBundle();
};

struct ExamResInfo : ResInfo {
  LevelResType ResType = LevelResType::Game;
  void JsonMap(const Value& data) override;
};
class ExamResService : public ResService<ExamResInfo>, public Singleton<ExamResService> {
 public:
  ExamResService();
};

// A list whose entries have pictures, which are kept in a folder of their own.
template <class Record>
class PicturedListService : public ListService<Record> {
 public:
  using ListService<Record>::ListService;
  virtual std::string GetThumbPath() const = 0;
  std::string GetThumbFilePath(std::string_view url) const { return GetThumbPath() + GetFileName(url); }
  static std::string GetFileName(std::string_view url) { return std::to_string(TextHash(url)) + ".png"; }
};

struct ExamListInfo : ListItemInfo {  // its LevelId is the test's
  std::string Name, Thumb;
  int SceneId = 0;  // the level
  int GenericId = 0;
  void JsonMap(const Value& data);
};
class ExamListService : public PicturedListService<ExamListInfo>, public Singleton<ExamListService> {
 public:
  ExamListService();
  const ExamListInfo* GetInfoByExamId(int examId) { return GetInfo(examId); }
  const ExamListInfo* GetInfoBySceneId(int sceneId);
  std::string GetThumbPath() const override;
};

struct Exampleinfo : ListItemInfo {
  std::string category_id, name, rank;
  std::vector<std::string> images1;
  bool JsonMap(const Value& data);
};
class ExampleService : public PicturedListService<Exampleinfo>, public Singleton<ExampleService> {
 public:
  ExampleService();
  std::string GetThumbPath() const override;
};

struct ExamplePackageinfo : ResInfo {
  void JsonMap(const Value& data) override;
};
class ExamplePackageService : public ResService<ExamplePackageinfo>, public Singleton<ExamplePackageService> {
 public:
  ExamplePackageService();
  std::vector<std::string> GetConfig(int levelId) const;     // what its "config.txt" lists
  std::string GetSceneName(int itemId, int position) const;  // positions count from 1
};

// Activities that stand alone, such as the fish tank.
struct ModuleResInfo : ResInfo {
  void JsonMap(const Value& data) override;
};
class SingleResService : public ResService<ModuleResInfo>, public Singleton<SingleResService> {
 public:
  SingleResService();
};
struct SingleModuleService {
  void RequestResList() const;
};
namespace SingleModuleDal {
void GetResList(ListCallback<ModuleResInfo> callback);
}

}  // namespace sprout
