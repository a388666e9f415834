#pragma once
// The base class for the lists of level packages in the literacy, English and mathematics sub-apps. A level
// has one package for each of its modules, which a table for each sub-app describes. If the server names an
// unknown module, the first row of the table is used.
#include "resources/lists/ResService.h"

namespace sprout {

template <class Type>
struct LevelModuleRow {
  std::string_view word;  // the name of the module in replies of the server
  Type type;
  const char *folder, *name;
};

template <class Base, const auto& Table>
struct LevelPackageRecord : Base {
  using ModuleType = decltype(Table[0].type);
  ModuleType ResType = Table[0].type;

  void JsonMap(const Value& data) override {
    using namespace JsonDataConverter;
    Base::JsonMap(data);
    this->ResId = GetString(data, "res_id");
    this->LevelId = GetInt(data, "scene_id");
    const std::string word = GetString(data, "type");
    for (const auto& row : Table)
      if (row.word == word) ResType = row.type;
  }
  std::string GetItemName() const override {
    for (const auto& row : Table)
      if (row.type == ResType) return row.name;
    return Table[0].name;
  }
  static const char* FolderOf(ModuleType type) {
    for (const auto& row : Table)
      if (row.type == type) return row.folder;
    return "";
  }
};

template <class Record>
class LevelPackageList : public ResService<Record> {
 public:
  using ResService<Record>::ResService;
  using ModuleType = Record::ModuleType;

  void UpdateList(const std::vector<Record>& apiList) {
    this->Load();
    ResService<Record>::UpdateList(apiList, [](Record& local, const Record& server) {
      local.ResType = server.ResType;
      local.LocalVersion = "0";
      local.DownloadStatus = DownloadStatus::WaitDownload;
    });
  }
  std::shared_ptr<Record> GetResInfo(int levelId, ModuleType resType) {
    for (auto& record : this->OfLevel(levelId))
      if (auto level = std::static_pointer_cast<Record>(record); level->ResType == resType) return level;
    return nullptr;
  }
  void FetchAgain(int levelId, ModuleType resType) { this->Forget(GetResInfo(levelId, resType)); }

  std::string GetItemPath(int itemId) const override {
    return fmt::format("{}Item{}/", this->GetModulePath(), itemId);
  }
  std::string GetPath(int levelId, ModuleType resType) const {
    return GetItemPath(levelId) + Record::FolderOf(resType);
  }
  std::string GetGamePath(int levelId) const { return GetPath(levelId, ModuleType::Game); }
  std::string GetVideoPath(int levelId) const { return GetPath(levelId, ModuleType::Video); }
  std::string GetVideoFilePath(int levelId, std::string_view videoName) const {
    return GetVideoPath(levelId).append(videoName);
  }
  std::string GetDllFilePath(int levelId) const override { return GetGamePath(levelId) + Dll; }
  std::string GetAssetBundlePath(int levelId) const override { return GetGamePath(levelId) + Bundles; }

  // Adds `count` to the number of levels that are being downloaded, and returns the sum.
  int SetDownloadCount(int count) { return downloadCount += count; }
  void ResetDownloadCount() { downloadCount = 0; }

 protected:
  static constexpr const char *Dll = "dll/ZefProject.dll", *Bundles = "resource_android/";

 private:
  int downloadCount = 0;
};

}  // namespace sprout
