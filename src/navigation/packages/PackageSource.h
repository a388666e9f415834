#pragma once
// The packages of a module outside of a sub-app's lessons, such as its tests or songs, and the list of their
// titles. The templates take a profile of the sub-app:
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

// The packages of one screen, independent of the sub-app.
class PackageSource {
 public:
  virtual ~PackageSource() = default;
  virtual PackageList& List() = 0;
  virtual std::shared_ptr<PackageRecord> RecordOf(int itemId) = 0;
  virtual MultiDownloader& Transfers() = 0;
  virtual bool IsEmpty() = 0;
  virtual void Refresh(Refreshed then, Refetch when) = 0;  // updates the list of packages, see ListRequest.h
};

template <class Profile>
class ModulePackagesOf : public ResService<typename Profile::Record>, public PackageSource {
 public:
  using Record = Profile::Record;
  using Source = ListSource<typename Profile::TimeInfo, Record>;

  // Resets packages that were being downloaded when the application was closed.
  ModulePackagesOf(std::string_view moduleName, Source source)
      : ResService<Record>(Profile::App, moduleName), source(source) {
    for (const auto& package : this->GetList())
      if (package->DownloadStatus == DownloadStatus::Downloading)
        package->DownloadStatus = DownloadStatus::WaitDownload;
  }

  // Ignores rows without an id, since those would be unpacked over the folder of the whole module.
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

// The list of titles and pictures that belongs to a PackageSource.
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
