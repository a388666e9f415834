#pragma once
// Lists of downloadable activities that are not lessons, such as the tests or songs of a sub-app. There is
// one list with the packages and one with the titles and pictures. The template parameter `Profile` describes
// the sub-app:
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

// The list of packages that a screen shows. Screens use this interface, so that they don't depend on the
// sub-app.
class PackageSource {
 public:
  virtual ~PackageSource() = default;
  virtual PackageList& List() = 0;
  virtual std::shared_ptr<PackageRecord> RecordOf(int itemId) = 0;
  virtual MultiDownloader& Transfers() = 0;
  virtual bool IsEmpty() = 0;
  // Loads the list of packages if the server has another one; see ListRequest.h.
  virtual void Refresh(Refreshed then, Refetch when) = 0;
};

template <class Profile>
class ModulePackagesOf : public ResService<typename Profile::Record>, public PackageSource {
 public:
  using Record = Profile::Record;
  using Source = ListSource<typename Profile::TimeInfo, Record>;

  // If the application was closed during a download, the package is still marked as being downloaded. This
  // constructor resets such packages.
  ModulePackagesOf(std::string_view moduleName, Source source)
      : ResService<Record>(Profile::App, moduleName), source(source) {
    for (const auto& package : this->GetList())
      if (package->DownloadStatus == DownloadStatus::Downloading)
        package->DownloadStatus = DownloadStatus::WaitDownload;
  }

  // Removes packages without an item number from the list. They would be unpacked into the folder that
  // contains all packages of the list, and overwrite them.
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
  void Refresh(Refreshed then = {}, Refetch when = Refetch::IfChanged) override {
    sprout::Refresh([this]() -> ModulePackagesOf& { return *this; }, source, std::move(then), when);
  }

 private:
  const Source source;
};

// The list with the titles and pictures of the packages.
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
