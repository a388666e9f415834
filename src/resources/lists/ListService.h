#pragma once
// A list from a server, such as levels, categories or songs, with a copy in a file. The file is in the
// sub-app's configuration folder unless another path is given.
//
//   class SongListService : public ListService<SongInfo>, public Singleton<SongListService> {
//    public:
//     SongListService() : ListService(AppType::English, AppConst::SongModuleName) {}
//   };
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "engine/files/Saving.h"
#include "net/Reply.h"
#include "platform/PathHelper.h"
#include "platform/Singleton.h"
#include "resources/FileUtil.h"
#include "resources/lists/ResInfo.h"

namespace sprout {

template <class Record>
class ListService {
 public:
  ListService(AppType app, std::string_view configName, std::string path = {})
      : app(app), ConfigName(configName), configPath(std::move(path)) {}
  virtual ~ListService() { FileUtil::FinishSaving(); }
  ListService(const ListService&) = delete;
  ListService& operator=(const ListService&) = delete;

  const AppType app;
  const std::string ConfigName;

  const std::string& GetConfigPath() const {
    if (configPath.empty()) configPath = PathHelper::GetConfigPath(app) + ConfigName + "List.txt";
    return configPath;
  }
  // Loads the list at the first use. Empty if there is no file; an unreadable file changes nothing.
  const std::vector<Record>& GetList() {
    if (!list.empty() || FileSize(GetConfigPath()) <= 0) return list;
    Saving::Finish(GetConfigPath());
    Take(Read(GetConfigPath()));
    return list;
  }
  // Loads the list in advance on a worker.
  void LoadAhead() {
    if (!list.empty() || FileSize(GetConfigPath()) <= 0) return;
    Work([path = GetConfigPath()] { return Read(path); },
         [this, life = std::weak_ptr(life)](Result<std::vector<Record>> read) {
           if (!life.expired() && list.empty()) Take(std::move(read));
         });
  }
  void SetList(std::vector<Record> next) {
    list = std::move(next);
    exists = true;
    SaveConfig();
  }
  // Takes over the server's list; called by Refresh.
  void UpdateList(std::vector<Record> server) { SetList(std::move(server)); }
  // The first entry with this level or item number; valid until the list changes.
  const Record* GetInfo(int itemId) {
    for (const Record& record : GetList())
      if (IdOf(record) == itemId) return &record;
    return nullptr;
  }
  void SaveConfig() const {
    if (!exists) return;
    FileUtil::SaveSoon(GetConfigPath(),
                       [this] { return [copy = list] { return JsonHelper::toJson(copy); }; });
  }
  void DeleteConfig() {
    FileUtil::FinishSaving();
    if (auto gone = Delete(GetConfigPath()); !gone) LogError("{}", gone.error().detail);
  }

 private:
  static int IdOf(const Record& record) {
    if constexpr (std::derived_from<Record, ListItemInfo>) return record.LevelId;
    else return record.ItemId;
  }
  static Result<std::vector<Record>> Read(const std::string& path) {
    return JsonHelper::getListForJson<Record>(FileUtil::LoadFile(path));
  }
  void Take(Result<std::vector<Record>> read) {
    if (!read) return;
    list = std::move(*read);
    exists = true;
  }

  const std::shared_ptr<int> life = std::make_shared<int>();
  std::vector<Record> list;
  bool exists = false;
  mutable std::string configPath;  // determined at the first use, because the folder may not be known before
};
template <class Record>
using EnglishListService = ListService<Record>;

}  // namespace sprout
