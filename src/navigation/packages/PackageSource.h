#pragma once
// The packages of a module that stands beside a sub-app's lessons, such as its tests or songs, and the list
// of their titles. The templates take the sub-app as a profile:
//
//   struct MathModules {
//     using Record = MathModuleResInfo;
//     using TimeInfo = MathCacheTimeInfo;
//     using Transfers = MathDownloader;
//     static constexpr AppType App = AppType::Math;
//   };
#include "platform/SubApp.h"
#include "resources/download/Downloader.h"
#include "resources/lists/ListRequest.h"
#include "resources/lists/ResService.h"

namespace sprout {

// The packages of a screen, whatever the sub-app.
class PackageSource {
 public:
  virtual ~PackageSource() = default;
  virtual PackageList& List() = 0;
  virtual std::shared_ptr<PackageRecord> RecordOf(int itemId) = 0;
  virtual MultiDownloader& Transfers() = 0;
  virtual bool IsEmpty() = 0;
  virtual void Refresh(Refreshed then, Refetch when) = 0;  // as in ListRequest.h
};

template <class Profile>
class ModulePackagesOf : public ResService<typename Profile::Record>, public PackageSource {
 public:
  using Record = Profile::Record;
  using Source = ListSource<typename Profile::TimeInfo, Record>;

  // No transfer outlives the run that began it.
  ModulePackagesOf(std::string_view moduleName, Source source)
      : ResService<Record>(Profile::App, moduleName), source(source) {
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
  bool IsCurrent() { return sprout::IsCurrent(*this, source); }
  void Refresh(Refreshed then = {}, Refetch when = Refetch::IfNewer) override {
    sprout::Refresh([this]() -> ModulePackagesOf& { return *this; }, source, std::move(then), when);
  }

 private:
  const Source source;
};

// A list of titles and pictures, as PackageSource has one of packages.
struct TitleSource {
  bool (*isEmpty)();
  void (*refresh)(Refreshed then, Refetch when);
};

template <class Service>
constexpr TitleSource TitlesOf{
    .isEmpty = [] { return Service::getInstance().GetList().empty(); },
    .refresh = Refresh<Service>,
};

}  // namespace sprout
