#pragma once
// The list of packages of one content module: their versions, the states of their downloads, and the paths of
// their files. The list is stored in the module's folder and merged with each new list from the server.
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

// The part that doesn't depend on the type of the records.
class PackageList {
 public:
  PackageList(AppType app, std::string_view moduleName) : app(app), ModuleName(moduleName) {}
  virtual ~PackageList() = default;
  PackageList(const PackageList&) = delete;
  PackageList& operator=(const PackageList&) = delete;

  const AppType app;
  const std::string ModuleName;

  // The paths of folders end with "/" and are below the sub-app's folder.
  std::string GetModulePath() const;
  std::string GetConfigPath() const { return GetModulePath() + "Config/"; }
  std::string GetConfigName() const { return "Res.txt"; }
  virtual std::string GetConfigFile() const { return GetConfigPath() + GetConfigName(); }
  virtual std::string GetItemPath(int itemId) const;  // the folder of an item; for item 0, that of the module
  virtual std::string GetDllFilePath(int itemId) const { return GetItemPath(itemId) + "dll/ZefProject.dll"; }
  virtual std::string GetAssetBundlePath(int itemId) const {
    return GetItemPath(itemId) + "resource_android/";
  }
  std::string GetAssetBundleFilePath(int itemId, std::string_view fileName) const;
  std::string GetAssetBundleThumbnailFilePath(int itemId, std::string_view fileName) const;
  // The path for a downloaded package; empty for an empty URL.
  std::string GetDownloadSavePath(std::string_view fileUrl) const;
  void CreateResPath(int itemId) const;  // creates the item's folders; call it before a download

  // Marks packages as outdated if the server has a higher version.
  void CheckVersion();
  void SaveConfig() const;  // saves the list in the background
  // Marks a package as damaged, so that it is downloaded again when it is opened next.
  void Forget(int itemId) { Forget(Find(itemId)); }
  void Forget(const std::shared_ptr<PackageRecord>& package);
  // Loads the list in advance on a worker. Call it for the sub-app that will be opened next.
  void LoadAhead();

 protected:
  using Records = std::vector<std::shared_ptr<PackageRecord>>;
  using Reader = Result<Records> (*)(const std::string& text);
  virtual std::shared_ptr<PackageRecord> NewRecord() const = 0;
  virtual Reader GetReader() const = 0;
  // Copies the records and returns a function that turns the copy into the file's text.
  virtual FileUtil::TextMaker Copy(const Records& records) const = 0;
  // True for built-in packages, which are never outdated.
  virtual bool IsBuiltIn(const PackageRecord&) const { return false; }
  virtual bool ForgetsUnpacked() const = 0;  // if true, outdated packages don't count as unpacked

  const Records& Load();
  std::shared_ptr<PackageRecord> Find(int levelId);
  // The level's packages, in the order of the list.
  std::span<const std::shared_ptr<PackageRecord>> OfLevel(int levelId);

  // Merges the list with the server's. A package's name is a hash of its contents, so a different name means
  // a new version.
  class Merge {
   public:
    explicit Merge(PackageList& list);
    PackageRecord& Take(const PackageRecord& server);  // updates and returns the local record
    bool isNew = false;  // true if the package was added by the last call of Take

   private:
    PackageList& list;
    std::unordered_map<std::string_view, PackageRecord*> known;  // the known records by ResId
    const bool wasEmpty;
  };

 private:
  // Marks a package to be downloaded again at its next use; until then the old version is used.
  void MarkOutdated(PackageRecord& package) const;
  void Take(Result<Records> read);
  Records records;
  const std::shared_ptr<int> life = std::make_shared<int>();
  bool exists = false;  // true once the list was loaded or merged; otherwise there is nothing to save
  std::unordered_map<int, Records> levels;  // the first `indexed` records by level
  size_t indexed = 0;
};

template <class Record>
class ResService : public PackageList {
 public:
  using PackageList::PackageList;
  ~ResService() override { FileUtil::FinishSaving(); }
  using Handle = std::function<void(Record& local, const Record& server)>;

  // The records as shared pointers: `for (auto&& res : service.GetList())`. The first call loads the list.
  auto GetList() {
    return Load() |
           std::views::transform([](const auto& record) { return std::static_pointer_cast<Record>(record); });
  }
  std::shared_ptr<Record> GetResInfo(int levelId) {
    // The level's first package; null if there is none.
    return std::static_pointer_cast<Record>(Find(levelId));
  }
  // Merges the server's list with the one in memory, so call GetList before. For literacy, handleInfo is also
  // called for known records unless there is a handleExistInfo.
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
