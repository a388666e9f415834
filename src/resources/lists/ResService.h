#pragma once
// The packages of one content module: which there are, how far each has come on this device, and where their
// files lie. Kept in the module's folder and merged with each new list of the server.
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

// The part that is the same for all kinds of records.
class PackageList {
 public:
  PackageList(AppType app, std::string_view moduleName) : app(app), ModuleName(moduleName) {}
  virtual ~PackageList() = default;
  PackageList(const PackageList&) = delete;
  PackageList& operator=(const PackageList&) = delete;

  const AppType app;
  const std::string ModuleName;

  // Folders end with "/". They lie below those of the list's sub-app.
  std::string GetModulePath() const;
  std::string GetConfigPath() const { return GetModulePath() + "Config/"; }
  std::string GetConfigName() const { return "Res.txt"; }
  virtual std::string GetConfigFile() const { return GetConfigPath() + GetConfigName(); }
  virtual std::string GetItemPath(int itemId) const;  // of item 0: the module's
  virtual std::string GetDllFilePath(int itemId) const { return GetItemPath(itemId) + "dll/ZefProject.dll"; }
  virtual std::string GetAssetBundlePath(int itemId) const {
    return GetItemPath(itemId) + "resource_android/";
  }
  std::string GetAssetBundleFilePath(int itemId, std::string_view fileName) const;
  std::string GetAssetBundleThumbnailFilePath(int itemId, std::string_view fileName) const;
  std::string GetDownloadSavePath(std::string_view fileUrl) const;  // of a package; empty for no address
  void CreateResPath(int itemId) const;                             // to be called before a download

  // Packages whose version on the server is greater than that on the disk are outdated.
  void CheckVersion();
  void SaveConfig() const;  // soon, by a worker
  // The package is damaged: the next opening downloads it again.
  void Forget(int itemId) { Forget(Find(itemId)); }
  void Forget(const std::shared_ptr<PackageRecord>& package);
  // Preloads the list on a worker. Call it for the sub-app that opens next.
  void LoadAhead();

 protected:
  using Records = std::vector<std::shared_ptr<PackageRecord>>;
  using Reader = Result<Records> (*)(const std::string& text);
  virtual std::shared_ptr<PackageRecord> NewRecord() const = 0;
  virtual Reader GetReader() const = 0;
  virtual FileUtil::TextMaker Copy(const Records& records) const = 0;   // what makes the file's text
  virtual bool IsBuiltIn(const PackageRecord&) const { return false; }  // always there, in its own version
  virtual bool ForgetsUnpacked() const = 0;  // an outdated package no longer counts as unpacked

  const Records& Load();
  std::shared_ptr<PackageRecord> Find(int levelId);
  std::span<const std::shared_ptr<PackageRecord>> OfLevel(int levelId);  // in their order

  // One merge with the server's list. Packages are named after their content, so one whose name has changed
  // is outdated.
  class Merge {
   public:
    explicit Merge(PackageList& list);
    PackageRecord& Take(const PackageRecord& server);  // the record here, up to date
    bool isNew = false;                                // it was not known before

   private:
    PackageList& list;
    std::unordered_map<std::string_view, PackageRecord*> known;  // by ResId
    const bool wasEmpty;
  };

 private:
  void MarkOutdated(
      PackageRecord& package) const;  // fetched again when it is needed; until then the old one is used
  void Take(Result<Records> read);
  Records records;
  const std::shared_ptr<int> life = std::make_shared<int>();
  bool exists = false;                      // loaded or merged at least once; else there is nothing to save
  std::unordered_map<int, Records> levels;  // of `indexed` records
  size_t indexed = 0;
};

template <class Record>
class ResService : public PackageList {
 public:
  using PackageList::PackageList;
  ~ResService() override { FileUtil::FinishSaving(); }
  using Handle = std::function<void(Record& local, const Record& server)>;

  // The records as shared pointers: `for (auto&& res : service.GetList())`. Read from the disk at first.
  auto GetList() {
    return Load() |
           std::views::transform([](const auto& record) { return std::static_pointer_cast<Record>(record); });
  }
  std::shared_ptr<Record> GetResInfo(int levelId) {
    return std::static_pointer_cast<Record>(Find(levelId));  // the first one; none when there is none
  }
  // Only merges with what is in memory: GetList comes before it. Literacy's lists call handleInfo for known
  // records too, unless they have a handler of their own.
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
