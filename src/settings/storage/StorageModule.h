#pragma once
// `StorageModule` is one kind of downloaded content, such as levels or songs. The screen for freeing storage
// lists it and can delete it.
#include <optional>

#include "resources/lists/ResService.h"
#include "settings/storage/Cleanup.h"

namespace sprout {

struct StorageRow {
  int id = 0;      // the id of the level or other item in this row
  int number = 0;  // the number that is shown before the name; 0 shows only the name
  std::string name = {};
};

// Returns the caption of a level, with its number as a Chinese numeral, such as "第一百零一关". Numbers above
// 300 are written with digits.
std::string LevelCaption(int number);

class StorageModule {
 public:
  virtual ~StorageModule() = default;
  virtual std::string Title() const = 0;
  virtual std::vector<StorageRow> Rows() const = 0;
  // Returns the ids of all levels or other items that are downloaded.
  virtual std::vector<int> Downloaded() const = 0;
  virtual void StopDownloads() const {}
  virtual Cleanup DeleteRow(int id) const = 0;
  // Returns what to delete, or nothing if the list of packages could not be loaded.
  virtual std::optional<Cleanup> DeleteAll() const = 0;
};
using StorageModules = std::vector<std::shared_ptr<StorageModule>>;

// Downloaded content that has a list of packages and one folder for each item. This holds for almost all
// kinds.
class PackageModule : public StorageModule {
 public:
  using Packages = std::vector<std::shared_ptr<PackageRecord>>;
  struct Profile {
    std::string title;
    // The name of this kind of content in log messages, as in "获取英语儿歌列表失败". If it is empty, all
    // folders can be deleted even if the list of packages could not be loaded.
    std::string logName = {};
    std::string folderMissing = "模块路径不存在";
    // The function that returns the rows to show. Without it, there is one row for each level that has
    // packages.
    std::function<std::vector<StorageRow>()> rows = {};
    // The function that returns the names of levels; only used if `rows` is empty.
    std::function<std::string(int id)> nameOf = {};
    // The number of a level that is built into the application, so its packages stay marked as downloaded
    // when parents delete all levels; 0 if there is none.
    int keptLevel = 0;
    Action stopDownloads = {};
  };

  template <class Record>
  PackageModule(ResService<Record>& list, Profile profile) : list(list), profile(std::move(profile)) {
    packages = [&list] {
      auto records = list.GetList();
      return Packages(records.begin(), records.end());
    };
  }

  std::string Title() const override { return profile.title; }
  std::vector<StorageRow> Rows() const override;
  std::vector<int> Downloaded() const override;
  void StopDownloads() const override;
  Cleanup DeleteRow(int id) const override;
  std::optional<Cleanup> DeleteAll() const override;

 private:
  std::vector<StorageRow> RowsOfPackages() const;
  Cleanup::Records Resetting(Packages records) const;
  PackageList& list;
  std::function<Packages()> packages;
  Profile profile;
};

// The downloaded files of the fish tank and its saved state. They are always in the literacy sub-app's
// folders, and they have no rows of their own.
class FishTankModule : public StorageModule {
 public:
  std::string Title() const override { return "鱼缸"; }
  std::vector<StorageRow> Rows() const override { return {}; }
  std::vector<int> Downloaded() const override;
  Cleanup DeleteRow(int) const override { return DeleteAll().value_or(Cleanup()); }
  std::optional<Cleanup> DeleteAll() const override;
};

// For each sub-app, returns the tabs of its screen for freeing storage, in their order.
namespace StorageProfiles {
StorageModules Literacy();
StorageModules Pinyin();
StorageModules English();
StorageModules Math();
StorageModules Everything();  // returns one tab for each sub-app, for the screen with all downloads
}  // namespace StorageProfiles

}  // namespace sprout
