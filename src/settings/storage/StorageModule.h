#pragma once
// `StorageModule` is one kind of downloaded content, which a storage screen lists and deletes.
#include <optional>

#include "resources/lists/ResService.h"
#include "settings/storage/Cleanup.h"

namespace sprout {

struct StorageRow {
  int id = 0;      // id of the level or item
  int number = 0;  // number shown in the row; 0 shows only the name
  std::string name = {};
};

// A level's caption with a Chinese numeral, such as "第一百零一关". Numbers above 300 are written with
// digits.
std::string LevelCaption(int number);

class StorageModule {
 public:
  virtual ~StorageModule() = default;
  virtual std::string Title() const = 0;
  virtual std::vector<StorageRow> Rows() const = 0;
  virtual std::vector<int> Downloaded() const = 0;  // ids of the levels or items that are downloaded
  virtual void StopDownloads() const {}
  virtual Cleanup DeleteRow(int id) const = 0;
  virtual std::optional<Cleanup> DeleteAll() const = 0;  // empty if the package list could not be loaded
};
using StorageModules = std::vector<std::shared_ptr<StorageModule>>;

// A storage module with a package list and one folder for each item, as almost all have.
class PackageModule : public StorageModule {
 public:
  using Packages = std::vector<std::shared_ptr<PackageRecord>>;
  struct Profile {
    std::string title;
    // Name in log messages, such as "获取英语儿歌列表失败". It is empty for levels, whose folder is deleted
    // even if the list is missing.
    std::string logName = {};
    std::string folderMissing = "模块路径不存在";
    // If unset, there is one row for each level with packages.
    std::function<std::vector<StorageRow>()> rows = {};
    std::function<std::string(int id)> nameOf = {};  // names the rows of such levels
    int keptLevel = 0;                               // "delete all" does not reset the records of this level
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

// The fish tank with its saved state. It shows no rows, and its files are always in literacy's folders.
class FishTankModule : public StorageModule {
 public:
  std::string Title() const override { return "鱼缸"; }
  std::vector<StorageRow> Rows() const override { return {}; }
  std::vector<int> Downloaded() const override;
  Cleanup DeleteRow(int) const override { return DeleteAll().value_or(Cleanup()); }
  std::optional<Cleanup> DeleteAll() const override;
};

// The tabs of each sub-app's storage screen, in order.
namespace StorageProfiles {
StorageModules Literacy(), Pinyin(), English(), Math();
StorageModules Everything();  // the storage screen with one tab for each sub-app
}  // namespace StorageProfiles

}  // namespace sprout
