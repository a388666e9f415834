#pragma once
// One kind of downloaded content, as a storage screen lists and deletes it.
#include <optional>

#include "resources/lists/ResService.h"
#include "settings/storage/Cleanup.h"

namespace sprout {

struct StorageRow {
  int id = 0;      // of its level or item
  int number = 0;  // in its caption; 0 when the name is its caption
  std::string name = {};
};

// "第一百零一关". Chinese numerals end at 300; digits follow.
std::string LevelCaption(int number);

class StorageModule {
 public:
  virtual ~StorageModule() = default;
  virtual std::string Title() const = 0;
  virtual std::vector<StorageRow> Rows() const = 0;
  virtual std::vector<int> Downloaded() const = 0;  // the ids of which something is complete
  virtual void StopDownloads() const {}
  virtual Cleanup DeleteRow(int id) const = 0;
  virtual std::optional<Cleanup> DeleteAll() const = 0;  // none without a list of packages
};
using StorageModules = std::vector<std::shared_ptr<StorageModule>>;

// A module with a package list and a folder for each item, which nearly all are.
class PackageModule : public StorageModule {
 public:
  using Packages = std::vector<std::shared_ptr<PackageRecord>>;
  struct Profile {
    std::string title;
    // In the log: "获取英语儿歌列表失败". Levels have none, and their folder is cleared even without a list.
    std::string logName = {};
    std::string folderMissing = "模块路径不存在";
    std::function<std::vector<StorageRow>()> rows = {};  // without it, one for each level that has packages
    std::function<std::string(int id)> nameOf = {};      // of such a row
    int keptLevel = 0;                                   // "delete all" leaves its records alone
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

// The fish tank with its saved state. It has no rows, and always lies in literacy's folders.
class FishTankModule : public StorageModule {
 public:
  std::string Title() const override { return "鱼缸"; }
  std::vector<StorageRow> Rows() const override { return {}; }
  std::vector<int> Downloaded() const override;
  Cleanup DeleteRow(int) const override { return DeleteAll().value_or(Cleanup()); }
  std::optional<Cleanup> DeleteAll() const override;
};

// The tabs of each sub-app, in their order.
namespace StorageProfiles {
StorageModules Literacy(), Pinyin(), English(), Math();
StorageModules Everything();  // a tab for each sub-app
}  // namespace StorageProfiles

}  // namespace sprout
