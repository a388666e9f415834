#pragma once
// The packages of a module that stands beside a sub-app's lessons, such as its tests or songs, and the list
// of their titles. The templates take the sub-app as a profile:
//
//   struct MathModules {
//     using Record = MathModuleResInfo;
//     using TimeInfo = MathCacheTimeInfo;
//     using Times = MathCacheTimeService;
//     using Transfers = MathDownloader;
//     static constexpr AppType App = AppType::Math;
//   };
#include "platform/SubApp.h"
#include "resources/download/Downloader.h"
#include "resources/lists/ListRequest.h"
#include "resources/lists/ResService.h"

namespace sprout {

// What a screen needs of them, whatever the sub-app.
class PackageSource {
 public:
  virtual ~PackageSource() = default;
  virtual PackageList& List() = 0;
  virtual std::shared_ptr<PackageRecord> RecordOf(int itemId) = 0;
  virtual MultiDownloader& Transfers() = 0;
  virtual bool IsEmpty() = 0;
  virtual bool MustFetch() = 0;  // the server has a newer list, or there is none here
  virtual void Fetch(std::function<void(bool isOk)> then) = 0;  // and merges it; a failure changes nothing
};

// Gives a request's callback that stores the list and notes it as current.
template <class Profile>
auto StoringList(int64_t Profile::TimeInfo::* changeTime, auto store, std::function<void(bool isOk)> then) {
  return [changeTime, store, then = std::move(then)](auto list) {
    // The lists lie in the folder of the sub-app in use, which the child may have left by now.
    const bool isOk = list && LevelSceneHelper::appType == Profile::App;
    if (isOk) {
      store(std::move(list.Data));
      Profile::Times::getInstance().SetFetched(changeTime);
    }
    if (then) then(isOk);
  };
}

template <class Profile>
class ModulePackagesOf : public ResService<typename Profile::Record>, public PackageSource {
 public:
  using Record = Profile::Record;
  using ChangeTime = int64_t Profile::TimeInfo::*;
  using Request = void (*)(ListCallback<Record>);

  // No transfer outlives the run that began it.
  ModulePackagesOf(std::string_view moduleName, ChangeTime changeTime, Request request)
      : ResService<Record>(moduleName), changeTime(changeTime), request(request) {
    for (const auto& package : this->GetList())
      if (package->DownloadStatus == DownloadStatus::Downloading)
        package->DownloadStatus = DownloadStatus::WaitDownload;
  }

  // A row without an id would be unpacked over the whole module's folder.
  void UpdateList(std::vector<Record> list) {
    std::erase_if(list, [](const auto& row) { return row.LevelId < 1; });
    this->Load();
    ResService<Record>::UpdateList(list);
  }

  PackageList& List() override { return *this; }
  std::shared_ptr<PackageRecord> RecordOf(int itemId) override { return this->Find(itemId); }
  MultiDownloader& Transfers() override { return Profile::Transfers::getInstance(); }
  bool IsEmpty() override { return this->GetList().empty(); }
  bool MustFetch() override { return Profile::Times::getInstance().MustFetch(changeTime, IsEmpty()); }
  void Fetch(std::function<void(bool)> then = {}) override {
    const auto store = [this](auto list) { UpdateList(std::move(list)); };
    request(StoringList<Profile>(changeTime, store, std::move(then)));
  }

 private:
  const ChangeTime changeTime;
  const Request request;
};

// A list of titles and pictures, as PackageSource has one of packages.
struct TitleSource {
  bool (*isEmpty)();
  bool (*mustFetch)();
  void (*fetch)(std::function<void(bool isOk)> then);  // and stores it
};

template <class Profile, class Service, auto Request, auto ChangeTime>
constexpr TitleSource TitlesOf{
    .isEmpty = [] { return Service::getInstance().GetList().empty(); },
    .mustFetch =
        [] {
          return Profile::Times::getInstance().MustFetch(ChangeTime,
                                                         Service::getInstance().GetList().empty());
        },
    .fetch =
        [](std::function<void(bool)> then) {
          const auto store = [](auto list) { Service::getInstance().SetList(std::move(list)); };
          Request(StoringList<Profile>(ChangeTime, store, std::move(then)));
        },
};

}  // namespace sprout
