#pragma once
// The list of downloadable packages for one module, such as the levels or the books of a sub-app. It knows
// the version, the download state and the files of each package. The list is stored in the module's folder.
// When a new list arrives from the server, the two are merged.
//
//   class SingleResService : public ResService<ModuleResInfo>, public Singleton<SingleResService> {
//    public:
//     SingleResService() : ResService(AppType::Chinese, AppConst::SingleModuleName) {}
//   };
#include <functional>
#include <memory>
#include <ranges>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "net/Reply.h"
#include "platform/Singleton.h"
#include "platform/SubApp.h"
#include "resources/FileUtil.h"
#include "resources/lists/ResInfo.h"

namespace sprout {

// The part of ResService that is the same for all types of package records.
class PackageList {
 public:
  PackageList(AppType app, std::string_view moduleName) : app(app), ModuleName(moduleName) {}
  virtual ~PackageList() = default;
  PackageList(const PackageList&) = delete;
  PackageList& operator=(const PackageList&) = delete;

  const AppType app;
  const std::string ModuleName;

  // The following functions return the paths of packages and their files, below the sub-app's folder. Paths
  // of folders end with "/".
  std::string GetModulePath() const;
  std::string GetConfigPath() const { return GetModulePath() + "Config/"; }
  std::string GetConfigName() const { return "Res.txt"; }
  virtual std::string GetConfigFile() const { return GetConfigPath() + GetConfigName(); }
  // Returns the folder of an item, for example a level; for item 0, it is the folder of the whole module.
  virtual std::string GetItemPath(int itemId) const;
  virtual std::string GetDllFilePath(int itemId) const { return GetItemPath(itemId) + "dll/ZefProject.dll"; }
  virtual std::string GetAssetBundlePath(int itemId) const {
    return GetItemPath(itemId) + "resource_android/";
  }
  std::string GetAssetBundleFilePath(int itemId, std::string_view fileName) const;
  std::string GetAssetBundleThumbnailFilePath(int itemId, std::string_view fileName) const;
  // Returns the path where the package from this URL is stored. If the URL names no file, the path is empty.
  std::string GetDownloadSavePath(std::string_view fileUrl) const;
  void CreateResPath(int itemId) const;  // creates the folder of an item; call it before a download

  // Compares the versions and marks packages as outdated if the server has a higher version.
  void CheckVersion();
  void SaveConfig() const;  // saves the list of packages in the background
  // Marks a package as missing or damaged, so that it is downloaded again when it is opened the next time.
  void Forget(int itemId) { Forget(Find(itemId)); }
  void Forget(const std::shared_ptr<PackageRecord>& package);
  // Reads the stored list on a worker, so that it is ready when it is needed. Call it for the sub-app that
  // will be opened next.
  void LoadAhead();

 protected:
  using Records = std::vector<std::shared_ptr<PackageRecord>>;
  using Reader = Result<Records> (*)(const std::string& text);
  virtual std::shared_ptr<PackageRecord> NewRecord() const = 0;
  virtual Reader GetReader() const = 0;
  // Copies the records and returns a function that converts the copy to text. A worker calls this function
  // when the list is saved.
  virtual FileUtil::TextMaker Copy(const Records& records) const = 0;
  // True if the package ships with the application. Such packages are never outdated.
  virtual bool IsBuiltIn(const PackageRecord&) const { return false; }
  // Returns the folders with the downloaded package files. The paths end with "/".
  virtual std::vector<std::string> DownloadFolders() const { return {GetModulePath()}; }
  // If true, a package that is outdated no longer counts as unpacked.
  virtual bool ForgetsUnpacked() const = 0;

  const Records& Load();
  std::shared_ptr<PackageRecord> Find(int levelId);
  // Returns the packages of a level in the order of the list.
  std::span<const std::shared_ptr<PackageRecord>> OfLevel(int levelId);

  // Merges the stored list with the one from the server. The file name of a package is a hash of its
  // contents, so another name means that the package has changed. At the end of the merge, the files of the
  // old packages are deleted.
  class Merge {
   public:
    explicit Merge(PackageList& list);
    ~Merge();
    // Updates the stored record of a package with the server's data and returns it; adds the record if it is
    // new.
    PackageRecord& Take(const PackageRecord& server);
    bool isNew = false;  // true if the last call of Take has added a new package to the list

   private:
    PackageList& list;
    std::unordered_map<std::string_view, PackageRecord*> known;  // the stored records by `ResId`
    const bool wasEmpty;
    bool hasRenamed = false;
  };

 private:
  // Marks a package as outdated. It is downloaded again when it is opened the next time. Until then, the old
  // version can be used.
  void MarkOutdated(PackageRecord& package) const;
  // Deletes downloaded files that the list no longer names, also incomplete ones, unless they are still being
  // downloaded or about to be unpacked.
  void DeleteOldFiles() const;
  void Take(Result<Records> read);
  Records records;
  const std::shared_ptr<int> life = std::make_shared<int>();
  // True once the list was read or received; before that, saving it would delete the stored data.
  bool exists = false;
  // The records of each level. Only the first `indexed` records of the list are included so far.
  std::unordered_map<int, Records> levels;
  size_t indexed = 0;
};

template <class Record>
class ResService : public PackageList {
 public:
  using PackageList::PackageList;
  ~ResService() override { FileUtil::FinishSaving(); }
  using Handle = std::function<void(Record& local, const Record& server)>;

  // Returns the records of all packages as shared pointers: `for (auto&& res : service.GetList())`. At the
  // first call, the list is read from its file.
  auto GetList() {
    return Load() |
           std::views::transform([](const auto& record) { return std::static_pointer_cast<Record>(record); });
  }
  // Returns the first package of the level; null if there is none.
  std::shared_ptr<Record> GetResInfo(int levelId) { return std::static_pointer_cast<Record>(Find(levelId)); }
  // Merges the list from the server with the one in memory. Call GetList first, so that the stored list is in
  // memory. `handleInfo` is called for each new package, `handleExistInfo` for each package that was already
  // known. In the literacy sub-app, `handleInfo` is used for both if `handleExistInfo` is missing.
  void UpdateList(const std::vector<Record>& apiList, Handle handleInfo = {}, Handle handleExistInfo = {}) {
    if (!handleExistInfo && std::derived_from<Record, ResInfo>) handleExistInfo = handleInfo;
    if (!apiList.empty()) {
      Merge merge(*this);
      for (const Record& server : apiList) {
        auto& local = static_cast<Record&>(merge.Take(server));
        const Handle& handle = merge.isNew ? handleInfo : handleExistInfo;
        if (handle) handle(local, server);
      }
    }
    CheckVersion();
    SaveConfig();
  }

 protected:
  std::shared_ptr<PackageRecord> NewRecord() const override { return std::make_shared<Record>(); }
  bool ForgetsUnpacked() const override { return std::derived_from<Record, ResInfo>; }
  Reader GetReader() const override { return Read; }
  FileUtil::TextMaker Copy(const Records& records) const override {
    auto copy = std::make_shared<std::vector<Record>>();
    copy->reserve(records.size());
    for (auto& record : records) copy->push_back(static_cast<const Record&>(*record));
    return [copy] { return JsonHelper::toJson(*copy); };
  }

 private:
  static Result<Records> Read(const std::string& text) {
    auto read = JsonHelper::getListForJson<Record>(text);
    if (!read) return read.error();
    Records made;
    for (Record& record : *read) made.push_back(std::make_shared<Record>(std::move(record)));
    return made;
  }
};
template <class Record>
using EnglishResService = ResService<Record>;
template <class Record>
using MathResService = ResService<Record>;

}  // namespace sprout
